// Confirms or declines a payment started on another device.

import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { tellWhenOverdue } from '@/banking/requests/tellWhenOverdue';
import { useAftermath } from '@/banking/requests/useAftermath';
import { Events, emit } from '@/core/events';
import { concludes } from '@/core/graphql/change';
import { sendChange } from '@/core/graphql/unanswered';
import { formatMoney } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import { type Aftermath, sendAwaited } from '@/core/network/waits';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { ALLOW_BIO_AUTH } from '@/core/store/authentication';
import { dispatch } from '@/core/store/store';
import { noop } from '@/core/values';
import { whenActive } from '@/core/whenActive';
import { signWithPrompt } from '@/features/auth/biometrics/keys/signWithPrompt';
import { failureText, fallbackUnknownKey } from '@/features/auth/failureMessage';
import { useWhenConnected } from '@/features/auth/screens/useWhenConnected';
import { t, translateMessage } from '@/i18n/i18n';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { ToastStyle } from '@/ui/feedback/Toast';
import { hasBioAuthRequestTimedOut } from '@/ui/layout/screenHelpers';
import { isAnyWaiting } from '@/ui/navigation/unasked';
import { useResolveOnce, useThrottled } from './pressGuards';
import {
  cancelPayment,
  confirmPayment,
  type Decision,
  getPaymentData,
  type PushedPayment,
} from './pushedPayment';
import { isStillPending, letReturn, type PushedRequest } from './pushedRequest';
import { useRequestEnd } from './useRequestEnd';
import { useResultMessage } from './useResultMessage';

const SHORTEST_INTERVAL = 5000;

const track = (action: string) => registerMatomoEvent('Biometric payment confirmation', action);

const texts = 'paymentConfirmForm.biometrics';
const { ERROR, INFO, SUCCESS } = ToastStyle;

const results = {
  confirmed: { title: 'confirmedTitle', details: 'confirmedDetails', style: SUCCESS, goesByItself: true },
  notConfirmed: { title: 'errorTitle', details: 'confirmFailed', style: ERROR, goesByItself: false },
  cancelled: { title: 'cancelledTitle', details: 'cancelledDetails', style: ERROR, goesByItself: false },
  notCancelled: { title: 'errorTitle', details: 'cancelFailed', style: ERROR, goesByItself: true },
  timedOut: { title: 'timeoutTitle', details: 'timeout', style: ERROR, goesByItself: false },
  notLoaded: { title: 'errorTitle', details: 'displayDataFailed', style: ERROR, goesByItself: false },
} as const;

type Ending = keyof typeof results | 'unknown' | 'ended';

/** For a user who has left the request before its end. */
const aftermaths: Partial<Record<Ending, Aftermath['kind']>> = {
  confirmed: 'made',
  notConfirmed: 'refused',
  unknown: 'unknown',
};

const nameOf = ({ amount, beneficiary }: PushedPayment) => ({
  amount: formatMoney({ value: amount, currency: systemCurrency }),
  to: beneficiary,
});

/** Whoever enters the same payment after a lost answer is asked about it. */
const send = (sessionId: string, payment: PushedPayment, signature: string) =>
  sendAwaited(async (wait) => {
    const request = {
      operation: 'pushed payment',
      customerNumber: '',
      meaning: concludes(sessionId),
      pays: [nameOf(payment)],
      isSigned: false,
    };
    const { answer } = await sendChange<Decision>(request, wait, {
      transmit: async () => {
        const decision = await confirmPayment(sessionId, payment.signedText, signature);
        return decision ? { data: decision } : new Error('No answer');
      },
      judge: (received) => {
        if (received instanceof Error) return { kind: 'unknown' };
        return { kind: received.data === 'done' ? 'made' : 'refused' };
      },
    });
    return answer instanceof Error ? undefined : answer.data;
  });

const confirm = async (sessionId: string, payment: PushedPayment, signature: string): Promise<Ending> => {
  track('Biometric payment confirmation start pressed');
  const answer = await send(sessionId, payment, signature);
  if (!answer) return 'unknown';
  track(`Biometric payment confirmation ${answer === 'done' ? 'succeeded' : 'failed'}`);
  if (answer === 'ended') return answer;
  return answer === 'done' ? 'confirmed' : 'notConfirmed';
};

const decline = async (sessionId: string, isTimedOut: boolean): Promise<Ending> => {
  track('Biometric payment cancel');
  const answer = await cancelPayment(sessionId);
  // Before the time-out too: whoever is told that it has expired pays again.
  if (answer === 'ended') return answer;
  if (answer && isTimedOut) return 'timedOut';
  return answer === 'done' ? 'cancelled' : 'notCancelled';
};

