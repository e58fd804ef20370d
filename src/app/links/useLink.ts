import { CommonActions, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { Events, emit } from '@/core/events';
import { useSelector } from '@/core/store/store';
import { readLink } from './deepLinks';

/** Opens the link's screen, once there is a customer to load it for. It would close the session's dialog, so it waits for that too. */
export const useLink = (link: string | undefined, onLinkOpened: () => void) => {
  const navigation = useNavigation();
  const isReady = useSelector(
    ({ profile, misc }) =>
      profile.profileLoaded && !profile.agreementsLoading && !misc.sessionEndingDialogVisible,
  );
  const openLink = useEffectEvent(() => {
    if (!link || !isReady) return;
    onLinkOpened();
    const destination = readLink(link);
    if (!destination) return;
    emit(Events.CLOSE_MODAL);
    navigation.dispatch(CommonActions.navigate(destination.name, destination.params));
  });
  useEffect(() => openLink(), [link, isReady]);
};
