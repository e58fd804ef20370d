// The phone's biometric hardware and screen lock.
import {
  AuthenticationType,
  getEnrolledLevelAsync,
  hasHardwareAsync,
  isEnrolledAsync,
  SecurityLevel,
  supportedAuthenticationTypesAsync,
} from 'expo-local-authentication';

export const hasBiometricHardware = () => hasHardwareAsync();

export const isBiometricsEnrolled = () => isEnrolledAsync();

export const supportsFingerprint = async () =>
  (await supportedAuthenticationTypesAsync()).includes(AuthenticationType.FINGERPRINT);

/** A screen lock of any kind. */
export const hasScreenLock = async () => (await getEnrolledLevelAsync()) !== SecurityLevel.NONE;
