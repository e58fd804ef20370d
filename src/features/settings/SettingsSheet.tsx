import { lazy, Suspense } from 'react';
import type { SettingsContentProps } from '@/banking/settings/settingsSheet';
import { CustomLoader } from '@/ui/feedback/CustomLoader';

const SettingsModalContent = lazy(async () => {
  const settings = await import('./SettingsModalContent');
  return { default: settings.SettingsModalContent };
});

/** What the profile button of the main header opens. It is fetched at its first opening. */
export const SettingsSheet = (props: SettingsContentProps) => (
  <Suspense fallback={<CustomLoader />}>
    <SettingsModalContent {...props} />
  </Suspense>
);
