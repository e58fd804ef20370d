// Confirms or declines a payment started on another device.

import { useEffect, useEffectEvent, useState } from 'react';
import { useAction } from '@/banking/requests/useAction';
import { isFailure } from '@/core/graphql/request';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { ALLOW_BIO_AUTH } from '@/core/store/authentication';
import { dispatch } from '@/core/store/store';
import { signWithPrompt } from '@/features/auth/biometrics/keys/signWithPrompt';
import { explainFailure, resetUnusableKey } from '@/features/auth/failureMessage';
import { t } from '@/i18n/i18n';
import { ToastStyle } from '@/ui/feedback/Toast';
import { isAnyWaiting } from '@/ui/navigation/unasked';
import { cancelPayment, confirmPayment, getPaymentData, nameOf, type PushedPayment } from './pushedPayment';
import { hasExpired, isStillPending, letReturn, type PushedRequest } from './pushedRequest';
import { useRequestEnd } from './useRequestEnd';
import { useResolution } from './useResolution';
import { useResultMessage } from './useResultMessage';

const track = (action: string) => registerMatomoEvent('Biometric payment confirmation', action);

const { ERROR, INFO, SUCCESS, WARNING } = ToastStyle;
const texts = 'paymentConfirmForm.biometrics';

/** What the user is told, by how the request has ended. */
const results = {
  confirmed: { title: `${texts}.confirmedTitle`, details: `${texts}.confirmedDetails`, style: SUCCESS },
  notConfirmed: { title: `${texts}.errorTitle`, details: `${texts}.confirmFailed`, style: ERROR },
  unknown: { details: 'paymentConfirmForm.outcomeUnknown', style: WARNING },
  cancelled: { title: `${texts}.cancelledTitle`, details: `${texts}.cancelledDetails`, style: ERROR },
  notCancelled: {
    title: `${texts}.errorTitle`,
    details: `${texts}.cancelFailed`,
    style: ERROR,
    goesByItself: true,
  },
  timedOut: { title: `${texts}.timeoutTitle`, details: `${texts}.timeout`, style: ERROR },
  notLoaded: { title: `${texts}.errorTitle`, details: `${texts}.displayDataFailed`, style: ERROR },
  ended: { details: 'paymentConfirmForm.noLongerWaits', style: INFO },
} as const;

/**
 * The reason is an extra line for the user, from the bank or from the failed signature; the result
 * alone picks the text and style.
 */
type Ending = { result: keyof typeof results; reason?: string };

/**
 * No answer means that the payment may have been made, so it becomes "unknown" rather than a
 * failure. "Ended" is tracked as failed but told to the user differently.
 */
const confirm = async (...payment: Parameters<typeof confirmPayment>): Promise<Ending> => {
  track('Biometric payment confirmation start pressed');
  const answer = await confirmPayment(...payment);
  if (!answer) return { result: 'unknown' };
  const { result, reason } = answer;
  track(`Biometric payment confirmation ${result === 'done' ? 'succeeded' : 'failed'}`);
  if (result === 'ended') return { result };
  return result === 'done' ? { result: 'confirmed' } : { result: 'notConfirmed', reason };
};

const decline = async (sessionId: string, isTimedOut: boolean): Promise<Ending> => {
  track('Biometric payment cancel');
  const answer = await cancelPayment(sessionId);
  // Before the time-out too: whoever is told that it has expired pays again.
  if (answer?.result === 'ended') return { result: 'ended' };
  // At the time-out, any other answer from the bank will do, even a refusal to cancel; without an
  // answer the cancellation counts as failed.
  if (answer && isTimedOut) return { result: 'timedOut' };
  return answer?.result === 'done'
    ? { result: 'cancelled' }
    : { result: 'notCancelled', reason: answer?.reason };
};

/** The signature of the phone's key or, where that has a reason to tell, why there is none. */
const sign = async ({ signedText }: PushedPayment): Promise<{ signature?: string; reason?: string }> => {
  try {
    return { signature: await signWithPrompt(signedText, t('verification.biometrics.promptClose')) };
  } catch (failure) {
    // Only deals with the key where the failure shows it to be unusable; a prompt that was merely
    // cancelled leaves it in place.
    resetUnusableKey(failure);
    return { reason: await explainFailure(failure) };
  }
};

