import { Appearance } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { setAutomaticThemeSelected, setTheme } from '@/core/store/misc';
import { dispatch, getState } from '@/core/store/store';
import { setItem } from '@/platform/keyValueStore';
import { restoreTheme } from './systemTheme';

beforeEach(() => {
  localStorage.clear();
  dispatch(setTheme('LIGHT'));
  dispatch(setAutomaticThemeSelected(false));
});

test.each([
  { automatic: 'true', chosen: 'LIGHT', system: 'dark' as const, theme: 'DARK', followsSystem: true },
  { automatic: 'true', chosen: 'DARK', system: 'light' as const, theme: 'LIGHT', followsSystem: true },
  { automatic: 'false', chosen: 'DARK', system: 'light' as const, theme: 'DARK', followsSystem: false },
  { automatic: undefined, chosen: undefined, system: 'dark' as const, theme: 'LIGHT', followsSystem: false },
])(
  'automatic $automatic, chosen $chosen, system $system',
  async ({ automatic, chosen, system, ...expected }) => {
    vi.spyOn(Appearance, 'getColorScheme').mockReturnValue(system);
    if (automatic) await setItem('AUTOMATIC_THEME_SELECTED', automatic);
    if (chosen) await setItem('THEME', chosen);
    await restoreTheme();
    const { theme, automaticThemeSelected } = getState().misc;
    expect({ theme, followsSystem: automaticThemeSelected }).toEqual(expected);
  },
);
