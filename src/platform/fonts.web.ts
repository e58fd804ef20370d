import { fontFiles } from './fontFiles';

/** Nobody has to wait here: the browser itself holds a text back for as long as its typeface is on the way. */
export const loadFonts = async (): Promise<void> => {
  for (const [family, file] of Object.entries(fontFiles)) {
    const font = new FontFace(family, `url(${file})`, { display: 'block' });
    document.fonts.add(font);
    font.load().catch(() => undefined);
  }
};
