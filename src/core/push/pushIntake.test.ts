/*
 * Runs sample messages through the entry points of the push intake and checks what they leave
 * behind: the emitted events in their order, the stored biometric request, and the stored hand-off
 * record with its person. Listeners added before each test note the events as short words. Storage
 * is cleared and the timers are faked each time, so the start-up delay passes without real
 * waiting.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { addEventListener, Events } from '@/core/events';
import { getItem } from '@/platform/keyValueStore';
import type { PushMessage } from '@/platform/push';
import {
  openMarketingPush,
  openNotification,
  receiveInBackground,
  receiveInForeground,
  receiveInRoot,
} from './pushIntake';

/**
 * A message has a recipient if it carries a personid or a non-empty extra, even a broken one. The
 * samples with and without ForSomeone differ in this, which decides whether the foreground shows a
 * notification and whether a tap starts a flow.
 */
const messages = {
  biometric: { messageId: 'm', data: { type: 'BIOMETRIC_AUTH', sessionId: 's', challenge: 'c', ttl: '60' } },
  biometricForSomeone: {
    messageId: 'm',
    notification: { title: 'Title' },
    data: { type: 'BIO_PIN_AUTH', sessionId: 's', challenge: 'c', ttl: '60', personid: '7' },
  },
  payment: { messageId: 'm', data: { type: 'BIOMETRIC_CONFIRM', sessionId: 's', challenge: 'c', ttl: '60' } },
  cardPayment: { messageId: 'm', data: { type: 'MASTERCARD_AUTH' } },
  cardPaymentForSomeone: { messageId: 'm', data: { type: 'MASTERCARD_AUTH', personid: '7' } },
  notice: { messageId: 'm', notification: { title: 'Title', body: 'Body' }, data: { personid: '7' } },
  dataOnly: {
    messageId: 'm',
    data: { t: 'Title', a: 'Body', extra: '{"iban":"EE1","currency":"EUR","personid":7}' },
  },
  brokenExtra: { messageId: 'm', data: { type: 'MASTERCARD_AUTH', extra: '{' } },
  nobodys: { messageId: 'm', notification: { title: 'Title' } },
} satisfies Record<string, PushMessage>;

const handlers = {
  foreground: receiveInForeground,
  root: receiveInRoot,
  background: receiveInBackground,
  opened: openNotification,
  marketing: ({ data = {} }: PushMessage) => openMarketingPush(data),
};

let events: string[] = [];
let subscriptions: (() => void)[] = [];

beforeEach(() => {
  vi.useFakeTimers();
  localStorage.clear();
  sessionStorage.clear();
  events = [];
  const letters = {
    [Events.START_BIO_AUTHENTICATION]: 'bio',
    [Events.MASTERCARD_PENDING_PAYMENTS]: 'card',
    [Events.START_LOCAL_PUSH_NOTIFICATION_FLOW]: 'flow',
  } as const;
  subscriptions = Object.entries(letters).map(([event, letter]) =>
    addEventListener(event as keyof typeof letters, () => events.push(letter)),
  );
});

afterEach(() => {
  for (const end of subscriptions) end();
  vi.useRealTimers();
});

/**
 * The broken extra makes readNotice throw. The rejection is swallowed so that the events emitted
 * before it can still be checked. The two seconds cover START_UP_DURATION.
 */
const handle = async (handler: keyof typeof handlers, message: PushMessage) => {
  const handled = handlers[handler](message).catch(() => undefined);
  await vi.advanceTimersByTimeAsync(2000);
  await handled;
};

const stored = async (key: string) => JSON.parse((await getItem(key)) ?? 'null');

test('a message that is tapped in one tab of a browser opens in no other', async () => {
  await handle('opened', messages.notice);
  expect(await stored('push')).toMatchObject({ pushNotificationFlow: true });
  // Another tab shares only the rest of the storage.
  sessionStorage.clear();
  expect(await stored('push')).toBeNull();
});

