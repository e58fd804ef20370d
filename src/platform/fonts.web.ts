import { fontFiles } from './fontFiles';

/** Resolves at once: with `font-display: block` the browser hides text until its font has loaded. */
export const loadFonts = async (): Promise<void> => {
  for (const [family, file] of Object.entries(fontFiles)) {
    const font = new FontFace(family, `url(${file})`, { display: 'block' });
    document.fonts.add(font);
    font.load().catch(() => undefined);
  }
};
