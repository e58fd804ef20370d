// A row of the tables: a place where the user changes something at the bank.
import { type Order, ordersAt } from '@bank/features/payments/orders';
import { isoDate, newId } from '@bank/server/values';
import type { openApp } from '@tests/app';
import type { Match } from '@tests/page';
import type { Right } from '@tests/rights';

export type App = Awaited<ReturnType<typeof openApp>>;

/** A control to press, a field and what to type into it, or anything else. */
export type Step = Match | [label: Match, text: string] | ((app: App) => unknown);

/** An amount, in cents, that the user reads before they decide. Another phone can change it until the bank acts. */
export type ShownAmount = {
  cents: number;
  raise: (app: App, change: { from: number; to: number }) => unknown;
  /** How often the change has taken effect with that amount. */
  effect: (app: App, cents: number) => number;
  /** The screen shows a document, which the simulated browser can't draw. */
  isInDocument?: boolean;
};

export type Change = {
  /** The mutation's name or, with a leading slash, a part of a REST path. */
  operation: string;
  /**
   * The rights that it takes: without one of them it isn't offered, and the bank refuses it. By default, the
   * right to look is enough.
   */
  takes?: Right[];
  /** The person's own loyalty card, to which they always have every right. */
  isPersonal?: boolean;
  /** Tells several rows of one operation apart. */
  of?: string;
  open?: Parameters<typeof openApp>[0];
  /** From the opened application to where the user decides. */
  reach?: Step[];
  /** From the tabs back there after an earlier try, where that differs from `reach`. */
  reopen?: Step[];
  /**
   * How the user withdraws the request from a silent bank, on screens that offer it. It then takes no effect.
   */
  cancel?: Step[];
  /** The decision: the steps that send the request. */
  commit: Step[];
  /** After a failure, where that differs from `commit`. */
  retry?: Step[];
  /** How the user might repeat the change after a lost response, where that differs from `retry`. */
  repeat?: Step[];
  /** After the user has left and come back, where that differs from `retry`. */
  again?: Step[];
  /** Where the user chooses a value: a later choice than `commit`'s, and whether it stands in the end. */
  anew?: { commit: Step[]; stands: (app: App) => boolean };
  /** How the user undoes it, from the tabs, if they can. */
  undo?: Step[];
  /** Where money moves: another way to enter the same payment, from the tabs to the end. */
  otherwise?: Step[];
  /** The response that means "no", where that isn't `false`. */
  no?: unknown;
  /**
   * Another phone's change of the same record, so that the bank refuses the version that this one knows. Without it,
   * the request names no version.
   */
  elsewhere?: (app: App) => unknown;
  /** How the screen shows that change beside the refusal: a text, or a field with its value. */
  shows?: Match | [label: string, value: string];
  /** Whether that change has survived the user's own. */
  keeps?: (app: App) => boolean;
  shown?: ShownAmount;
  /** Read from the bank's state. Each time that the request takes effect, it changes by one. */
  effect: (app: App) => number | boolean;
  /** How the screen says that the change was made. */
  done: Match | (() => boolean);
};

/** A `no` for an operation whose every result means success. */
export const NO_DATA = Symbol();

export const customersOf = ({ person }: App) => person.roles.map(({ customer }) => customer);

/** The id under which the application opens a coming payment: those of one standing order share the bank's. */
export const openedAs = ({ id, kind, dueAt }: Order) =>
  kind === 'STANDING_ORDER' ? `${id} ${isoDate(dueAt)}` : id;

/** Counts the bookings of that amount in the whole bank. */
export const bookingsOf =
  (cents: number) =>
  ({ bank }: App) =>
    bank.world.ledger
      .accounts()
      .flatMap(({ bookings }) => bookings)
      .filter((booking) => booking.cents === cents).length;

/** The amount of a payment that waits for its confirmation. */
export const paymentOf = (cents: number, details: Partial<ShownAmount> = {}): ShownAmount => ({
  cents,
  raise: (app, { from, to }) => {
    const waiting = customersOf(app).flatMap((customer) => ordersAt(customer, 'unconfirmed'));
    for (const order of waiting) if (order.cents === from) order.cents = to;
  },
  effect: (app, paid) => bookingsOf(-paid)(app),
  ...details,
});

/** Changes records at the bank, which gives them a new version. */
export const alter = <Item extends { hash: string }>(
  records: Item[],
  changesOf: (record: Item) => Partial<Item> = () => ({}),
) => {
  for (const record of records) Object.assign(record, changesOf(record), { hash: newId() });
};
