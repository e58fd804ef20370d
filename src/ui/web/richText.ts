// Parses the limited markup of the bank's texts. Anything else in angle brackets stays as written.
import { decodeHTMLStrict } from 'entities/decode';

export type TextRun = {
  text: string;
  isBold?: boolean;
  /** Where a press leads. */
  target?: string;
};

/** Only a known name followed by white space, "/" or ">" begins a tag. Names that begin with "i" are dropped. */
const tagPattern = /<(\/?)(a|b|br|li|ul|span|i[a-z\d]*)(?=[\s/>])((?:"[^"<]*"|'[^'<]*'|[^<>"'])*)>/gi;
const hrefPattern = /\shref\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"'>]+))/i;

/** Non-text elements, which are dropped together with their content. */
const silentElements = ['img', 'span'];

const targetOf = (attributes: string) => {
  const [, quoted, singleQuoted, bare] = hrefPattern.exec(attributes) ?? [];
  const target = quoted ?? singleQuoted ?? bare;
  return target && decodeHTMLStrict(target).trim();
};

export const readRichText = (source: string): TextRun[] => {
  const runs: TextRun[] = [];
  let isBold = false;
  let target: string | undefined;
  let position = 0;

  const addText = (text: string) => {
    if (!text) return;
    const last = runs.at(-1);
    if (last && last.isBold === isBold && last.target === target) last.text += text;
    else runs.push({ text, isBold, target });
  };

  for (const tag of source.matchAll(tagPattern)) {
    if (tag.index < position) continue;
    addText(decodeHTMLStrict(source.slice(position, tag.index)));
    position = tag.index + tag[0].length;

    const isOpening = tag[1] === '';
    const name = (tag[2] ?? '').toLowerCase();
    if (name === 'a') target = isOpening ? targetOf(tag[3] ?? '') : undefined;
    if (name === 'b') isBold = isOpening;
    if (name === 'br') addText('\n');
    if (name === 'li' && isOpening) addText('\n• ');
    if (silentElements.includes(name) && isOpening) {
      const closingTag = `</${name}>`;
      const end = source.toLowerCase().indexOf(closingTag, position);
      if (end >= 0) position = end + closingTag.length;
    }
  }
  addText(decodeHTMLStrict(source.slice(position)));
  return runs;
};
