import { useEffect, useState } from 'react';
import { isAndroidCertsValid } from '@/app/startup/keyStoreCheck';
import { useConfiguration } from '@/core/configuration/ConfigurationProvider';
import { type RootState, useSelector } from '@/core/store/store';
import { noop } from '@/core/values';
import { checkIfBiometricsHardwareAvailable } from '@/features/auth/biometrics/keys/deviceBiometrics';
import { isRooted } from '@/platform/device';
import { findOffer, type PhoneFacts } from './signInOffer';

const readPhone = async (): Promise<PhoneFacts> => {
  const [certificateCheckPassed, biometricHardwareAvailable, rooted] = await Promise.all([
    isAndroidCertsValid(),
    checkIfBiometricsHardwareAvailable().catch(() => false),
    isRooted().catch(() => true),
  ]);
  return { certificateCheckPassed, biometricHardwareAvailable, secureStoreReady: !rooted };
};

const able: PhoneFacts = {
  certificateCheckPassed: true,
  biometricHardwareAvailable: true,
  secureStoreReady: true,
};
const unable: PhoneFacts = { ...able, certificateCheckPassed: false };

/** An offer that takes longer to decide comes over the home screen, in milliseconds. */
const PATIENCE = 3000;

/** The screen on which the user who has just signed in is offered an easier way, if one is due. */
export const useSignInOffer = () => {
  const { state: configuration } = useConfiguration();
  const [phone, setPhone] = useState<PhoneFacts>();
  const [isLate, setLate] = useState(false);

  useEffect(() => {
    readPhone().then(setPhone, noop);
    const timer = setTimeout(() => setLate(true), PATIENCE);
    return () => clearTimeout(timer);
  }, []);

  const findOfferOn = (candidate: PhoneFacts, { profile, misc }: RootState) =>
    findOffer({
      phone: candidate,
      configuration,
      profile,
      askedEnableBiometrics: misc.askedEnableBiometrics,
    });
  return {
    offer: useSelector((state) => phone && findOfferOn(phone, state)),
    /** An offer may follow as soon as more is known of the phone. */
    isDeciding: useSelector(
      (state) => !phone && !isLate && [able, unable].some((candidate) => findOfferOn(candidate, state)),
    ),
  };
};
