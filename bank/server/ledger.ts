// Every movement of money goes through here, so that balances, statements and what follows from them agree.
import {
  appendBooking,
  type Booking,
  type BookingDetails,
  balanceOf,
  type Counterparty,
} from '../people/bookings.ts';
import { bank } from '../people/town.ts';
import type { Account, Customer } from '../people/types.ts';
import { LocalizedError, type LocalizedText } from './language.ts';
import { formatMoney, invalidAmount } from './money.ts';
import { defineState } from './state.ts';

const insufficientFunds = {
  et: 'Kontol ei ole piisavalt raha.',
  en: 'There is not enough money in the account.',
  ru: 'На счете недостаточно средств.',
};
const otherCurrency = {
  et: 'Saaja konto on teises valuutas.',
  en: 'The beneficiary’s account is in another currency.',
  ru: 'Счет получателя открыт в другой валюте.',
};
export const sameAccount = {
  et: 'Maksja ja saaja konto on sama.',
  en: 'The payer’s and the beneficiary’s account are the same.',
  ru: 'Счета плательщика и получателя совпадают.',
};

/** What a statement row says besides its amount. `time` is now by default. */
type Details = Partial<Omit<BookingDetails, 'cents'>>;

export type Transfer = Details & {
  from: Account;
  /** A counterparty whose IBAN is one of the bank's accounts is credited there; any other is outside. */
  to: Account | Counterparty;
  /** Positive, in the payer's currency. */
  cents: number;
  /** In cents of the recipient's currency, where that is another one. */
  converted?: number;
  /** In cents, charged to the payer as a booking of its own. */
  fee?: number;
};

export type Movement = { booking: Booking; account: Account; customer?: Customer };

const requirePositive = (cents: number) => {
  if (!Number.isSafeInteger(cents) || cents <= 0) throw new LocalizedError(invalidAmount);
};

const withFee = (fee: string) => ({
  et: `Kontol ei ole piisavalt raha: summale lisandub teenustasu ${fee}.`,
  en: `There is not enough money in the account: a charge of ${fee} is added to the amount.`,
  ru: `На счете недостаточно средств: к сумме добавляется комиссия ${fee}.`,
});

/** For a refusal that is read later, when the money may have come. */
export const asPastRefusal = ({ et, en, ru }: LocalizedText): LocalizedText => ({
  et: et.replace('ei ole piisavalt raha', 'ei olnud piisavalt raha'),
  en: en.replace('is not enough money', 'was not enough money'),
  ru: ru.replace('недостаточно средств', 'было недостаточно средств'),
});

const requireFunds = (account: Account, cents: number, fee = 0) => {
  const { usable } = balanceOf(account);
  if (usable >= cents + fee) return;
  throw new LocalizedError(usable < cents ? insufficientFunds : withFee(formatMoney(fee, account.currency)));
};

const productsOf = defineState((_: Customer): Account[] => []);

export const createLedger = (now: () => number, customers: () => Customer[]) => {
  const movements: Movement[] = [];
  const guards: ((transfer: Transfer) => void)[] = [];

  const accounts = () => customers().flatMap((customer) => [...customer.accounts, ...productsOf(customer)]);
  const findAccount = (iban?: string | null) => accounts().find((account) => account.iban === iban);
  /** Each booking asks several times, and an account stays with its owner. */
  const owners = new WeakMap<Account, Customer>();
  const ownerOf = (account: Account) => {
    const owner =
      owners.get(account) ??
      customers().find(
        (customer) => customer.accounts.includes(account) || productsOf(customer).includes(account),
      );
    if (owner) owners.set(account, owner);
    return owner;
  };
  /** Whether one customer has both accounts. */
  const isOwn = (account: Account, iban?: string | null) => {
    const other = findAccount(iban);
    return other !== undefined && ownerOf(other) === ownerOf(account);
  };
  const asCounterparty = (account: Account) => ({ name: ownerOf(account)?.name ?? '', iban: account.iban });

  const append = (account: Account, details: Details & { cents: number }) => {
    const booking = appendBooking(account, { ...details, time: details.time ?? now() });
    movements.push({ booking, account, customer: ownerOf(account) });
    return booking;
  };
  const feeDetails = { operationClass: 'SIMPLEOPERATIONCLASSID', contextCode: 'CHARGES', counterparty: bank };

  const targetOf = ({ to }: Transfer) => ('bookings' in to ? to : findAccount(to.iban));

  const check = (transfer: Transfer) => {
    const { from, cents, converted, fee = 0 } = transfer;
    const target = targetOf(transfer);
    requirePositive(cents);
    if (fee !== 0) requirePositive(fee);
    if (target === from) throw new LocalizedError(sameAccount);
    if (target && target.currency !== from.currency && !converted) throw new LocalizedError(otherCurrency);
    requireFunds(from, cents, fee);
    for (const guard of guards) guard(transfer);
  };

  return {
    accounts,
    findAccount,
    ownerOf,
    isOwn,
    /** The account of one of the customer's deposits or credit lines. */
    productOf: (customer: Customer, iban?: string | null) =>
      productsOf(customer).find((account) => account.iban === iban),

    /** Registers a product account: a deposit, a saver, a credit line. */
    open: (customer: Customer, account: Account) => {
      productsOf(customer).push(account);
      return account;
    },

    /** Throws what `transfer` would throw, and books nothing. */
    check,

    /** Books all sides or none. Returns the payer's booking. */
    transfer: (transfer: Transfer) => {
      check(transfer);
      const { from, to, cents, converted, original, fee, by, isJoint, ...details } = transfer;
      const target = targetOf(transfer);
      const kind = target
        ? { operationClass: 'INHOUSEPAYMENTCLASSID', type: 'INHOUSEPAYMENT' }
        : { operationClass: 'OUTGOINGSEPAPAYMENTCLASSID', type: 'OUTGOINGSEPAPAYMENT' };
      const counterparty = 'bookings' in to ? asCounterparty(to) : to;
      const debit = append(from, { ...kind, counterparty, ...details, original, cents: -cents, by, isJoint });
      if (target)
        append(target, {
          ...kind,
          ...details,
          original: converted
            ? { cents, currency: from.currency, rate: (converted / cents).toFixed(4) }
            : original && { ...original, cents: -original.cents },
          counterparty: asCounterparty(from),
          cents: converted ?? cents,
        });
      if (fee) append(from, { ...feeDetails, time: details.time, description: 'Teenustasu', cents: -fee });
      return debit;
    },

    /** Money from outside the bank, or from the bank itself (interest, a loan paid out). */
    receive: ({ to, from, ...details }: Details & { to: Account; from: Counterparty; cents: number }) => {
      requirePositive(details.cents);
      return append(to, { operationClass: 'INCOMINGSEPAPAYMENTCLASSID', counterparty: from, ...details });
    },

    /** A fee of the bank. */
    charge: ({
      from,
      cents,
      ...details
    }: Details & { from: Account; cents: number; description: string }) => {
      requirePositive(cents);
      requireFunds(from, cents);
      return append(from, { ...feeDetails, ...details, cents: -cents });
    },

    /** Holds money for a card payment: it stays in the balance but can't be used. */
    reserve: ({ from, ...details }: Details & { from: Account; cents: number }) => {
      requirePositive(details.cents);
      requireFunds(from, details.cents);
      return append(from, { ...details, isReservation: true });
    },

    /** What has been booked and not followed up yet. Nothing is told of a booking while it is made. */
    movements,

    /** Called before every transfer; refuses it by throwing a `LocalizedError`. */
    addGuard: (guard: (transfer: Transfer) => void) => {
      guards.push(guard);
    },
  };
};
