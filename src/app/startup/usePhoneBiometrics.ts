/*
 * Reads what the phone's biometric sensor offers and keeps the answer current while a component
 * uses it. A first reading starts on mount and another follows each return to the foreground,
 * since the user may have changed the settings meanwhile.
 */
import { useEffect, useState } from 'react';
import { BiometricsType } from '@/core/enumerations';
import {
  checkIfCorrectBioTypeIsEnrolled,
  getBiometricsType,
} from '@/features/auth/biometrics/keys/deviceBiometrics';
import * as appState from '@/platform/appState';

export type PhoneBiometrics = { hasSensor: boolean; isEnrolled: boolean };

const readPhone = async (): Promise<PhoneBiometrics> => {
  // Each question has its own fallback, so a failed one counts as no sensor or nothing enrolled
  // and the promise still resolves.
  const [type, isEnrolled] = await Promise.all([
    getBiometricsType().catch(() => BiometricsType.none),
    checkIfCorrectBioTypeIsEnrolled().catch(() => false),
  ]);
  return { hasSensor: type !== BiometricsType.none, isEnrolled };
};

/** The phone's biometric capabilities, which can change in its settings. Undefined until known. */
export const usePhoneBiometrics = ({ skip }: { skip: boolean }) => {
  const [biometrics, setBiometrics] = useState<PhoneBiometrics>();
  useEffect(() => {
    if (skip) return;
    const read = () => void readPhone().then(setBiometrics);
    read();
    const subscription = appState.addListener((state) => {
      if (state === 'active') read();
    });
    return () => {
      subscription.remove();
      // Back to unknown, so that a component that starts to skip does not go on showing an old
      // reading.
      setBiometrics(undefined);
    };
  }, [skip]);
  return biometrics;
};
