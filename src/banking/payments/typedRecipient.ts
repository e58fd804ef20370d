// What a form was filled with belongs together: the account to its owner, and the reference number to the account. It
// goes once something else is typed over that, and comes back with it. What was typed stays.
import { normalizeAccountNumber } from './orderValidation';
import { mayBeOwner } from './ownerName';

export interface Recipient {
  name: string;
  accountNumber: string;
  reference: string;
}

const isSameAccount = (one: string, other: string) =>
  normalizeAccountNumber(one) === normalizeAccountNumber(other);

/** `filled` is whom the form was last filled with. */
export const withTypedAccount = (entered: Recipient, accountNumber: string, filled: Recipient): Recipient => {
  const was = isSameAccount(entered.accountNumber, filled.accountNumber);
  const is = isSameAccount(accountNumber, filled.accountNumber);
  const [before, after] = is ? ['', filled.reference] : [filled.reference, ''];
  const follows = was !== is && entered.reference === before;
  return { ...entered, accountNumber, reference: follows ? after : entered.reference };
};

export const withTypedName = (entered: Recipient, name: string, filled: Recipient): Recipient => {
  const was = mayBeOwner(entered.name, filled.name);
  const is = mayBeOwner(name, filled.name);
  const [before, after] = is ? ['', filled.accountNumber] : [filled.accountNumber, ''];
  const follows = was !== is && isSameAccount(entered.accountNumber, before);
  return { ...(follows ? withTypedAccount(entered, after, filled) : entered), name };
};
