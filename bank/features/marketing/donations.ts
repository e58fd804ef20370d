// Kilvaru: a cent from each card payment goes to a fund the next day, and the bank adds a cent of its own.

import { isAdult } from '../../identity/personalCode.ts';
import { type Booking, balanceOf } from '../../people/bookings.ts';
import { makeIban } from '../../people/iban.ts';
import type { Account, Customer } from '../../people/types.ts';
import type { Resolvers } from '../../schema.generated.ts';
import type { Context } from '../../server/context.ts';
import { LocalizedError } from '../../server/language.ts';
import type { Movement } from '../../server/ledger.ts';
import { amount } from '../../server/money.ts';
import { defineState } from '../../server/state.ts';
import { DAY, isoDate } from '../../server/values.ts';
import { customersOf, type World } from '../../server/world.ts';
import { cardsOf } from '../cards/cards.ts';
import { countBankCards } from './partners.ts';

/**
 * Collects a cent for each card payment of a customer with a running agreement and moves the cents
 * to the fund on a later day. countDonation adds to an amount per account as movements come in,
 * and transferDonations empties it once the date has changed. The total is not stored but summed
 * from the bookings that are marked as donations. The resolvers sign, start and end the agreements
 * that decide whether a payment counts.
 */
const PARTNER_CODE = 'APM01';
const fund = { name: 'Kilvaru', iban: makeIban('90', 88001) };

/**
 * The dates are ISO days as text, which sort like the days themselves, so they are compared as
 * strings. Without an endDate the agreement is open.
 */
type Agreement = {
  partnerCode: string;
  agreementNumber: string;
  agreementDate: string;
  containerId?: string;
  endDate?: string;
};

export const donationAgreementsOf = defineState((_: Customer): Agreement[] => []);

/** Cents that wait for the next day's transfer. */
const owedOf = defineState((_: World) => new Map<Account, { day: string; cents: number }>());

/** A withdrawn agreement runs until the end of its last day. */
const runningAgreements = (customer: Customer, world: World) =>
  donationAgreementsOf(customer).filter(({ endDate }) => !endDate || endDate >= isoDate(world.now()));

export const isCardPayment = ({ card }: Booking) => card?.subType === 'CARDPAYMENT_SUBTYPE_PMNT';

/** Also from the credit that a card draws on. Several cards may share it. */
const donationsOf = (customer: Customer) =>
  [...new Set([...customer.accounts, ...cardsOf(customer).flatMap(({ credit }) => credit ?? [])])].flatMap(
    ({ bookings }) => bookings.filter(({ isDonation }) => isDonation),
  );

const cannotJoin = {
  et: 'Programmiga ei saa liituda.',
  en: 'You can’t join the programme.',
  ru: 'К программе нельзя присоединиться.',
};

/**
 * Only people acting for themselves may join, and only if they are of age, have a bank card and
 * have no running agreement. One that was revoked today still runs, so joining again has to wait
 * until tomorrow.
 */
const requireMayJoin = ({ world, person, customer }: Context) => {
  const isOwn = customer.number === person.customerNumber && isAdult(person.personalCode, world.now());
  if (!isOwn || countBankCards(customer) === 0 || runningAgreements(customer, world).length > 0)
    throw new LocalizedError(cannotJoin);
};

/**
 * The number counts on from all agreements in the list, ended ones included: customer 123 with one
 * earlier agreement gets K-123-2.
 */
const nextAgreement = (customer: Customer, time: number): Agreement => ({
  partnerCode: PARTNER_CODE,
  agreementNumber: `K-${customer.number}-${donationAgreementsOf(customer).length + 1}`,
  agreementDate: isoDate(time),
});

export const seedDonations = (world: World) => {
  for (const customer of customersOf(world)) {
    // A seeded donation needs an agreement that explains it, so one is dated 30 days before the
    // first donation found. Customers without donations get none.
    const first = donationsOf(customer)[0];
    if (first) donationAgreementsOf(customer).push(nextAgreement(customer, first.time - 30 * DAY));
  }
};

export const countDonation = (world: World, { booking, account, customer }: Movement) => {
  const day = isoDate(booking.time);
  if (!customer || !isCardPayment(booking)) return;
  // The agreement must be older than the payment's day: someone who joins on the 5th gives their
  // first cent for a payment on the 6th.
  if (!runningAgreements(customer, world).some(({ agreementDate }) => agreementDate < day)) return;
  // There is one entry per account, so three payments in a day leave a single entry of 3 cents.
  owedOf(world).set(account, { day, cents: (owedOf(world).get(account)?.cents ?? 0) + 1 });
};

export const transferDonations = (world: World) => {
  for (const [account, { day, cents }] of owedOf(world)) {
    // Today's entry may still grow, so it waits until the date has changed.
    if (day === isoDate(world.now())) continue;
    // Removed before the balance is checked, so cents that the account can't cover are dropped and
    // not carried over. A Map allows the current entry to be deleted during the loop.
    owedOf(world).delete(account);
    if (balanceOf(account).usable < cents) continue;
    const description = 'Annetus kaardimaksetelt';
    world.ledger.transfer({ from: account, to: fund, cents, description, isDonation: true });
  }
};

export const donationResolvers: Resolvers = {
  AdditionalProfileData: {
    charityAgreements: ({ customer }) => donationAgreementsOf(customer),
  },
  Query: {
    getCharityTotalAmount: (_, __, { customer }) => {
      // Donations leave the account as negative bookings, so subtracting them gives a positive
      // total: -1 and -3 make 4.
      const donated = donationsOf(customer).reduce((sum, { cents }) => sum - cents, 0);
      if (donated === 0) return null;
      return {
        clientContribution: amount(donated),
        bankContribution: amount(donated),
        totalContribution: amount(2 * donated),
      };
    },
  },
  Mutation: {
    signZormAgreement: (_, __, context) => {
      requireMayJoin(context);
      const { world, person, customer } = context;
      const agreement = nextAgreement(customer, world.now());
      // Nothing is stored yet. The agreement is only handed over for signing, and
      // initiateCharityAgreement keeps it afterwards.
      return { ...agreement, containerResponse: world.signatures.start(person, agreement) };
    },
    initiateCharityAgreement: (_, { charityAgreement }, context) => {
      // Asked again, because the cards or agreements may have changed since the signing began.
      requireMayJoin(context);
      if (!charityAgreement) return false;
      const { containerId, ...agreement } = charityAgreement;
      // The containerId is passed on its own, and the agreement without it, in the shape that
      // signZormAgreement handed over for signing.
      context.world.signatures.require(containerId, context.person, agreement);
      donationAgreementsOf(context.customer).push({ ...agreement, containerId });
      return true;
    },
    revokeCharityAgreement: (_, { partnerCode }, { world, person, customer }) => {
      const agreement = donationAgreementsOf(customer).find(
        (one) => one.partnerCode === partnerCode && !one.endDate,
      );
      if (!agreement || customer.number !== person.customerNumber) return false;
      // The agreement stays in the list with an end date. It counts payments until the day is
      // over, and its place there keeps the next number from being used twice.
      agreement.endDate = isoDate(world.now());
      return true;
    },
  },
};
