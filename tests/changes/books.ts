// What a customer wants to pay, and what they read of it, beside what the bank has really moved.
import { describePage, textsInFront } from '@tests/page';
import { type App, bookingsOf } from './change';
import { openOrders } from './payments';
import { DOUBT } from './steps';

export type Payment = {
  /** Its own in each walk, so that it tells the payment in the books and on the screen. */
  amount: string;
  /** How often the customer has decided to make it. */
  wanted: number;
  /** They have read that it is made: whoever enters it anew wants another. */
  isMade: boolean;
  /** How often it was made when they read that it isn't done. Only their next "Confirm" may change that. */
  notDoneAfter?: number;
  moved: () => number;
};

const MADE = /EUR moved to |will receive .* EUR$|^You paid /;
const NOT_DONE = /: not done/;
const WAITS = /stays on the Payments page until|: not confirmed yet/;
const UNANSWERED = /^The bank has not answered yet/;
const FAILED = /^(Technical error|The bank is not responding)/;
const AGAIN = /(Pay|Send) it again\?$/;

export const openBooks = (app: App) => {
  const waitedBefore = openOrders(app);
  const payments: Payment[] = [];
  let read: string[] = [];
  /** Whose confirmation was the last press. */
  let confirmed: Payment | undefined;

  const add = () => {
    const amount = `${payments.length + 1},17`;
    const count = () => bookingsOf(-Number(amount.replace(',', '')))(app);
    // Others may have paid as much.
    const before = count();
    const payment: Payment = { amount, wanted: 1, isMade: false, moved: () => count() - before };
    payments.push(payment);
    return payment;
  };

  /** A question may name another payment after the one that it is about. */
  const findNamed = (text = '') => {
    const [named] = text.match(/\d+,\d\d(?= EUR)/) ?? [];
    return payments.find(({ amount }) => amount === named);
  };

  const insist = (isTrue: boolean, fault: string) => {
    if (!isTrue) throw new Error(`${fault}\n\n${describePage()}`);
  };

  const hear = (text: string, others: string[]) => {
    const isFailure = FAILED.test(text);
    const payment = isFailure ? confirmed : findNamed(text);
    if (WAITS.test(text) && !others.some((other) => UNANSWERED.test(other)))
      insist(openOrders(app) > waitedBefore, `No payment waits, but the customer reads "${text}"`);
    if (!payment) return;
    const { amount, wanted, moved } = payment;
    if (MADE.test(text)) {
      insist(moved() > 0, `${amount} EUR hasn't moved, but the customer reads "${text}"`);
      payment.isMade = true;
    }
    if (isFailure || NOT_DONE.test(text)) {
      insist(moved() < wanted, `${amount} EUR has moved, but the customer reads "${text}"`);
      payment.notDoneAfter = moved();
    }
  };

  return {
    payments,
    add,
    /** Call when the customer has entered a payment from the beginning, and is about to press "Pay". */
    enter: (payment: Payment) => {
      if (payment.isMade) payment.wanted += 1;
      payment.isMade = false;
    },
    /** Call with each button that the customer is about to press. */
    decide: (button: string) => {
      const texts = textsInFront();
      const isInDoubt = texts.some((text) => DOUBT.test(text));
      const shown = button === 'Confirm' ? payments.find(({ amount }) => texts.includes(amount)) : undefined;
      if (shown) shown.notDoneAfter = undefined;
      // Of a second try, a failure says nothing about the first.
      confirmed = isInDoubt ? undefined : shown;
      const repeated = button === 'Yes' ? findNamed(texts.find((text) => AGAIN.test(text))) : undefined;
      if (repeated) repeated.wanted += 1;
    },
    /** Throws when the customer reads something untrue, or money has moved against their will. */
    compare: () => {
      const texts = textsInFront();
      for (const text of texts) if (!read.includes(text)) hear(text, texts);
      read = texts;
      for (const { amount, wanted, notDoneAfter = wanted, moved } of payments) {
        insist(
          moved() <= wanted,
          `${amount} EUR has moved ${moved()} times, and the customer wanted ${wanted}`,
        );
        insist(moved() <= notDoneAfter, `${amount} EUR has moved after the customer read that it isn't done`);
      }
    },
  };
};
