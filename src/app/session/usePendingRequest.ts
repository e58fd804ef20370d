// The pending request that the user must confirm with biometrics.
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { addEventListener, Events } from '@/core/events';
import { useBiometricKeyRegistration } from '@/features/auth/biometrics/registration/BiometricKeyRegistrationProvider';
import { useBiometricAuthentication } from '@/features/auth/biometrics/requests/BiometricAuthenticationProvider';
import { readRequest } from '@/features/auth/biometrics/requests/pushedRequest';
import type { PlainTextKey } from '@/i18n/keys';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { ToastStyle } from '@/ui/feedback/Toast';
import { hasBioAuthRequestTimedOut } from '@/ui/layout/screenHelpers';
import { openInTurn } from '@/ui/navigation/unasked';

const SIGN_IN_ENDED = 'settings.biometrics.verification.failure.noLongerWaits';

/** The request as JSON text. Each stays until it is resolved; the next waits its turn. */
export const usePendingRequest = () => {
  const [pendingBioServiceData, setPendingBioServiceData] = useState<string>();
  const knownSessions = useRef(new Set<string>());
  const { onBioSign } = useBiometricAuthentication();
  const { onRegisterBiometricKey } = useBiometricKeyRegistration();
  const { showErrorMessage } = useErrorMessages();

  /** The same request arrives by push message and by the bank's own list. */
  const receive = (request: string) => {
    const { sessionId = '', isPayment, expiry = 0 } = readRequest(request) ?? {};
    if (knownSessions.current.has(sessionId)) return;
    if (sessionId) knownSessions.current.add(sessionId);
    let isAnnounced = false;
    const say = (text: PlainTextKey) => showErrorMessage(text, { style: ToastStyle.INFO, autoClose: true });
    const open = () => {
      // A payment tells of its end itself.
      if (isAnnounced && !isPayment && hasBioAuthRequestTimedOut(expiry)) say(SIGN_IN_ENDED);
      setPendingBioServiceData(request);
    };
    const tellToWait = () => {
      isAnnounced = true;
      say('requestWaits');
    };
    openInTurn(open, { outlivesSession: true, tellToWait });
  };

  const sign = useEffectEvent((request = '') => onBioSign(request));
  const onReceived = useEffectEvent(receive);
  const register = useEffectEvent(() => onRegisterBiometricKey());

  useEffect(() => {
    const subscriptions = [
      addEventListener(Events.START_BIO_AUTHENTICATION, (request) => sign(request)),
      addEventListener(Events.START_BIOMETRIC_VERIFICATION, (request) => onReceived(request)),
      addEventListener(Events.END_BIOMETRIC_VERIFICATION, () => setPendingBioServiceData(undefined)),
      addEventListener(Events.START_BIOMETRIC_KEY_REGISTRATION, () => register()),
    ];
    return () => {
      for (const end of subscriptions) end();
    };
  }, []);

  return pendingBioServiceData;
};
