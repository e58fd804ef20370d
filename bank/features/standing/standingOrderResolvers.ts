/*
 * Lets a customer list, enter, sign, confirm, change and end standing orders over GraphQL. Input
 * is turned into checked terms by readTerms, and an existing order is found by id and hash
 * together. A new order is entered first, then signed, and confirming it makes it active. A change
 * goes through the same signature unless the terms stay the same. Confirming or changing renews
 * the hash, so a client has to read the agreement again before its next step.
 */
import { isDeepStrictEqual } from 'node:util';
import type { Customer } from '../../people/types.ts';
import type {
  InitiateRegularPaymentAgreement,
  InputMaybe,
  RegularPaymentAgreement,
  Resolvers,
} from '../../schema.generated.ts';
import { accountOf, accountsOf, hasRight, requireRight } from '../../server/access.ts';
import type { Context } from '../../server/context.ts';
import { addDays, dayOfMonth, isDay } from '../../server/days.ts';
import { sameAccount } from '../../server/ledger.ts';
import { amount, invalidAmount, requireAmount } from '../../server/money.ts';
import { notFound, requireValid } from '../../server/refusals.ts';
import { isoDate, lineOf, newId } from '../../server/values.ts';
import { requireTakesMore } from '../deposits/payments.ts';
import { requirePayableAccount, requireReference, requireShort } from '../payments/beneficiaryChecks.ts';
import { requireMayAutomate } from '../rights/limits.ts';
import { LONGEST_NAME, newIdentity } from './agreements.ts';
import {
  endStandingOrder,
  isFrequency,
  largestSumAlongside,
  promisedBy,
  runStandingOrder,
  type StandingOrder,
  type StandingTerms,
  standingOrdersOf,
  updatePayment,
} from './standingOrders.ts';

type Input = InputMaybe<InitiateRegularPaymentAgreement> | undefined;

const wrongStart = {
  et: 'Esimese makse kuupäev ei sobi.',
  en: 'The date of the first payment is not valid.',
  ru: 'Недопустимая дата первого платежа.',
};
const endsBeforeStart = {
  et: 'Leping ei saa lõppeda enne esimest makset.',
  en: 'The agreement cannot end before its first payment.',
  ru: 'Договор не может закончиться раньше первого платежа.',
};

const FIXED = 'RLP_TYPE_FIXED_AMOUNT';
const ABOVE = 'RLP_TYPE_ABOVE_AMOUNT';
/**
 * In days from today: on 20 January 2026 the last start allowed is 20 April.
 */
const LATEST_START = 90;

/**
 * The payment day is not stored but read from the start date. Empty end dates and container ids
 * become null for the client, which must send immutableHash back to act on the agreement.
 */
const toAgreement = (customer: Customer, standing: StandingOrder): RegularPaymentAgreement => {
  const { terms } = standing;
  const { name: accountName, iban, currency } = terms.account;
  return {
    immutableHash: standing.hash,
    agreementId: standing.id,
    agreementNumber: standing.number,
    remitterCustomerNumber: customer.number,
    remitterName: customer.name,
    tppName: standing.tppName,
    remitterAccount: { accountName, accountNumber: iban, currency },
    paymentFrequency: terms.frequency,
    paymentDay: dayOfMonth(terms.startDate),
    paymentType: terms.paysBalance ? ABOVE : FIXED,
    minimumAmount: amount(0),
    startDate: terms.startDate,
    endDate: terms.endDate || null,
    state: standing.state,
    amount: amount(terms.cents),
    beneficiaryName: terms.beneficiaryName,
    beneficiaryAccount: { accountNumber: terms.beneficiaryIban, currency },
    externalReference: terms.reference,
    description: terms.description,
    signatureContainerId: standing.containerId || null,
    regularPaymentName: standing.name,
  };
};

/**
 * Missing texts and dates become empty strings, never undefined. Stored and resent terms can
 * therefore be compared with isDeepStrictEqual, which tells a missing value from an empty one.
 */
