// The theme's colours, and the hook that returns the active ones.
import { useShownTheme } from '@/core/device/systemTheme';
import { Theme } from '@/core/enumerations';

/**
 * Gives a colour that never changes the same shape as a themed one, so that `tokensOf` can read
 * either key without a special case.
 */
const inBothThemes = (colour: string) => ({ light: colour, dark: colour });
/**
 * The light colour comes first. Both arguments are plain strings, so the compiler doesn't notice
 * when they are swapped.
 */
const themed = (light: string, dark: string) => ({ light, dark });

/**
 * The one list of tokens: the `ColorTokens` type and both lookup objects are derived from its
 * keys, so a new entry here is enough to add a token, and it can't lack a colour for either theme.
 * A renamed key stops `tones.ts` from compiling if a tone points to it. The fully transparent
 * entries repeat the red, green and blue of their opaque partners, as in `tabFadeoutStart`, where
 * 244, 242, 240 is the #F4F2F0 of `tabFadeoutStop`. A gradient between the two then changes only
 * in opacity, with no tint on the way, so edit such pairs together.
 */
const colours = {
  backgroundChampDefault: themed('#F4F2F0', '#0F0E0E'),
  backgroundWhiteDefault: themed('#FFFFFF', '#1C1A19'),
  backgroundWhiteTransparent: themed('rgba(255, 255, 255, 0)', 'rgba(28, 26, 25, 0)'),
  backgroundThumbOff: themed('#FFFFFF', '#8D8D8D'),
  backgroundChamp200: themed('#F8F7F5', '#0F0E0E'),
  backgroundChamp300: themed('#F4F2F0', '#0F0E0E'),
  backgroundChamp400: themed('#EDE6E4', '#282524'),
  backgroundChamp500: themed('#E4DAD4', '#292625'),
  backgroundChamp600: themed('#DACDC6', '#393432'),
  backgroundChamp700: themed('#CEC0B7', '#302C2A'),
  backgroundSecondaryBlue: inBothThemes('#0F2783'),
  backgroundPrimaryBlue: inBothThemes('#004BC5'),
  backgroundWhite: inBothThemes('#FFFFFF'),
  backgroundApricot: inBothThemes('#FFB59A'),
  backgroundOliveGreen: inBothThemes('#B9AF00'),
  backgroundSky: inBothThemes('#33C5FF'),
  backgroundLogo: themed('#0078D2', '#66D3FF'),
  backgroundFlamingo: inBothThemes('#FF87BC'),
  backgroundFlamingoDark: themed('#C1255D', '#FF87BC'),
  backgroundGrape: inBothThemes('#CA84EE'),
  backgroundGrapeLight: inBothThemes('#E7C8F7'),
  backgroundLightBlue: themed('#E5EDF9', '#34373D'),
  backgroundInteractiveBlue: themed('#004BC5', '#66D3FF'),
  backgroundModalOverlay: themed('rgba(0, 0, 0, 0.5)', 'rgba(0, 0, 0, 0.8)'),
  backgroundShadow: themed('#0E0F0C', '#000'),
  backgroundChampToChamp: themed('#EDE6E4', '#393432'),
  backgroundButtonWhite: inBothThemes('#FFFFFF'),
  backgroundFormChampFocus: themed('#F8F7F5', '#201E1D'),
  backgroundFormWhiteFocus: themed('#FFFFFF', '#201E1D'),
  backgroundFormChampDisabled: themed('rgba(237, 230, 228, 0.5)', 'rgba(40, 37, 36, 0.5)'),
  backgroundFormWhiteDisabled: themed('rgba(255, 255, 255, 0.5)', 'rgba(28, 26, 25, 0.5)'),
  backgroundTabChActive: themed('#FFFFFF', '#393432'),
  backgroundTabChIdle: themed('#EDE6E4', '#1C1A19'),
  bgTabChActiveDisabled: themed('rgba(255, 255, 255, 0.5)', 'rgba(57, 52, 50, 0.5)'),
  bgTabChIdleDisabled: themed('rgba(237, 230, 228, 0.5)', 'rgba(28, 26, 25, 0.5)'),
  bgFormWhiteFocus: themed('#FFFFFF', '#201E1D'),
  bgFormChampFocus: themed('rgba(248, 247, 245, 0.6)', 'rgba(32, 30, 29, 0.8)'),
  backgroundInteractiveLight: themed('#CCDBF3', '#2A3A44'),
  backgroundInteractiveIncomplete: themed('#BFD2F1', '#2C4F5F'),
  backgroundApricotDark: inBothThemes('#F07A55'),
  backgroundChampTransparent: themed('rgba(228, 218, 212, 0.4)', 'rgba(57, 52, 50, 0.4)'),

  borderBlack200: themed('#E5E5E5', '#393532'),
  borderBlack300: themed('#CCCCCC', '#4A4542'),
  borderBlack700: themed('#0E0F0C', '#E5E5E5'),
  borderChamp300: themed('#F4F2F0', 'rgba(40, 37, 36, 0.8)'),
  borderChamp400: themed('#EDE6E4', '#302C2A'),
  borderChamp500: themed('#E4DAD4', '#393432'),
  borderChampToChamp: themed('#EDE6E4', '#302C2A'),
  borderWhiteToWhite: inBothThemes('#FFFFFF'),
  borderButtonBlue: themed('#004BC5', '#66D3FF'),
  borderFooterTop: themed('#E5E5E5', '#302C2A'),
  borderFormFocus: themed('#004BC5', '#66D3FF'),
  borderFormChampFocus: themed('#CEC0B7', '#5C5450'),

  textIconPrimary: themed('#0E0F0C', '#E5E5E5'),
  textIconSecondary: themed('#666666', '#8D8D8D'),
  textIconStrong: themed('#0E0F0C', '#FFFFFF'),
  textIconDisabled: themed('#CCCCCC', '#666666'),
  textIconInverse: themed('#FFFFFF', '#0E0F0C'),
  textIconInteractive: themed('#004BC5', '#66D3FF'),
  textBlackToBlack: inBothThemes('#0E0F0C'),
  textWhiteToWhite: inBothThemes('#FFFFFF'),
  textFormPlaceholder: themed('rgba(14, 15, 12, 0.6)', 'rgba(255, 255, 255, 0.5)'),
  textIconFormDisabled: themed('rgba(14, 15, 12, 0.4)', 'rgba(229, 229, 229, 0.4)'),
  textIconGray: themed('#E5E5E5', 'rgba(102, 102, 102, 0.2)'),

  errorBackground: themed('#FADFE8', '#3F2C31'),
  errorContent: themed('#C1255D', '#E75288'),
  errorStatusText: themed('#C1255D', '#F56C9E'),
  errorStatusInfo: themed('#C1255D', '#E75288'),
  warningBackground: themed('#FFF2DD', '#373028'),
  warningContent: inBothThemes('#F29F3B'),
  warningStatusText: themed('#A85C00', '#F7BF78'),
  warningStatusInfo: inBothThemes('#F29F3B'),
  successBackground: themed('#DBF0EC', '#2D3230'),
  successContent: inBothThemes('#03A68B'),
  successStatusText: themed('#0F7173', '#81D1C4'),
  infoBackground: themed('#E5EDF9', '#34373D'),
  infoContent: themed('#004BC5', '#4D81D7'),
  infoStatusText: themed('#004BC5', '#99B7E8'),
  infoStatusInfo: themed('#004BC5', '#4D81D7'),
  infoBackgroundTransparent: themed('rgba(229, 237, 249, 0)', '#34373d00'),
  disabledBackground: themed('#F2F2F2', '#282524'),
  disabledIcon: themed('#999999', '#666666'),
  disabledStatusText: themed('#666666', '#ACACAC'),

  tabFadeoutStart: themed('rgba(244, 242, 240, 0)', 'rgba(15, 14, 14, 0)'),
  tabFadeoutStop: themed('#F4F2F0', '#0F0E0E'),
  footerBgLinearTop: themed('rgba(244, 242, 240, 0)', 'rgba(15, 14, 14, 0)'),
  footerBgLinearBottom: themed('#F4F2F0', '#0F0E0E'),
  noticeFadeOutStart: inBothThemes('rgba(255, 242, 221, 0)'),
  noticeFadeOutMid: inBothThemes('rgba(255, 242, 221, 0.8)'),
  noticeFadeOutEnd: inBothThemes('#FFF2DD'),

  blueLoaderLight: inBothThemes('#CCDBF3'),
  blueLoaderDark: inBothThemes('#6693DC'),
  blackLoaderLight: inBothThemes('#0E0F0C'),
} as const;

