// The theme that the user chose, or the phone's own.

import { Theme } from '@/core/enumerations';
import { AUTOMATIC_THEME_SELECTED, getParsedItem, THEME } from '@/core/storage';
import { setAutomaticThemeSelected, setTheme } from '@/core/store/misc';
import { dispatch, getState } from '@/core/store/store';
import { addAppearanceListener, isSystemDark } from '@/platform/appearance';

export const getSystemTheme = () => (isSystemDark() ? Theme.DARK : Theme.LIGHT);

const isTheme = (stored: unknown): stored is Theme => Object.values<unknown>(Theme).includes(stored);

export const restoreTheme = async () => {
  const isAutomatic = (await getParsedItem(AUTOMATIC_THEME_SELECTED)) === true;
  const storedTheme = await getParsedItem(THEME);
  if (!isAutomatic && !isTheme(storedTheme)) return;
  dispatch(setTheme(isTheme(storedTheme) && !isAutomatic ? storedTheme : getSystemTheme()));
  dispatch(setAutomaticThemeSelected(isAutomatic));
};

/** Returns the subscription. */
export const followSystemTheme = () =>
  addAppearanceListener(() => {
    if (getState().misc.automaticThemeSelected) dispatch(setTheme(getSystemTheme()));
  });