const readTerms = ({ world, role }: Context, input: Input): StandingTerms => {
  requireRight(role, 'regularPayment');
  const frequency = input?.paymentFrequency ?? '';
  // Comes first because it also establishes that input exists, which the reads below rely on.
  requireValid(input && isFrequency(frequency) && [FIXED, ABOVE].includes(input.paymentType ?? ''));
  const terms = {
    account: accountOf(role, { accountNumber: input.remitterAccount, currency: 'EUR' }, 'WRITE'),
    frequency,
    paysBalance: input.paymentType === ABOVE,
    cents: requireAmount(input.amount),
    startDate: input.startDate ?? '',
    endDate: input.endDate ?? '',
    beneficiaryName: lineOf(input.beneficiaryName),
    beneficiaryIban: input.beneficiaryAccount ?? '',
    reference: input.externalReference ?? '',
    description: lineOf(input.description),
  };
  // When paying the balance, 0 is a valid sum to keep and empties the account. A fixed payment
  // needs more than 0.
  requireValid(terms.paysBalance || terms.cents > 0, invalidAmount);
  requireValid(terms.beneficiaryName && (terms.reference || terms.description));
  requireValid((input.regularPaymentName ?? '').length <= LONGEST_NAME);
  requireValid(isDay(terms.startDate), wrongStart);
  // ISO dates compare correctly as text. An end on the start date is allowed and leaves room for
  // one payment.
  requireValid(!terms.endDate || (isDay(terms.endDate) && terms.endDate >= terms.startDate), endsBeforeStart);
  requireValid(terms.beneficiaryIban !== terms.account.iban, sameAccount);
  requirePayableAccount(world, terms.beneficiaryIban);
  requireReference(terms.beneficiaryIban, terms.reference);
  requireShort(terms.beneficiaryName, terms.description, terms.reference);
  return terms;
};

/**
 * The hash must match too, so a request based on an outdated copy is answered as not found.
 * Without a state, an order in any state is accepted.
 */
const requireOrder = ({ role, customer }: Context, input: Input, state?: StandingOrder['state']) => {
  requireRight(role, 'regularPayment');
  const standing = standingOrdersOf(customer).find(
    ({ id, hash }) => id === input?.agreementId && hash === input.immutableHash,
  );
  requireValid(standing && standing.state === (state ?? standing.state), notFound);
  // Called for its refusal alone: the role must be able to write to the account the order pays
  // from.
  accountOf(role, { accountNumber: standing.terms.account.iban }, 'WRITE');
  return standing;
};

/** `changed` is the order that is to have the terms, if it exists. */
const requireWithinLimits = (
  { world, role, customer }: Context,
  terms: StandingTerms,
  changed?: StandingOrder,
) => {
  // Adds up what this role already answers for. The order being changed is left out, or its old
  // sum would count next to its new one.
  const signedByThem = standingOrdersOf(customer)
    .filter((other) => other !== changed && other.state === 'RLPAYMENT_ACTIVE' && other.limitedBy === role)
    .map((other) => other.terms);
  // The result is kept as limitedBy, which is what the filter above compares with the role. A
  // balance payment has no sum known in advance, so cents is undefined.
  return requireMayAutomate(world, role, {
    ...terms,
    cents: terms.paysBalance ? undefined : terms.cents,
    // Given an account, counts the orders paying from it. Given none, counts those of every
    // account.
    centsAlongside: (account) =>
      largestSumAlongside(
        terms,
        [...signedByThem, ...promisedBy(world, role)].filter(
          (other) => !account || other.account === account,
        ),
        isoDate(world.now()),
      ),
  });
};

/** Only the amount, the texts and the term of an agreement can change. */
const readChange = (context: Context, input: Input) => {
  const standing = requireOrder(context, input, 'RLPAYMENT_ACTIVE');
  const terms = readTerms(context, input);
  const { cents, reference, description, endDate } = terms;
  // Puts the new values of the changeable fields over the stored terms. Any difference left, such
  // as another start date or payee, makes the comparison fail.
  requireValid(isDeepStrictEqual(terms, { ...standing.terms, cents, reference, description, endDate }));
  // Renaming alone leaves the terms equal and so skips the limits.
  if (!isDeepStrictEqual(terms, standing.terms)) requireWithinLimits(context, terms, standing);
  return { standing, terms };
};

/**
 * Must come out the same at signing and at confirming. Including the hash ties a signature to one
 * version of the agreement, and the account is reduced to its IBAN.
 */
