// The lists of orders, and cancelling what is in them.
import { bankOf, OWN_BANK } from '../../people/iban.ts';
import type { Role } from '../../people/types.ts';
import type { InputMaybe, PaymentResult, Resolvers } from '../../schema.generated.ts';
import { roleFor } from '../../server/access.ts';
import type { Context } from '../../server/context.ts';
import { LocalizedError } from '../../server/language.ts';
import { amount } from '../../server/money.ts';
import { attempt } from '../../server/transaction.ts';
import { isoDate } from '../../server/values.ts';
import {
  alreadyCancelled,
  alreadyConfirmed,
  isConfirmed,
  noSuchPayment,
  partsOf,
  requireOrder,
} from './execution.ts';
import {
  allowsBiometrics,
  centsIn,
  debitOf,
  exceededLimit,
  mayCancel,
  mayConfirm,
  mayPayFrom,
  maySee,
  nameOf,
  needsSignature,
} from './orderRules.ts';
import {
  cancelledOrdersOf,
  closeOrder,
  type Order,
  openFailuresOf,
  ordersAt,
  paymentTermsOf,
  removeOrder,
} from './orders.ts';

const mayNotCancel = {
  et: 'Sa ei saa seda makset tühistada.',
  en: 'You cannot cancel this payment.',
  ru: 'Вы не можете отменить этот платеж.',
};

/**
 * Keyed by every stage an order can have, so toListedPayment looks a status up without a fallback.
 * A failed payment is shown as revoked, and one that still waits for its day as buffered.
 */
const statuses = {
  unconfirmed: 'OPERATION_ENTERED',
  awaiting: 'OPERATION_BUFFERED',
  failed: 'OPERATION_REVOKED',
  done: 'OPERATION_COMPLETED',
} as const;

/** The fields that depend on the caller. */
export const toOrderState = (context: Context, order: Order) => {
  const { person, role } = context;
  const { account, stage, kind, signers, initiatedBy } = order;
  // Just the first signer is named, even where an order takes two signatures. Before anyone has
  // signed this is undefined, and signedByName becomes an empty string.
  const [signer] = signers;
  // A failed payment, a bill and a standing order's payment are confirmed as a new order.
  const canPayAnew = stage === 'failed' || (stage === 'awaiting' && kind !== 'RLP' && !order.confirmed);
  // The two halves never hold together: mayConfirm wants the stage 'unconfirmed', canPayAnew wants
  // 'failed' or 'awaiting'. For the latter, APPROVE leads to a new order through initiatePayment,
  // so the right to pay from the account is what counts.
  const canConfirm = mayConfirm(role, person, order) || (canPayAnew && mayPayFrom(role, account));
  // mayCancel looks at rights and signatures but not at the stage, so a completed payment has to
  // be excluded here.
  const canCancel = stage !== 'done' && mayCancel(role, person, order);
  // The charges and the total are in the currency of the account, whatever the currency of the
  // payment. For 10.00 USD from a euro account, debitOf turns 1000 / 1.0894 = 917.94 cents into
  // 918, and the fee is added to that.
  return {
    id: order.id,
    charges: amount(order.fee, account.currency),
    total: amount(debitOf(order) + order.fee, account.currency),
    availableActions: [...(canConfirm ? ['APPROVE'] : []), ...(canCancel ? ['CANCEL'] : [])],
    state: {
      initiatedByName: initiatedBy ? nameOf(initiatedBy) : '',
      signedByName: signer ? nameOf(signer) : '',
      PIN2Required: needsSignature(context, order),
      bioSignatureAllowed: allowsBiometrics(order),
    },
  };
};

/**
 * Besides filling the list, this is one of the two type names that doNotPayAutomatedPayment
 * accepts, so changing it changes what can be cancelled there.
 */
const typeOf = ({ beneficiaryIban }: Order) =>
  bankOf(beneficiaryIban) === OWN_BANK ? 'INHOUSEPAYMENT' : 'OUTGOINGSEPAPAYMENT';

/**
 * The order of the spreads matters. The fields of toOrderState come first, so the charges below
 * replace its own and become null where there is no fee. The order's listing comes last and wins
 * over any field of the same name.
 */
