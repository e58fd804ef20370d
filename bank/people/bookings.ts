// Bookings: one for each movement of money on an account.

import type { LocalizedText } from '../server/language.ts';
import { bankOf } from './iban.ts';
import type { Account, Role } from './types.ts';

export type Counterparty = {
  name: string;
  iban?: string;
  bank?: string;
  bic?: string;
  country?: string;
  address?: string;
};

type Money = { cents: number; currency: string };

export type BookingDetails = {
  time: number;
  /** Signed: negative when money leaves the account. Of a reservation: the amount held. */
  cents: number;
  operationClass?: string;
  contextCode?: string;
  type?: string;
  paymentClass?: string;
  counterparty?: Counterparty;
  description?: string;
  reference?: string;
  card?: { number: string; subType: string; terminal: string; wallet?: string };
  original?: Money & { rate: string };
  charges?: number;
  conversionCharge?: number;
  outlayPaidBy?: string;
  withheldTax?: { cents: number; percentage: string };
  returned?: { returnReasonCode?: string; revocationCode?: string; message: LocalizedText };
  thirdParty?: { id: string; name: string };
  isDonation?: boolean;
  isInstant?: boolean;
  isReservation?: boolean;
  /** Who ordered it, where their limits apply. */
  by?: Role;
  /** Another signatory has confirmed it too. */
  isJoint?: boolean;
};

export type Booking = BookingDetails & { id: string; currency: string; counterparty: Counterparty };

/** A card booking without a counterparty names the card itself. */
const counterpartyOf = ({ counterparty, card }: BookingDetails): Counterparty => {
  if (!counterparty) return { name: card ? `Kaart *${card.number.slice(-4)}` : '' };
  const bank = bankOf(counterparty.iban ?? '');
  return bank ? { bank: bank.name, bic: bank.bic, country: 'EE', ...counterparty } : counterparty;
};

/** For seeding history: no checks, and nothing follows. Money that moves at run time goes through the ledger. */
export const appendBooking = (
  account: Pick<Account, 'id' | 'currency' | 'bookings'>,
  details: BookingDetails,
) => {
  const booking: Booking = {
    ...details,
    id: `${account.id}${String(account.bookings.length + 1).padStart(5, '0')}`,
    currency: account.currency,
    counterparty: counterpartyOf(details),
  };
  account.bookings.push(booking);
  return booking;
};

/** In cents; what is held for reservations is still part of the balance, but can't be used. */
export const balanceOf = ({ bookings, overdraft }: Account) => {
  let balance = 0;
  let reserved = 0;
  for (const { cents, isReservation } of bookings) {
    if (isReservation) reserved += cents;
    else balance += cents;
  }
  return { balance, reserved, overdraft, usable: balance - reserved + overdraft };
};
