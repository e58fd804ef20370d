// The text styles of the application. Colours come from the theme.
import type { TextStyle } from 'react-native';

/**
 * Weight is chosen by font family: the bold styles name another family and set no `fontWeight`.
 */
const plain = 'AppSans_300';
const bold = 'AppSans_500';
const heaviest = 'AppSans_700';

/**
 * Sizes are in points and aren't scaled to the screen. React Native takes a line height in points
 * too, not as a multiple of the font size.
 */
const style = (fontFamily: string, size: number, lineHeight: number) => ({
  fontFamily,
  fontSize: size,
  lineHeight,
});

export const fontSize = { small: 14, normal: 16, large: 32, largeXX: 72 } as const;

/**
 * The number in a name is the font size; the line height has to be looked up, since it doesn't
 * always grow with it: 28 for P22Bold, but 27 for P24.
 */
export const paragraphText = {
  P26: style(plain, 26, 32),
  P26Bold: style(bold, 26, 32),
  P24: style(plain, 24, 27),
  P24Bold: style(bold, 24, 27),
  P22Bold: style(bold, 22, 28),
  P20: style(plain, 20, 28),
  P20Bold: style(bold, 20, 28),
  P18: style(plain, 18, 24),
  P18Bold: style(bold, 18, 24),
  P16: style(plain, 16, 24),
  P16Bold: style(bold, 16, 24),
  P14: style(plain, 14, 20),
  P14Bold: style(bold, 14, 20),
  P12: style(plain, 12, 16),
  P12Bold: style(bold, 12, 16),
} as const;

/**
 * Labels of 14 and 16 have more line height than the paragraphs of that size, and wider letter
 * spacing. `L13Tall` is bold: it is `L13Bold` with a line height of 26 instead of 20.
 */
export const label = {
  L16: { ...style(plain, 16, 26), letterSpacing: 0.2 },
  L16Bold: { ...style(bold, 16, 26), letterSpacing: 0.2 },
  L14: { ...style(plain, 14, 22), letterSpacing: 0.2 },
  L14Bold: { ...style(bold, 14, 22), letterSpacing: 0.2 },
  L14ExtraBold: { ...style(heaviest, 14, 22), letterSpacing: 0.2 },
  L13: style(plain, 13, 20),
  L13Tall: style(bold, 13, 26),
  L13Bold: style(bold, 13, 20),
  L12: style(plain, 12, 20),
  L12Tight: style(plain, 12, 16),
  L12Bold: style(bold, 12, 20),
  L11: style(plain, 11, 13),
  L11Bold: style(bold, 11, 13),
  L10: style(plain, 10, 13),
  L10Bold: style(bold, 10, 13),
} as const;

/**
 * No heading sets a line height, so the font's own applies. `satisfies` checks each entry as a
 * text style and still keeps the literal types.
 */
export const heading = {
  h1: { fontFamily: plain, fontSize: 72, letterSpacing: 0.6 },
  h2: { fontFamily: plain, fontSize: 48, letterSpacing: 0 },
  h3: { fontFamily: plain, fontSize: 40, letterSpacing: 0 },
  h4: { fontFamily: plain, fontSize: 32 },
  h4Bold: { fontFamily: bold, fontSize: 32 },
  h5: { fontFamily: plain, fontSize: 30 },
  h6: { fontFamily: plain, fontSize: 28, letterSpacing: 0 },
  h7: { fontFamily: plain, fontSize: 18, letterSpacing: 0, fontWeight: '400' },
  navigationHeader: { fontFamily: bold, fontSize: 17, letterSpacing: -0.6 },
} as const satisfies Record<string, TextStyle>;

export const button = { main: paragraphText.P16Bold } as const;

/**
 * Replaces only the family, so it must come after the text style that it makes heavier.
 */
export const fontWeight = { bold700: { fontFamily: heaviest } } as const;

export const Typography = { fontSize, heading, label, paragraphText, button, fontWeight } as const;

/** A text input centres its text itself; a line height would push it off centre. */
export const forInput = <Style extends TextStyle>({ lineHeight: _, ...style }: Style) => style;
