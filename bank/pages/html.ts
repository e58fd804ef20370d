// The plain look of the bank's web pages.
import type { Language } from '../graphql.ts';

/**
 * The double quote is here so that text can stand in an attribute. The single quote isn't, so
 * templates must put attribute values in double quotes.
 */
const characters: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' };

/** Text that is already safe to stand in a page. */
export class Html {
  readonly text: string;

  constructor(text: string) {
    this.text = text;
  }
}

/**
 * Arrays may nest, so a template can take a list of rows directly.
 */
type Part = Html | string | number | Part[];

/**
 * Lists are joined without a separator, Html passes unchanged, and the rest is escaped: "a<b"
 * becomes "a&lt;b". Escaping happens once, when a part enters a template, because the result is
 * Html and isn't escaped again.
 */
const toText = (part: Part): string => {
  if (Array.isArray(part)) return part.map(toText).join('');
  return part instanceof Html
    ? part.text
    : String(part).replaceAll(/[&<>"]/g, (found) => characters[found] ?? '');
};

/** Builds a piece of a page; whatever is put into it is shown as text unless it is such a piece itself. */
export const html = (texts: TemplateStringsArray, ...parts: Part[]) =>
  new Html(texts.map((text, index) => text + toText(parts[index] ?? '')).join(''));

/**
 * Inserted as Html below, because escaping would turn the quotes around the font name into
 * entities, which a style element doesn't decode.
 */
const style = `
  :root { color-scheme: light dark; --ground: #f8f7f5; --paper: #fff; --ink: #0e0f0c; --soft: #666; --blue: #004bc5; --line: #e4dad4 }
  @media (prefers-color-scheme: dark) { :root { --ground: #0f0e0e; --paper: #282524; --ink: #fff; --soft: #b3aeab; --blue: #99b7e8; --line: #393432 } }
  * { box-sizing: border-box }
  body { margin: 0; background: var(--ground); color: var(--ink); font: 16px/1.5 "Nunito Sans", system-ui, sans-serif }
  main { max-width: 620px; margin: 0 auto; padding: 32px 20px 64px }
  header { color: var(--blue); font-weight: 700; margin-bottom: 24px }
  h1 { font-size: 26px; line-height: 1.25; margin: 0 0 16px }
  h2 { font-size: 18px; margin: 32px 0 8px }
  p { margin: 0 0 12px } small, .soft { color: var(--soft) }
  a { color: var(--blue) }
  section { background: var(--paper); border-radius: 16px; padding: 16px 20px; margin: 0 0 16px }
  section h2 { margin-top: 0 }
  dl { margin: 0 } dt { color: var(--soft); font-size: 14px } dd { margin: 0 0 12px } dd:last-child { margin: 0 }
  button { font: inherit; font-weight: 700; min-height: 48px; padding: 10px 20px; border: 0; border-radius: 24px; background: #004bc5; color: #fff; cursor: pointer }
  button:focus-visible, a:focus-visible, select:focus-visible { outline: 3px solid #f29f3b; outline-offset: 2px }
  form { margin: 0 0 8px } form.wide button { width: 100% }
  button.small { min-height: 36px; padding: 4px 16px; font-weight: 400; font-size: 15px }
  select { font: inherit; min-height: 36px; border-radius: 8px }
  table { width: 100%; border-collapse: collapse } td, th { text-align: left; padding: 8px 8px 8px 0; border-top: 1px solid var(--line); vertical-align: top }
`;

/**
 * The title is escaped like any other text, while the content must already be Html. The status
 * lets an error look like the other pages.
 */
export const page = (language: Language, title: string, content: Html, status = 200) => {
  const document = html`<!doctype html>
<html lang="${language}">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title} – Ruvo Pank</title>
<style>${new Html(style)}</style>
</head>
<body><main><header>Ruvo Pank</header>${content}</main></body>
</html>`;
  // A page can hold a one-time key in its form, so it isn't stored in caches. Its address can
  // carry a token, so it isn't sent on as a referrer.
  const headers = {
    'content-type': 'text/html; charset=utf-8',
    'cache-control': 'no-store',
    'referrer-policy': 'no-referrer',
  };
  return new Response(document.text, { status, headers });
};