/**
 * Buttons, time-out, loading and the look at the bank's list can all end the request, at nearly
 * the same time. Each has to win claimResolution before it acts on the bank or shows a result, so
 * the first one settles it and the others stop.
 */
export const usePaymentRequest = (request: PushedRequest) => {
  const { sessionId } = request;
  const [payment, setPayment] = useState<PushedPayment>();
  const [isClosing, setIsClosing] = useState(false);
  const { isResolved, claimResolution } = useResolution(sessionId);
  const showResult = useResultMessage();

  const isPending = () => isStillPending('pendingBiometricPayments', sessionId);

  /** Without an ending, the user has heard of it, or has left. */
  const close = async (ending?: Ending) => {
    // Over the next payment, this would seem to be said of that one.
    if (ending?.result !== 'confirmed' || !isAnyWaiting()) setIsClosing(true);
    if (ending) {
      const { style, details, ...texts } = results[ending.result];
      // Results without a title, such as "unknown", start with their details. A missing title or
      // reason is filtered out, so a cancellation with a reason gives three lines and a plain one
      // two.
      const lines = ['title' in texts && t(texts.title), t(details), ending.reason];
      await showResult(lines.filter(Boolean).join('\n'), style, 'goesByItself' in texts || undefined);
    }
    // Closes the window of a confirmed payment that stayed open for its message because another
    // request waits; otherwise it is closed already.
    setIsClosing(true);
    // Unblocks the returning user's automatic biometric sign-in.
    dispatch({ type: ALLOW_BIO_AUTH });
  };

  const cancellation = useAction((bank, isTimedOut: boolean) =>
    bank.waitFor(() => decline(sessionId, isTimedOut)),
  );

  const cancel = async ({ isTimedOut = false, reason }: { isTimedOut?: boolean; reason?: string } = {}) => {
    // Once a confirmation has claimed the request, neither the time-out nor the button can send a
    // cancellation after it.
    if (!claimResolution()) return;
    const ending = await cancellation.run(isTimedOut);
    // Nothing was decided at the bank, so the session is released and the next message or list can
    // open it again.
    if (isFailure(ending)) letReturn(sessionId);
    await close(isFailure(ending) ? undefined : { ...ending, reason: ending.reason ?? reason });
  };

  const confirmation = useAction(
    async ({ wait }, shown: PushedPayment) => {
      // Looks before the prompt, so that nobody signs for a payment already known to be over.
      // Cancelling it then makes the bank say that it has ended.
      if (!(await isPending())) return void cancel();
      const { signature, reason } = await sign(shown);
      if (signature === undefined) return void cancel({ reason });
      // An empty signature neither confirms nor cancels: the request stays open. The claim comes
      // only after signing, so the time-out can still end the request while the prompt is up.
      if (!signature || !claimResolution()) return;
      const ending = await confirm(wait, sessionId, shown, signature);
      // With an aftermath, the outcome is told outside this window, so showing the ending here as
      // well would repeat it.
      void close(wait?.aftermath ? undefined : ending);
    },
    { name: payment && nameOf(payment) },
  );

  const load = async () => {
    const data = await getPaymentData(sessionId);
    if (data && data !== 'ended') return setPayment(data);
    if (!claimResolution()) return;
    // A load that fails after the expiry is reported as ended, not as a loading error. Only a
    // request that may still be pending is released to open again.
    const hasEnded = data === 'ended' || hasExpired(request);
    if (!hasEnded) letReturn(sessionId);
    await close({ result: hasEnded ? 'ended' : 'notLoaded' });
  };

  const onOpen = useEffectEvent(async () => {
    // Not awaited, so the payment can appear while the look at the bank's list, which may take 3
    // seconds, is still under way.
    void load();
    if (!(await isPending())) await cancel();
  });
  useEffect(() => void onOpen(), []);

  useRequestEnd(request, () => void cancel({ isTimedOut: true }));

  return {
    payment: isResolved ? undefined : payment,
    isSigning: confirmation.isRunning,
    isClosing,
    // Does nothing until the payment has loaded: only what was shown can be signed.
    onConfirmed: () => payment && void confirmation.run(payment),
    onCancelled: () => void cancel(),
    // Leaving just closes the window. It doesn't claim or cancel the request, so a confirmation
    // already on its way carries on.
    onLeave: () => setIsClosing(true),
  };
};
