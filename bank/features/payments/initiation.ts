// Checks a payment that the application sends, and keeps it as an unconfirmed order.
import { isDeepStrictEqual } from 'node:util';
import type { Customer, Role } from '../../people/types.ts';
import type { InputPayment, Resolvers } from '../../schema.generated.ts';
import { accountOf, requireRight } from '../../server/access.ts';
import type { Context } from '../../server/context.ts';
import { isDay, noonOf } from '../../server/days.ts';
import { LocalizedError } from '../../server/language.ts';
import { sameAccount } from '../../server/ledger.ts';
import { invalidAmount, requireCents } from '../../server/money.ts';
import { defineState } from '../../server/state.ts';
import { DAY, isoDate, lineOf } from '../../server/values.ts';
import type { World } from '../../server/world.ts';
import {
  describeAccount,
  requirePayableAccount,
  requireReference,
  requireShort,
} from './beneficiaryChecks.ts';
import { subjectOf } from './confirmation.ts';
import {
  alreadyConfirmed,
  alreadyMade,
  checkOrder,
  findOrder,
  isConfirmed,
  isDue,
  noSuchPayment,
} from './execution.ts';
import { toOrderState } from './orderLists.ts';
import { debitOf, exchangeRate, mayCancel, mayPayFrom } from './orderRules.ts';
import {
  nextOrderId,
  type Order,
  order,
  ordersAt,
  ordersOf,
  paymentHooksOf,
  removeOrder,
  whyClosed,
} from './orders.ts';

export const incomplete = {
  et: 'Maksel peab olema saaja nimi ning selgitus või viitenumber.',
  en: 'A payment needs the beneficiary’s name, and a description or a reference number.',
  ru: 'В платеже должны быть имя получателя и пояснение или номер ссылки.',
};
const wrongDate = {
  et: 'Makse kuupäev ei sobi.',
  en: 'The payment date is not valid.',
  ru: 'Недопустимая дата платежа.',
};

/** It is there: whoever reads otherwise enters it again, and it is paid twice. */
const mayNotChange = {
  et: 'See makse ootab kinnitust. Muuta saab seda ainult see, kes võib selle kinnitada.',
  en: 'This payment is waiting for confirmation. Only a person who may confirm it can change it.',
  ru: 'Этот платеж ожидает подтверждения. Изменить его может только тот, кто вправе его подтвердить.',
};

const otherRecipient = {
  et: 'E-arvet ja püsikorralduse makset saab tasuda ainult selle saajale.',
  en: 'An e-invoice or a standing order can only be paid to its own beneficiary.',
  ru: 'Э-счет и постоянное поручение можно оплатить только их получателю.',
};

/** In euro cents. */
const URGENT_FEE = 1200;
const LATEST_DAY = 180;

const documentNumbersOf = defineState((_: Customer) => ({ last: 100 }));

/** A current account, or a deposit or credit line of the customer. */
const payerAccountOf = ({ world, role, customer }: Context, { remitterAccount }: InputPayment) =>
  world.ledger.productOf(customer, remitterAccount?.accountNumber) ?? accountOf(role, remitterAccount);

/** A day that has passed means today. */
const dueTimeOf = (now: number, day: string | null | undefined) => {
  if (!day) return now;
  if (!isDay(day) || noonOf(day) > now + (LATEST_DAY + 1) * DAY) throw new LocalizedError(wrongDate);
  return day <= isoDate(now) ? now : noonOf(day);
};

const readOrder = (context: Context, payment: InputPayment) => {
  const { world, person } = context;
  const account = payerAccountOf(context, payment);
  const cents = requireCents(payment.amount?.value);
  if (cents === 0) throw new LocalizedError(invalidAmount);
  const beneficiaryIban = payment.beneficiaryAccount?.accountNumber ?? '';
  const beneficiaryName = lineOf(payment.beneficiaryName);
  const description = lineOf(payment.description);
  const reference = payment.beneficiaryReference ?? '';
  const documentNumber = payment.documentNumber ?? undefined;
  requirePayableAccount(world, beneficiaryIban);
  if (world.ledger.findAccount(beneficiaryIban) === account) throw new LocalizedError(sameAccount);
  requireReference(beneficiaryIban, reference);
  requireShort(beneficiaryName, description, reference, documentNumber ?? '');
  if (!beneficiaryName || !(description || reference)) throw new LocalizedError(incomplete);
  return order(
    {
      id: nextOrderId(world),
      stage: 'unconfirmed',
      account,
      cents,
      currency: payment.amount?.currency || account.currency,
      fee: payment.isRTGS ? Math.round(URGENT_FEE * exchangeRate('EUR', account.currency)) : 0,
      isUrgent: payment.isRTGS ?? false,
      beneficiaryName,
      beneficiaryIban,
      description,
      reference,
      documentNumber,
      dueAt: dueTimeOf(world.now(), payment.dueDate),
      initiatedBy: person,
    },
    world.now(),
  );
};