const toListedPayment = (context: Context, order: Order) => {
  const { account, currency, kind } = order;
  const bank = bankOf(order.beneficiaryIban);
  return {
    ...toOrderState(context, order),
    name: order.name,
    type: typeOf(order),
    clazz: kind,
    dueDate: isoDate(order.dueAt),
    valueDate: isoDate(order.dueAt),
    documentNumber: order.documentNumber,
    beneficiaryName: order.beneficiaryName,
    beneficiaryReference: order.reference,
    beneficiaryAgentName: bank?.name,
    description: order.description,
    isAutomatic: kind === 'EBILL' || kind === 'STANDING_ORDER',
    status: statuses[order.stage],
    failureMessage: order.failure?.[context.person.language] ?? null,
    beneficiaryAccount: { accountNumber: order.beneficiaryIban, currency },
    remitterAccount: { accountNumber: account.iban, currency: account.currency },
    amount: amount(order.cents, currency),
    charges: order.fee > 0 ? amount(order.fee, account.currency) : null,
    channelName: order.channelName,
    ...order.listing,
  };
};

/**
 * Failed payments come from openFailuresOf, which leaves out one that an entered order is already
 * paying. The lists and the profile flags both go through here, so a flag can't announce a list
 * that turns out empty.
 */
const visibleAt = (role: Role, stage: Order['stage']) =>
  (stage === 'failed' ? openFailuresOf(role.customer) : ordersAt(role.customer, stage)).filter((order) =>
    maySee(role, order),
  );

const list = (context: Context, orders: Order[]) => orders.map((order) => toListedPayment(context, order));

/**
 * The stage is the one the caller expects, and it is checked before the rights: whoever acts on an
 * outdated list reads that the payment has been confirmed or is gone. No caller passes 'done', so
 * a completed payment is refused here as well.
 */
const cancel = ({ person, role }: Pick<Context, 'person' | 'role'>, order: Order, stage: Order['stage']) => {
  if (order.stage !== stage) throw new LocalizedError(isConfirmed(order) ? alreadyConfirmed : noSuchPayment);
  if (!mayCancel(role, person, order)) throw new LocalizedError(mayNotCancel);
  if (stage === 'unconfirmed') {
    // An unconfirmed order is taken out entirely, and a failed payment that it was to pay then
    // shows in its list again. Its id is kept, so that a later request for it can be told that it
    // was cancelled. Orders at other stages are closed with that reason instead.
    removeOrder(role.customer, order);
    cancelledOrdersOf(role.customer).add(order.id);
  } else closeOrder(role.customer, order, alreadyCancelled);
  return true;
};

/** Runs the action for one payment of a batch: a refusal becomes that payment's result. */
export const resultOf = ({ person }: Context, id: string, action: () => 'OK' | 'PENDING'): PaymentResult => {
  // When the action is refused there is no result, so the status falls back to 'ERROR' and the
  // text is the refusal in the person's language. Without a refusal the text stays undefined.
  const { result: status = 'ERROR', refusal } = attempt(action);
  return { id, status, errorText: refusal?.[person.language] };
};

/**
 * Builds the resolver for one stage. Each id gets its own result, in the order of the request, so
 * one refusal doesn't stop the rest of the batch. A missing list of ids gives no results.
 */
const cancelAll =
  (stage: Order['stage']) =>
  (_: unknown, { id: ids }: { id?: InputMaybe<InputMaybe<string>[]> }, context: Context) =>
    (ids ?? []).map((id) =>
      resultOf(context, id ?? '', () => {
        // A standing order's failed payment has the id of the next one.
        const listed = ordersAt(context.customer, stage).find(
          (order) => order.id === id && maySee(context.role, order),
        );
        // If nothing visible at this stage has the id, requireOrder looks further. An order found
        // there at another stage is then refused by cancel, with the reason that fits it.
        cancel(context, listed ?? requireOrder(context, id), stage);
        return 'OK';
      }),
    );

/**
 * The role comes from the profile being resolved, not from the context, so each profile answers
 * for its own customer.
 */
const flagOf =
  (stage: Order['stage']) =>
  ({ role }: { role: Role }) =>
    visibleAt(role, stage).length > 0;

