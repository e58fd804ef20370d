// The pending request that the user must confirm with biometrics.
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { addEventListener, Events } from '@/core/events';
import { useBiometricKeyRegistration } from '@/features/auth/biometrics/registration/BiometricKeyRegistrationProvider';
import { useBiometricAuthentication } from '@/features/auth/biometrics/requests/BiometricAuthenticationProvider';

/** The same request arrives by push message and by the bank's own list. */
const SHORTEST_INTERVAL = 5000;

/** The request as JSON text. */
export const usePendingRequest = () => {
  const [pendingBioServiceData, setPendingBioServiceData] = useState<string>();
  const lastBioSignTime = useRef(Number.NEGATIVE_INFINITY);
  const { onBioSign } = useBiometricAuthentication();
  const { onRegisterBiometricKey } = useBiometricKeyRegistration();

  const callBioSign = useEffectEvent((request = '') => {
    if (Date.now() - lastBioSignTime.current <= SHORTEST_INTERVAL) return;
    lastBioSignTime.current = Date.now();
    onBioSign(request);
  });
  const register = useEffectEvent(() => onRegisterBiometricKey());

  useEffect(() => {
    const subscriptions = [
      addEventListener(Events.START_BIO_AUTHENTICATION, (request) => callBioSign(request)),
      addEventListener(Events.START_BIOMETRIC_VERIFICATION, setPendingBioServiceData),
      addEventListener(Events.END_BIOMETRIC_VERIFICATION, () => setPendingBioServiceData(undefined)),
      addEventListener(Events.START_BIOMETRIC_KEY_REGISTRATION, () => register()),
    ];
    return () => {
      for (const end of subscriptions) end();
    };
  }, []);

  return pendingBioServiceData;
};
