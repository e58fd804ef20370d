import { fontFiles } from './fontFiles';

// A connection that hangs must not hold the application back: the browser's own typeface serves until then.
const TIME_LIMIT = 5_000;

const loadFont = async ([family, file]: [string, unknown]) => {
  const font = new FontFace(family, `url(${file})`);
  document.fonts.add(font);
  await font.load();
};

export const loadFonts = async (): Promise<void> => {
  const timeLimit = new Promise((resolve) => setTimeout(resolve, TIME_LIMIT));
  await Promise.race([Promise.all(Object.entries(fontFiles).map(loadFont)), timeLimit]);
};
