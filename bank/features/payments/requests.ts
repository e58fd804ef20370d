// Requests to pay. Whoever has the link can read the request.
import { randomBytes } from 'node:crypto';
import type { Resolvers } from '../../schema.generated.ts';
import { accountOf, hasRight } from '../../server/access.ts';
import type { Context } from '../../server/context.ts';
import { createExpiring } from '../../server/expiring.ts';
import { HttpError, type Routes } from '../../server/http.ts';
import { LocalizedError } from '../../server/language.ts';
import { type Amount, amount, invalidAmount, requireAmount } from '../../server/money.ts';
import { defineState } from '../../server/state.ts';
import { DAY, lineOf } from '../../server/values.ts';
import type { World } from '../../server/world.ts';
import { requireShort } from './beneficiaryChecks.ts';
import { exchangeRate } from './orderRules.ts';

/**
 * What the public route returns as it stands, so a field added here becomes readable to whoever
 * has the link.
 */
type Request = {
  beneficiaryName: string;
  beneficiaryAccount: { accountNumber: string; currency: string };
  amount: Amount;
  description: string;
};

/**
 * Requests are kept per world and expire by the world's clock, so moving that clock also ages
 * them.
 */
export const requestsOf = defineState((world: World) => createExpiring<Request>(world.now, 30 * DAY));

/** One of the customer's accounts or deposits. */
const receivingAccountOf = (
  { world: { ledger }, role, customer }: Context,
  accountNumber: string | null | undefined,
) => {
  // A deposit is used only if the role may read deposits. In other cases the number goes to
  // accountOf, which decides whether the role may use it.
  const deposit = ledger.productOf(customer, accountNumber);
  return deposit && hasRight(role, 'depositAgreement', 'READ') ? deposit : accountOf(role, { accountNumber });
};

export const requestResolvers: Resolvers = {
  Mutation: {
    createRequestToPay: (_, { payment }, context) => {
      const account = receivingAccountOf(context, payment?.beneficiaryAccount?.accountNumber);
      // The currency asked for may differ from the account's own. Both are kept in the request:
      // one in the amount, the other in the beneficiary account.
      const currency = payment?.amount?.currency ?? '';
      // Refuses a currency in which nobody could pay.
      exchangeRate(currency, account.currency);
      const cents = requireAmount(payment?.amount, currency);
      // Zero gets a check of its own, since requireAmount can return it.
      if (cents === 0) throw new LocalizedError(invalidAmount);
      const description = lineOf(payment?.description);
      requireShort(description);
      // The hash is the only key to a request that is read without signing in, so it must not be
      // guessable: 16 random bytes, written as 22 characters that need no escaping in an address.
      const hash = randomBytes(16).toString('base64url');
      // Stored only after the checks above have passed, so a refused request leaves nothing
      // behind. The name and account are copied in now, because the public route has no customer
      // to look them up from.
      requestsOf(context.world).set(hash, {
        beneficiaryName: context.customer.name,
        beneficiaryAccount: { accountNumber: account.iban, currency: account.currency },
        amount: amount(cents, currency),
        description,
      });
      return hash;
    },
  },
};

export const requestRoutes = (world: World): Routes => ({
  'GET /ib/public/rest/payment/request-to-pay/:id': (call) => {
    // An unknown hash and an expired one both end in the same 404.
    const request = requestsOf(world).get(call.param('id'));
    if (!request) throw new HttpError(404, 'No such request');
    return request;
  },
});
