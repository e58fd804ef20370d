// Opens the settings and the messages sheet. Each one's code loads on its first opening.

import { View } from 'react-native';
import { Events, useEventListener } from '@/core/events';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { setUserStartedBioRegistration } from '@/core/store/misc';
import { dispatch, getState } from '@/core/store/store';
import { spokenTexts } from '@/ui/accessibility/spokenTexts';
import { CustomLoader } from '@/ui/feedback/CustomLoader';
import { SheetHeader } from '@/ui/flow/SheetHeader';
import type { ModalOperations } from '@/ui/modal/ModalProvider';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { LazyBoundary } from '@/ui/navigation/LazyBoundary';
import { lazyScreen } from '@/ui/navigation/lazyScreen';
import { globalStyles } from '@/ui/theme/palette';
import type { SettingsSheetOptions } from './settingsFlow';

type Modals = Pick<ModalOperations, 'showSheet'>;

const SettingsModalContent = lazyScreen(
  async () => (await import('./SettingsModalContent')).SettingsModalContent,
);
const CommunicationModalContent = lazyScreen(
  async () => (await import('./messages/CommunicationModalContent')).CommunicationModalContent,
);

/** The sheet can be closed from the beginning. */
const SheetLoader = () => (
  <View style={globalStyles.flex}>
    <SheetHeader title="" />
    <CustomLoader />
  </View>
);

export const showSettingsSheet = async ({ showSheet }: Modals, options: SettingsSheetOptions = {}) => {
  registerMatomoEvent('Overview', 'Profile button click');
  const followsBioRegistration = getState().misc.userStartedBioRegistration;
  await showSheet(
    ({ onClose }) => (
      <LazyBoundary fallback={<SheetLoader />}>
        <SettingsModalContent {...options} onClose={onClose} />
      </LazyBoundary>
    ),
    { name: spokenTexts.profile },
  );
  // The wallet offer waits for this flag, so that it doesn't cover the sheet.
  if (followsBioRegistration) dispatch(setUserStartedBioRegistration(false));
};

export const showCommunicationSheet = ({ showSheet }: Modals) =>
  showSheet(
    () => (
      <LazyBoundary fallback={<SheetLoader />}>
        <CommunicationModalContent />
      </LazyBoundary>
    ),
    { name: spokenTexts.messages },
  );

/** Lets other features open the settings sheet by an event, without importing it. */
export const useSettingsSheetRequests = () => {
  const modals = useModalProvider();
  useEventListener(Events.OPEN_PROFILE_SETTINGS_SHEET, (firstStep, account) => {
    modals.closeAllOpenModals();
    void showSettingsSheet(modals, { firstStep, account });
  });
};
