import { useEffect } from 'react';
import { changeConfiguration } from '@/core/configuration/configurationRecord';
import { noop } from '@/core/values';
import { isBiometricsEnrolled } from '@/platform/localAuthentication';

/** Marks biometric sign-in as off when the phone no longer has an enrolled biometric. */
export const useBiometricEnrolmentCheck = () =>
  useEffect(() => {
    isBiometricsEnrolled().then((isEnrolled) => {
      if (isEnrolled) return;
      changeConfiguration(({ lastPerson }) => ({
        lastPerson: lastPerson && { ...lastPerson, bioEnabled: false },
      }));
    }, noop);
  }, []);
