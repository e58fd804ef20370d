/*
 * Checks how the reducer picks the card payment on the screen and explains its disappearance. Each
 * row replays a series of events, beginning with the first payment shown, and compares the final
 * state. Expired requires an answer that listed this payment after the question of its last
 * moments, and an end that has passed; a decision made here gives no ending.
 */
import { expect, test } from 'vitest';
import type { PendingMastercardPayment } from '@/core/store/profileRecords';
import { type CardPaymentEvent, followCardPayment, type ShownCardPayment } from './shownCardPayment';

const END = Date.parse('2027-03-01T10:05:00Z');

const purchase = (sessionId: string): PendingMastercardPayment => ({
  sessionId,
  cardLastDigits: '4417',
  merchantName: 'Raamatupood',
  bioConfirmEnabled: true,
  purchaseAmount: { value: '5', currency: 'EUR' },
  validTo: new Date(END).toISOString(),
});

/**
 * They differ in nothing but the session, so a comparison by merchant, amount or end would confuse
 * them.
 */
const [first, second] = [purchase('first'), purchase('second')];

/**
 * The time is given relative to the end: 200 is a fifth of a second after it, -1000 a second
 * before.
 */
const listed = (waiting: PendingMastercardPayment[], now = 0): CardPaymentEvent => ({
  type: 'listed',
  waiting,
  now: END + now,
});
const asked: CardPaymentEvent = { type: 'asked' };
const decided: CardPaymentEvent = { type: 'decided' };
/**
 * Called without payments, it stands for a bank that lists none.
 */
const answered = (...waiting: PendingMastercardPayment[]): CardPaymentEvent => ({
  type: 'answered',
  waiting,
});

test.each<{ when: string; events: CardPaymentEvent[]; shown: ShownCardPayment }>([
  { when: 'a later one arrives', events: [listed([second, first])], shown: { payment: first } },
  { when: 'it is gone and another one waits', events: [listed([second])], shown: { payment: second } },
  { when: 'it has been decided here', events: [decided, listed([])], shown: {} },
  {
    when: 'it has been decided here in its last moments',
    events: [asked, answered(first), decided, listed([], 200)],
    shown: {},
  },
  { when: 'it is gone', events: [listed([])], shown: { ending: 'decidedElsewhere' } },
  {
    when: 'it was still waiting just before its end',
    events: [asked, answered(first), listed([], 200)],
    shown: { ending: 'expired' },
  },
  {
    when: 'it is gone before its end, though it was still waiting a second ago',
    events: [asked, answered(first), listed([], -1000)],
    shown: { ending: 'decidedElsewhere' },
  },
  {
    when: 'its end has come, and only older answers had listed it',
    events: [answered(first), asked, listed([], 200)],
    shown: { ending: 'decidedElsewhere' },
  },
  {
    when: 'its end has come, and only the equal one was listed then',
    events: [asked, answered(second), listed([], 200)],
    shown: { ending: 'decidedElsewhere' },
  },
  {
    when: 'it was refused here, and has expired since',
    events: [asked, answered(first), decided, listed([first]), asked, answered(first), listed([], 200)],
    shown: { ending: 'expired' },
  },
  {
    when: 'another one takes its place in its last moments',
    events: [asked, answered(first, second), listed([second]), listed([], 200)],
    shown: { ending: 'decidedElsewhere' },
  },
  { when: 'there was none', events: [decided, listed([]), listed([])], shown: {} },
])('the card payment on the screen when $when', ({ events, shown }) => {
  // toEqual ignores properties that are undefined, so an empty object stands for no payment and no
  // ending.
  expect(events.reduce(followCardPayment, { payment: first })).toEqual(shown);
});
