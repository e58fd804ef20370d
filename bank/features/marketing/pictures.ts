/**
 * Draws the pictures of the content cards as SVG. Each entry holds only the inner shapes, and
 * pictureResponse puts the svg element with its size around them. The keys also form the Picture
 * type, so a published card can't name a picture that isn't here, while a name from a request is
 * checked at run time.
 */
const pictures = {
  star: '<circle cx="60" cy="60" r="54" fill="#e5edf9"/><path d="m60 22 10 26 28 2-22 17 8 27-24-16-24 16 8-27-22-17 28-2z" fill="#f29f3b"/>',
  jar: '<circle cx="60" cy="60" r="54" fill="#e3df99"/><rect x="36" y="38" width="48" height="54" rx="12" fill="#fff"/><rect x="40" y="28" width="40" height="10" rx="4" fill="#004bc5"/><g fill="#f29f3b"><circle cx="50" cy="80" r="8"/><circle cx="69" cy="80" r="8"/><circle cx="60" cy="66" r="8"/></g>',
  card: '<circle cx="60" cy="60" r="54" fill="#ffb59a"/><g transform="rotate(-9 60 60)"><rect x="24" y="38" width="72" height="46" rx="7" fill="#004bc5"/><rect x="32" y="50" width="13" height="10" rx="2" fill="#e3df99"/><path d="M32 73h32" stroke="#fff" stroke-width="4" stroke-linecap="round"/></g>',
  wallet:
    '<circle cx="60" cy="60" r="54" fill="#dbf0ec"/><rect x="40" y="28" width="38" height="30" rx="4" fill="#03a68b" transform="rotate(-10 60 44)"/><rect x="28" y="44" width="64" height="44" rx="9" fill="#004bc5"/><rect x="70" y="58" width="26" height="17" rx="8" fill="#0f2783"/><circle cx="79" cy="66.5" r="3.5" fill="#f29f3b"/>',
  house:
    '<circle cx="60" cy="60" r="54" fill="#e5edf9"/><path d="M34 58 60 36l26 22v31H34z" fill="#fff"/><path d="m27 60 33-28 33 28" fill="none" stroke="#004bc5" stroke-width="8" stroke-linecap="round" stroke-linejoin="round"/><path d="M52 89V72a8 8 0 0 1 16 0v17z" fill="#f29f3b"/>',
  letter:
    '<circle cx="60" cy="60" r="54" fill="#e9d2f7"/><rect x="28" y="40" width="64" height="44" rx="7" fill="#fff"/><path d="m34 47 26 19 26-19" fill="none" stroke="#004bc5" stroke-width="5" stroke-linecap="round" stroke-linejoin="round"/><circle cx="90" cy="41" r="9" fill="#f29f3b"/>',
  sale: '<rect width="280" height="120" fill="#004bc5"/><circle cx="218" cy="78" r="62" fill="#ffb59a"/><circle cx="14" cy="-4" r="34" fill="#0f2783"/><path d="M190 52h52l5 52h-62z" fill="#fff"/><path d="M204 60V46a12 12 0 0 1 24 0v14" fill="none" stroke="#0f2783" stroke-width="4" stroke-linecap="round"/><text x="40" y="74" font-family="sans-serif" font-size="38" font-weight="700" fill="#fff">−20%</text>',
};

export type Picture = keyof typeof pictures;

/**
 * Object.hasOwn and not "in", so inherited names such as "toString" don't pass for pictures.
 */
const isPicture = (name: string): name is Picture => Object.hasOwn(pictures, name);

export const pictureResponse = (name: string) => {
  if (!isPicture(name)) return new Response(null, { status: 404 });
  // Has to match the field that the shapes are drawn in: 280 by 120 for "sale", 120 by 120 for the
  // others. Another wide picture needs its own case here, or its right side is cut off.
  const width = name === 'sale' ? 280 : 120;
  // Twice the size of the drawing: 560 by 240 for "sale", 240 by 240 for the rest.
  const picture = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} 120" width="${2 * width}" height="240">${pictures[name]}</svg>`;
  // Browsers may keep a picture for 86400 seconds, so a changed drawing can take a day to show.
  return new Response(picture, {
    headers: { 'content-type': 'image/svg+xml', 'cache-control': 'public, max-age=86400' },
  });
};
