/*
 * Copies the phone's sensor type into the store, where views read it through the selector; a
 * failed detection leaves the store unchanged.
 */
import { useEffect } from 'react';
import { BiometricsType } from '@/core/enumerations';
import { setBioType } from '@/core/store/bio';
import { useBioTypeSelector } from '@/core/store/selectors';
import { dispatch } from '@/core/store/store';
import { noop } from '@/core/values';
import { getBiometricsType } from './deviceBiometrics';

/** Detects the phone's kind of biometrics, once. */
export const useBiometricType = () => {
  const { bioType } = useBioTypeSelector();
  useEffect(() => {
    // A type already found is kept, so later mounts don't ask the phone again.
    if (bioType !== BiometricsType.none) return;
    getBiometricsType()
      .then((type) => dispatch(setBioType(type)))
      .catch(noop);
  }, [bioType]);
};