/** Expected: the emitted events, and whom the flow is for. */
const table: [keyof typeof handlers, keyof typeof messages, string, string?][] = [
  ['foreground', 'biometric', 'bio'],
  ['foreground', 'biometricForSomeone', ''],
  ['foreground', 'payment', 'bio'],
  ['foreground', 'cardPayment', 'card'],
  ['foreground', 'cardPaymentForSomeone', 'card'],
  ['foreground', 'notice', ''],
  ['foreground', 'dataOnly', ''],
  ['foreground', 'brokenExtra', ''],
  ['foreground', 'nobodys', ''],
  ['root', 'biometric', 'bio'],
  ['root', 'biometricForSomeone', 'bio'],
  ['root', 'payment', ''],
  ['root', 'cardPayment', ''],
  ['root', 'notice', ''],
  ['background', 'biometric', 'bio'],
  ['background', 'payment', 'bio'],
  ['background', 'cardPayment', 'card'],
  ['background', 'notice', ''],
  ['background', 'dataOnly', ''],
  ['background', 'brokenExtra', 'card'],
  ['background', 'nobodys', ''],
  ['opened', 'biometric', 'bio'],
  ['opened', 'biometricForSomeone', 'bio flow', '7'],
  ['opened', 'cardPayment', 'card'],
  ['opened', 'cardPaymentForSomeone', 'card flow', '7'],
  ['opened', 'notice', 'flow', '7'],
  ['opened', 'dataOnly', 'flow', '7'],
  ['opened', 'brokenExtra', 'card'],
  ['opened', 'nobodys', ''],
  ['marketing', 'notice', 'flow', '7'],
];

// For the broken extra, order matters: the foreground reads the notice first and emits nothing,
// while a tap announces the card payment before reading, which gives 'card' without a flow. The
// root leaves a BIOMETRIC_CONFIRM to the foreground handler. Where no flow is stored the person is
// undefined, like the fourth value that those rows omit.
test.each(table)('%s: %s', async (handler, kind, expectedEvents, flowPerson) => {
  await handle(handler, messages[kind]);
  expect(events.join(' ')).toBe(expectedEvents);
  expect(await stored('push').then((record) => record?.personId)).toBe(flowPerson);
  const request = await stored('biometric_push_notification');
  // The foreground and root handlers pass false, while a background message or a tap relies on the
  // default, true.
  const openedFromNotification = handler !== 'foreground' && handler !== 'root';
  const wholeRequest = { sessionId: 's', challenge: 'c', ttl: '60', openedFromNotification };
  // A partial match, because the stored request also holds its type and the time at which it was
  // added.
  if (expectedEvents.includes('bio')) expect(request).toMatchObject(wholeRequest);
  else expect(request).toBeNull();
});

// The personid arrives as the number 7 and is stored as a string. Of the message's data, only iban
// and currency are kept.
test('a data-only message leads to its account', async () => {
  await handle('opened', messages.dataOnly);
  expect(await stored('push')).toEqual({
    pushNotificationFlow: true,
    personId: '7',
    remoteMessage: { data: { iban: 'EE1', currency: 'EUR' } },
  });
});

test('the stored part of a message does not say who has paid', async () => {
  await handle('opened', messages.notice);
  // The lookahead rejects the text anywhere in the record. The lower-case personid is the key
  // inside the message's data, not the record's own personId.
  expect(await getItem('push')).toMatch(/^(?!.*Body).*"personid":"7"/);
});

test('a card payment that launched the application is emitted once a screen is listening', async () => {
  const announced = vi.fn();
  // With no listener left, the announcement is put off by 2000 ms. The screen subscribes at 1000,
  // and the second advance reaches the timer.
  for (const end of subscriptions) end();
  const started = openNotification(messages.cardPayment);
  await vi.advanceTimersByTimeAsync(1000);
  // Kept in subscriptions so that afterEach removes it, too.
  subscriptions = [addEventListener(Events.MASTERCARD_PENDING_PAYMENTS, announced)];
  await vi.advanceTimersByTimeAsync(1000);
  await started;
  expect(announced).toHaveBeenCalledOnce();
});
