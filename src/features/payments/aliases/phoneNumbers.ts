import { parsePhoneNumberFromString } from 'libphonenumber-js/min';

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

/** The number that is both checked and sent; undefined when its country's numbering plan doesn't allow it. */
export const toAlias = ({ prefix, number }: PhoneNumber) => {
  const digits = number.replace(/\s/g, '').replace(/^0+/, '');
  if (!/^\d+$/.test(digits)) return undefined;
  const parsed = parsePhoneNumberFromString(prefix + digits);
  return parsed?.isValid() ? String(parsed.number) : undefined;
};
