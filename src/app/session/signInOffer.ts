// What is offered after a sign-in: biometric sign-in or, on a phone without it, a long session.
import type { Configuration } from '@/core/configuration/configuration';
import type { RootState } from '@/core/store/store';

export type DeviceCapabilities = {
  /** The bank trusts the phone's key store. Undefined when it hasn't said. */
  certificateCheckPassed: boolean | undefined;
  biometricHardwareAvailable: boolean;
  /** The phone passes the integrity check. */
  secureStoreReady: boolean;
};

const TOLERATED_REFUSALS = 2;

const isProfileReady = ({
  profileLoaded,
  agreementsLoading,
  shouldSkipAgreementsLoading,
}: RootState['profile']) => profileLoaded && (shouldSkipAgreementsLoading || !agreementsLoading);

type Facts = {
  phone: DeviceCapabilities;
  configuration: Pick<Configuration, 'lastPerson' | 'biometricsLoginOfferedCount' | 'extendedLoginIsOffered'>;
  profile: RootState['profile'];
  askedEnableBiometrics: boolean;
};

/** The screen of an offer. */
export type Offer = 'BiometricLogin' | 'ExtendedLogin';

export const findOffer = ({
  phone,
  configuration,
  profile,
  askedEnableBiometrics,
}: Facts): Offer | undefined => {
  // They may have signed in to approve it, and the offer would take them elsewhere.
  const isPaymentWaiting = profile.pendingMastercardPayments.length > 0;
  const isWorthAsking = isProfileReady(profile) && !isPaymentWaiting && !configuration.lastPerson?.bioEnabled;
  if (!isWorthAsking || !phone.secureStoreReady) return undefined;

  if (phone.certificateCheckPassed !== false && phone.biometricHardwareAvailable) {
    const isTiredOfIt = (configuration.biometricsLoginOfferedCount ?? 0) >= TOLERATED_REFUSALS;
    const isRefused = isTiredOfIt || askedEnableBiometrics || profile.currentProfile.isFakeVarnelProfile;
    return isRefused || !phone.certificateCheckPassed ? undefined : 'BiometricLogin';
  }
  return configuration.extendedLoginIsOffered ? undefined : 'ExtendedLogin';
};