const flags = {
  hasUnconfirmedPayments: flagOf('unconfirmed'),
  hasFailedOperations: flagOf('failed'),
  hasAwaitingOperations: flagOf('awaiting'),
};

export const orderListResolvers: Resolvers = {
  Query: {
    getUnconfirmedPayments: (_, __, context) => {
      const payments = list(context, visibleAt(context.role, 'unconfirmed'));
      // Other banks leave out what would hold empty lists.
      if (payments.length === 0) return null;
      // Either list may be empty here, but not both. A payment without a kind counts as an
      // ordinary one.
      return {
        unconfirmedPayments: payments.filter(({ clazz }) => clazz !== 'JOINT'),
        jointPayments: payments.filter(({ clazz }) => clazz === 'JOINT'),
      };
    },
    getAwaitingOperationsV2: (_, __, context) => {
      const awaiting = visibleAt(context.role, 'awaiting');
      if (awaiting.length === 0) return null;
      // Each payment is converted to euros and rounded before it is added, and fees are left out.
      // With 10.00 USD and 5.00 EUR waiting, that is 918 + 500 = 1418 cents.
      return {
        payments: list(context, awaiting),
        paymentsTotalAmount: amount(awaiting.reduce((total, order) => total + centsIn('EUR', order), 0)),
      };
    },
    getAwaitingOperations: (_, __, context) => list(context, visibleAt(context.role, 'awaiting')),
    getFailedOperations: (_, __, context) => list(context, visibleAt(context.role, 'failed')),
    getJointPaymentItemsByReference: (_, { id }, context) => {
      const order = requireOrder(context, id);
      // An open failure of a consolidated payment holds just the parts that have not been paid
      // again, so it goes before the order itself, which is used in all other cases.
      const open = openFailuresOf(context.customer).find((failed) => failed.id === order.id);
      return list(context, partsOf(open ?? order));
    },
    getPaymentStatus: (_, { id }, context) => {
      const order = requireOrder(context, id);
      // exceededLimit tries the monthly limit first, so a payment above both counts as monthly. It
      // finds nothing for an order that is no longer unconfirmed, that this person may not pay, or
      // that stays between own accounts.
      const limit = exceededLimit(context.world, context.role, order);
      return {
        limitExceeded: limit !== undefined,
        monthlyLimitExceeded: limit === 'monthly',
      };
    },
  },

  Mutation: {
    deletePayments: cancelAll('unconfirmed'),
    deleteFailedOperation: cancelAll('failed'),
    cancelConfirmedPayments: cancelAll('awaiting'),
    hideEBill: (_, { eBillId }, context) => {
      const order = requireOrder(context, eBillId);
      // The payment that has been entered for a bill is no bill.
      if (order.kind !== 'EBILL' || order.source || order.stage === 'done')
        throw new LocalizedError(noSuchPayment);
      // A bill may be awaiting or failed, so its own stage is passed and the stage check in cancel
      // can't refuse it. That is why 'done' has to be ruled out above.
      return cancel(context, order, order.stage);
    },
    setStandingOrderPaymentHidden: (_, { agreementId, valueDate }, context) => {
      const order = requireOrder(context, agreementId, valueDate);
      // The payments of one agreement are told apart by the value date. Anything that hasn't
      // failed is treated as awaiting, so cancel refuses a payment that has been made.
      return cancel(context, order, order.stage === 'failed' ? 'failed' : 'awaiting');
    },
    doNotPayAutomatedPayment: (_, { customerNumber, paymentId, type }, { person }) => {
      // The customer is named in the request and may differ from the one in the context, so the
      // role is worked out anew and used for both the search and the rights.
      const role = roleFor(person, customerNumber);
      const order = requireOrder({ role, customer: role.customer }, paymentId);
      // The type may be either the order's kind or its transfer type: a bill paid within the bank
      // matches 'EBILL' and 'INHOUSEPAYMENT'. Any other type is answered as if there were no such
      // payment.
      if (![order.kind, typeOf(order)].includes(type ?? '')) throw new LocalizedError(noSuchPayment);
      return cancel({ person, role }, order, 'awaiting');
    },
  },

  Profile: {
    ...flags,
    backendPaymentConfirmEnabled: ({ customer }) => paymentTermsOf(customer).confirmsAtBank,
  },
};
