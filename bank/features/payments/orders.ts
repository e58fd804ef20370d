// Payment orders: what one holds, and the hooks by which other features take part in it.
import type { Account, Customer, Person, Role } from '../../people/types.ts';
import type { ListedPayment } from '../../schema.generated.ts';
import { LocalizedError } from '../../server/language.ts';
import { defineState } from '../../server/state.ts';
import type { World } from '../../server/world.ts';

export type Order = {
  id: string;
  /** `awaiting` waits for its day. `done` is in no list; it is kept so that a repeated confirmation pays nothing. */
  stage: 'unconfirmed' | 'awaiting' | 'failed' | 'done';
  kind: 'RLP' | 'EBILL' | 'STANDING_ORDER' | 'JOINT';
  account: Account;
  cents: number;
  /** The currency of `cents`. Converted when it differs from the account's. */
  currency: string;
  /** In cents of the account's currency. */
  fee: number;
  beneficiaryName: string;
  beneficiaryIban: string;
  reference: string;
  description: string;
  dueAt: number;
  /** A person's name. */
  initiatedBy: string;
  signers: Person[];
  failure: string;
  /** The payments of a JOINT order. */
  items: Order[];
  name?: string;
  documentNumber?: string;
  channelName?: string;
  /** What the order's agreement adds to its row in the lists. */
  listing?: Partial<ListedPayment>;
  /** Overrides what the bank would decide by the amount and the recipient. */
  needsSignature?: boolean;
  /** The failed or awaiting order that this one pays. It leaves its list when this one is confirmed. */
  source?: Order;
  /** The money for a later day is held from the confirmation on. */
  holdsFunds?: boolean;
  /** Who gave the last confirmation, and when: the order counts against their limits. */
  confirmed?: { by: Role; at: number };
  /** Moves the money in place of the plain transfer. Throws a `LocalizedError` to refuse. */
  execute?: () => void;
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
  initiatedBy: '',
  signers: [],
  failure: '',
  items: [],
  ...details,
});

export const ordersOf = defineState((_: Customer): Order[] => []);

export const ordersAt = (customer: Customer, stage: Order['stage']) =>
  ordersOf(customer).filter((order) => order.stage === stage);

export const removeOrder = (customer: Customer, order: Order) => {
  const index = ordersOf(customer).indexOf(order);
  if (index >= 0) ordersOf(customer).splice(index, 1);
  removeOrdersPaying(customer, order);
};

/** Once a bill has been paid or cancelled, an unconfirmed order for it must not pay it again. */
export const removeOrdersPaying = (customer: Customer, source: Order): void => {
  for (const order of ordersAt(customer, 'unconfirmed'))
    if (order.source === source) removeOrder(customer, order);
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
  /** Run on every initiated order. A rule may refuse it, or set its `fee`, `needsSignature` or `execute`. */
  rules: [] as OrderRule[],
  /** What the role may still pay to others today and this month, in cents of the order's account. */
  limitsFor: (_role: Role, _order: Order): Limits => ({ daily: 1_000_000, monthly: 5_000_000 }),
  signaturesNeeded: ({ customer }: Role, _order: Order) => paymentTermsOf(customer).signaturesNeeded,
}));