/**
 * A failed payment, a bill and a standing order's payment are paid by an order of their own. A failed payment then
 * leaves its list, so whoever may not pay only makes a new one.
 */
const isPaidAnew = ({ stage, kind, account }: Order, role: Role) =>
  stage === 'failed' ? mayPayFrom(role, account) : stage === 'awaiting' && kind !== 'RLP';

/** The order that the id names, unless it has been paid or cancelled since the application has shown it. */
const findOpen = (context: Context, { id, valueDate }: InputPayment) => {
  const named = findOrder(context, id, valueDate);
  const refusal = named ? isConfirmed(named) && alreadyConfirmed : whyClosed(context.customer, id ?? '');
  if (refusal) throw new LocalizedError(refusal);
  if (named?.stage === 'done') throw new LocalizedError(alreadyMade);
  return named;
};

const haveSameTerms = (world: World, a: Order, b: Order) => {
  const [termsOfA, termsOfB] = [a, b].map((one) =>
    subjectOf({ ...one, id: '', version: '', dueAt: Math.max(one.dueAt, world.now()) }),
  );
  return isDeepStrictEqual(termsOfA, termsOfB);
};

/** A bill's reference number names the customer who pays. Without one, the description may: only a payer changes it. */
const paysBill = (order: Order, bill: Order, mayPay: boolean) =>
  order.beneficiaryIban === bill.beneficiaryIban &&
  order.reference === bill.reference &&
  (mayPay || bill.reference !== '' || order.description === bill.description);

/**
 * With the id of an unconfirmed order it changes that order, which loses its signatures. With the id of a failed
 * payment, a bill or a standing order's payment it returns the one order that pays it: with its signatures, if the
 * terms are the same. The id of one that has been confirmed, paid or cancelled is refused. Any other id makes a new
 * order.
 */
export const initiatePayment = (context: Context, payment: InputPayment): Order => {
  const { world, person, role, customer } = context;
  requireRight(role, 'canViewAccounts');
  const named = findOpen(context, payment);
  const created = readOrder(context, payment);
  const paid = named && isPaidAnew(named, role) ? named : undefined;
  const earlier = ordersAt(customer, 'unconfirmed').find(
    (other) => other === named || (paid && other.source === paid),
  );

  created.id = earlier?.id ?? created.id;
  created.source = paid ?? earlier?.source;
  if (created.source?.stage === 'awaiting') {
    const { kind, name, listing } = created.source;
    // It stands in the lists under the bill's name, and closes it.
    if (!paysBill(created, created.source, mayPayFrom(role, created.account)))
      throw new LocalizedError(otherRecipient);
    Object.assign(created, { kind, name, listing });
    if (!isDue(world, created)) throw new LocalizedError(wrongDate);
  }
  for (const rule of paymentHooksOf(world).rules)
    rule(created, { role, payoutImmediate: payment.depositPayoutImmediate ?? false });
  if (paid && earlier && haveSameTerms(world, earlier, created)) return earlier;
  if (earlier?.kind === 'JOINT') throw new LocalizedError(noSuchPayment);
  if (earlier && !mayCancel(role, person, earlier)) throw new LocalizedError(mayNotChange);
  // Refuses an unknown currency, also on a later day.
  debitOf(created);
  if (isDue(world, created)) checkOrder(world, created);

  created.version = earlier && haveSameTerms(world, earlier, created) ? earlier.version : nextOrderId(world);
  if (earlier) removeOrder(customer, earlier);
  ordersOf(customer).push(created);
  return created;
};

export const initiationResolvers: Resolvers = {
  Query: {
    getDocumentNumberForPayment: (_, __, { customer }) => String(++documentNumbersOf(customer).last),
    validateBankData: (_, { beneficiaryAccount }, { world }) =>
      describeAccount(world, beneficiaryAccount ?? ''),
    validateReferenceNr: (_, { beneficiaryAccount, referenceNumber }) => {
      requireReference(beneficiaryAccount ?? '', referenceNumber ?? '');
      return true;
    },
  },
  Mutation: {
    initiatePayment: (_, { payment }, context) =>
      toOrderState(context, initiatePayment(context, payment ?? {})),
  },
};