/**
 * Takes only the names from the table and makes each value one string, because the choice between
 * light and dark has been made by then. A misspelt token name is a compile error.
 */
export type ColorTokens = Readonly<Record<keyof typeof colours, string>>;

/**
 * Flattens the table to one appearance: for 'dark', `backgroundLogo` becomes '#66D3FF', and for
 * 'light' '#0078D2'. `Object.fromEntries` forgets which keys it was given, hence the cast. It
 * holds because the map passes on every name unchanged and drops none.
 */
const tokensOf = (appearance: 'light' | 'dark') =>
  Object.fromEntries(
    Object.entries(colours).map(([name, colour]) => [name, colour[appearance]]),
  ) as ColorTokens;

/**
 * Both sets are built once, at load, and then shared. A component gets the identical object on
 * each render until the theme changes, so the tokens can serve as a dependency of a memo or an
 * effect.
 */
const lightTokens = tokensOf('light');
/**
 * Also the fallback: `themeColorToken` returns this set for an undefined or unknown theme.
 */
const darkTokens = tokensOf('dark');

/** The colours of a theme. Anything but the light theme is dark. */
export const themeColorToken = (theme: string | undefined): ColorTokens =>
  theme === Theme.LIGHT ? lightTokens : darkTokens;

/**
 * Calls another hook, so it may only be called from a component or a hook, and never
 * conditionally. Code outside React can call `themeColorToken` with a theme instead.
 */
export const useTheme = () => {
  const theme = useShownTheme();
  // The wrapping object is new on each call, while the `colorThemeTokens` in it is one of the two
  // shared sets. Depend on the tokens or on `theme`, not on the whole result.
  return { colorThemeTokens: themeColorToken(theme), theme };
};
