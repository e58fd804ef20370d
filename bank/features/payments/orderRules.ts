// What an order costs, who may confirm it, and what it takes.
import { LARGEST_BIOMETRIC_PAYMENT } from '../../identity/biometricKeys.ts';
import type { Account, Person, Role } from '../../people/types.ts';
import { accountsOf, hasRight, rightOnAccount } from '../../server/access.ts';
import type { Actor } from '../../server/context.ts';
import { LocalizedError } from '../../server/language.ts';
import { invalidAmount } from '../../server/money.ts';
import { defineState } from '../../server/state.ts';
import type { World } from '../../server/world.ts';
import { rightOnProduct } from '../deposits/deposits.ts';
import { type Order, paymentHooksOf } from './orders.ts';

const unknownCurrency = {
  et: 'Selles valuutas ei saa maksta.',
  en: 'Payments cannot be made in this currency.',
  ru: 'Платежи в этой валюте невозможны.',
};

// In euro cents: one payment without a signature, and all of them until the person signs again.
const LARGEST_UNSIGNED = 3000;
const LARGEST_UNSIGNED_SUM = 10_000;

/** What a person has paid without a signature since their last one, charges included. */
const unsignedOf = defineState((_: Person) => ({ cents: 0 }));

const unitsPerEuro = new Map([
  ['EUR', 1],
  ['USD', 1.0894],
  ['GBP', 0.8562],
  ['CHF', 0.9415],
  ['SEK', 11.284],
  ['NOK', 11.617],
  ['DKK', 7.4603],
]);

export const exchangeRate = (from: string, to: string) => {
  if (from === to) return 1;
  const [fromUnits, toUnits] = [unitsPerEuro.get(from), unitsPerEuro.get(to)];
  if (!fromUnits || !toUnits) throw new LocalizedError(unknownCurrency);
  return toUnits / fromUnits;
};

/** Without the noise of binary fractions, which would round a whole cent up or down. */
const exactCentsIn = (currency: string, { cents, currency: own }: Order) =>
  Number((cents * exchangeRate(own, currency)).toFixed(6));

export const centsIn = (currency: string, order: Order) => Math.round(exactCentsIn(currency, order));

// The bank never loses a part of a cent, or changing money to and fro would make some.

/** What leaves the account, without the fee. */
export const debitOf = (order: Order) => Math.ceil(exactCentsIn(order.account.currency, order));

/** What arrives on an account in the currency. */
export const creditIn = (currency: string, order: Order) => {
  const cents = Math.floor(exactCentsIn(currency, order));
  if (cents === 0) throw new LocalizedError(invalidAmount);
  return cents;
};

export const nameOf = ({ firstName, lastName }: Person) => `${firstName} ${lastName}`;

export const isBetweenOwnAccounts = ({ ledger }: World, { account, beneficiaryIban }: Order) =>
  ledger.isOwn(account, beneficiaryIban);

export const signaturesNeeded = (world: World, role: Role, order: Order) =>
  isBetweenOwnAccounts(world, order) ? 1 : paymentHooksOf(world).signaturesNeeded(role, order);

/**
 * What the order takes from the customer, in euro cents. The transfers of credit cards and savers can't be signed, so
 * their charges don't count.
 */
const lossFrom = (world: World, order: Order) => {
  const { account, fee } = order;
  const isOwn = isBetweenOwnAccounts(world, order);
  const isSignable = !isOwn || world.ledger.ownerOf(account)?.accounts.includes(account);
  const charge = isSignable ? Math.round(fee * exchangeRate(account.currency, 'EUR')) : 0;
  // A part of a cent takes a whole one.
  return isOwn ? charge : Math.ceil(exactCentsIn('EUR', order)) + charge;
};

export const needsSignature = ({ world, person, role }: Actor, order: Order) => {
  if (order.needsSignature !== undefined) return order.needsSignature;
  const loss = lossFrom(world, order);
  if (loss === 0) return false;
  const isSmall = loss <= LARGEST_UNSIGNED && loss + unsignedOf(person).cents <= LARGEST_UNSIGNED_SUM;
  return !isSmall || signaturesNeeded(world, role, order) > 1;
};

/** Once a person has confirmed an order. */
export const countUnsigned = ({ world, person }: Actor, order: Order, isSigned: boolean) => {
  const unsigned = unsignedOf(person);
  if (isSigned) unsigned.cents = 0;
  else unsigned.cents += lossFrom(world, order);
};

export const allowsBiometrics = (order: Order) => centsIn('EUR', order) <= LARGEST_BIOMETRIC_PAYMENT;

const isCurrentAccount = ({ customer }: Role, account: Account) => customer.accounts.includes(account);

export const maySee = (role: Role, { account }: Pick<Order, 'account'>) =>
  isCurrentAccount(role, account)
    ? accountsOf(role).includes(account)
    : hasRight(role, rightOnProduct(role.customer, account), 'READ');

export const mayPayFrom = (role: Role, account: Account) =>
  isCurrentAccount(role, account)
    ? ['WRITE', 'CONSOLIDATED_PAYMENT'].includes(rightOnAccount(role, account))
    : hasRight(role, rightOnProduct(role.customer, account));

const mayPay = (role: Role, { kind, account, beneficiaryIban }: Order) => {
  // Where rights are given account by account, a consolidated payment takes a right of its own.
  if (kind === 'JOINT' && role.accountRights) return rightOnAccount(role, account) === 'CONSOLIDATED_PAYMENT';
  if (isCurrentAccount(role, account)) return mayPayFrom(role, account);
  // A payout is a payment too: it also takes the payment right on the account that receives it.
  const payee = role.customer.accounts.find(({ iban }) => iban === beneficiaryIban);
  return mayPayFrom(role, account) && (!payee || mayPayFrom(role, payee));
};

export const mayConfirm = (role: Role, person: Person, order: Order) =>
  order.stage === 'unconfirmed' && mayPay(role, order) && !order.signers.includes(person);

export const mayCancel = (role: Role, person: Person, order: Order) =>
  mayPayFrom(role, order.account) || (order.signers.length === 0 && order.initiatedBy === person);

export const exceededLimit = (world: World, role: Role, order: Order) => {
  if (order.stage !== 'unconfirmed' || !mayPay(role, order) || isBetweenOwnAccounts(world, order))
    return undefined;
  const left = paymentHooksOf(world).limitsFor(role, order);
  return (['monthly', 'daily'] as const).find((period) => debitOf(order) > left[period]);
};
