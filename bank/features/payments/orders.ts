// Payment orders: what one holds, and the hooks by which other features take part in it.
import type { Counterparty } from '../../people/bookings.ts';
import type { Account, Customer, Person, Role } from '../../people/types.ts';
import type { AwaitingOperation, AwaitingPayment } from '../../schema.generated.ts';
import { LocalizedError, type LocalizedText } from '../../server/language.ts';
import { defineState } from '../../server/state.ts';
import type { World } from '../../server/world.ts';

export type Order = {
  id: string;
  /** Another after each change, also after one that brings back what had stood there. A signature covers one. */
  version?: string;
  /** `awaiting` waits for its day. `done` is in no list; it is kept so that a repeated confirmation pays nothing. */
  stage: 'unconfirmed' | 'awaiting' | 'failed' | 'done';
  kind: 'RLP' | 'EBILL' | 'STANDING_ORDER' | 'JOINT';
  account: Account;
  cents: number;
  /** The currency of `cents`. Converted when it differs from the account's. */
  currency: string;
  /** In cents of the account's currency. */
  fee: number;
  isUrgent?: boolean;
  beneficiaryName: string;
  beneficiaryIban: string;
  reference: string;
  description: string;
  dueAt: number;
  initiatedBy?: Person;
  signers: Person[];
  failure?: LocalizedText;
  /** The payments of a JOINT order, made together or not at all. Refused, each can be paid again by itself. */
  items: Order[];
  name?: string;
  documentNumber?: string;
  channelName?: string;
  /** What the order's agreement adds to its row in the lists. */
  listing?: Partial<AwaitingPayment & AwaitingOperation>;
  /** Overrides what the bank would decide by the amount and the recipient. */
  needsSignature?: boolean;
  /** The failed or awaiting order that this one pays. It is closed when this one is confirmed. */
  source?: Order;
  /** The money for a later day is held from the confirmation on. */
  holdsFunds?: boolean;
  /** Who gave the last confirmation, and when: the order counts against their limits. */
  confirmed?: { by: Role; at: number; isJoint?: boolean };
  /** The beneficiary's bank abroad, outside SEPA. */
  abroad?: Pick<Counterparty, 'bank' | 'bic' | 'country' | 'address'>;
};

export const order = (
  details: Pick<
    Order,
    'id' | 'stage' | 'account' | 'cents' | 'beneficiaryName' | 'beneficiaryIban' | 'description'
  > &
    Partial<Order>,
  now: number,
): Order => ({
  kind: 'RLP',
  currency: details.account.currency,
  fee: 0,
  reference: '',
  dueAt: now,
  signers: [],
  items: [],
  ...details,
});

export const ordersOf = defineState((_: Customer): Order[] => []);

export const ordersAt = (customer: Customer, stage: Order['stage']) =>
  ordersOf(customer).filter((order) => order.stage === stage);

const remove = (orders: Order[], order: Order) => {
  if (orders.includes(order)) orders.splice(orders.indexOf(order), 1);
};

export const removeOrder = (customer: Customer, order: Order) => {
  for (const orders of [ordersOf(customer), ...ordersAt(customer, 'failed').map(({ items }) => items)])
    remove(orders, order);
  // A failed payment that has been entered again is the new order's affair.
  if (order.stage === 'awaiting') removeOrdersPaying(customer, order);
};

const ordersPaying = (customer: Customer, source: Order) =>
  ordersAt(customer, 'unconfirmed').filter((order) => order.source === source);

const closedOrdersOf = defineState((_: Customer) => new Map<string, LocalizedText>());

/** Once a bill has been paid or cancelled, an unconfirmed order for it must not pay it again. */
export const removeOrdersPaying = (customer: Customer, source: Order, reason?: LocalizedText) => {
  for (const order of ordersPaying(customer, source)) {
    removeOrder(customer, order);
    if (reason) closedOrdersOf(customer).set(order.id, reason);
  }
};

/** Unlike a closed one, its id may be sent again: a form that is still open enters the payment anew. */
export const cancelledOrdersOf = defineState((_: Customer) => new Set<string>());

/** Why an order that has left its list can't be paid or cancelled any more. */
export const whyClosed = (customer: Customer, id: string) => closedOrdersOf(customer).get(id);

export const closeOrder = (customer: Customer, order: Order, reason: LocalizedText) => {
  if (order.stage === 'awaiting') removeOrdersPaying(customer, order, reason);
  removeOrder(customer, order);
  closedOrdersOf(customer).set(order.id, reason);
};

/** The failed payments that nobody has entered again yet; of a consolidated one, those of its parts. */
export const openFailuresOf = (customer: Customer) => {
  const isOpen = (failed: Order) => ordersPaying(customer, failed).length === 0;
  return ordersAt(customer, 'failed')
    .filter(isOpen)
    .map((failed): Order => {
      if (failed.kind !== 'JOINT') return failed;
      const items = failed.items.filter(isOpen);
      return { ...failed, items, cents: items.reduce((sum, { cents }) => sum + cents, 0) };
    })
    .filter(({ kind, items }) => kind !== 'JOINT' || items.length > 0);
};

const counterOf = defineState((_: World) => ({ last: 9_000_000 }));

export const nextOrderId = (world: World) => String(++counterOf(world).last);

/** The customer's agreement on payments. */
export const paymentTermsOf = defineState((_: Customer) => ({
  signaturesNeeded: 1,
  /** The bank confirms a payment itself once it is signed. */
  confirmsAtBank: false,
}));

export const needsTwoSignatories = (customer: Customer) => paymentTermsOf(customer).signaturesNeeded > 1;

export const needsSecondSignatory = {
  et: 'Selleks on vaja kahte allkirjastajat. Pöördu pangakontorisse.',
  en: 'This takes two signatories. Please contact a branch.',
  ru: 'Для этого нужны две подписи. Обратитесь в контору банка.',
};

/** For what one person could spend the customer's money with, and has no list where it could wait for the other. */
export const requireOneSignatory = (customer: Customer) => {
  if (needsTwoSignatories(customer)) throw new LocalizedError(needsSecondSignatory);
};

type OrderRule = (order: Order, request: { role: Role; payoutImmediate: boolean }) => void;

export type Limits = { daily: number; monthly: number };

/** Replace or extend these in a seed. */
export const paymentHooksOf = defineState((_: World) => ({
  /** Run on every initiated order. A rule may refuse it, or set its `fee` or `needsSignature`. */
  rules: [] as OrderRule[],
  /** What the role may still pay to others today and this month, in cents of the order's account. */
  limitsFor: (_role: Role, _order: Order): Limits => ({ daily: 1_000_000, monthly: 5_000_000 }),
  signaturesNeeded: ({ customer }: Role, _order: Order) => paymentTermsOf(customer).signaturesNeeded,
  /** What agreements will pay to others on a later day, against the role's limits. */
  plannedOn: (_role: Role, _day: string): Pick<Order, 'account' | 'cents'>[] => [],
}));
