/*
 * Tests how a push message reaches the application in the foreground, in the background and when
 * closed. Each test starts a fresh browser phone, delivers the same message and compares the order
 * in which the callbacks left their names in `received`.
 */
import { until } from '@tests/clock';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

const message = { messageId: 'm', notification: { title: 'Title', body: 'Body' }, data: { personid: '7' } };

/** The phone after a fresh start of the application's process. */
const startPhone = async () => {
  // Listeners and other state live in the modules, so they are dropped before the imports below.
  // These are dynamic for the same reason: a static import would keep one copy for all tests.
  vi.resetModules();
  document.body.replaceChildren();
  const push = await import('./push');
  const { goHome, onStart, openApplication } = await import('./browserPhone/lifecycle.web');
  const { receivePush } = await import('./browserPhone/pushService.web');
  const { getNotifications, tapNotification } = await import('./browserPhone/tray.web');
  const received: string[] = [];
  push.onForegroundMessage(() => received.push('foreground'));
  push.setBackgroundHandler(async () => void received.push('background'));
  push.onNotificationOpened(() => received.push('opened'));
  push.onStartedByNotification(({ messageId }) => received.push(`started by ${messageId}`));
  onStart(() => received.push('start'));
  return { goHome, openApplication, receivePush, getNotifications, tapNotification, received };
};

// Storage outlives a module reset, so "phone:closed" would otherwise leak into the next test.
beforeEach(() => {
  vi.useFakeTimers();
  localStorage.clear();
  sessionStorage.clear();
});
afterEach(() => {
  vi.useRealTimers();
});

test('in the foreground the application receives the message, and no notification shows', async () => {
  const phone = await startPhone();
  await phone.receivePush(message);
  expect(phone.received).toEqual(['start', 'foreground']);
  expect(phone.getNotifications()).toEqual([]);
});

test('in the background a message shows as a notification, whose tap brings the application back', async () => {
  const phone = await startPhone();
  phone.goHome();
  await phone.receivePush(message);
  expect(phone.getNotifications()).toEqual([{ title: 'Title', body: 'Body' }]);
  phone.tapNotification('Title');
  // Leaves out the first entry, "start", which comes from the phone opening normally.
  expect(phone.received.slice(1)).toEqual(['background', 'opened']);
  expect(phone.getNotifications()).toEqual([]);
});

test('a closed application receives a message without rendering; a tap on its notification starts it', async () => {
  // Set before `startPhone`, so that the fresh modules find the application closed and "start"
  // isn't recorded until the tap.
  localStorage.setItem('phone:closed', 'true');
  const phone = await startPhone();
  await phone.receivePush(message);
  expect(phone.received).toEqual(['background']);
  phone.tapNotification();
  await until(() => expect(phone.received).toEqual(['background', 'start', 'started by m']));
});

test('a launch from the icon opens no message', async () => {
  localStorage.setItem('phone:closed', 'true');
  const phone = await startPhone();
  await phone.receivePush(message);
  phone.openApplication();
  await until(() => expect(phone.received).toEqual(['background', 'start']));
  // The notification is still in the tray after the launch. The application runs by now, so this
  // tap counts as "opened" and not as "started by".
  phone.tapNotification();
  expect(phone.received.at(-1)).toBe('opened');
});
