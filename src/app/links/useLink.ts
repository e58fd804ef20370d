import { CommonActions, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { closedLinkNotices, isScreenOpen } from '@/app/tabs/tabRules';
import { getState, useSelector } from '@/core/store/store';
import { getHomeContent } from '@/features/accounts/home/homeContent';
import { useTranslation } from '@/i18n/useTranslation';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { ToastStyle } from '@/ui/feedback/Toast';
import { leaveFor } from '@/ui/flow/backSteps';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { followWhenFree } from '@/ui/navigation/unasked';
import { readLink } from './deepLinks';

/** Opens the link's screen, once there is a customer to load it for, or says why it is closed to them. */
export const useLink = (link: string | undefined, onLinkOpened: () => void) => {
  const navigation = useNavigation();
  const { showErrorMessage } = useErrorMessages();
  const { showToast } = useModalProvider();
  const { t } = useTranslation();
  // Until the customer's data have been updated or put off, home asks for them in place of everything else.
  const isReady = useSelector(
    ({ profile }) => profile.profileLoaded && !profile.agreementsLoading && !profile.showClientDetailsUpdate,
  );
  const openLink = useEffectEvent((opened: string) => {
    onLinkOpened();
    const destination = readLink(opened);
    if (!destination) return;
    const state = getState();
    const closedNotice = closedLinkNotices[getHomeContent(state)];
    if (closedNotice && !isScreenOpen(destination.name, state))
      void showToast(t(closedNotice), ToastStyle.INFO);
    else leaveFor(() => navigation.dispatch(CommonActions.navigate(destination.name, destination.params)));
  });
  const tellToWait = useEffectEvent(() => {
    showErrorMessage('opensLater', { style: ToastStyle.INFO, autoClose: true });
  });
  useEffect(() => {
    if (link && isReady)
      return followWhenFree(
        () => openLink(link),
        () => tellToWait(),
      );
  }, [link, isReady]);
};
