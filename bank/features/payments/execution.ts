// Confirming an order, and moving its money now or on its day.
import type { Customer } from '../../people/types.ts';
import type { Actor, Context } from '../../server/context.ts';
import { LocalizedError, type LocalizedText } from '../../server/language.ts';
import { asPastRefusal, type Transfer } from '../../server/ledger.ts';
import { formatMoney } from '../../server/money.ts';
import { attempt, transact } from '../../server/transaction.ts';
import { isoDate } from '../../server/values.ts';
import { customersOf, type World } from '../../server/world.ts';
import { pushSettingsOf } from '../settings/pushSettings.ts';
import { describeAccount } from './beneficiaryChecks.ts';
import {
  countUnsigned,
  creditIn,
  debitOf,
  exceededLimit,
  exchangeRate,
  mayConfirm,
  maySee,
  signaturesNeeded,
} from './orderRules.ts';
import {
  cancelledOrdersOf,
  closeOrder,
  needsSecondSignatory,
  type Order,
  ordersAt,
  ordersOf,
  removeOrder,
  removeOrdersPaying,
  whyClosed,
} from './orders.ts';

export const noSuchPayment = {
  et: 'Sellist makset ei leitud.',
  en: 'There is no such payment.',
  ru: 'Такой платеж не найден.',
};
const mayNotConfirm = {
  et: 'Sa ei saa seda makset kinnitada.',
  en: 'You cannot confirm this payment.',
  ru: 'Вы не можете подтвердить этот платеж.',
};
export const alreadyConfirmed = {
  et: 'See makse on juba kinnitatud.',
  en: 'This payment has already been confirmed.',
  ru: 'Этот платеж уже подтвержден.',
};
export const alreadyCancelled = {
  et: 'See makse on juba tühistatud.',
  en: 'This payment has already been cancelled.',
  ru: 'Этот платеж уже отменен.',
};
export const alreadyMade = {
  et: 'See makse on juba tehtud.',
  en: 'This payment has already been made.',
  ru: 'Этот платеж уже совершен.',
};
export const limitTexts = {
  daily: {
    et: 'Summa ületab päevalimiiti.',
    en: 'The amount exceeds daily limit.',
    ru: 'Сумма превышает дневной лимит.',
  },
  monthly: {
    et: 'Summa ületab kuulimiiti.',
    en: 'The amount exceeds monthly limit.',
    ru: 'Сумма превышает месячный лимит.',
  },
};
const waitsForSignature = {
  et: 'Makse ootab sinu kinnitust',
  en: 'A payment waits for your confirmation',
  ru: 'Платеж ожидает Вашего подтверждения',
};

type Holder = Pick<Context, 'role' | 'customer'>;

/** `day` tells a standing order's coming payments apart: they share its id. */
export const findOrder = ({ role, customer }: Holder, id?: string | null, day?: string | null) =>
  ordersOf(customer)
    .flatMap((order) => (order.stage === 'failed' ? [order, ...order.items] : [order]))
    .filter((order) => order.id === id && maySee(role, order))
    .find(({ kind, source, dueAt }) => !day || kind !== 'STANDING_ORDER' || source || isoDate(dueAt) === day);

export const requireOrder = ({ role, customer }: Holder, id?: string | null, day?: string | null) => {
  const order = findOrder({ role, customer }, id, day);
  if (order) return order;
  const isCancelled = cancelledOrdersOf(customer).has(id ?? '');
  throw new LocalizedError(whyClosed(customer, id ?? '') ?? (isCancelled ? alreadyCancelled : noSuchPayment));
};

const toTransfer = (world: World, order: Order): Transfer => {
  const { account, cents, currency, beneficiaryName, beneficiaryIban, abroad } = order;
  const bank = describeAccount(world, beneficiaryIban).bankData;
  const rate = exchangeRate(account.currency, currency).toFixed(4);
  const target = world.ledger.findAccount(beneficiaryIban);
  return {
    from: account,
    to: { name: beneficiaryName, iban: beneficiaryIban, ...abroad },
    cents: debitOf(order),
    converted: target && target.currency !== account.currency ? creditIn(target.currency, order) : undefined,
    fee: order.fee,
    description: order.description,
    reference: order.reference,
    paymentClass: order.kind,
    isInstant: Boolean(bank?.isInstantPaymentParticipant && !bank.isInHouse),
    original: currency === account.currency ? undefined : { cents: -cents, currency, rate },
    by: order.confirmed?.by,
    isJoint: order.confirmed?.isJoint,
    ...(abroad && { operationClass: 'OUTGOINGFOREIGNPAYMENTCLASSID', type: 'OUTGOINGFOREIGN' }),
  };
};

/** The payments of a consolidated one, in the state in which it is. Any other is its own only part. */
export const partsOf = (order: Order): Order[] => {
  const { kind, items, stage, confirmed } = order;
  return kind === 'JOINT' ? items.map((item) => ({ ...item, stage, confirmed })) : [order];
};

const nameRefusal = ({ beneficiaryName }: Order, { et, en, ru }: LocalizedText) => ({
  et: `${beneficiaryName}: ${et}`,
  en: `${beneficiaryName}: ${en}`,
  ru: `${beneficiaryName}: ${ru}`,
});

