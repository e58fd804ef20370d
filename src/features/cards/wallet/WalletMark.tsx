/*
 * Draws the wallet's icon at the width asked for and keeps its proportions of 26 to 22: a width of
 * 32 gives a height of about 27.
 */
import { Path, Svg } from '@/platform/svg';
import { Colors } from '@/ui/theme/palette';

const { green, lightOrange, pink, skyBlue } = Colors.secondary;

/**
 * The cards start at 0, 3.5 and 7, each painted over the one before, so a strip of each stays
 * visible.
 */
const cards = [green, lightOrange, pink].map((fill, index) => ({
  fill,
  d: `M4 ${index * 3.5}h18a4 4 0 0 1 4 4v8H0v-8a4 4 0 0 1 4-4z`,
}));

/** Three cards in a pocket. */
export const WalletMark = ({ width }: { width: number }) => (
  <Svg width={width} height={(width * 22) / 26} viewBox="0 0 26 22" aria-hidden>
    {cards.map((card) => (
      <Path key={card.fill} {...card} />
    ))}
    <Path d="M0 11h8a5 4 0 0 0 10 0h8v7a4 4 0 0 1-4 4H4a4 4 0 0 1-4-4z" fill={skyBlue} />
  </Svg>
);
