import { Suspense } from 'react';
import type { SettingsContentProps } from '@/banking/settings/settingsSheet';
import { CustomLoader } from '@/ui/feedback/CustomLoader';
import { lazyScreen } from '@/ui/navigation/lazyScreen';

const SettingsModalContent = lazyScreen(
  async () => (await import('./SettingsModalContent')).SettingsModalContent,
);

/** What the profile button of the main header opens. It is fetched at its first opening. */
export const SettingsSheet = (props: SettingsContentProps) => (
  <Suspense fallback={<CustomLoader />}>
    <SettingsModalContent {...props} />
  </Suspense>
);
