// Whether the list of deposits has room for two columns: the texts, and the figures beside them.
import { SCREEN_WIDTH, Sizing } from '@/ui/theme/sizing';

type Row = {
  title: string;
  amount: string;
  /** The label in place of the interest rate. */
  offer?: string;
};

/** In points: the screen's and the card's margins, the bubble and the arrow. */
const BESIDE_TEXTS = 148;
/** In points: from a deposit's first day to its last, in the font of the second line. */
const PERIOD = 132;

/** In points, of the bold font of 14 points, and a little more rather than less. */
const widthOf = (text: string) =>
  [...text].reduce((width, sign) => width + (/[\s,.]/.test(sign) ? 3.7 : 8.6), 0);

const LABEL_SCALE = 10 / 14;
const LABEL_EDGES = 26;

export const fitsInColumns = (rows: readonly Row[], screenWidth = SCREEN_WIDTH) => {
  const room = screenWidth - BESIDE_TEXTS - Sizing.spacer.small;
  return rows.every(({ title, amount, offer }) => {
    const longestWord = Math.max(...title.split(/\s/).map(widthOf));
    const label = offer ? widthOf(offer) * LABEL_SCALE + LABEL_EDGES : 0;
    return longestWord + widthOf(amount) <= room && PERIOD + label <= room;
  });
};
