// The money helpers that start-up needs. A separate module, so that big.js stays out of the initial bundle.
import { manifest } from '@/platform/manifest';
import type { Amount } from './amount';

export const emptyAmount: Amount = { value: '', currency: '' };
export const systemCurrency = manifest.extra.systemCurrency;

export type NumberLike = string | number | null | undefined;

/** The number that a value starts with. Lenient, so for display only: input goes through `parseAmount`. */
export const leadingNumber = (value: NumberLike) =>
  /^\s*\+?(-?(?:\d+\.?\d*|\.\d+)(?:e[+-]?\d{1,2})?)/i.exec(String(value))?.[1];

/** Whether the value starts with a decimal number. */
export const is_numeric = (value: NumberLike) => leadingNumber(value) !== undefined;
