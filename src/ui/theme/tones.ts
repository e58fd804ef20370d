import type { ColorTokens } from './theme';

/** The color tokens of texts and icons, by purpose. */
export const tones = {
  primary: 'textIconPrimary',
  secondary: 'textIconSecondary',
  strong: 'textIconStrong',
  disabled: 'textIconDisabled',
  inverse: 'textIconInverse',
  interactive: 'textIconInteractive',
  error: 'errorStatusText',
  warning: 'warningStatusText',
  success: 'successStatusText',
  info: 'infoStatusText',
  // The same in both themes, for text on a fixed background.
  white: 'textWhiteToWhite',
  black: 'textBlackToBlack',
} as const satisfies Record<string, keyof ColorTokens>;

export type Tone = keyof typeof tones;
