// The ways to confirm an order: plainly, with a signature's container, with a JWS, at the bank, and in bulk.
import type { Customer, Person, Role } from '../../people/types.ts';
import type {
  InputMaybe,
  InputPayment,
  PaymentConfirmStatus,
  PaymentResult,
  Resolvers,
} from '../../schema.generated.ts';
import { roleFor } from '../../server/access.ts';
import type { Actor, Context } from '../../server/context.ts';
import { LocalizedError } from '../../server/language.ts';
import { parseCents } from '../../server/money.ts';
import { defineState } from '../../server/state.ts';
import { attempt } from '../../server/transaction.ts';
import { isoDate, newId } from '../../server/values.ts';
import type { World } from '../../server/world.ts';
import { confirmOrder, noSuchPayment, refuseOrder, requireConfirmable, requireOrder } from './execution.ts';
import { resultOf } from './orderLists.ts';
import { allowsBiometrics, exceededLimit, mayConfirm, needsSignature } from './orderRules.ts';
import type { Order } from './orders.ts';

/**
 * Confirms payment orders and remembers the signings that outlive a request. Each way ends in
 * confirmOrder, which checks rights and limits and moves money that is due; what differs is the
 * proof handed to it. A signature is started on the subject of an order and later required against
 * the subject as it is then. Signings that the bank finishes itself wait in a list per person
 * until finishSignedAtBank gives them a result, and the outcome of the latest bulk confirmation is
 * kept per role for a later query.
 */
const hasChanged = {
  et: 'Makset on vahepeal muudetud.',
  en: 'The payment has been changed in the meantime.',
  ru: 'Платеж был изменен.',
};

/** What was small enough when the payment was entered may not be any more. */
const takesSignature = {
  et: 'See makse tuleb allkirjastada. Kinnita see uuesti.',
  en: 'This payment has to be signed. Please confirm it again.',
  ru: 'Этот платеж нужно подписать. Подтвердите его еще раз.',
};

/** Everything that a signature covers: a changed order needs a new one. */
export const subjectOf = ({ account, dueAt, ...order }: Order) => {
  // Fields are picked by name, so signers and stage stay out: one signatory's confirmation doesn't
  // alter these fields for the next.
  const { id, version, cents, currency, fee, beneficiaryName, beneficiaryIban, reference, description } =
    order;
  const recipient = { beneficiaryName, beneficiaryIban, reference, description };
  return {
    payment: id,
    version,
    from: account.iban,
    day: isoDate(dueAt),
    cents,
    currency,
    fee,
    ...recipient,
  };
};

/** A payment whose day has passed is made today. */
const isSameDay = (world: World, ...days: [string, string]) =>
  days[0] === days[1] || days.every((day) => day <= isoDate(world.now()));

/** Whether the user has seen the order as the bank holds it. A biometric signature covers no due date. */
const describes = ({ world }: Context, payment: InputPayment, order: Order) =>
  payment.id === order.id &&
  parseCents(payment.amount?.value) === order.cents &&
  (payment.amount?.currency || order.account.currency) === order.currency &&
  payment.remitterAccount?.accountNumber === order.account.iban &&
  payment.beneficiaryAccount?.accountNumber === order.beneficiaryIban &&
  (payment.beneficiaryReference ?? '') === order.reference &&
  (!payment.charges?.value || parseCents(payment.charges.value) === order.fee) &&
  (!payment.dueDate || isSameDay(world, payment.dueDate, isoDate(order.dueAt)));

/**
 * The signed text is itself a payment in JSON, compared with the order field by field.
 */
const isJwsOf = (context: Context, jws: unknown, order: Order) => {
  const { world, person, deviceId } = context;
  const text = world.biometricKeys.readSigned(person.personalCode, deviceId, jws);
  try {
    return text !== undefined && describes(context, JSON.parse(text), order);
  } catch {
    // Text that can't be parsed counts as a mismatch, so signBioPayment answers with an ERROR
    // status instead of throwing.
    return false;
  }
};

/**
 * The check goes in as a callback, so confirmOrder runs it after its own checks of rights and
 * limits, and skips it when the same person repeats a confirmation.
 */
const confirmSigned = (context: Actor, order: Order, containerId: InputMaybe<string> | undefined) =>
  confirmOrder(context, order, () => {
    if (!containerId) throw new LocalizedError(takesSignature);
    context.world.signatures.require(containerId, context.person, subjectOf(order));
  });

const startSigning = (context: Context, id: InputMaybe<string> | undefined) => {
  const order = requireOrder(context, id);
  // Refuses before the person is asked to sign; confirmOrder checks again afterwards, as rights or
  // limits may have changed.
  requireConfirmable(context, order);
  return context.world.signatures.start(context.person, subjectOf(order));
};

/** The bank makes the payment once it is signed, whether or not the application still asks for the result. */
type BankSideSigning = {
  /**
   * Stored with the signing because finishAtBank runs outside any request and has to build its
   * actor from this entry.
   */
  customer: Customer;
  orderId: string;
  sessionCode: string;
  containerId: string;
  customSessionId: string;
  /**
   * Absent until the signing has ended. An entry that has it is passed over, so the order isn't
   * confirmed twice.
   */
  result?: PaymentConfirmStatus;
};

const bankSideSigningsOf = defineState((_: Person): BankSideSigning[] => []);

/**
 * The role is looked up at this moment, so the rights that count are those held when the signature
 * is complete, not when it was started. An order that has been removed by then ends as
 * SIGNING_FAILED with its text.
 */
