// Mobile numbers among the phone's contacts, and the order of the suggestions.
import type { PaymentSuggestion } from '@/core/store/lastPayments';
import type { PhoneContact } from '@/platform/contacts';

/** The most numbers sent to the bank in one request. */
export const CONTACTS_LIMIT = 3000;

export const keepDigitsOnly = (text: string) => text.replace(/\D/g, '');

export const isMobileNumberLike = (text: string) => /^(37\d{3}|5\d{4})/.test(keepDigitsOnly(text));

/** The international form of an alias, which people write with and without a prefix. */
export const toInternationalNumber = (alias: string) => {
  const digits = keepDigitsOnly(alias);
  return alias.trimStart().startsWith('+') || /^37[012]/.test(digits) ? `+${digits}` : `+372${digits}`;
};

/** A display name counts too: a contact without a name shows its number there. */
export const extractMobileNumbers = (contacts: readonly PhoneContact[]) => [
  ...new Set(
    contacts
      .flatMap(({ name, phoneNumbers }) => [name, ...phoneNumbers])
      .filter(isMobileNumberLike)
      .map(keepDigitsOnly),
  ),
];

/** Names each alias row after the first contact that has its number. */
export const matchAliasToContact = (
  rows: readonly PaymentSuggestion[],
  contacts: readonly PhoneContact[],
) => {
  const names = new Map<string, string>();
  for (const { name, phoneNumbers } of contacts) {
    for (const number of phoneNumbers.map(toInternationalNumber))
      if (!names.has(number)) names.set(number, name);
  }
  return rows.map((row) => {
    const name = row.alias && names.get(toInternationalNumber(row.alias));
    return name ? { ...row, beneficiaryName: name } : row;
  });
};

const byName = ({ beneficiaryName: a }: PaymentSuggestion, { beneficiaryName: b }: PaymentSuggestion) =>
  a && b ? Number(a > b) - Number(a < b) : 0;

/** The account on the clipboard, then contacts by name, then the rest in the bank's order. */
export const sortSuggestedPaymentsList = (rows: readonly PaymentSuggestion[], clipboardText: string) => {
  const sorted = [...rows.filter(({ alias }) => alias).sort(byName), ...rows.filter(({ alias }) => !alias)];
  const isCopied = ({ beneficiaryAccount }: PaymentSuggestion) =>
    clipboardText !== '' && beneficiaryAccount.accountNumber === clipboardText;
  return [...sorted.filter(isCopied), ...sorted.filter((row) => !isCopied(row))];
};
