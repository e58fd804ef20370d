/*
 * Renders nothing, but reloads the payment suggestions when it mounts, when the app's state
 * changes and on three events. All of these go through one check, so a load starts only while the
 * app is active, the token is unexpired and the profile isn't flagged as fake.
 */
import { useEffect, useEffectEvent } from 'react';
import { Events, useEventListener } from '@/core/events';
import { isTokenExpired } from '@/core/network/tokens';
import { getState, useSelector } from '@/core/store/store';
import * as appState from '@/platform/appState';
import { loadPaymentSuggestions } from './suggestions';

/** Mounted anew for each customer. */
export const PaymentSuggestionsLoader = () => {
  const isCustomer = useSelector(({ profile }) => !profile.currentProfile.isFakeVarnelProfile);

  const load = async () => {
    if (isCustomer && appState.currentState() === 'active' && !isTokenExpired(getState().tokens.exp))
      await loadPaymentSuggestions();
  };

  useEventListener(Events.CONTACTS_PERMISSION_GRANTED, load);
  useEventListener(Events.REFETCH_PREDEFINED_PAYMENTS, load);
  // This event follows every payment, whose recipient then comes first.
  useEventListener(Events.RELOAD_PROFILE, load);

  // The effect below subscribes once, yet through the effect event it calls the `load` of the
  // latest render, with the current `isCustomer`.
  const onAppState = useEffectEvent(load);
  useEffect(() => {
    void onAppState();
    const subscription = appState.addListener(() => onAppState());
    return () => subscription.remove();
  }, []);

  return null;
};
