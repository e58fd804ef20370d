// Payments: orders, recipients, and confirmations pushed from other channels.

import type { Person } from '../../people/types.ts';
import { firstAccountOf, hasAccount } from '../../server/access.ts';
import type { Feature } from '../../server/feature.ts';
import { formatMoney } from '../../server/money.ts';
import { aliasResolvers, readAliasCode, seedAliases } from './aliases.ts';
import { confirmationResolvers, finishSignedAtBank } from './confirmation.ts';
import { executeDueOrders } from './execution.ts';
import { initiationResolvers } from './initiation.ts';
import { orderListResolvers } from './orderLists.ts';
import { ordersAt } from './orders.ts';
import { foreignPayment } from './pages.ts';
import { pushedPaymentsOf } from './pushedPayments.ts';
import { recipientResolvers } from './recipients.ts';
import { requestResolvers, requestRoutes } from './requests.ts';
import { savedPaymentResolvers, seedSavedPayments } from './savedPayments.ts';
import { seedPayments } from './seed.ts';
import { seedSignatories } from './signatories.ts';

/**
 * Joins the parts of the payments feature into one object: its seeds, catch-up work, routes,
 * pages, resolvers and events. Most members pass straight on to the neighbouring modules. What is
 * worked out here is whom to remind of unconfirmed payments and how the two push events are
 * composed, one for a payment started in a web shop and one for a reminder.
 */
const confirmPayment = { et: 'Kinnita makse', en: 'Confirm a payment', ru: 'Подтвердите платеж' };
const unconfirmedPayments = {
  et: 'Sul on kinnitamata makseid',
  en: 'You have unconfirmed payments',
  ru: 'У Вас есть неподтвержденные платежи',
};

/**
 * Takes the first role whose customer has an unconfirmed order, so someone with several companies
 * is pointed to one of them.
 */
const findUnconfirmed = ({ roles }: Person) =>
  roles.find(({ customer }) => ordersAt(customer, 'unconfirmed').length > 0);

export const payments: Feature = {
  seed: (world) => {
    seedPayments(world);
    seedSignatories(world);
    seedAliases(world);
    seedSavedPayments(world);
  },
  catchUp: (world) => {
    // Signed orders come first. One that is already due has its money moved by the confirmation
    // itself and is done before the next step; one for a later day waits there as confirmed.
    finishSignedAtBank(world);
    executeDueOrders(world);
  },
  notes: [
    'The phone numbers 5550 1001 (Kadri) and 5550 1002 (Rein) can be paid. An account number that begins with a digit, or GE29NB0000000101904917, leads to the foreign payment; DE89370400440532013000 is within SEPA.',
    'A payment between own accounts needs no signature, nor do payments of up to 30 EUR, charges included, until they add up to 100 EUR. Biometrics sign up to 100 EUR. The daily limit is 10 000 EUR.',
  ],
  // Spread into one object, so a path in both sets would be served by requestRoutes, the later
  // one.
  routes: (world) => ({ ...pushedPaymentsOf(world).routes, ...requestRoutes(world) }),
  pages: { foreignpmt: foreignPayment },

  resolvers: [
    initiationResolvers,
    confirmationResolvers,
    orderListResolvers,
    recipientResolvers,
    savedPaymentResolvers,
    aliasResolvers,
    requestResolvers,
    {
      AppProfile: {
        // Looked up by personal code, whichever customer the person is acting for.
        pendingBiometricPayments: (_, __, { world, person }) =>
          pushedPaymentsOf(world).pendingFor(person.personalCode),
      },
    },
  ],

  events: {
    'alias-code': readAliasCode,
    payment: {
      label: 'pays in a web shop from the account',
      isFor: hasAccount,
      run: ({ world, person, cents }) => {
        // The account is passed on its own; the rest of what was found completes the actor who
        // pays.
        const { account, ...payer } = firstAccountOf(person);
        const money = formatMoney(cents, account.currency);
        // Started before the notification, which carries the data that this returns.
        const data = pushedPaymentsOf(world).start({ world, person, ...payer }, account, cents);
        const isFor = world.biometricKeys.isOnPhoneOf(person);
        const hasArrived = world.push.notify(person, { title: confirmPayment, body: money, data, isFor });
        // notify tells whether the message reached a phone accepted by isFor; if not, the text
        // adds what is needed.
        return `A payment of ${money} waits for ${person.firstName}'s fingerprint.${hasArrived ? '' : ' It needs biometrics turned on.'}`;
      },
    },
    'unconfirmed-payments': {
      label: 'is reminded of unconfirmed payments',
      // The same search as in run, so the event is meant for those whom the reminder can lead to a
      // customer.
      isFor: (person) => findUnconfirmed(person) !== undefined,
      run: ({ world, person }) => {
        world.push.notify(person, {
          title: unconfirmedPayments,
          body: 'Ruvo Pank',
          data: {
            personid: findUnconfirmed(person)?.customer.number ?? null,
            group: 'unconfirmed_payments',
            page: 'payments',
          },
        });
        return `${person.firstName} was sent a reminder that opens the payments tab.`;
      },
    },
  },
};
