// Whether this version of the application may still be used.
import { iBankUriExtension } from '@/core/network/endpoints';
import { manifest } from '@/platform/manifest';

const runtimeVersion = Number.parseInt(manifest.runtimeVersion, 10);
const oldestRuntimeVersion = iBankUriExtension === '' ? 5 : 1;

/** The days are -999 while no deadline is known. */
export const isUpdateRequired = (
  daysRemainingUntilUpdate: number,
  installed = runtimeVersion,
  oldest = oldestRuntimeVersion,
) => daysRemainingUntilUpdate === 0 || installed < oldest;
