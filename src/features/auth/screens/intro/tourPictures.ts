// The drawings of the intro's pages on a grid of 120 points: white lines over softly lit areas.
import { box, circle } from '@/ui/icons/pen';

/**
 * Draws the sign around the point (x, y): an arc open to the right, then two bars. For (64, 54)
 * the arc runs from (69, 48.5) round the left to (69, 59.5), and the bars lie at 52 and 56.5.
 */
const euro = (x: number, y: number) =>
  `M${x + 5} ${y - 5.5}a7.5 7.5 0 1 0 0 11M${x - 9} ${y - 2}h10M${x - 9} ${y + 2.5}h9`;

/**
 * Each outline starts with an absolute M, so the strings can be joined without one shifting the
 * next.
 */
const mainland =
  'M111 35l-3-3-10 1-15-4-9-1-7-2-11 6-12 2-9 6-1 8 5 7-3 6 8 9 7-1-2 13 13-6 14 8 7 9h14l4-10-1-10-2-9-7-12 13-6z';
const islands = 'M8 69l6-7 11-3 6 5-9 7-9 9-2-8zM12 49l8-5 7 8-8 4z';
/**
 * Left open at the top, so no line is drawn across it; the filled area adds the closing z itself.
 */
const banknote = 'M36 33v58a6 6 0 0 0 6 6h36a6 6 0 0 0 6-6V33';
const frontCard = box(12, 44, 74, 48, 8);
const shield = 'M60 12l40 14v30c0 24-15 42-40 52-25-10-40-28-40-52V26z';
const phone = box(24, 12, 50, 96, 11);
const cardInPhone = box(32, 42, 34, 24, 5);

/**
 * The keys have to match the svgName of the advertisements. A shape can be in lines alone: the
 * wallet's phone is outlined, while just the card in it is lit.
 */
export const tourPictures = {
  'IconEstonia.svg': {
    areas: mainland + islands,
    lines: `${mainland}${islands}${circle(63, 54, 14)}${euro(64, 54)}`,
  },
  'IconFreeWithdrawal.svg': {
    areas: `${banknote}z`,
    lines: `M28 43h-6a8 8 0 0 1-8-8V25a8 8 0 0 1 8-8h76a8 8 0 0 1 8 8v10a8 8 0 0 1-8 8h-6M26 33h68${banknote}${circle(60, 66, 15)}${euro(61, 66)}`,
  },
  'IconCardsWhite.svg': {
    areas: frontCard,
    lines: `${frontCard}M34 44v-8a8 8 0 0 1 8-8h58a8 8 0 0 1 8 8v32a8 8 0 0 1-8 8H86M86 44h22M24 80h14M49 73c-7-5-11-8.6-11-12.6a5.7 5.7 0 0 1 11-2.4 5.7 5.7 0 0 1 11 2.4c0 4-4 7.6-11 12.6z`,
  },
  'IconPurchaseInsurance.svg': {
    areas: shield,
    lines: `${shield}M42 46h36l3 34H39zM51 53v-9a9 9 0 0 1 18 0v9M51.5 66l6 6 11-11.5`,
  },
  'IconWallet.svg': {
    areas: cardInPhone,
    lines: `${phone}${cardInPhone}M32 50h34M44 96h10M84 45a22 22 0 0 1 0 30M93 37a34 34 0 0 1 0 46M102 29a46 46 0 0 1 0 62`,
  },
} as const;
