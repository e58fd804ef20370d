import MoonIcon from 'lucide-react-native/icons/moon';
import SunIcon from 'lucide-react-native/icons/sun';
import SunMoonIcon from 'lucide-react-native/icons/sun-moon';
import { Theme } from '@/core/enumerations';
import type { TextKey } from '@/i18n/keys';
import type { IconSource } from '@/ui/icons/Icon';

/** The title and icon of each theme choice. */
export const themeData = {
  [Theme.AUTOMATIC]: { title: 'settings.theme.automatic', icon: SunMoonIcon },
  [Theme.LIGHT]: { title: 'settings.theme.light', icon: SunIcon },
  [Theme.DARK]: { title: 'settings.theme.dark', icon: MoonIcon },
} as const satisfies Record<Theme, { title: TextKey; icon: IconSource }>;
