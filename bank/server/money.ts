// Money is whole cents inside the bank, and decimal text on the wire.
import { parseAmount } from '../../src/core/money/decimal.ts';
import { LocalizedError } from './language.ts';

export type Amount = { value: string; currency: string };

export const invalidAmount = {
  et: 'Summa on vigane.',
  en: 'The amount is not valid.',
  ru: 'Неверная сумма.',
};

export const amount = (cents: number, currency = 'EUR'): Amount => ({
  value: (cents / 100).toFixed(2),
  currency,
});

/** "12", "12.5" or 12.5 in cents. Undefined for anything else: a sign, an exponent, a fraction of a cent. */
export const parseCents = (value: unknown) => {
  if (typeof value !== 'string' && typeof value !== 'number') return undefined;
  const [, whole, fraction = ''] = /^(\d{1,12})(?:\.(\d{1,2})0*)?$/.exec(String(value)) ?? [];
  return whole === undefined ? undefined : Number(whole + fraction.padEnd(2, '0'));
};

const requireValid = (cents: number | undefined) => {
  if (cents === undefined) throw new LocalizedError(invalidAmount);
  return cents;
};

/** Like `parseCents`, but refuses the request. */
export const requireCents = (value: unknown) => requireValid(parseCents(value));

/** For what a person has typed: "41,20" is "41.20". */
export const requireTypedCents = (text: string) => requireCents(parseAmount(text));

export type GivenAmount = { value?: string | null; currency?: string | null } | null | undefined;

/** An amount in cents. Undefined unless it is in the currency in which it will count. */
export const centsOf = (given: GivenAmount, currency = 'EUR') =>
  given?.currency === currency ? parseCents(given.value) : undefined;

/** Like `centsOf`, but refuses the request. */
export const requireAmount = (given: GivenAmount, currency?: string) =>
  requireValid(centsOf(given, currency));

/** In the application's display format: "1 845,00 EUR". */
export const formatMoney = (cents: number, currency = 'EUR') => {
  const digits = amount(cents).value.replace('.', ',');
  return `${digits.replaceAll(/\B(?=(\d{3})+,)/g, '\u00a0')}\u00a0${currency}`;
};
