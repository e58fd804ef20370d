/*
 * Checks which theme is shown after a start, given the two stored settings and the phone's own
 * scheme. Each case fills the storage, restores the theme, and reads the result through the hooks.
 */
import { renderHook } from '@testing-library/react';
import { Appearance } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { setItem } from '@/platform/keyValueStore';
import { restoreTheme, showTheme, useShownTheme, useThemeChoice } from './systemTheme';

beforeEach(() => {
  localStorage.clear();
  // The theme lives in module variables, which clearing the storage does not reset.
  showTheme('LIGHT');
});

// In the automatic rows the stored theme contradicts the system's, which proves that it is
// ignored. With nothing stored, the light theme stays even on a dark phone.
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
    const { result } = renderHook(() => ({
      theme: useShownTheme(),
      followsSystem: useThemeChoice() === 'AUTOMATIC',
    }));
    expect(result.current).toEqual(expected);
  },
);
