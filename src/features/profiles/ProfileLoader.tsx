// Loads the signed-in user's profiles and keeps the current customer's data in the store up to date.

import { type PropsWithChildren, useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';
import { rootNavigation } from '@/banking/navigation/rootNavigation';
import { Events, useEventListener } from '@/core/events';
import {
  useAuthenticationStateSelector,
  useProfileLoadedSelector,
  useProfileSelector,
} from '@/core/store/selectors';
import { getState } from '@/core/store/store';
import { noop } from '@/core/values';
import { useTranslation } from '@/i18n/useTranslation';
import * as appState from '@/platform/appState';
import { useNetworkState } from '@/platform/network';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { CustomLoader } from '@/ui/feedback/CustomLoader';
import { useOnReconnect } from '@/ui/feedback/useOnReconnect';
import { TouchGate } from '@/ui/layout/TouchGate';
import { ModalWindow } from '@/ui/modal/ModalWindow';
import { pausePresses } from '@/ui/navigation/pressPause';
import { globalStyles } from '@/ui/theme/palette';
import { BankUnavailable } from './BankUnavailable';
import { followCurrentCustomer } from './currentCustomer';
import { loadReservations, refreshBalance, reloadPaymentNotices, reloadProfile } from './customerData';
import { leaveEndedRight } from './endedRight';
import { loadProfileList, refreshProfileList } from './profileList';
import { followPushedMessage } from './pushedMessage';
import { withdrawPushSettings } from './pushPermission';

/**
 * Keeps the push settings in step with the system permission while the profile has accounts. The
 * check runs once at mount and again at every change of the application's state, whichever state
 * it changes to. A failed check is dropped silently, and the next state change tries again.
 */
const usePushPermissionCheck = () => {
  // Reduced to a boolean so that the effect depends on whether there are accounts at all. A reload
  // that takes the list from 2 accounts to 3 does not subscribe anew.
  const hasAccounts = useProfileSelector().accounts.length > 0;

  useEffect(() => {
    if (!hasAccounts) return;
    const check = () => {
      withdrawPushSettings().catch(noop);
    };
    check();
    const subscription = appState.addListener(check);
    return () => subscription.remove();
  }, [hasAccounts]);
};

/**
 * Ties application-wide events to the loading functions for as long as the loader is mounted.
 * RETURNED and UPDATE_ACCOUNT_BALANCE have two listeners each, so one event starts two independent
 * loads, and neither waits for the other.
 */
const useProfileEvents = () => {
  const errors = useErrorMessages();

  const openPayments = () => rootNavigation.navigate('paymentsTab', { showOverView: true });

  useEventListener(Events.REFETCH_AGREEMENTS, () => loadProfileList(errors));
  useEventListener(Events.RELOAD_PROFILE, () => reloadProfile(errors.showErrorMessage));
  useEventListener(Events.RETURNED, () => reloadProfile(errors.showErrorMessage));
  useEventListener(Events.RETURNED, refreshProfileList);
  useEventListener(Events.REFUSED, () => leaveEndedRight(errors));
  useEventListener(Events.RELOAD_RESERVATIONS, () => loadReservations(errors.showErrorMessage));
  useEventListener(Events.UPDATE_ACCOUNT_BALANCE, (account) => refreshBalance(account));
  useEventListener(Events.UPDATE_ACCOUNT_BALANCE, reloadPaymentNotices);
  useEventListener(Events.RELOAD_PAYMENTS, reloadPaymentNotices);
  useEventListener(Events.START_LOCAL_PUSH_NOTIFICATION_FLOW, () =>
    followPushedMessage({ openPayments, ...errors }),
  );
};

export const ProfileLoader = () => {
  const { language } = useTranslation();
  const errors = useErrorMessages();
  const profile = useProfileSelector();
  // The effect returns the store's unsubscribe function, which React runs at unmount. It has to
  // stay above the effect that starts loading: effects run in order, and the follower takes the
  // profile it finds when it subscribes as already known, so an earlier change would go unhandled.
  useEffect(followCurrentCustomer, []);
  useProfileEvents();
  usePushPermissionCheck();

  // An effect event reads the latest `errors` without being a dependency, so a new `errors` object
  // does not load the profiles a second time.
  const loadProfilesOnce = useEffectEvent(() => {
    // `void` turns the promise into undefined. Otherwise the effect below would hand React a
    // promise where it expects a cleanup function.
    if (!getState().profile.shouldSkipAgreementsLoading) return void loadProfileList(errors);
    // Android has opened the window anew, over what the last one had loaded.
    void reloadProfile(errors.showErrorMessage);
    void refreshProfileList();
  });
  useEffect(() => loadProfilesOnce(), []);

  // Runs at mount and whenever the language, the profile or `errors` changes by reference, so a
  // profile object replaced with equal contents loads the reservations again too.
  useEffect(() => {
    void loadReservations(errors.showErrorMessage);
  }, [language, profile, errors]);

  return null;
};

/** True from the first time the application is in the foreground. */
const useHasBeenActive = () => {
  // The application may be started in the background. The value is then false until the listener
  // sees 'active', and it never returns to false afterwards.
  const [hasBeenActive, setHasBeenActive] = useState(() => appState.currentState() === 'active');
  useEffect(() => {
    const subscription = appState.addListener((state) => {
      if (state === 'active') setHasBeenActive(true);
    });
    return () => subscription.remove();
  }, []);
  return hasBeenActive;
};

/** Wraps the signed-in screens. While offline, a touch is intercepted and opens the offline overlay. */
export const ProfileLoaderContainer = ({ children }: PropsWithChildren) => {
  const { authenticated } = useAuthenticationStateSelector();
  const hasBeenActive = useHasBeenActive();
  // Compared with false on purpose: while the connection state is still unknown, touches are let
  // through.
  const isOffline = useNetworkState().isConnected === false;
  const isProfileLoaded = useProfileLoadedSelector();
  const [isOverlayShown, setOverlayShown] = useState(false);
  const { t } = useTranslation();

  // Called by the gate at the start of a touch. It both answers and acts: when it gives true, the
  // touch ends there and the overlay opens.
  const stopsTouch = () => {
    // Until then, home has a notice of its own, on which the user may sign out.
    const mustStop = isOffline && isProfileLoaded;
    if (mustStop) setOverlayShown(true);
    return mustStop;
  };
  // Serves the retry button as well as the window's close request, so the overlay cannot be closed
  // while the device is offline.
  const onRetry = () => {
    if (!isOffline) setOverlayShown(false);
  };
  // Closes the overlay without the user's help. Presses are paused only if an overlay was really
  // open.
  useOnReconnect(() => {
    if (!isOverlayShown) return;
    setOverlayShown(false);
    pausePresses();
  });

  // The loader below mounts only after sign-in and the first time in the foreground, so nothing is
  // loaded earlier. Signing out unmounts it, which ends its subscriptions, and the next sign-in
  // loads afresh.
  if (!authenticated || !hasBeenActive) return <CustomLoader />;
  return (
    <View style={globalStyles.flex}>
      <TouchGate stopsTouch={stopsTouch}>{children}</TouchGate>
      <ProfileLoader />
      {isOverlayShown ? (
        <ModalWindow name={t('service.noInternet.title')} onRequestClose={onRetry}>
          <BankUnavailable isOffline onRetry={onRetry} />
        </ModalWindow>
      ) : null}
    </View>
  );
};
