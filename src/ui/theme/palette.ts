// The colours that are the same in both themes, and the few styles that many screens share.
import { StyleSheet } from 'react-native';
import { fw, spacer } from './sizing';
import { paragraphText } from './typography';

/**
 * `black` is a near-black, and `textColor` and `globalStyles.modalTitle` take it from here, so a
 * change to it reaches them too. The `black700` of `secondary` repeats the same value as a literal
 * and stays behind unless it is edited as well.
 */
export const primary = {
  brand: '#004BC5',
  white: '#FFFFFF',
  black: '#0E0F0C',
  bodyBackground: '#F8F7F5',
  logo: '#0078D2',
  backdrop: 'rgba(0,0,0,0.4)',
} as const;

/**
 * Many names share one value but hold their own literal: `brand`, `primaryBlue`, `bulletList` and
 * `toastDarkBlue` are all #004BC5, and changing one leaves the others as they were. The two
 * Disabled entries are their base colour at half opacity: #EDE6E4 is 237, 230, 228, so
 * `champagne400Disabled` has to follow `champagne400` by hand.
 */
export const secondary = {
  bubbleGrey: '#F2F2F2',
  black700: '#0E0F0C',
  borderGrey: '#E5E5E5',
  seaBlue: '#0095CF',
  skyBlue: '#33C5FF',
  brandLight: '#6693DC',
  danger: '#C1255D',
  brand: '#004BC5',
  ruvoGray1: '#F2F2F2',
  lightOrange: '#F29F3B',
  secondaryGray38: '#666666',
  secondaryGray74: '#4D4D4D',
  champagne200: '#F8F7F5',
  champagne300: '#F4F2F0',
  champagne400: '#EDE6E4',
  champagne400Disabled: 'rgba(237, 230, 228, 0.5)',
  champagne500: '#E4DAD4',
  champagne600: '#DACDC6',
  bulletList: '#004BC5',
  secondaryGray12: '#E0E0E0',
  green: '#03A68B',
  primaryBlue: '#004BC5',
  primaryBlueDisabled: 'rgba(0, 75, 197, 0.5)',
  apricotOrange: '#FFB59A',
  primaryBlue100: '#E5EDF9',
  purple: '#CA84EE',
  lightGreen: '#E3DF99',
  pink: '#FF87BC',
  orange: '#FF8D8A',
  successGreen: '#03A68B',
  oliveGreen: '#B9AF00',
  seeThrough: 'rgba(0, 0, 0, 0.0)',
  primaryBlue700: '#0F2783',
  toastLightGreen: '#DBF0EC',
  toastLightBlue: '#E5EDF9',
  toastLightOrange: '#FFF2DD',
  toastLightRed: '#FADFE8',
  toastDarkGreen: '#03A68B',
  toastDarkBlue: '#004BC5',
  toastDarkOrange: '#F29F3B',
  toastDarkRed: '#C1255D',
  notificationPink: '#FF3790',
  neutral400: '#999999',
  black300: '#CCCCCC',
  primaryBlue300: '#99B7E8',
  buttonBackgroundWhite: 'rgba(255,255,255,0.4)',
  darkYellow: '#C7BF33',
  grapePurple: '#9B51C4',
  lightPink: '#FF9C99',
  lightSkyBlue: '#00B6FF',
  darkGreen: '#0F7173',
  textPlaceholderGay: 'rgba(14, 15, 12, 0.6)',
  champagneFocusedBorder: '#CEC0B7',
  formChampFocus: 'rgba(248, 247, 245, 0.6)',
  formWhiteFocus: '#FFFFFF',
} as const;

/**
 * These are style objects, not colour strings, so they go straight into a `style` array.
 */
export const textColor = {
  primary: { color: primary.black },
  black: { color: primary.black },
  white: { color: primary.white },
  secondary: { color: 'rgba(0, 0, 0, 0.26)' },
  secondary74: { color: '#4D4D4D' },
  secondary38: { color: '#666666' },
  lightDanger: { color: 'rgba(238, 56, 88, 0.3)' },
  black700: { color: secondary.black700 },
} as const;

export const Colors = { primary, secondary, textColor } as const;

/**
 * Built once, when the module loads, so `fw(35)` is fixed from then on: 35 points on a screen 375
 * wide, 56 on a tablet, whose content counts as 600 wide.
 */
export const globalStyles = StyleSheet.create({
  flex: { flex: 1 },
  flexDirectionRow: { flexDirection: 'row' },
  horizontalSpacing: { paddingHorizontal: spacer.base },
  bubbleErrorIcon: { zIndex: 2, position: 'absolute', top: -7, left: fw(35) },
  marginHorisontalLarge: { marginHorizontal: spacer.large },
  modalTitle: { ...paragraphText.P18Bold, color: primary.black, textAlignVertical: 'center' },
});
