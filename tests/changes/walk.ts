// A customer who pays on a bad line, and does on the way whatever comes to their mind.
import { act, fireEvent } from '@testing-library/react';
import { openApp, startApp, type, until } from '@tests/app';
import type { TestBank } from '@tests/connectBank';
import { describePage, findControls, isDisabled, nameOf } from '@tests/page';
import { restartDoubts } from '@/core/changes/doubts';
import { logout } from '@/core/store/authentication';
import { dispatch } from '@/core/store/store';
import { openSession } from '@/features/auth/session/openSession';
import { openBooks, type Payment } from './books';
import type { App } from './change';
import { enterPayment } from './payments';
import { attempt, isOffered } from './steps';
import { TOLD_WITHIN } from './trial';

const START_AGAIN = 'Start again';

/**
 * Taken from the parameter of `intercept`, so that the same faults fit both there and in `on`.
 */
type Fault = Parameters<TestBank['intercept']>[0];

/**
 * Rests on `setTimeout`, so under a fake clock it ends only as the test advances the time.
 */
const pause = (seconds: number) => new Promise((resolve) => setTimeout(resolve, seconds * 1000));

/**
 * Doesn't call `forward`, so the bank never hears of the request, while the caller gets an error
 * like that of `fetch` without a network.
 */
const loseRequest: Fault = async () => {
  throw new TypeError('Failed to fetch');
};

/**
 * The bank has acted before the error comes, so to the caller this looks the same as a request
 * lost on its way.
 */
const loseAnswer: Fault = (request, forward) => forward(request).then(() => loseRequest(request, forward));

const answerAfter =
  (seconds: number): Fault =>
  async (request, forward) => {
    const response = await forward(request);
    await pause(seconds);
    return response;
  };

const bringAfter =
  (seconds: number): Fault =>
  async (request, forward) => {
    await pause(seconds);
    return forward(request);
  };

/**
 * The three operations share one `isOver`: whichever comes first takes the fault, and the later
 * ones pass. The `once` option of `on` would count separately for each operation.
 */
const onNextChange =
  (fault: Fault) =>
  ({ bank }: App) => {
    let isOver = false;
    for (const operation of ['initiatePayment', 'confirmPayment', 'deletePayments'])
      bank.on(operation, (request, forward) => {
        if (isOver) return forward(request);
        // Set before the fault runs: that may last 30 s, and a second request in the meantime has
        // to pass untouched.
        isOver = true;
        return fault(request, forward);
      });
  };

const lines: Record<string, (app: App) => unknown> = {
  'is gone': ({ setOnline }) => setOnline(false),
  'fails, though the phone believes that it is there': ({ bank }) => bank.intercept(loseRequest),
  'brings nothing any more': ({ bank }) => bank.intercept(() => new Promise(() => {})),
  'takes 8 s for each answer': ({ bank }) => bank.intercept(answerAfter(8)),
  'loses the next change': onNextChange(loseRequest),
  'loses the answer to the next change': onNextChange(loseAnswer),
  'brings the next change after 30 s': onNextChange(bringAfter(30)),
  'brings the answer to the next change after 30 s': onNextChange(answerAfter(30)),
};

/** Neither at the tabs, nor where the application says that the phone is offline. */
const isInFlow = () => !isOffered('Home') && !isOffered(START_AGAIN);

/**
 * For 3 items a chance of 0.5 gives floor(1.5) = 1, the second one. An empty list, or a chance of
 * exactly 1, gives undefined, for which callers have to provide.
 */
const pick = <Item>(items: Item[], chance: number) => items[Math.floor(chance * items.length)];

