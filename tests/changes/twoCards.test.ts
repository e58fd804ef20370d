// Two cards that differ in nothing but their number, changed in turn while the bank is slow with the first request.
import { cardsOf, changeCard, issueCard } from '@bank/features/cards/cards';
import { navigate, openApp, wait } from '@tests/app';
import { describePage, textsInFront } from '@tests/page';
import { expect, test } from 'vitest';
import type { App, Step } from './change';
import { attempt, leave, waitFor, walk } from './steps';

/**
 * The row with `notDone` expects the screen to name this card by its last digits, 8126.
 */
const FIRST = '9042001000008126';
/**
 * Issued in `prepare` from the fields of the first card and blocked there at once, so that `open`
 * has something to do on it.
 */
const SECOND = '9042001000009001';

const block: Step[] = [/^Block\s*$/, /You can reopen the card/, 'Confirm'];
const open: Step[] = ['Open card', 'Yes'];
const close: Step[] = [/^Block\s*$/, /Card cannot be opened/, 'Confirm', 'Yes'];
const limit: Step[] = ['Settings', 'Debit card limits', ['Daily payment limit', '17'], 'Confirm'];

/**
 * Returns the card itself, sought among all the customers for whom the person has a role, or
 * undefined when none has this number.
 */
const stateOf = ({ person }: App, cardNumber: string) =>
  person.roles.flatMap(({ customer }) => cardsOf(customer)).find(({ number }) => number === cardNumber);

type Press = [cardNumber: string, steps: Step[]];

interface Row {
  what: string;
  /**
   * The operation whose next request is delayed. The delay is set with `once`, so it does not
   * apply to a repeat later in the row.
   */
  slow: string;
  /** What becomes of the first request. By default it is held up on its way to the bank. */
  fate?: 'lost' | 'answered late';
  leavesAgain?: boolean;
  presses: Press[];
  /**
   * States of the first and then the second card, whichever is pressed first: the row that begins
   * with the second card still has the first one's CARD_BLOCKED in front.
   */
  ends: string[];
  /** The only change that the user reads was not done. */
  notDone?: string;
}

const rows: Row[] = [
  {
    what: 'blocks one, opens the other, blocks the first again',
    slow: 'blockCard',
    presses: [
      [FIRST, block],
      [SECOND, open],
      [FIRST, block],
    ],
    ends: ['CARD_BLOCKED', 'CARD_ACTIVE'],
  },
  {
    what: 'blocks one by a request that never arrives, opens the other, blocks the first again',
    slow: 'blockCard',
    fate: 'lost',
    presses: [
      [FIRST, block],
      [SECOND, open],
      [FIRST, block],
    ],
    ends: ['CARD_BLOCKED', 'CARD_ACTIVE'],
  },
  {
    what: 'blocks one by a request that never arrives, opens the other, blocks the first again and leaves it',
    slow: 'blockCard',
    fate: 'lost',
    leavesAgain: true,
    presses: [
      [FIRST, block],
      [SECOND, open],
      [FIRST, block],
    ],
    ends: ['CARD_BLOCKED', 'CARD_ACTIVE'],
  },
  {
    what: 'opens one, blocks the other, opens the first again',
    slow: 'unblockCard',
    presses: [
      [SECOND, open],
      [FIRST, block],
      [SECOND, open],
    ],
    ends: ['CARD_BLOCKED', 'CARD_ACTIVE'],
  },
  {
    what: 'changes the limits of one, and then blocks it',
    slow: 'modifyCard',
    presses: [
      [FIRST, limit],
      [SECOND, open],
      [FIRST, block],
    ],
    ends: ['CARD_BLOCKED', 'CARD_ACTIVE'],
    notDone: 'Limits of Debit card *8126: not done',
  },
  {
    what: 'blocks one, opens it before the answer, and blocks it again',
    slow: 'blockCard',
    fate: 'answered late',
    presses: [
      [FIRST, block],
      [FIRST, open],
      [FIRST, block],
    ],
    ends: ['CARD_BLOCKED', 'CARD_BLOCKED'],
  },
  {
    what: 'closes one, opens the other, closes the first again',
    slow: 'closeCard',
    presses: [
      [FIRST, close],
      [SECOND, open],
      [FIRST, close],
    ],
    ends: ['CARD_CLOSED', 'CARD_ACTIVE'],
  },
];

test.each(rows)('whoever $what has both cards as they wanted, and reads of no false failure', async (row) => {
  const { slow, fate, leavesAgain = false, presses, ends, notDone } = row;
  const app = await openApp({
    route: ['cardsTab', { cardNumber: presses[0]?.[0] }],
    prepare: ({ bank: { world } }) => {
      const { customer } = world.cast.kadri;
      const first = cardsOf(customer).find(({ number }) => number === FIRST);
      if (!first) throw new Error('Kadri has no such card');
      // `number` has to follow the spread, or the copy would carry the first card's number.
      changeCard(issueCard(world, customer, { ...first, number: SECOND }), { state: 'CARD_BLOCKED' });
    },
  });
  // Keeps a message that has since closed, and counts one that is seen every second only once.
  const said = new Set<string>();
  const listen = async (seconds: number) => {
    for (let second = 0; second < seconds; second++) {
      await wait(1000);
      for (const text of textsInFront()) said.add(text);
    }
  };
  if (fate === 'answered late') app.bank.answerLate(slow, 40_000, { once: true });
  // A late answer comes by itself, so there is nothing to release. Otherwise the request stays
  // held until `release` is called.
  const release = fate === 'answered late' ? () => undefined : app.bank.hold(slow, { once: true });
  for (const [index, [cardNumber, steps]] of presses.entries()) {
    if (index > 0) await navigate('cardsTab', { cardNumber });
    await wait(1000);
    // `walk` fails the test when a step cannot be taken. Later presses use `attempt`, because a
    // button may be gone by then. In the late row it waits up to 60 seconds for a step, which
    // outlasts the 40 seconds of the answer.
    if (index === 0) {
      await walk(app, steps);
      await waitFor(
        'a word about the wait',
        () => textsInFront().some((text) => /not answered yet/.test(text)),
        60,
      );
      await leave();
    } else await attempt(app, steps, fate === 'answered late' ? 60 : 4);
    await listen(index === 1 ? 3 : 1);
  }
  if (leavesAgain) await leave();
  // Let go only after all the presses, so that the oldest request comes behind the newer ones. A
  // lost one stays held to the end.
  if (fate !== 'lost') release();
  await listen(70);
  const states = [FIRST, SECOND].map((cardNumber) => stateOf(app, cardNumber)?.state);
  expect(states, describePage()).toEqual(ends);
  // Only texts that claim a failure are compared, and as a whole list: a row with `notDone` must
  // show exactly one, the other rows none.
  expect([...said].filter((text) => /: not done|failed|cannot be done|in the meantime/.test(text))).toEqual(
    notDone ? [expect.stringContaining(notDone)] : [],
  );
});