const subjectOf = ({ id, hash }: StandingOrder, terms: StandingTerms) => ({
  ...terms,
  account: terms.account.iban,
  standingOrder: id,
  hash,
});

/**
 * Limits and signature are both checked before anything is stored, so a refusal leaves the order
 * as it was.
 */
const requireSignature = (context: Context, standing: StandingOrder, terms: StandingTerms, input: Input) => {
  const containerId = input?.signatureContainerId ?? '';
  const limitedBy = requireWithinLimits(context, terms, standing);
  context.world.signatures.require(containerId, context.person, subjectOf(standing, terms));
  Object.assign(standing, { containerId, limitedBy });
};

export const standingOrderResolvers: Resolvers = {
  Query: {
    // Someone without the right gets an empty list instead of a refusal, and orders from accounts
    // the role can't see are left out.
    getRegularPaymentAgreements: (_, __, { role, customer }) =>
      standingOrdersOf(customer)
        .filter(
          ({ terms }) => hasRight(role, 'regularPayment', 'READ') && accountsOf(role).includes(terms.account),
        )
        .map((standing) => toAgreement(customer, standing)),

    // A trial run of the change: the same checks as modifying, but no signature and nothing
    // stored.
    checkModifyRegularPaymentAgreement: (_, { regularPaymentAgreement: input }, context) => {
      readChange(context, input);
      return true;
    },
  },

  Mutation: {
    initiateRegularPaymentAgreement: (_, { regularPaymentAgreement: input }, context) => {
      const { world, customer } = context;
      const terms = readTerms(context, input);
      const today = isoDate(world.now());
      // A new order must start tomorrow at the earliest.
      requireValid(terms.startDate > today && terms.startDate <= addDays(today, LATEST_START), wrongStart);
      requireTakesMore(world, terms.beneficiaryIban);
      requireWithinLimits(context, terms);
      // No containerId or limitedBy yet: both are set when the order is confirmed, and until then
      // it doesn't count towards the role's limits.
      const standing: StandingOrder = {
        ...newIdentity(world, 'PM'),
        terms,
        name: input?.regularPaymentName ?? '',
        state: 'RLPAYMENT_ENTERED',
        period: 0,
      };
      standingOrdersOf(customer).push(standing);
      return toAgreement(customer, standing);
    },

    // No state is asked for, because this starts the signature both for confirming an entered
    // order and for changing an active one.
    signRlpAgreement: (_, { rlpAgreement: input }, context) =>
      context.world.signatures.start(
        context.person,
        subjectOf(requireOrder(context, input), readTerms(context, input)),
      ),

    confirmRegularPaymentAgreement: (_, { regularPaymentAgreement: input }, context) => {
      const standing = requireOrder(context, input, 'RLPAYMENT_ENTERED');
      // The terms are sent again and must equal the stored ones, so what is confirmed is what was
      // entered.
      requireValid(isDeepStrictEqual(readTerms(context, input), standing.terms));
      // Days may pass between entering and confirming. Starting today is still fine, an earlier
      // date is not.
      requireValid(standing.terms.startDate >= isoDate(context.world.now()), wrongStart);
      requireSignature(context, standing, standing.terms, input);
      standing.state = 'RLPAYMENT_ACTIVE';
      standing.hash = newId();
      // Run at once, after the state is set, instead of leaving a new order until the next
      // catch-up.
      runStandingOrder(context.world, context.customer, standing);
      return true;
    },

    modifyRegularPaymentAgreement: (_, { regularPaymentAgreement: input }, context) => {
      const { standing, terms } = readChange(context, input);
      // A new name needs no signature, since the name is not among the terms.
      if (!isDeepStrictEqual(terms, standing.terms)) requireSignature(context, standing, terms, input);
      standing.terms = terms;
      standing.name = input?.regularPaymentName ?? '';
      standing.hash = newId();
      // Comes after the new terms are in place, because it works from the order it is given.
      updatePayment(context.customer, standing);
      return true;
    },

    deleteRegularPaymentAgreement: (_, { regularPaymentAgreement: input }, context) => {
      // Needs no signature, but an order that was entered and never confirmed is not found here.
      endStandingOrder(context.customer, requireOrder(context, input, 'RLPAYMENT_ACTIVE'));
      return true;
    },
  },
};
