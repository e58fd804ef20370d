import type { useTheme } from '@/ui/theme/theme';

type Tokens = ReturnType<typeof useTheme>['colorThemeTokens'];

/** The card of a text field that has the keyboard. */
export const focusedColors = (tokens: Tokens, onWhite: boolean) =>
  onWhite
    ? { backgroundColor: tokens.bgFormChampFocus, borderColor: tokens.borderFormChampFocus }
    : { backgroundColor: tokens.bgFormWhiteFocus, borderColor: tokens.borderFormFocus };
