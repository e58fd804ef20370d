// Confirms or declines a sign-in started on another device.

import { useEffect, useEffectEvent, useState } from 'react';
import { useAction } from '@/banking/requests/useAction';
import { resetBiometricLastPerson } from '@/core/configuration/configurationRecord';
import { isFailure } from '@/core/graphql/request';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { ALLOW_BIO_AUTH } from '@/core/store/authentication';
import { dispatch, getState } from '@/core/store/store';
import { wait } from '@/core/wait';
import { createBiometricSignature } from '@/features/auth/biometrics/keys/deviceBiometrics';
import { failureText, kindOfBiometrics } from '@/features/auth/failureMessage';
import {
  cancelBiometricAuthentication,
  completeBiometricAuthentication,
} from '@/features/auth/identification/biometricIdentification';
import { t } from '@/i18n/i18n';
import { captureMessage } from '@/platform/errorReports';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { ToastStyle } from '@/ui/feedback/Toast';
import { closeApp } from '@/ui/layout/screenHelpers';
import { hasExpired, isStillPending, letReturn, type PushedRequest } from './pushedRequest';
import { useRequestEnd } from './useRequestEnd';
import { useResolution } from './useResolution';
import { useResultMessage } from './useResultMessage';

/** In milliseconds: for the request's panel to slide out. */
const CLOSING_TIME = 500;

const track = (action: string) => registerMatomoEvent('Biometric verification', action);

const labels = { faceID: 'FaceID', touchID: 'TouchID', android: 'android fingerprint' } as const;

/**
 * After these two failures the registered key stays in use and the request ends as not confirmed.
 * Any other failure of signing leads to dropUnusableKey.
 */
const keptKey = ['BIO_SIGNATURE_CANCELED', 'BIO_SIGNATURE_TOO_MANY_ATTEMPTS'];

type Ending = { message: string; style: ToastStyle };

const failed = (message: string): Ending => ({ message, style: ToastStyle.ERROR });
const notConfirmed = () => failed(t('settings.biometrics.verification.failure.title'));
const cancelled = (): Ending => ({
  message: t('settings.biometrics.verification.cancelled'),
  style: ToastStyle.INFO,
});
/** Decided on another phone: this one can't know which way. */
const noLongerWaits = (): Ending => ({
  message: t('settings.biometrics.verification.failure.noLongerWaits'),
  style: ToastStyle.INFO,
});
/** It may have been confirmed on another phone, or still be, so nobody is to believe that they have refused it. */
const notKnown = (): Ending => ({ message: t('errors.outcomeUnknown'), style: ToastStyle.WARNING });
const timedOut = () => failed(t('authentication.biometrics.timeout'));

/** How the request has ended. Undefined while it waits, and while the bank doesn't say. */
const findEnding = async (request: PushedRequest): Promise<Ending | undefined> => {
  // The order matters: a request that still counts as pending has no ending, even past its expiry.
  // Only once it has stopped waiting does the expiry tell a timeout from a decision made on
  // another phone.
  if (await isStillPending('pendingBiometricAuthentications', request.sessionId)) return undefined;
  if (hasExpired(request)) return timedOut();
  return noLongerWaits();
};

const dropUnusableKey = async () => {
  // Falls back to 'android' when the type can't be read, so there is a label and a translation key
  // in that case too.
  const kind = await kindOfBiometrics();
  track(`Biometric authentication failed - signature not created - ${labels[kind]}`);
  captureMessage('Reset biometric because signature creation failed', 'warning');
  resetBiometricLastPerson();
  return failed(t(`settings.biometrics.verification.invalidkeys.${kind}.title`));
};

/** The key's signature, or how the request ends without one. */
const sign = async (request: PushedRequest): Promise<string | Ending> => {
  // Checked before the prompt, so that nobody is asked for a fingerprint or face for a request
  // that has already ended.
  const ending = await findEnding(request);
  if (ending) return ending;
  try {
    return await createBiometricSignature(
      request.challenge,
      t('verification.biometrics.authenticationPrompt'),
      t('verification.biometrics.promptClose'),
      request.sessionId,
      getState().tokens.accessToken,
    );
  } catch (error) {
    // For example, BIO_SIGNATURE_CANCELED gives the "not confirmed" ending and keeps the key,
    // while BIO_SIGNATURE_INVALIDATED isn't in the list and so resets the biometric sign-in.
    return keptKey.includes(failureText(error)) ? notConfirmed() : dropUnusableKey();
  }
};

/** Undefined when the bank hasn't completed the sign-in. */
const complete = async (request: PushedRequest, signature: string): Promise<Ending | undefined> => {
  const { sessionId, challenge } = request;
  // The prompt may have stayed open past the expiry, so the time is checked again before the
  // signature is sent.
  if (hasExpired(request)) return timedOut();
  // No purpose is passed, so the default of 0 applies and the call goes out without the signed-in
  // user's bearer headers.
  const response = await completeBiometricAuthentication(sessionId, challenge, signature);
  const isCompleted = response?.bioCompleteStatus === 'COMPLETED';
  const result = isCompleted ? 'successful' : 'failed - BE not completed';
  track(`Biometric authentication ${result} - ${labels[await kindOfBiometrics()]}`);
  return isCompleted
    ? { message: t('settings.biometrics.verification.success.title'), style: ToastStyle.SUCCESS }
    : undefined;
};

