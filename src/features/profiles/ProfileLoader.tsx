// Stands between the signed-in user's screens and the bank, and keeps what they show of the customer up to date.
import { useApolloClient } from '@apollo/client/react';
import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native';
import { type PropsWithChildren, useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';
import { showSettingsSheet } from '@/banking/settings/settingsSheet';
import { Events, useEventListener } from '@/core/events';
import type { BankAccount } from '@/core/store/profileRecords';
import { useAuthenticationStateSelector, useProfileSelector } from '@/core/store/selectors';
import { getState, useSelector } from '@/core/store/store';
import { noop } from '@/core/values';
import { useTranslation } from '@/i18n/useTranslation';
import * as appState from '@/platform/appState';
import { useNetworkState } from '@/platform/network';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { CustomLoader } from '@/ui/feedback/CustomLoader';
import { FullScreenLoader } from '@/ui/feedback/FullScreenLoader';
import { ServiceOverlay } from '@/ui/feedback/ServiceOverlay';
import { TouchGate } from '@/ui/layout/TouchGate';
import { afterModalCloses } from '@/ui/modal/afterModalCloses';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { ModalWindow } from '@/ui/modal/ModalWindow';
import { globalStyles } from '@/ui/theme/palette';
import { followCurrentCustomer } from './currentCustomer';
import { loadReservations, refreshBalance, reloadProfile } from './customerData';
import { loadProfileList } from './profileList';
import { followPushedMessage } from './pushedMessage';
import { withdrawPushSettings } from './pushPermission';

/** The modals that close need this long to make room for the sheet. */
const SHEET_DELAY = 500;

const usePushPermissionCheck = () => {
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

const useEventsOfProfile = () => {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const modals = useModalProvider();
  const errors = useErrorMessages();

  const openPayments = () => navigation.navigate('paymentsTab', { showOverView: true });
  const openSettings = (firstStep?: number, account?: BankAccount) => {
    modals.closeAllOpenModals();
    const [agreement] = getState().profile.agreements;
    afterModalCloses(
      () => showSettingsSheet(modals, navigation, agreement, false, firstStep, account),
      SHEET_DELAY,
    );
  };

  useEventListener(Events.REFETCH_AGREEMENTS, () => loadProfileList(errors));
  useEventListener(Events.RELOAD_PROFILE, () => reloadProfile(errors.showErrorMessage));
  useEventListener(Events.RELOAD_RESERVATIONS, () => loadReservations(errors.showErrorMessage));
  useEventListener(Events.UPDATE_ACCOUNT_BALANCE, (account) => refreshBalance(account));
  useEventListener(Events.START_LOCAL_PUSH_NOTIFICATION_FLOW, () =>
    followPushedMessage({ openPayments, ...errors }),
  );
  useEventListener(Events.OPEN_PROFILE_SETTINGS_SHEET, openSettings);
};

export const ProfileLoader = () => {
  const client = useApolloClient();
  const errors = useErrorMessages();
  const profile = useProfileSelector();
  const isFirstProfileLoading = useSelector(
    ({ profile }) => profile.agreementsLoading && profile.agreements.length > 0 && !profile.profileLoaded,
  );
  useEffect(followCurrentCustomer, []);
  useEventsOfProfile();
  usePushPermissionCheck();

  const loadProfilesOnce = useEffectEvent(() => {
    if (!getState().profile.shouldSkipAgreementsLoading) void loadProfileList(errors);
  });
  useEffect(() => loadProfilesOnce(), []);

  useEffect(() => {
    void loadReservations(errors.showErrorMessage);
  }, [client, profile, errors]);

  return isFirstProfileLoading ? <FullScreenLoader /> : null;
};

/** Becomes true when the application is in front of the user, and stays so. */
const useHasBeenActive = () => {
  const [hasBeenActive, setHasBeenActive] = useState(() => appState.currentState() === 'active');
  useEffect(() => {
    const subscription = appState.addListener((state) => {
      if (state === 'active') setHasBeenActive(true);
    });
    return () => subscription.remove();
  }, []);
  return hasBeenActive;
};

/** Holds the signed-in user's screens. Without a connection the first touch says so in place of doing anything. */
export const ProfileLoaderContainer = ({ children }: PropsWithChildren) => {
  const { authenticated } = useAuthenticationStateSelector();
  const hasBeenActive = useHasBeenActive();
  const { isConnected } = useNetworkState();
  const [isOverlayShown, setOverlayShown] = useState(false);
  const { t } = useTranslation();

  const stopsTouch = () => {
    if (!isConnected) setOverlayShown(true);
    return !isConnected;
  };
  const onRetry = () => {
    if (isConnected) setOverlayShown(false);
  };

  if (!authenticated || !hasBeenActive) return <CustomLoader />;
  return (
    <View style={globalStyles.flex}>
      <TouchGate stopsTouch={stopsTouch}>{children}</TouchGate>
      <ProfileLoader />
      {isOverlayShown ? (
        <ModalWindow name={t('service.noInternet.title')} onRequestClose={onRetry}>
          <ServiceOverlay
            title={t('service.noInternet.title')}
            details={t('service.noInternet.details')}
            buttonTitle={t('service.noInternet.tryAgain')}
            onRetry={onRetry}
          />
        </ModalWindow>
      ) : null}
    </View>
  );
};