const checkPart = (world: World, part: Order) => {
  const { refusal } = attempt(() => world.ledger.check(toTransfer(world, part)));
  if (refusal) throw new LocalizedError(nameRefusal(part, refusal));
};

/** Throws if the money could not be moved now. Of a consolidated payment, the sum is checked too. */
export const checkOrder = (world: World, order: Order) => {
  world.ledger.check(toTransfer(world, order));
  if (order.kind === 'JOINT') for (const part of partsOf(order)) checkPart(world, part);
};

/** Moves the order's money, or throws and moves none. */
export const executeOrder = (world: World, order: Order) =>
  transact(world, () => {
    checkOrder(world, order);
    for (const part of partsOf(order)) world.ledger.transfer(toTransfer(world, part));
    order.stage = 'done';
  });

const failOrder = (order: Order, refusal: LocalizedText) => {
  const failure = asPastRefusal(refusal);
  for (const refused of [order, ...order.items]) Object.assign(refused, { stage: 'failed', failure });
};

/** After a confirmation in which the money couldn't be moved. */
export const refuseOrder = (customer: Customer, order: Order, failure: LocalizedText) => {
  const { source } = order;
  // A bill stays where it was, unpaid.
  if (source?.stage === 'awaiting') return removeOrder(customer, order);
  if (source) removeOrder(customer, source);
  failOrder(order, failure);
};

export const isDue = (world: World, { dueAt }: Order) => isoDate(dueAt) <= isoDate(world.now());

export const isConfirmed = ({ confirmed, stage }: Order) => confirmed !== undefined && stage !== 'failed';

export const requireConfirmable = ({ world, person, role }: Actor, order: Order) => {
  if (isConfirmed(order) || order.signers.includes(person)) throw new LocalizedError(alreadyConfirmed);
  if (!mayConfirm(role, person, order)) throw new LocalizedError(mayNotConfirm);
  const limit = exceededLimit(world, role, order);
  if (limit) throw new LocalizedError(limitTexts[limit]);
};

const notifySignatories = (world: World, customer: Customer, order: Order) => {
  for (const person of world.people) {
    const role = person.roles.find((other) => other.customer === customer);
    if (!role || !pushSettingsOf(role).notifiesUnconfirmed || !mayConfirm(role, person, order)) continue;
    world.push.notify(person, {
      title: waitsForSignature,
      // Whoever signs for several companies has to know whose money it is. The beneficiary's name could be any text,
      // and would read like the bank's own.
      body: `${customer.name}: ${formatMoney(order.cents, order.currency)}`,
      data: {
        personid: customer.number,
        group: 'unconfirmed_payments',
        page: 'payments',
        reference: order.id,
      },
    });
  }
};

/**
 * Adds the caller's confirmation; `checkSignature` throws unless they have signed it, and is left out where they
 * needn't. Returns false while another signatory is needed. Idempotent: a repeated confirmation gets the same result.
 */
export const confirmOrder = (context: Actor, order: Order, checkSignature?: () => void) => {
  const { world, person, role, customer } = context;
  if (order.stage !== 'failed' && order.signers.includes(person)) return isConfirmed(order);
  requireConfirmable(context, order);
  checkSignature?.();

  const signers = [...order.signers, person];
  const needed = signaturesNeeded(world, role, order);
  if (signers.length < needed) {
    order.signers = signers;
    countUnsigned(context, order, checkSignature !== undefined);
    notifySignatories(world, customer, order);
    return false;
  }
  // On a copy, so that a refusal leaves the order as it was.
  const confirmation = { by: role, at: world.now(), isJoint: needed > 1 };
  const confirmed: Order = { ...order, signers, stage: 'awaiting', confirmed: confirmation };
  if (isDue(world, order)) executeOrder(world, confirmed);
  else if (order.holdsFunds) checkOrder(world, confirmed);
  Object.assign(order, confirmed);
  countUnsigned(context, order, checkSignature !== undefined);
  if (order.source)
    closeOrder(customer, order.source, order.stage === 'done' ? alreadyMade : alreadyConfirmed);
  return true;
};

/** For payments outside the application, with no list where an order could wait for a second signatory. */
export const requireConfirmableAlone = (payer: Actor, order: Order) => {
  requireConfirmable(payer, order);
  if (signaturesNeeded(payer.world, payer.role, order) > 1) throw new LocalizedError(needsSecondSignatory);
};

/** Call once its payer has signed it. */
export const payAlone = (payer: Actor, order: Order) => {
  requireConfirmableAlone(payer, order);
  confirmOrder(payer, order, () => {});
  ordersOf(payer.customer).push(order);
};

/** Pays an order on its day. One that can't be paid, or that `check` refuses, goes to the failed payments. */
export const executeOrFail = (world: World, order: Order, check?: () => void) => {
  const { refusal } = attempt(() => {
    check?.();
    executeOrder(world, order);
  });
  const customer = world.ledger.ownerOf(order.account);
  if (refusal) failOrder(order, refusal);
  else if (customer) removeOrdersPaying(customer, order, alreadyMade);
};

/** Pays the confirmed payments whose day has come. */
export const executeDueOrders = (world: World) => {
  for (const order of customersOf(world).flatMap((customer) => ordersAt(customer, 'awaiting'))) {
    if ((order.kind === 'RLP' || order.confirmed) && isDue(world, order)) executeOrFail(world, order);
  }
};