const keyFailures = ['BIO_SIGNATURE_INVALIDATED', 'BIO_SIGNATURE_NO_KEYS', 'BIO_SIGNATURE_TOO_MANY_ATTEMPTS'];

/** Why the phone's key has signed nothing. Undefined for whoever has cancelled its prompt. */
const explainKey = async (failure: unknown) => {
  const text = failureText(failure);
  return keyFailures.includes(text) ? translateMessage(await fallbackUnknownKey(text)) : undefined;
};

export const usePaymentRequest = ({ sessionId, expiry }: PushedRequest) => {
  const showResult = useResultMessage();
  const { showErrorMessage } = useErrorMessages();
  const whenConnected = useWhenConnected();
  const claimResolution = useResolveOnce(sessionId);
  const [payment, setPayment] = useState<PushedPayment>();
  const [isSigning, setIsSigning] = useState(false);
  const [isSending, setIsSending] = useState(false);
  const [isClosing, setIsClosing] = useState(false);
  const hasLeft = useRef(false);
  const { tell } = useAftermath();

  const isPending = () => isStillPending('pendingBiometricPayments', sessionId);

  const close = async (ending: Ending, reason?: string) => {
    // Over the next payment, this would seem to be said of that one.
    if (ending !== 'confirmed' || !isAnyWaiting()) setIsClosing(true);
    const kind = hasLeft.current ? aftermaths[ending] : undefined;
    if (payment && kind) {
      await whenActive();
      tell(nameOf(payment), { kind });
    } else if (ending === 'unknown') await showResult(t('paymentConfirmForm.outcomeUnknown'), ERROR, false);
    else if (ending === 'ended') await showResult(t('paymentConfirmForm.noLongerWaits'), INFO, false);
    else {
      const { title, details, style, goesByItself } = results[ending];
      await showResult(
        `${t(`${texts}.${title}`)}\n${reason ?? t(`${texts}.${details}`)}`,
        style,
        goesByItself,
      );
    }
    setIsClosing(true);
    // Unblocks the returning user's automatic biometric sign-in.
    dispatch({ type: ALLOW_BIO_AUTH });
  };

  /** Only the first decision counts. */
  const decide = async (send: () => Promise<Ending>, reason?: string) => {
    if (!claimResolution()) return;
    setIsSending(true);
    const stopWatching = tellWhenOverdue(showErrorMessage);
    const ending = await send();
    stopWatching();
    // What lies under the request may show the account.
    if (ending === 'confirmed' || ending === 'unknown') emit(Events.RETURNED);
    await close(ending, reason);
  };

  const cancel = ({ isTimedOut = false, reason }: { isTimedOut?: boolean; reason?: string } = {}) =>
    decide(() => decline(sessionId, isTimedOut), reason);

  const load = async () => {
    const data = await getPaymentData(sessionId);
    if (data && data !== 'ended') setPayment(data);
    else if (claimResolution()) {
      const hasEnded = data === 'ended' || hasBioAuthRequestTimedOut(expiry);
      if (!hasEnded) letReturn(sessionId);
      await close(hasEnded ? 'ended' : 'notLoaded');
    }
  };

  const checkOnOpening = async () => {
    if (!(await isPending())) await cancel();
  };

  const onOpen = useEffectEvent(() => {
    void load();
    checkOnOpening().catch(noop);
  });
  useEffect(() => onOpen(), []);

  useRequestEnd(expiry, () => void cancel({ isTimedOut: true }));

  const sign = async (shown: PushedPayment) => {
    if (!(await isPending())) return cancel();
    let reason: string | undefined;
    const signature = await signWithPrompt(shown.signedText, t('verification.biometrics.promptClose')).catch(
      async (failure: unknown) => {
        reason = await explainKey(failure);
        return undefined;
      },
    );
    if (signature) await decide(() => confirm(sessionId, shown, signature));
    else if (signature === undefined) await cancel({ reason });
  };

  const confirmOnce = useThrottled(SHORTEST_INTERVAL, async () => {
    if (!payment) return;
    setIsSigning(true);
    await sign(payment).finally(() => setIsSigning(false));
  });

  const onConfirmed = () => whenConnected(confirmOnce);
  const onCancelled = () => void cancel();

  const onLeave = () => {
    hasLeft.current = true;
    setIsClosing(true);
  };

  return {
    payment: isSending ? undefined : payment,
    isSigning,
    isClosing,
    onConfirmed,
    onCancelled,
    onLeave,
  };
};
