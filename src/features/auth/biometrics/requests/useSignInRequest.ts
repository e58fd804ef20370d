// Confirms or declines a sign-in started on another device.

import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { tellWhenOverdue } from '@/banking/requests/tellWhenOverdue';
import { resetBiometricLastPerson } from '@/core/configuration/configurationRecord';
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
import { useWhenConnected } from '@/features/auth/screens/useWhenConnected';
import { t } from '@/i18n/i18n';
import { captureMessage } from '@/platform/errorReports';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { ToastStyle } from '@/ui/feedback/Toast';
import { closeApp, hasBioAuthRequestTimedOut } from '@/ui/layout/screenHelpers';
import { useResolveOnce, useThrottled } from './pressGuards';
import { isStillPending, letReturn, type PushedRequest } from './pushedRequest';
import { useRequestEnd } from './useRequestEnd';
import { useResultMessage } from './useResultMessage';

const SHORTEST_INTERVAL = 3000;
/** In milliseconds: for the request's panel to slide out. */
const CLOSING_TIME = 500;

const track = (action: string) => registerMatomoEvent('Biometric verification', action);

const labels = { faceID: 'FaceID', touchID: 'TouchID', android: 'android fingerprint' } as const;

const keptKey = ['BIO_SIGNATURE_CANCELED', 'BIO_SIGNATURE_TOO_MANY_ATTEMPTS'];

type Ending = { message: string; style: ToastStyle };

const failed = (message: string): Ending => ({ message, style: ToastStyle.ERROR });
const notConfirmed = () => failed(t('settings.biometrics.verification.failure.title'));
/** Decided on another phone: this one can't know which way. */
const noLongerWaits = (): Ending => ({
  message: t('settings.biometrics.verification.failure.noLongerWaits'),
  style: ToastStyle.INFO,
});
const timedOut = () => failed(t('authentication.biometrics.timeout'));

/** How the request has ended. Undefined while it waits, and while the bank doesn't say. */
const findEnding = async ({ sessionId, expiry }: PushedRequest): Promise<Ending | undefined> => {
  if (await isStillPending('pendingBiometricAuthentications', sessionId)) return undefined;
  if (hasBioAuthRequestTimedOut(expiry)) return timedOut();
  return noLongerWaits();
};

const dropUnusableKey = async () => {
  const kind = await kindOfBiometrics();
  track(`Biometric authentication failed - signature not created - ${labels[kind]}`);
  captureMessage('Reset biometric because signature creation failed', 'warning');
  resetBiometricLastPerson();
  return failed(t(`settings.biometrics.verification.invalidkeys.${kind}.title`));
};

/** The key's signature, or how the request ends without one. */
const sign = async (request: PushedRequest): Promise<string | Ending> => {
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
    return keptKey.includes(failureText(error)) ? notConfirmed() : dropUnusableKey();
  }
};

/** Undefined when the bank hasn't completed the sign-in. */
const complete = async (request: PushedRequest, signature: string): Promise<Ending | undefined> => {
  const { sessionId, challenge, expiry } = request;
  if (hasBioAuthRequestTimedOut(expiry)) return timedOut();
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
  const ending = hasBioAuthRequestTimedOut(request.expiry) ? timedOut() : await findEnding(request);
  if (ending) return ending;
  const response = await cancelBiometricAuthentication(request.sessionId);
  const isCancelled = response?.bioCompleteStatus === 'COMPLETED';
  track(`Biometric authentication ${isCancelled ? 'cancelled' : 'cancellation failed'}`);
  if (isCancelled) return notConfirmed();
  // It may have been confirmed on another phone, or still be, so nobody is to believe that they have refused it.
  return response ? noLongerWaits() : failed(t('errors.outcomeUnknown'));
};

export const useSignInRequest = (request: PushedRequest) => {
  const { showErrorMessage, showTechnicalError } = useErrorMessages();
  const showResult = useResultMessage();
  const whenConnected = useWhenConnected();
  const isFirstResolution = useResolveOnce(request.sessionId);
  const [isResolved, setIsResolved] = useState(false);
  const [isClosing, setIsClosing] = useState(false);
  const hasLeft = useRef(false);

  const claimResolution = () => {
    setIsResolved(true);
    return isFirstResolution();
  };

  /** Sends the user back to where they sign in. Until then the request stays in front: they begin nothing else here. */
  const returnToOrigin = async ({ message, style }: Ending) => {
    await showResult(message, style);
    track('Biometrical authentification success modal close - android');
    setIsClosing(true);
    await wait(CLOSING_TIME);
    closeApp();
  };

  const close = async (ending: Ending) => {
    const { openedFromNotification } = request;
    if (openedFromNotification) dispatch({ type: 'AUTH_BIO_CANCELLED' });
    if (openedFromNotification && ending.style === ToastStyle.SUCCESS && !hasLeft.current)
      return returnToOrigin(ending);
    setIsClosing(true);
    await showResult(ending.message, ending.style);
    // Unblocks the returning user's own sign-in.
    if (!openedFromNotification) dispatch({ type: ALLOW_BIO_AUTH });
  };

  const closeIncomplete = () => {
    letReturn(request.sessionId);
    setIsClosing(true);
    // A returning user must still be able to sign in.
    dispatch({ type: 'AUTH_BIO_CANCELLED' });
    showTechnicalError();
  };

  useRequestEnd(request.expiry, () => {
    if (!claimResolution()) return;
    track('Biometric authentication timed out');
    void close(timedOut());
  });

  const checkOnOpening = async () => {
    if (await findEnding(request)) {
      if (claimResolution()) setIsClosing(true);
    } else if (!getState().authentication.authenticated) {
      track('Biometric authentication opened successfully');
    }
  };
  const onOpen = useEffectEvent(() => {
    void checkOnOpening();
  });
  useEffect(() => onOpen(), []);

  const confirmOnce = useThrottled(SHORTEST_INTERVAL, async () => {
    track('Biometric authentication selected');
    const signed = await sign(request);
    if (signed === '') {
      track(`Biometric authentication failed - signature empty - ${labels[await kindOfBiometrics()]}`);
      showTechnicalError();
      return;
    }
    if (!claimResolution()) return;
    const stopWatching = tellWhenOverdue(showErrorMessage);
    const ending = typeof signed === 'string' ? await complete(request, signed) : signed;
    stopWatching();
    if (ending) await close(ending);
    else closeIncomplete();
  });

  const onConfirmed = () => whenConnected(confirmOnce);
  const onCancelled = () => {
    if (claimResolution()) void decline(request).then(close);
  };

  const onLeave = () => {
    hasLeft.current = true;
    setIsClosing(true);
  };

  return { isResolved, isClosing, onConfirmed, onCancelled, onLeave };
};
