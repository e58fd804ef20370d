// Payments started in another channel that the person confirms on the phone with the biometric key.

import { makeIban } from '../../people/iban.ts';
import type { Account } from '../../people/types.ts';
import { roleFor } from '../../server/access.ts';
import type { Actor } from '../../server/context.ts';
import { createExpiring } from '../../server/expiring.ts';
import { type Call, HttpError, type Routes } from '../../server/http.ts';
import { LocalizedError } from '../../server/language.ts';
import { amount } from '../../server/money.ts';
import { defineState } from '../../server/state.ts';
import { MINUTE, newId, utcTime } from '../../server/values.ts';
import type { World } from '../../server/world.ts';
import { payAlone } from './execution.ts';
import { allowsBiometrics } from './orderRules.ts';
import { nextOrderId, type Order, order } from './orders.ts';

/**
 * Used both for how long a payment is kept here and for the `ttl` told to the phone. The two must
 * agree, or the phone would offer what can no longer be confirmed.
 */
const LIFETIME = 2 * MINUTE;
const PATH = '/ib/public/rest/bio/payment/confirm';

const beneficiary = { name: 'Raamatupood Lehekülg', iban: makeIban('91', 71002384) };

const tooLarge = {
  et: 'Nii suurt makset ei saa biomeetriaga kinnitada.',
  en: 'A payment of this size cannot be confirmed with biometrics.',
  ru: 'Платеж на такую сумму нельзя подтвердить биометрией.',
};

type PushedPayment = {
  type: 'BIOMETRIC_CONFIRM';
  personalCode: string;
  verificationCode: string;
  challenge: null;
  ttl: string;
  sessionId: string;
};

/**
 * Only `asked` goes to the phone. The payer and the order stay on the server, so a confirmation
 * can't bring its own amount or account.
 */
type Waiting = { asked: PushedPayment; payer: Actor; payment: Order };

const createPushedPayments = (world: World) => {
  const payments = createExpiring<Waiting>(world.now, LIFETIME);

  // A session that is unknown, expired, cancelled or already confirmed gets the same 404.
  const find = (call: Call) => {
    const payment = payments.get(call.param('sessionId'));
    if (!payment) throw new HttpError(404, 'No such payment');
    return payment;
  };

  // The phone signs this object as JSON, and the confirmation compares the text. The order of the
  // properties therefore matters as much as their values.
  const paymentData = ({ asked, payment: { account, cents } }: Waiting) => ({
    sessionId: asked.sessionId,
    remitterAccount: account.iban,
    beneficiaryAccount: beneficiary.iban,
    beneficiaryName: beneficiary.name,
    amount: amount(cents, account.currency),
  });

  const routes: Routes = {
    [`GET ${PATH}/display-data/session/:sessionId`]: (call) => ({
      Saaja: beneficiary.name,
      Summa: `${amount(find(call).payment.cents).value}0`,
    }),
    [`GET ${PATH}/payment-data/session/:sessionId`]: (call) => paymentData(find(call)),

    [`POST ${PATH}/session/:sessionId`]: (call) => {
      const waiting = find(call);
      const { personalCode } = waiting.asked;
      const signed = world.biometricKeys.readSigned(personalCode, call.header('deviceId'), call.json());
      // A mismatch leaves the payment waiting, so it can be tried again until it expires.
      if (signed !== JSON.stringify(paymentData(waiting))) return { status: 'FAILED' };
      // Removed before anything is paid, so that the same confirmation sent twice can't pay twice.
      // If a later step throws, the session is used up all the same.
      payments.delete(waiting.asked.sessionId);
      // The right may have ended since the payment was started.
      roleFor(waiting.payer.person, waiting.payer.customer.number);
      payAlone(waiting.payer, waiting.payment);
      return { status: 'COMPLETED' };
    },

    [`DELETE ${PATH}/session/:sessionId`]: (call) => {
      // `find` comes first, so cancelling a session that is gone answers 404 and not `CANCELLED`.
      payments.delete(find(call).asked.sessionId);
      return { status: 'CANCELLED' };
    },
  };

  return {
    routes,
    pendingFor: (personalCode: string) =>
      payments
        .values()
        .map(({ asked }) => asked)
        .filter((asked) => asked.personalCode === personalCode),
    // Builds the order and lets it wait here. It isn't entered in the customer's list at this
    // point, so if it expires there is nothing to clean up there.
    start: (payer: Actor, account: Account, cents: number) => {
      const payment = order(
        {
          id: nextOrderId(world),
          stage: 'unconfirmed',
          account,
          cents,
          beneficiaryName: beneficiary.name,
          beneficiaryIban: beneficiary.iban,
          description: 'Tellimus veebipoest',
        },
        world.now(),
      );
      // Refused before a control code is asked for, so that a payment too large leaves nothing
      // behind.
      if (!allowsBiometrics(payment)) throw new LocalizedError(tooLarge);
      const { personalCode } = payer.person;
      // Made ahead of the object, because the callback given to `controlCodeFor` needs it to
      // remove this very payment.
      const sessionId = newId();
      const asked: PushedPayment = {
        type: 'BIOMETRIC_CONFIRM',
        personalCode,
        verificationCode: world.controlCodeFor(personalCode, () => payments.delete(sessionId)),
        challenge: null,
        ttl: utcTime(world.now() + LIFETIME),
        sessionId,
      };
      payments.set(asked.sessionId, { asked, payer, payment });
      return asked;
    },
  };
};

export const pushedPaymentsOf = defineState(createPushedPayments);
