/*
 * Gathers facts about the phone once per mount and lets `findOffer` weigh them against the
 * configuration, the profile and what was asked before. Until the facts are there, the hook
 * returns undefined, which means no offer. Later store changes are weighed against the same facts.
 */
import { useEffect, useState } from 'react';
import { checkIfBiometricsHardwareAvailable } from '../auth/biometrics/deviceBiometrics';
import { useConfiguration } from '../core/ConfigurationProvider';
import { useSelector } from '../core/store/store';
import { noop } from '../core/values';
import { isRooted } from '../platform/device';
import { isAndroidCertsValid } from './keyStoreCheck';
import { findOffer, type PhoneFacts } from './signInOffer';

/**
 * The checks run side by side, and a failed one counts as the cautious answer: no biometric
 * hardware, or a rooted phone. Only the certificate check has no fallback, so its failure rejects
 * the whole and no offer is made.
 */
const readPhone = async (): Promise<PhoneFacts> => {
  const [certificateCheckPassed, biometricHardwareAvailable, rooted] = await Promise.all([
    isAndroidCertsValid(),
    checkIfBiometricsHardwareAvailable().catch(() => false),
    isRooted().catch(() => true),
  ]);
  return { certificateCheckPassed, biometricHardwareAvailable, secureStoreReady: !rooted };
};

/** The screen on which the user who has just signed in is offered an easier way, if one is due. */
export const useSignInOffer = () => {
  const { state: configuration } = useConfiguration();
  const [phone, setPhone] = useState<PhoneFacts>();

  useEffect(() => {
    readPhone().then(setPhone, noop);
  }, []);

  return useSelector(
    ({ profile, misc }) =>
      phone &&
      findOffer({ phone, configuration, profile, askedEnableBiometrics: misc.askedEnableBiometrics }),
  );
};
