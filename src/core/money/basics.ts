// The money helpers that start-up needs. A separate module, so that big.js stays out of the initial bundle.
import { manifest } from '@/platform/manifest';
import type { Amount } from './amount';

export const emptyAmount: Amount = { value: '', currency: '' };
export const systemCurrency = manifest.extra.systemCurrency;