const finishAtBank = (
  world: World,
  person: Person,
  { customer, orderId, containerId }: BankSideSigning,
): PaymentConfirmStatus => {
  const { result: coreIsCompleted, refusal: errorText } = attempt(() => {
    const actor = { world, person, customer, role: roleFor(person, customer.number) };
    return confirmSigned(actor, requireOrder(actor, orderId), containerId);
  });
  // SIGNING_COMPLETED with coreIsCompleted false means that the signature was accepted but another
  // signatory is still needed.
  return { status: errorText ? 'SIGNING_FAILED' : 'SIGNING_COMPLETED', coreIsCompleted, errorText };
};

export const finishSignedAtBank = (world: World) => {
  for (const person of world.people) {
    for (const signing of bankSideSigningsOf(person).filter(({ result }) => !result)) {
      const status = world.signatures.status(signing.sessionCode, person);
      // Left without a result, so the next pass asks again.
      if (status === 'SIGNING_IN_PROGRESS') continue;
      // An ending other than completion is stored as it is, and the order remains unconfirmed.
      signing.result = status === 'SIGNING_COMPLETED' ? finishAtBank(world, person, signing) : { status };
    }
  }
};

/**
 * Each bulk confirmation overwrites the one before; no results means that the role has made none
 * yet.
 */
const lastBulkOf = defineState((_: Role): { results?: PaymentResult[] } => ({}));

const bulkOf = (context: Context, ids: InputMaybe<InputMaybe<string>[]> | undefined) => {
  // The set drops repeated ids, so a list of A, A and B gives two orders, and a missing list gives
  // none and is refused below.
  const orders = [...new Set(ids)].map((id) => requireOrder(context, id));
  if (orders.length === 0) throw new LocalizedError(noSuchPayment);
  return { orders, subject: { payments: orders.map(subjectOf) } };
};

const confirmInBulk = (context: Context, order: Order) => {
  const { world, person, role } = context;
  // Judged before confirming, so that an order refused for lack of rights or for a limit is not
  // moved to the failed payments.
  const isAllowed = mayConfirm(role, person, order) && !exceededLimit(world, role, order);
  return resultOf(context, order.id, () => {
    try {
      // The one signature over the whole batch was checked before this call. The empty check is
      // still passed, since leaving it out would make confirmOrder count the order as unsigned.
      return confirmOrder(context, order, () => {}) ? 'OK' : 'PENDING';
    } catch (error) {
      // What was allowed and still refused has failed in its execution.
      if (isAllowed && error instanceof LocalizedError) refuseOrder(context.customer, order, error.texts);
      throw error;
    }
  });
};

export const confirmationResolvers: Resolvers = {
  Query: {
    getPaymentConfirmStatus: (_, { sessionCode, customSessionId }, context) => {
      const signing = bankSideSigningsOf(context.person).find((other) =>
        sessionCode ? other.sessionCode === sessionCode : other.customSessionId === customSessionId,
      );
      // Until a result is stored, the answer is the current status of the signing itself.
      return (
        signing?.result ?? {
          status: context.world.signatures.status(signing?.sessionCode ?? '', context.person),
        }
      );
    },

    // Never in progress, because the bulk mutation goes through all its orders before it returns.
    getConfirmPaymentsStatus: (_, __, { role }) => {
      const { results } = lastBulkOf(role);
      return { inProgress: false, isDone: results !== undefined, payments: results };
    },
  },

  Mutation: {
    signPayment: (_, { id }, context) => startSigning(context, id),

    confirmPayment: (_, { payment }, context) => {
      const order = requireOrder(context, payment?.id);
      if (!payment || !describes(context, payment, order)) throw new LocalizedError(hasChanged);
      // Without a check, confirmOrder counts the payment towards what may go unsigned.
      if (!needsSignature(context, order)) return { isCompleted: confirmOrder(context, order) };
      return { isCompleted: confirmSigned(context, order, payment.containerId) };
    },

    signAndConfirmPayment: (_, { id, signRequest }, context) => {
      // Throws for an order that can't be confirmed, so nothing is added to the list for it.
      const started = startSigning(context, id);
      const customSessionId = signRequest?.customSessionId ?? newId();
      bankSideSigningsOf(context.person).push({
        ...started,
        customer: context.customer,
        orderId: id ?? '',
        customSessionId,
      });
      return started;
    },

    signBioPayment: (_, { id, biometricSignature }, context) => {
      const { world, person, deviceId } = context;
      const order = requireOrder(context, id);
      requireConfirmable(context, order);
      // An empty container: `confirmBioPayment` is where the application learns of a missing key.
      if (!world.biometricKeys.has(person.personalCode, deviceId))
        return { status: 'SIGNING_STARTED', containerId: newId() };
      // Both an order beyond the biometric rules and a signed text that differs from it end here,
      // before a container is issued.
      if (!allowsBiometrics(order) || !isJwsOf(context, biometricSignature, order))
        return { status: 'ERROR' };
      return {
        status: 'SIGNING_COMPLETED',
        containerId: world.signatures.issueSigned(person, subjectOf(order)),
      };
    },

    confirmBioPayment: (_, { id, containerId }, context) => {
      // The key is required first, so a device without one gets its error here and not one about
      // the container.
      context.world.biometricKeys.require(context.person.personalCode, context.deviceId);
      return confirmSigned(context, requireOrder(context, id), containerId);
    },

    signPayments: (_, { id }, context) =>
      context.world.signatures.start(context.person, bulkOf(context, id).subject),

    confirmPaymentsWithSignChannel: (_, { ids, containerId }, context) => {
      const { orders, subject } = bulkOf(context, ids);
      // Checked once for the same subject that signPayments built, before any of the orders is
      // touched.
      context.world.signatures.require(containerId, context.person, subject);
      lastBulkOf(context.role).results = orders.map((order) => confirmInBulk(context, order));
      return true;
    },
  },
};
