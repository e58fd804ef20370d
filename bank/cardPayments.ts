// Card payments on the web that wait until the cardholder agrees in the application.
import { createExpiring } from './expiring.ts';
import type { Answers, Asking } from './graphql.ts';
import { book } from './people/bookings.ts';
import type { Card } from './people/types.ts';
import { type Amount, amount, isoTime, MINUTE, newId } from './values.ts';
import { findPerson, type World } from './world.ts';

/**
 * One value feeds both the store of waiting payments and the `validTo` sent to the application, so
 * the two deadlines move together when it changes.
 */
const LIFETIME = 5 * MINUTE;

type Pending = {
  sessionId: string;
  cardLastDigits: string;
  merchantName: string;
  bioConfirmEnabled: boolean;
  purchaseAmount: Amount;
  validTo: string;
  devices: { pushToken: string }[];
};

/**
 * Only `pending` goes out to the application. The personal code, the card and the plain number of
 * cents stay here, because booking needs them once the cardholder agrees.
 */
type Waiting = { personalCode: string; card: Card; cents: number; pending: Pending };
type Decision = { sessionId?: string | null; identityCode?: string | null };

export const createCardPayments = (world: World) => {
  const waiting = createExpiring<Waiting>(world.now, LIFETIME);

  // Looks first and removes only after both checks pass: the payment belongs to the person asking,
  // and the decision repeats that person's own code. A failed attempt therefore leaves the payment
  // waiting.
  const take = ({ sessionId, identityCode }: Decision, { person }: Asking) => {
    const payment = waiting.get(sessionId ?? '');
    const isTheirs = payment?.personalCode === person.personalCode && identityCode === person.personalCode;
    return isTheirs ? waiting.take(payment.pending.sessionId) : undefined;
  };

  const answers: Answers = {
    forPerson: {
      getPendingMastercardPayments: (_: unknown, { person }: Asking) => pendingFor(person.personalCode),
      authorizeMastercardPayment: (decision: Decision, asking: Asking) => {
        const payment = take(decision, asking);
        const account = payment?.card.account;
        // The payment has left the store by now, so a repeated authorisation finds nothing and
        // can't book it twice.
        if (!payment || !account) return false;
        const { card, cents, pending } = payment;
        book(account, {
          time: world.now(),
          cents,
          operationClass: 'CARDPAYMENTCLASSID',
          description: pending.merchantName,
          card: { number: card.number, subType: 'CARDPAYMENT_SUBTYPE_PMNT', terminal: pending.merchantName },
          isReservation: true,
        });
        return true;
      },
      // Nothing is booked when a payment starts, so removing it is all that cancelling takes.
      cancelMastercardPayment: (decision: Decision, asking: Asking) => take(decision, asking) !== undefined,
    },
  };

  const pendingFor = (personalCode: string) =>
    waiting
      .values()
      .filter((payment) => payment.personalCode === personalCode)
      .map(({ pending }) => pending);

  return {
    answers,
    pendingFor,
    /** The person pays with a card on the web; nothing when they have none. */
    start: (personalCode: string, merchantName: string, cents: number) => {
      const cards = findPerson(world, personalCode)?.roles.flatMap(({ customer }) => customer.cards) ?? [];
      // A person's roles can lead to cards held by others, hence the holder check. A card without
      // an account is passed over, as there would be nowhere to book the payment.
      const card = cards.find(({ account, holderCode }) => account && holderCode === personalCode);
      if (!card) return undefined;
      const pending: Pending = {
        sessionId: newId(),
        cardLastDigits: card.number.slice(-4),
        merchantName,
        bioConfirmEnabled: true,
        purchaseAmount: amount(cents),
        validTo: isoTime(world.now() + LIFETIME),
        devices: world.push.devicesOf(personalCode).map((pushToken) => ({ pushToken })),
      };
      // The key is the same `sessionId` that the application gets and sends back with its
      // decision.
      waiting.set(pending.sessionId, { personalCode, card, cents, pending });
      return pending;
    },
  };
};

export type CardPayments = ReturnType<typeof createCardPayments>;
