// Payment suggestions: contacts with a linked phone number, recent recipients and saved payments.
import type { Booking } from '../../people/bookings.ts';
import type { Customer, Role } from '../../people/types.ts';
import type { PaymentSuggestion, Resolvers } from '../../schema.generated.ts';
import { accountsOf } from '../../server/access.ts';
import { amount } from '../../server/money.ts';
import { defineState } from '../../server/state.ts';
import { cardsOf } from '../cards/cards.ts';
import { findAliases } from './aliases.ts';
import { savedPaymentsFor } from './savedPayments.ts';

const RECENT_RECIPIENTS = 15;

/**
 * Typed as unknown so that has() accepts a booking's type, whatever its declared type is.
 */
const paymentTypes = new Set<unknown>(['OUTGOINGSEPAPAYMENT', 'INHOUSEPAYMENT', 'OUTGOINGFOREIGN']);

/** Booking ids. A later payment to the same account brings the recipient back. */
export const deletedSuggestionsOf = defineState((_: Role) => new Set<string>());

const cardNames = { DEBIT: 'Deebetkaart', CREDIT: 'Krediitkaart', OV: 'Orvandi Pluss' };

/** One's own accounts and cards have the same holder: in a list, nothing else tells them apart. */
const ownAccountName = (customer: Customer, iban: string) => {
  // A credit card is found by the IBAN of its credit account. The card is tried before the
  // accounts, so its name wins: kind CREDIT with a number ending in 1234 gives "Krediitkaart
  // *1234".
  const card = cardsOf(customer).find(({ credit }) => credit?.iban === iban);
  if (card) return `${cardNames[card.kind]} *${card.number.slice(-4)}`;
  return customer.accounts.find((own) => own.iban === iban)?.name;
};

const toSuggestion = (customer: Customer, booking: Booking): PaymentSuggestion => {
  const { id, type, counterparty, description = '', reference = '' } = booking;
  // When the booking has an original amount, the suggestion repeats that one, with its currency,
  // and not what was booked on the account.
  const { cents, currency } = booking.original ?? booking;
  const accountNumber = counterparty.iban ?? '';
  return {
    id,
    type,
    description,
    beneficiaryName: counterparty.name,
    beneficiaryReference: reference,
    beneficiaryAgent: counterparty.bic,
    beneficiaryAgentName: counterparty.bank,
    beneficiaryAgentCountryCode: counterparty.country,
    beneficiaryAddress: counterparty.address,
    beneficiaryCountryCode: counterparty.country,
    beneficiaryAccount: {
      accountNumber,
      accountName: ownAccountName(customer, accountNumber),
      currency,
    },
    amount: amount(Math.abs(cents), currency),
  };
};

/** The latest payment to each account, newest first. */
export const recentPayments = (role: Role) => {
  // Negative cents mean that money left the account. Bookings without an IBAN are dropped because
  // the IBAN is the key for grouping below.
  const payments = accountsOf(role)
    .flatMap(({ bookings }) => bookings)
    .filter(({ type, cents, counterparty }) => cents < 0 && paymentTypes.has(type) && counterparty.iban)
    // What has opened a deposit can't be paid again.
    .filter(({ contextCode }) => contextCode !== 'DEPOSIT')
    .toSorted((a, b) => a.time - b.time);
  // A Map keeps the last value set for a key, so the ascending sort above is what leaves the
  // newest payment per IBAN. Deleted ids are removed only after that: with payments to one account
  // at times 1 and 5, deleting the one at 5 hides the account and doesn't bring back the one at 1.
  // A payment at 9 has another id, so it shows again. The limit comes last, so deleted recipients
  // take up none of the 15 places.
  return [...new Map(payments.map((payment) => [payment.counterparty.iban, payment])).values()]
    .filter(({ id }) => !deletedSuggestionsOf(role).has(id))
    .toSorted((a, b) => b.time - a.time)
    .slice(0, RECENT_RECIPIENTS);
};

export const recipientResolvers: Resolvers = {
  Query: {
    // Contacts come first, then recent recipients, then saved payments. The three lists aren't
    // compared with each other, so an account may appear in more than one. Contacts that lead to
    // the customer's own accounts are left out.
    getPaymentSuggestions: (_, { phoneNumbers }, context) => [
      ...findAliases(context, phoneNumbers)
        .filter(({ iban }) => !context.customer.accounts.some((own) => own.iban === iban))
        .map(({ alias, name, iban }) => ({
          id: alias,
          alias,
          type: 'ALIAS',
          beneficiaryName: name,
          beneficiaryAccount: { accountNumber: iban, currency: 'EUR' },
        })),
      ...recentPayments(context.role).map((booking) => toSuggestion(context.customer, booking)),
      ...savedPaymentsFor(context.role),
    ],
  },
  Mutation: {
    deletePaymentSuggestion: (_, { id }, { role }) => {
      // Looks only among the recent recipients that are suggested now. The id of a contact or a
      // saved payment isn't found here, nor is one that has already been deleted, and the answer
      // is then false.
      const payment = recentPayments(role).find((booking) => booking.id === id);
      if (payment) deletedSuggestionsOf(role).add(payment.id);
      return payment !== undefined;
    },
  },
};
