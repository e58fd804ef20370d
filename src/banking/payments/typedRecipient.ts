// Who a form pays. Its two records are what it was last filled with, and what is entered. Each field of the recipient
// holds what was typed there, or else what belongs there by itself: the filled account beside its owner's name, and the
// filled reference number beside that account.
import { normalizeAccountNumber } from './orderValidation';
import { mayBeOwner } from './ownerName';

export interface Recipient {
  name: string;
  accountNumber: string;
  reference: string;
}

const isSameAccount = (one: string, other: string) =>
  normalizeAccountNumber(one) === normalizeAccountNumber(other);

const accountBeside = (name: string, filled: Recipient) =>
  mayBeOwner(name, filled.name) ? filled.accountNumber : '';

const referenceBeside = (accountNumber: string, filled: Recipient) =>
  isSameAccount(accountNumber, filled.accountNumber) ? filled.reference : '';

export type TypedRecipient = Partial<Omit<Recipient, 'reference'>>;

/** Takes a name or an account that is typed. Whatever differs from what belonged there was typed before, and stays. */
export const withTyped = (entered: Recipient, typed: TypedRecipient, filled: Recipient): Recipient => {
  const isAccountTyped = !isSameAccount(entered.accountNumber, accountBeside(entered.name, filled));
  const isReferenceTyped = entered.reference !== referenceBeside(entered.accountNumber, filled);
  const name = typed.name ?? entered.name;
  const kept = isAccountTyped ? entered.accountNumber : accountBeside(name, filled);
  const accountNumber = typed.accountNumber ?? kept;
  const reference = isReferenceTyped ? entered.reference : referenceBeside(accountNumber, filled);
  return { name, accountNumber, reference };
};
