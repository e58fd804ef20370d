// Card payments on the web that wait until the cardholder agrees in the application.

import type { Person } from '../../people/types.ts';
import type {
  MutationCancelMastercardPaymentArgs,
  PendingMastercardPayment,
  Resolvers,
} from '../../schema.generated.ts';
import type { Context } from '../../server/context.ts';
import { createExpiring } from '../../server/expiring.ts';
import type { DemoEvent } from '../../server/feature.ts';
import { HttpError } from '../../server/http.ts';
import { amount, formatMoney } from '../../server/money.ts';
import { defineState } from '../../server/state.ts';
import { isoTime, MINUTE, newId } from '../../server/values.ts';
import type { World } from '../../server/world.ts';
import { requireWithinLimits } from './cardLimits.ts';
import { type Card, cardsOf } from './cards.ts';

/**
 * Sets both when a waiting payment expires and the validTo that the application is told.
 */
const LIFETIME = 5 * MINUTE;

/** In cents. A larger purchase takes Smart-ID or Mobile-ID. */
const LARGEST_BIOMETRIC_PURCHASE = 50_000;

/**
 * Translates the names used in the request into those that redeemIdentification takes.
 */
const methods = { SMARTID: 'SMART_ID', MOBILEID: 'MOBILE_ID', BIO: 'BIO_KEY' } as const;

const MERCHANT = 'Raamatupood Lehekülg';

/**
 * Holds the person and card objects themselves, so a card blocked during the wait is seen as
 * blocked when the payment is confirmed.
 */
type Waiting = {
  person: Person;
  card: Card;
  cents: number;
  startedAt: number;
  pending: PendingMastercardPayment;
};

const waitingOf = defineState(({ now }: World) => createExpiring<Waiting>(now, LIFETIME));

const canPayOnline = ({ state, isECommerceAllowed }: Card) => state === 'CARD_ACTIVE' && isECommerceAllowed;

export const waitingCardPayments = (world: World, person: Person) =>
  waitingOf(world)
    .values()
    .filter((payment) => payment.person === person)
    .map(({ pending }) => pending);

/**
 * Removes a waiting payment and returns it, or returns undefined when it is absent, is somebody
 * else's, comes with another personal code or fails isAllowed. In those cases a waiting payment
 * stays where it is and can be tried again.
 */
const take = (
  { sessionId, identityCode }: MutationCancelMastercardPaymentArgs,
  { world, person }: Context,
  isAllowed = (_: Waiting) => true,
) => {
  const payment = waitingOf(world).get(sessionId ?? '');
  const isTheirs = payment?.person === person && identityCode === person.personalCode;
  // Ownership is tested first because isAllowed may use up an identification, which mustn't happen
  // for another person's payment.
  return isTheirs && isAllowed(payment) ? waitingOf(world).take(payment.pending.sessionId) : undefined;
};

export const cardPaymentResolvers: Resolvers = {
  Query: { getPendingMastercardPayments: (_, __, { world, person }) => waitingCardPayments(world, person) },
  AppProfile: { pendingMastercardPayments: (_, __, { world, person }) => waitingCardPayments(world, person) },
  Mutation: {
    authorizeMastercardPayment: (_, decision, context) => {
      const { person, deviceId } = context;
      const method = methods[decision.authenticationMethod];
      // The purchase's size is tested before the identification is redeemed, so BIO_KEY on a large
      // purchase is refused without using one up.
      const payment = take(
        decision,
        context,
        ({ pending, startedAt }) =>
          (pending.bioConfirmEnabled || method !== 'BIO_KEY') &&
          context.world.codes.redeemIdentification(person, { method, deviceId, since: startedAt }),
      );
      const account = payment?.card.credit ?? payment?.card.account;
      if (payment) context.world.confirmations.forget(context.person);
      // The card is tested again, as it may have been blocked or closed to online payments during
      // the wait. The payment has been taken by now and doesn't return to the list.
      if (!payment || !account || !canPayOnline(payment.card)) return false;
      const { card, cents, pending } = payment;
      // The limits were checked when the payment began, but other purchases may have used them
      // since.
      requireWithinLimits(card, cents, context.world.now());
      // The subtype has no CASH in it, which is how spentIn tells purchases from withdrawals.
      context.world.ledger.reserve({
        from: account,
        cents,
        operationClass: 'CARDPAYMENTCLASSID',
        description: pending.merchantName,
        card: { number: card.number, subType: 'CARDPAYMENT_SUBTYPE_PMNT', terminal: pending.merchantName },
      });
      return true;
    },
    cancelMastercardPayment: (_, decision, context) => take(decision, context) !== undefined,
  },
};

/**
 * Takes the first match in the order of the roles. The person must hold the card themselves: a
 * company's card held by a colleague is passed over.
 */
const payingCardOf = ({ roles, personalCode }: Person) =>
  roles
    .flatMap(({ customer }) => cardsOf(customer))
    .find((card) => card.account && card.holderCode === personalCode && canPayOnline(card));

const confirmCardPayment = {
  et: 'Kinnita kaardimakse',
  en: 'Confirm a card payment',
  ru: 'Подтвердите платеж картой',
};

export const cardPaymentEvent: DemoEvent = {
  label: 'pays in a web shop with a card',
  isFor: (person) => payingCardOf(person) !== undefined,
  run: ({ world, person, cents }) => {
    const card = payingCardOf(person);
    if (!card)
      throw new HttpError(409, `${person.firstName} has no active card that allows online payments.`);
    // Refused before anything is stored or sent, so a purchase beyond the limits leaves no trace.
    requireWithinLimits(card, cents, world.now());
    // A purchase of exactly 50_000 may still be confirmed by biometrics; 50_001 may not.
    const pending = {
      sessionId: newId(),
      cardLastDigits: card.number.slice(-4),
      merchantName: MERCHANT,
      bioConfirmEnabled: cents <= LARGEST_BIOMETRIC_PURCHASE,
      purchaseAmount: amount(cents),
      validTo: isoTime(world.now() + LIFETIME),
      devices: world.push.tokensOf(person.personalCode).map((pushToken) => ({ pushToken })),
    };
    // Stored before the notification goes out, so that an application opened by it finds the
    // payment waiting.
    waitingOf(world).set(pending.sessionId, { person, card, cents, startedAt: world.now(), pending });
    world.push.notify(person, {
      title: confirmCardPayment,
      body: `${MERCHANT}, ${formatMoney(cents)}`,
      data: { type: 'MASTERCARD_AUTH' },
    });
    return `A card payment of ${formatMoney(cents)} to ${MERCHANT} waits for ${person.firstName}'s confirmation.`;
  },
};
