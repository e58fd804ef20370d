import { parsePhoneNumberFromString } from 'libphonenumber-js/min';
import { withoutBlanks } from '@/core/oneLine';

export const countryPrefixes = [
  { prefix: '+372', country: 'country.estonia' },
  { prefix: '+371', country: 'country.latvia' },
  { prefix: '+370', country: 'country.lithunia' },
] as const;

export type PhoneNumber = { prefix: string; number: string };

export const splitPhoneNumber = (full: string): PhoneNumber => ({
  prefix: full.slice(0, 4) || '+372',
  number: full.slice(4),
});

/** A typed or copied number without its blanks, and without its prefix, which has a field of its own. */
export const toNationalNumber = ({ prefix, number }: PhoneNumber) => {
  const compact = withoutBlanks(number);
  return compact.startsWith(prefix) ? compact.slice(prefix.length) : compact;
};

/** The number that is both checked and sent; undefined when its country's numbering plan doesn't allow it. */
export const toAlias = (phoneNumber: PhoneNumber) => {
  const { prefix } = phoneNumber;
  const digits = toNationalNumber(phoneNumber).replace(/^0+/, '');
  if (!/^\d+$/.test(digits)) return undefined;
  const parsed = parsePhoneNumberFromString(prefix + digits);
  return parsed?.isValid() ? String(parsed.number) : undefined;
};
