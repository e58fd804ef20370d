/*
 * Runs what the home screen does unasked: it follows a tapped push message, opens pending card
 * payments, and shows a sheet named in the route's parameters. The first two wait on timers that
 * are cleared when their conditions change or the screen unmounts. What they do is wrapped in
 * effect events, so a timer that fires uses the latest render's values without those values
 * restarting it.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { rootNavigation } from '@/banking/navigation/rootNavigation';
import type { TabParams } from '@/banking/navigation/routes';
import { useConfiguration } from '@/core/configuration/useConfiguration';
import { Events, useEventListener } from '@/core/events';
import { useAgreementsLoadingSelector, useProfileSelector } from '@/core/store/selectors';
import { getState } from '@/core/store/store';
import { noop } from '@/core/values';
import { followPushedMessage } from '@/features/profiles/pushedMessage';
import { showCommunicationSheet, showSettingsSheet } from '@/features/settings/sheets';
import * as appState from '@/platform/appState';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { openWhenFree } from '@/ui/navigation/unasked';
import { useParamOnce } from '@/ui/navigation/useParamOnce';

/** Lets the screen render first. */
const PUSH_DELAY = 200;

/** Lets the user see their accounts first. */
const CARD_PAYMENTS_DELAY = 2000;

/** A tapped push message waits until its customer can be selected. */
const usePushedMessage = () => {
  const navigation = useNavigation();
  const errors = useErrorMessages();
  const profile = useProfileSelector();
  const isLoading = useAgreementsLoadingSelector();
  const initializing = useConfiguration('initializing');

  const followMessage = useEffectEvent(() =>
    followPushedMessage({
      openPayments: () => navigation.navigate('paymentsTab', { showOverView: true }),
      ...errors,
    }),
  );
  useEffect(() => {
    // The profile is a dependency too, so a change of customer within the delay cancels the timer
    // and starts a new one.
    if (isLoading || initializing) return;
    const timer = setTimeout(() => {
      // The state is read when the timer fires, not when it is set, as the user may have left in
      // between.
      if (appState.currentState() === 'active') void followMessage();
    }, PUSH_DELAY);
    return () => clearTimeout(timer);
  }, [profile, isLoading, initializing]);
};

/** Pending card payments arrive with the profile list. */
const usePendingCardPayments = (isReady: boolean) => {
  const navigation = useNavigation();
  const { showErrorMessage } = useErrorMessages();
  // Holds the function that withdraws the last request to open the payment screen. It starts as
  // noop so that the first call has something to run.
  const giveUp = useRef(noop);
  /** An open one shows the next payment itself, and a tapped message and the bank both tell of the same one. */
  const open = () => {
    // Withdrawing the earlier request first keeps two of them from waiting at once, and this must
    // precede the check of the current route.
    giveUp.current();
    if (rootNavigation.getCurrentRoute()?.name === 'MasterCardPaymentView') return;
    // Read only when the screen opens, so the screen learns whether the user was told to wait in
    // the meantime.
    let isAnnounced = false;
    const tellToWait = () => {
      isAnnounced = true;
      showErrorMessage('requestWaits', { style: ToastStyle.INFO, autoClose: true });
    };
    giveUp.current = openWhenFree(() => navigation.navigate('MasterCardPaymentView', { isAnnounced }), {
      tellToWait,
    });
  };
  useEventListener(Events.MASTERCARD_PENDING_PAYMENTS, open);

  const openIfPending = useEffectEvent(() => {
    // Looks in the store when the delay is over, so payments dealt with by then open nothing.
    if (getState().profile.pendingMastercardPayments.length > 0) open();
  });
  useEffect(() => {
    if (!isReady) return;
    const timer = setTimeout(() => openIfPending(), CARD_PAYMENTS_DELAY);
    return () => clearTimeout(timer);
  }, [isReady]);
};

const useParameters = (parameters: TabParams['overviewTab']) => {
  const modals = useModalProvider();
  useParamOnce(parameters, 'shouldOpenProfileSheet', () => showSettingsSheet(modals));
  useParamOnce(parameters, 'shouldOpenMessages', () => showCommunicationSheet(modals));
};

/**
 * Until isReady turns true only the check for pending payments is held back; the event listener
 * works from the first render.
 */
export const useHomeEffects = (parameters: TabParams['overviewTab'] = {}, isReady: boolean) => {
  usePushedMessage();
  usePendingCardPayments(isReady);
  useParameters(parameters);
};
