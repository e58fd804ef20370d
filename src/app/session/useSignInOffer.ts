import { useEffect, useState } from 'react';
import { isAndroidCertsValid } from '@/app/startup/keyStoreCheck';
import { useConfiguration } from '@/core/configuration/useConfiguration';
import { type RootState, useSelector } from '@/core/store/store';
import { noop } from '@/core/values';
import { checkIfBiometricsHardwareAvailable } from '@/features/auth/biometrics/keys/deviceBiometrics';
import { isRooted } from '@/platform/device';
import { offerScreens } from './offerScreens';
import { type DeviceCapabilities, findOffer, type Offer } from './signInOffer';

const readCapabilities = async (): Promise<DeviceCapabilities> => {
  const [certificateCheckPassed, biometricHardwareAvailable, rooted] = await Promise.all([
    isAndroidCertsValid(),
    checkIfBiometricsHardwareAvailable().catch(() => false),
    isRooted().catch(() => true),
  ]);
  return { certificateCheckPassed, biometricHardwareAvailable, secureStoreReady: !rooted };
};

const able: DeviceCapabilities = {
  certificateCheckPassed: true,
  biometricHardwareAvailable: true,
  secureStoreReady: true,
};
const noCapabilities: DeviceCapabilities = { ...able, certificateCheckPassed: false };

/** How long home waits for the decision, in milliseconds. A later offer opens over it. */
const DECISION_TIMEOUT = 3000;

/** The offer screen to show after a sign-in, if one is due. */
export const useSignInOffer = () => {
  const configuration = useConfiguration();
  const [phone, setPhone] = useState<DeviceCapabilities>();
  const [loaded, setLoaded] = useState<Offer>();
  const [isLate, setLate] = useState(false);

  useEffect(() => {
    readCapabilities().then(setPhone, noop);
    const timer = setTimeout(() => setLate(true), DECISION_TIMEOUT);
    return () => clearTimeout(timer);
  }, []);

  const findOfferOn = (candidate: DeviceCapabilities, { profile, misc }: RootState) =>
    findOffer({
      phone: candidate,
      configuration,
      profile,
      askedEnableBiometrics: misc.askedEnableBiometrics,
    });
  const due = useSelector((state) => phone && findOfferOn(phone, state));
  // An offer opens by itself, so the user never waits for its code.
  const isLoading = due !== undefined && due !== loaded;
  useEffect(() => {
    if (due) offerScreens[due].prefetch().then(() => setLoaded(due), noop);
  }, [due]);

  // The device checks are still running. They will probably find what they found when the last offer was made.
  const expected = configuration.extendedLoginIsOffered ? noCapabilities : able;
  const mayFollow = useSelector((state) => !phone && Boolean(findOfferOn(expected, state)));
  return { offer: isLoading ? undefined : due, isOfferUndecided: !isLate && (mayFollow || isLoading) };
};
