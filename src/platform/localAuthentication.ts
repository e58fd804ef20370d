// The phone's biometric hardware and screen lock.
import {
  AuthenticationType,
  getEnrolledLevelAsync,
  hasHardwareAsync,
  isEnrolledAsync,
  SecurityLevel,
  supportedAuthenticationTypesAsync,
} from 'expo-local-authentication';
import { phoneServices } from './phoneServices';

export const hasBiometricHardware = () => hasHardwareAsync();

/** Whether keys may still be used: a sensor that is unavailable for a while doesn't tell what is enrolled. */
export const isBiometricsEnrolled = async () =>
  (await isEnrolledAsync()) || (await phoneServices.hasSensor());

export const supportsFingerprint = async () =>
  (await supportedAuthenticationTypesAsync()).includes(AuthenticationType.FINGERPRINT);

/** A screen lock of any kind. */
export const hasScreenLock = async () => (await getEnrolledLevelAsync()) !== SecurityLevel.NONE;
