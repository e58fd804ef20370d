import { CommonActions, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useSelector } from '@/core/store/store';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { ToastStyle } from '@/ui/feedback/Toast';
import { leaveFor } from '@/ui/flow/backSteps';
import { followInTurn } from '@/ui/navigation/unasked';
import { readLink } from './deepLinks';

/** Opens the link's screen, once there is a customer to load it for. */
export const useLink = (link: string | undefined, onLinkOpened: () => void) => {
  const navigation = useNavigation();
  const { showErrorMessage } = useErrorMessages();
  const isReady = useSelector(({ profile }) => profile.profileLoaded && !profile.agreementsLoading);
  const openLink = useEffectEvent((opened: string) => {
    onLinkOpened();
    const destination = readLink(opened);
    if (destination)
      leaveFor(() => navigation.dispatch(CommonActions.navigate(destination.name, destination.params)));
  });
  const tellToWait = useEffectEvent(() => {
    showErrorMessage('opensLater', { style: ToastStyle.INFO, autoClose: true });
  });
  useEffect(() => {
    if (link && isReady)
      return followInTurn(
        () => openLink(link),
        () => tellToWait(),
      );
  }, [link, isReady]);
};
