// What the recipient list shows for a search text.
import { isAccountNumberLike, normalizeAccountNumber } from '@/banking/payments/orderValidation';
import { PaymentType } from '@/banking/statements/transactionVocabulary';
import type { PaymentSuggestion } from '@/core/store/lastPayments';
import type { NamePaymentMatch } from '@/core/store/namePayment';
import { includesText } from '@/core/values';
import { isMobileNumberLike } from './contactNumbers';

/** A suggestion of the bank, or a phone number that the user has typed. */
export type Recipient = PaymentSuggestion | NamePaymentMatch;

const MOST_ROWS = 20;

export const isSuggestion = (row: Recipient): row is PaymentSuggestion => 'id' in row;

export const recipientKey = (row: Recipient) =>
  isSuggestion(row) ? `${row.type} ${row.id}` : `phone ${row.alias}`;

const savedTypes: readonly unknown[] = [
  PaymentType.IB_BENEFLOCAL,
  PaymentType.IB_BENEFSEPA,
  PaymentType.IB_BENEFSWIFT,
];

export const isSavedPayment = ({ type, immutableHash }: PaymentSuggestion) =>
  savedTypes.includes(type) && Boolean(immutableHash);

const foreignTypes: readonly unknown[] = [PaymentType.OUTGOINGFOREIGN, PaymentType.IB_BENEFSWIFT];

/** A standing order pays in euros to an account of the SEPA area. */
export const takesStandingOrders = ({ alias, type, beneficiaryAccount }: PaymentSuggestion) =>
  !alias && !foreignTypes.includes(type) && isAccountNumberLike(beneficiaryAccount.accountNumber);

const namesOf = (row: Recipient) =>
  isSuggestion(row)
    ? [row.beneficiaryName, row.name, row.beneficiaryAccount.accountName, row.alias]
    : [row.beneficiaryName, row.alias];

const matches = (row: Recipient, query: string) =>
  (query !== '' && row.beneficiaryAccount.accountNumber === normalizeAccountNumber(query)) ||
  namesOf(row).some((text) => includesText(text ?? '', query));

/** An account number and a name can have the digits of a phone number, too. */
const isPhoneNumber = (text: string) => isMobileNumberLike(text) && !/\p{L}/u.test(text);

/** A typed phone number that no row has becomes a row of its own, and is returned as `unknownNumber`. */
export const searchRecipients = (rows: readonly Recipient[], text: string, offersPhoneNumbers = true) => {
  const query = text.trim();
  const found = rows.filter((row) => matches(row, query));
  if (found.length > 0 || !offersPhoneNumbers || !isPhoneNumber(text))
    return { rows: found.slice(0, MOST_ROWS) };
  const typedRow = {
    beneficiaryName: '',
    alias: text,
    beneficiaryAccount: { accountNumber: '', currency: '' },
  };
  return { rows: [typedRow], unknownNumber: text };
};

export const describeRecipient = (row: Recipient) => {
  if (!isSuggestion(row)) return row.alias;
  const { accountNumber, accountName } = row.beneficiaryAccount;
  const account = accountName ? `${accountName} EE****${accountNumber.slice(-4)}` : accountNumber;
  return row.name || row.alias || `${account} ${row.beneficiaryAgentName ?? ''}`.trimEnd();
};

/**
 * Cuts a line at every occurrence of the search text: the pieces at odd positions are the matches. An account number is
 * found with the spaces of its groups and without.
 */
export const splitAtMatches = (line: string, text: string) => {
  const signs = text.match(/\S/g) ?? [];
  const pattern = signs.map((sign) => sign.replace(/[.*+?^${}()|[\]\\]/, '\\$&')).join('\\s*');
  return pattern ? line.split(new RegExp(`(${pattern})`, 'i')) : [line];
};
