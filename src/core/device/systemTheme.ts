// The theme that the user chose, or the phone's own.

import { useSyncExternalStore } from 'react';
import { Theme } from '@/core/enumerations';
import { createListeners } from '@/core/listeners';
import { AUTOMATIC_THEME_SELECTED, getParsedItem, setItemData, THEME } from '@/core/storage';
import { addAppearanceListener, isSystemDark } from '@/platform/appearance';

/**
 * What the user picked, possibly AUTOMATIC. It is kept apart from the theme shown, which is LIGHT
 * or DARK, so that a change of the phone's scheme can be worked out again from it.
 */
let choice: Theme = Theme.LIGHT;
let shownTheme: Theme = Theme.LIGHT;
const { subscribe, notify } = createListeners();

/**
 * Both variables are set before the listeners are told, since the hooks read them at that moment.
 * Nothing is stored here.
 */
export const showTheme = (theme: Theme) => {
  choice = theme;
  shownTheme = theme === Theme.AUTOMATIC ? (isSystemDark() ? Theme.DARK : Theme.LIGHT) : theme;
  notify();
};

/** Remembers the user's choice and shows it. */
export const chooseTheme = (theme: Theme) => {
  // Has to come first, because the next line stores the resolved theme: AUTOMATIC on a dark phone
  // is saved as DARK together with true.
  showTheme(theme);
  void setItemData(THEME, shownTheme);
  void setItemData(AUTOMATIC_THEME_SELECTED, theme === Theme.AUTOMATIC);
};

export const useThemeChoice = () => useSyncExternalStore(subscribe, () => choice);

/** Light or dark. */
export const useShownTheme = () => useSyncExternalStore(subscribe, () => shownTheme);

/**
 * Guards against a missing or unknown stored value.
 */
const isTheme = (stored: unknown): stored is Theme => Object.values<unknown>(Theme).includes(stored);

export const restoreTheme = async () => {
  const isAutomatic = (await getParsedItem(AUTOMATIC_THEME_SELECTED)) === true;
  // An unrecognised value leaves the current theme as it is.
  const stored = isAutomatic ? Theme.AUTOMATIC : await getParsedItem(THEME);
  if (isTheme(stored)) showTheme(stored);
};

/** Returns the subscription. */
export const followSystemTheme = () => addAppearanceListener(() => showTheme(choice));
