import { Theme } from '@/core/enumerations';
import type { TextKey } from '@/i18n/keys';
import type { IconName } from '@/ui/icons/Icon';

/** How each choice of a theme is named and drawn. */
export const themeData = {
  [Theme.AUTOMATIC]: { title: 'settings.theme.automatic', icon: 'appearance' },
  [Theme.LIGHT]: { title: 'settings.theme.light', icon: 'sun' },
  [Theme.DARK]: { title: 'settings.theme.dark', icon: 'moon' },
} as const satisfies Record<Theme, { title: TextKey; icon: IconName }>;
