/** Four points less for each character past the sixth. */
const shrink = (fontSize: number, least: number) => (text: string) =>
  Math.max(fontSize - Math.max((text.length - 6) * 4, 0), least);

/** The font size of the amount in a limit ring. */
export const calculateFontSizeForLargeLimitIndicator = shrink(43, 29);
export const calculateFontSizeForSmallLimitIndicator = shrink(16, 12);
