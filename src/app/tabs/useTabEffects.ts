// Application-wide effects that run while the tab bar is mounted.
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import type { LoggedInParams } from '@/app/navigation/routes';
import { areWalletsEnabled } from '@/banking/cards/walletFlags';
import { Events, emit, useEventListener } from '@/core/events';
import { setAreWalletsEnabled, setUserStartedBioRegistration } from '@/core/store/misc';
import { dispatch } from '@/core/store/store';
import { noop } from '@/core/values';
import { keepLatestBookings } from '@/features/accounts/latestBookings';
import * as appState from '@/platform/appState';
import { useReturn } from './useReturn';

const refreshWalletFlags = () =>
  areWalletsEnabled()
    .then((flags) => dispatch(setAreWalletsEnabled(flags)))
    .catch(noop);

export const useTabEffects = (parameters: LoggedInParams['Overview']) => {
  const navigation = useNavigation();
  useReturn();

  useEventListener(Events.NAVIGATE_TO_STATEMENT_VIEW, (account) => {
    emit(Events.CLOSE_MODAL);
    if (!account) return;
    const { accountNumber, currency } = account;
    // Home's list is older than the payment that the customer has been told of.
    keepLatestBookings(account);
    navigation.navigate('Statement', { isAccountStatement: true, accountNumber, currency });
  });

  // The home screen offers the wallet to a user who isn't in the middle of a registration.
  const allowWalletOffer = useEffectEvent(() => {
    if (parameters?.showWalletAdvertisement) dispatch(setUserStartedBioRegistration(false));
  });
  useEffect(() => allowWalletOffer(), []);

  // Start-up has already requested the flags.
  useEffect(() => {
    const subscription = appState.addListener((state) => {
      if (state === 'active') void refreshWalletFlags();
    });
    return () => subscription.remove();
  }, []);
};
