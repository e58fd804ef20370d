import MoonIcon from 'lucide/dist/esm/icons/moon.mjs';
import SunIcon from 'lucide/dist/esm/icons/sun.mjs';
import SunMoonIcon from 'lucide/dist/esm/icons/sun-moon.mjs';
import { Theme } from '@/core/enumerations';
import type { TextKey } from '@/i18n/keys';
import type { IconSource } from '@/ui/icons/Icon';

/** The title and icon of each theme choice. */
export const themeData = {
  [Theme.AUTOMATIC]: { title: 'settings.theme.automatic', icon: SunMoonIcon },
  [Theme.LIGHT]: { title: 'settings.theme.light', icon: SunIcon },
  [Theme.DARK]: { title: 'settings.theme.dark', icon: MoonIcon },
} as const satisfies Record<Theme, { title: TextKey; icon: IconSource }>;