const decline = async (request: PushedRequest) => {
  track('Biometric authentication cancel selected');
  // An expired request ends as timed out at once, with neither a pending check nor a cancellation
  // sent.
  const ending = hasExpired(request) ? timedOut() : await findEnding(request);
  if (ending) return ending;
  const response = await cancelBiometricAuthentication(request.sessionId);
  const isCancelled = response?.bioCompleteStatus === 'COMPLETED';
  track(`Biometric authentication ${isCancelled ? 'cancelled' : 'cancellation failed'}`);
  if (isCancelled) return cancelled();
  // An answer with another status means that the request could no longer be cancelled. Without an
  // answer the cancellation may or may not have arrived, so the message leaves the outcome open.
  return response ? noLongerWaits() : notKnown();
};

/**
 * Confirming, declining, the timeout and the check on opening compete to resolve the request, and
 * claimResolution lets only the first one through. The winner closes the panel, and an outcome
 * that has a message goes through close. A new way to end the request must claim it first too, or
 * the user could see two results.
 */
export const useSignInRequest = (request: PushedRequest) => {
  const { openedFromNotification, sessionId } = request;
  const { showTechnicalError } = useErrorMessages();
  const showResult = useResultMessage();
  const { isResolved, claimResolution } = useResolution(sessionId);
  const [isClosing, setIsClosing] = useState(false);

  /** Sends the user back to where they sign in. Until then the request stays in front: they begin nothing else here. */
  const returnToOrigin = async ({ message, style }: Ending) => {
    // Waits until the message has closed. Only then does the panel slide out, and closeApp follows
    // 500 ms later, so the slide isn't cut off.
    await showResult(message, style);
    track('Biometrical authentification success modal close - android');
    setIsClosing(true);
    await wait(CLOSING_TIME);
    closeApp();
  };

  const close = async (ending: Ending, hasLeft = false) => {
    // For a request opened from a notification the store is told before the message shows. In the
    // other case ALLOW_BIO_AUTH is held back until the message has closed.
    if (openedFromNotification) dispatch({ type: 'AUTH_BIO_CANCELLED' });
    if (openedFromNotification && ending.style === ToastStyle.SUCCESS && !hasLeft)
      return returnToOrigin(ending);
    setIsClosing(true);
    await showResult(ending.message, ending.style);
    // Unblocks the returning user's own sign-in.
    if (!openedFromNotification) dispatch({ type: ALLOW_BIO_AUTH });
  };

  const closeIncomplete = () => {
    letReturn(sessionId);
    setIsClosing(true);
    // A returning user must still be able to sign in.
    dispatch({ type: 'AUTH_BIO_CANCELLED' });
    showTechnicalError();
  };

  // The timer keeps running while a confirmation or a decline is under way. If one of them has
  // claimed the request, the expiry passes without a message.
  useRequestEnd(request, () => {
    if (!claimResolution()) return;
    track('Biometric authentication timed out');
    void close(timedOut());
  });

  // If the request has already ended by the time it is opened, the panel closes without a message,
  // and the claim keeps the timeout from showing one later.
  const onOpen = useEffectEvent(async () => {
    if (await findEnding(request)) {
      if (claimResolution()) setIsClosing(true);
    } else if (!getState().authentication.authenticated) {
      track('Biometric authentication opened successfully');
    }
  });
  useEffect(() => void onOpen(), []);

  const confirmation = useAction(async (bank) => {
    track('Biometric authentication selected');
    const signed = await sign(request);
    if (signed === '') {
      track(`Biometric authentication failed - signature empty - ${labels[await kindOfBiometrics()]}`);
      // Returns before the claim, so the request stays open: the user can confirm again or
      // decline, and the timeout still applies.
      return showTechnicalError();
    }
    // Claimed after signing and before anything is sent. If the request times out while the prompt
    // is open, the timeout wins and the finished signature is dropped.
    if (!claimResolution()) return;
    // A string is a signature for the bank to check; an object is an ending that sign has already
    // decided on.
    const ending = typeof signed === 'string' ? await bank.waitFor(() => complete(request, signed)) : signed;
    // If the user has left the wait, even a success from a notification takes the ordinary way out
    // and the application isn't closed.
    if (ending) void close(ending, bank.wait?.hasBeenLeft());
    else closeIncomplete();
  });

  const cancellation = useAction((bank) => bank.waitFor(() => decline(request)));
  const cancel = async () => {
    // Claimed before the bank is asked, unlike in the confirmation, so an expiry during the call
    // can't add a second message.
    if (!claimResolution()) return;
    const ending = await cancellation.run();
    await close(isFailure(ending) ? notKnown() : ending);
  };

  return {
    isResolved,
    isClosing,
    onConfirmed: () => void confirmation.run(),
    onCancelled: () => void cancel(),
    // Hides the panel without claiming the request or telling the bank.
    onLeave: () => setIsClosing(true),
  };
};
