// Confirms or declines a sign-in started on another device.

import { useEffect, useEffectEvent, useState } from 'react';
import { configurationOperations } from '@/core/configuration/configurationRecord';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { ALLOW_BIO_AUTH } from '@/core/store/authentication';
import { dispatch, getState } from '@/core/store/store';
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
import { closeApp, hasBioAuthRequestTimedOut } from '@/ui/layout/screenHelpers';
import { useResolveOnce, useThrottled } from './pressGuards';
import { isStillPending, type PushedRequest } from './pushedRequest';
import { useRequestEnd } from './useRequestEnd';
import { useResultMessage } from './useResultMessage';

const SHORTEST_INTERVAL = 3000;

const record = (action: string) => registerMatomoEvent('Biometric verification', action);

const labels = { faceID: 'FaceID', touchID: 'TouchID', android: 'android fingerprint' } as const;

const keptKey = ['BIO_SIGNATURE_CANCELED', 'BIO_SIGNATURE_TOO_MANY_ATTEMPTS'];

export const useSignInRequest = ({ sessionId, challenge, expiry, openedFromNotification }: PushedRequest) => {
  const { showTechnicalError } = useErrorMessages();
  const showResult = useResultMessage();
  const claimResolution = useResolveOnce();
  const [isClosing, setIsClosing] = useState(false);

  const isPending = () => isStillPending('pendingBiometricAuthentications', sessionId).catch(() => false);

  /** Unblocks the returning user's own sign-in, or sends the user back to where the request came from. */
  const leave = () => {
    if (!openedFromNotification) {
      dispatch({ type: ALLOW_BIO_AUTH });
      return;
    }
    record('Biometrical authentification success modal close - android');
    dispatch({ type: 'AUTH_BIO_CANCELLED' });
    closeApp();
  };

  const close = async (message: string, style: ToastStyle) => {
    setIsClosing(true);
    await showResult(message, style);
    leave();
  };
  const closeUnconfirmed = () => close(t('settings.biometrics.verification.failure.title'), ToastStyle.ERROR);
  const closeTimedOut = () => close(t('authentication.biometrics.timeout'), ToastStyle.ERROR);

  useRequestEnd(expiry, () => {
    if (!claimResolution()) return;
    record('Biometric authentication timed out');
    void closeTimedOut();
  });

  const checkOnOpening = async () => {
    if (!(await isPending())) {
      if (claimResolution()) setIsClosing(true);
    } else if (!getState().authentication.authenticated) {
      record('Biometric authentication opened successfully');
    }
  };
  const onOpen = useEffectEvent(() => {
    void checkOnOpening();
  });
  useEffect(() => onOpen(), []);

  const sign = async () => {
    try {
      return await createBiometricSignature(
        challenge,
        t('verification.biometrics.authenticationPrompt'),
        t('verification.biometrics.promptClose'),
        sessionId,
        getState().tokens.accessToken,
      );
    } catch (error) {
      await onNotSigned(failureText(error));
      return undefined;
    }
  };

  const onNotSigned = async (failure: string) => {
    if (keptKey.includes(failure)) {
      if (claimResolution()) await closeUnconfirmed();
      return;
    }
    const kind = await kindOfBiometrics();
    record(`Biometric authentication failed - signature not created - ${labels[kind]}`);
    captureMessage('Reset biometric because signature creation failed', 'warning');
    configurationOperations.resetBiometricLastPerson();
    if (claimResolution()) {
      await close(t(`settings.biometrics.verification.invalidkeys.${kind}.title`), ToastStyle.ERROR);
    }
  };

  const complete = async (signature: string) => {
    const response = await completeBiometricAuthentication(sessionId, challenge, signature);
    const label = labels[await kindOfBiometrics()];
    if (response?.bioCompleteStatus === 'COMPLETED') {
      record(`Biometric authentication successful - ${label}`);
      await close(t('settings.biometrics.verification.success.title'), ToastStyle.SUCCESS);
      return;
    }
    record(`Biometric authentication failed - BE not completed - ${label}`);
    setIsClosing(true);
    // A returning user must still be able to sign in.
    dispatch({ type: 'AUTH_BIO_CANCELLED' });
    showTechnicalError();
  };

  const onConfirmed = useThrottled(SHORTEST_INTERVAL, async () => {
    record('Biometric authentication selected');
    if (!(await isPending())) {
      if (claimResolution()) await closeUnconfirmed();
      return;
    }
    const signature = await sign();
    if (signature === undefined) return;
    if (!signature) {
      record(`Biometric authentication failed - signature empty - ${labels[await kindOfBiometrics()]}`);
      showTechnicalError();
      return;
    }
    if (!claimResolution()) return;
    if (hasBioAuthRequestTimedOut(expiry)) await closeTimedOut();
    else await complete(signature);
  });

  const cancel = async () => {
    if (!claimResolution()) return;
    record('Biometric authentication cancel selected');
    if (!(await isPending()) || hasBioAuthRequestTimedOut(expiry)) {
      await closeTimedOut();
      return;
    }
    const response = await cancelBiometricAuthentication(sessionId);
    const outcome = response?.bioCompleteStatus === 'COMPLETED' ? 'cancelled' : 'cancellation failed';
    record(`Biometric authentication ${outcome}`);
    await closeUnconfirmed();
  };

  const onCancelled = () => {
    void cancel();
  };

  return { isClosing, onConfirmed, onCancelled };
};