/** The moves take a number from 0 to 1, by which the customer chooses. `story` tells what they have done. */
export const startWalk = async () => {
  const app = await openApp();
  const books = openBooks(app);
  const story: string[] = [];
  let isLineGood = true;
  let lastButton = '';
  let pressedAt = Date.now();

  // Lets the time pass and compares the books at every step of `until`. As `until` takes an error
  // for "not yet", a failed comparison is kept in `fault`, ends the loop by a plain return, and is
  // thrown afterwards. With zero or negative seconds the books are still compared once.
  const pass = async (seconds: number) => {
    const end = Date.now() + seconds * 1000;
    let fault: unknown;
    await until(() => {
      try {
        books.compare();
      } catch (error) {
        fault = error;
        return;
      }
      // Means nothing but "go on": it makes `until` advance the clock and check again.
      if (Date.now() < end) throw new Error();
    }, seconds);
    if (fault) throw fault;
  };

  // Remembers the press for `goOn`, which looks at the button, and for `goHome`, which looks at
  // the time.
  const endPress = (button: string) => {
    lastButton = button;
    pressedAt = Date.now();
    return pass(2);
  };

  const press = async (button: string) => {
    story.push(`presses "${button}"`);
    books.decide(button);
    await attempt(app, [button], 0);
    await endPress(button);
  };

  // Leaves the story to its callers, because `goHome` tells of up to eight presses in one line.
  const pressBack = async () => {
    await pass(0.5);
    books.decide('Back');
    // At once: `pressBackKey` waits, and would close what nobody has read.
    fireEvent.keyDown(document.body, { key: 'Escape' });
    await endPress('Back');
  };

  const goBack = () => {
    story.push('presses the back key');
    return pressBack();
  };

  const enter = async (payment: Payment) => {
    story.push(`enters ${payment.amount} EUR to Marko, and presses "Pay"`);
    // The last step is held back, so that the books learn of the payment after the form is filled
    // in and before "Pay" is pressed.
    const steps = enterPayment(payment.amount);
    await attempt(app, steps.slice(0, -1), 4);
    // They may have read meanwhile what has become of the last one.
    await pass(1);
    books.enter(payment);
    await attempt(app, steps.slice(-1), 4);
    await endPress('Pay');
  };

  const wait = async (seconds: number) => {
    story.push(`waits for ${seconds} s`);
    await pass(seconds);
  };

  const restoreLine = async () => {
    if (!isLineGood) story.push('(The line works again.)');
    isLineGood = true;
    app.setOnline(true);
  };

  /** Whoever doesn't know that they have paid often tries again, and many wait for a better line. */
  const begin = async (chance: number) => {
    // Draws a second choice from the same number by dropping its first decimal: 0.37 becomes 0.7,
    // which of four payments picks the third.
    const earlier = pick(books.payments, (chance * 10) % 1);
    if (chance > 0.3) await restoreLine();
    // At 0.5 an earlier payment that isn't made is entered again, but in place of one that is made
    // comes a new one. So it does when there is no earlier payment.
    await enter(earlier && chance < (earlier.isMade ? 0.2 : 0.8) ? earlier : books.add());
  };

  const moves = {
    /** Does what leads to a payment. */
    goOn: async (chance: number) => {
      if (isOffered(START_AGAIN)) return press(START_AGAIN);
      if (isOffered('Home')) return begin(chance);
      if (isOffered('Yes')) return press(chance < 0.8 ? 'Yes' : 'No');
      // The order decides when several are offered: "Confirm" goes before "Pay", and "Close" comes
      // last.
      const next = ['Confirm', 'Pay', 'Close'].find(isOffered);
      if (next === lastButton && chance < 0.8) {
        // It hasn't helped.
        await wait(TOLD_WITHIN);
        return goBack();
      }
      if (next) await press(next);
    },
    pressAny: async (chance: number) => {
      const buttons = findControls(/./).filter((found) => !isDisabled(found) && found.localName !== 'input');
      const button = pick(buttons.map(nameOf), chance);
      if (button && isInFlow()) await press(button);
    },
    changeAmount: async () => {
      if (!isOffered(['Amount', ''])) return;
      const { amount } = books.add();
      story.push(`changes the amount to ${amount}`);
      await type('Amount', amount);
    },
    goBack,
    goHome: async () => {
      // Waits for what is left of `TOLD_WITHIN` since the last press. If that time is over, the
      // number is negative, and `pass` only compares the books.
      await pass(TOLD_WITHIN - (Date.now() - pressedAt) / 1000);
      if (isInFlow()) story.push('goes home, by the back key');
      // Eight presses are the limit, so a screen that can't be left ends in the error below and
      // not in an endless loop.
      for (let presses = 0; presses < 8 && isInFlow(); presses++) {
        await pressBack();
        if (isOffered('Yes')) await press('Yes');
      }
      if (isInFlow())
        throw new Error(`${TOLD_WITHIN} s after a press there is no way home\n\n${describePage()}`);
    },
    // 0.99 gives floor(2.97) = 2, so 50 s.
    wait: (chance: number) => wait(pick([5, 20, 50], chance) ?? 0),
    restart: async () => {
      story.push('closes the application, and starts it again');
      act(() => dispatch(logout()));
      restartDoubts();
      // The new session is there before the application starts, so the customer comes back signed
      // in.
      openSession(app.bank.signIn(app.person.personalCode));
      await startApp();
    },
    restoreLine,
    changeLine: async (chance: number) => {
      // A bad line is mended before another fault is drawn, so two entries of `lines` aren't laid
      // over each other by this move.
      if (!isLineGood) return restoreLine();
      const line = pick(Object.keys(lines), chance) ?? '';
      story.push(`(The line ${line}.)`);
      isLineGood = false;
      lines[line]?.(app);
    },
  };

  return { story, moves, payments: books.payments };
};

/**
 * Follows the keys of `moves`, so a misspelt or removed move fails the type check wherever steps
 * are listed.
 */
export type Move = keyof Awaited<ReturnType<typeof startWalk>>['moves'];
