// Turns &amp;, &otilde; and &#8364; into the characters that they stand for.

/** The names of the characters from 160 to 255, in order. */
const latin =
  'nbsp iexcl cent pound curren yen brvbar sect uml copy ordf laquo not shy reg macr deg plusmn sup2 sup3 acute micro para middot cedil sup1 ordm raquo frac14 frac12 frac34 iquest Agrave Aacute Acirc Atilde Auml Aring AElig Ccedil Egrave Eacute Ecirc Euml Igrave Iacute Icirc Iuml ETH Ntilde Ograve Oacute Ocirc Otilde Ouml times Oslash Ugrave Uacute Ucirc Uuml Yacute THORN szlig agrave aacute acirc atilde auml aring aelig ccedil egrave eacute ecirc euml igrave iacute icirc iuml eth ntilde ograve oacute ocirc otilde ouml divide oslash ugrave uacute ucirc uuml yacute thorn yuml';

/**
 * A Latin name gets its code from its position: `copy` is at index 9, so it becomes 169, ©. A name
 * added or removed in the middle of `latin` would shift all that follow. Keys are case-sensitive,
 * as `Scaron` and `scaron` differ.
 */
const characters = new Map([
  ...latin.split(' ').map((name, index) => [name, String.fromCodePoint(160 + index)] as const),
  ['amp', '&'],
  ['lt', '<'],
  ['gt', '>'],
  ['quot', '"'],
  ['apos', "'"],
  ['Scaron', 'Š'],
  ['scaron', 'š'],
  ['Zcaron', 'Ž'],
  ['zcaron', 'ž'],
  ['ndash', '–'],
  ['mdash', '—'],
  ['lsquo', '‘'],
  ['rsquo', '’'],
  ['sbquo', '‚'],
  ['ldquo', '“'],
  ['rdquo', '”'],
  ['bdquo', '„'],
  ['bull', '•'],
  ['hellip', '…'],
  ['euro', '€'],
  ['trade', '™'],
  ['minus', '−'],
  ['thinsp', '\u2009'],
  ['ensp', '\u2002'],
  ['emsp', '\u2003'],
  ['zwnj', '\u200c'],
  ['rarr', '→'],
]);

/**
 * Above this, `String.fromCodePoint` throws a RangeError.
 */
const LAST_CODE_POINT = 0x10ffff;
const UNKNOWN = '\ufffd';

const characterOf = (code: number) =>
  code > 0 && code <= LAST_CODE_POINT ? String.fromCodePoint(code) : UNKNOWN;

/**
 * Replaces in a single pass, so `&amp;lt;` becomes the text `&lt;` and not `<`.
 */
export const decodeCharacterReferences = (text: string) =>
  text.replace(/&(?:#(\d+)|#x([\da-f]+)|(\w+));/gi, (whole, decimal, hexadecimal, name) => {
    // The digits are tested as text, so "0" counts as present and ends as the unknown character.
    if (decimal) return characterOf(Number.parseInt(decimal, 10));
    if (hexadecimal) return characterOf(Number.parseInt(hexadecimal, 16));
    // An unknown name stays as it was written, with its ampersand and semicolon.
    return characters.get(name) ?? whole;
  });
