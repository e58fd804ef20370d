import { useEffect, useState } from 'react';
import { isRooted } from '@/platform/device';

/** Undefined until the device-integrity check has finished. A check that fails counts as rooted. */
export const useIsRooted = () => {
  const [result, setResult] = useState<boolean>();
  useEffect(() => {
    isRooted().then(setResult, () => setResult(true));
  }, []);
  return result;
};
