import { until } from '@tests/clock';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

const message = { messageId: 'm', notification: { title: 'Title', body: 'Body' }, data: { personid: '7' } };

/** The phone after a fresh start of the application's process. */
const startPhone = async () => {
  vi.resetModules();
  document.body.replaceChildren();
  const push = await import('./push');
  const { goHome, onStart, openApplication } = await import('./browserPhone/life.web');
  const { receivePush } = await import('./browserPhone/pushService.web');
  const { getNotifications, tapNotification } = await import('./browserPhone/tray.web');
  const heard: string[] = [];
  push.onForegroundMessage(() => heard.push('foreground'));
  push.setBackgroundHandler(async () => void heard.push('background'));
  push.onNotificationOpened(() => heard.push('opened'));
  push.getInitialMessage().then((initial) => heard.push(`initial ${initial?.messageId}`));
  onStart(() => heard.push('start'));
  return { goHome, openApplication, receivePush, getNotifications, tapNotification, heard };
};

beforeEach(() => {
  vi.useFakeTimers();
  localStorage.clear();
  sessionStorage.clear();
});
afterEach(() => {
  vi.useRealTimers();
});

test('an open application hears a message itself, and the phone shows nothing', async () => {
  const phone = await startPhone();
  await phone.receivePush(message);
  expect(phone.heard).toEqual(['start', 'initial undefined', 'foreground']);
  expect(phone.getNotifications()).toEqual([]);
});

test('in the background a message shows as a notification, whose tap brings the application back', async () => {
  const phone = await startPhone();
  phone.goHome();
  await phone.receivePush(message);
  expect(phone.getNotifications()).toEqual([{ title: 'Title', body: 'Body' }]);
  phone.tapNotification('Title');
  expect(phone.heard.slice(2)).toEqual(['background', 'opened']);
  expect(phone.getNotifications()).toEqual([]);
});

test('a closed application hears a message without being drawn; a tap on its notification starts it', async () => {
  localStorage.setItem('phone:closed', 'true');
  const phone = await startPhone();
  await phone.receivePush(message);
  expect(phone.heard).toEqual(['background']);
  phone.tapNotification();
  await until(() => expect(phone.heard).toEqual(['background', 'start', 'initial m']));
});

test('opened by its icon, a closed application was started by no message', async () => {
  localStorage.setItem('phone:closed', 'true');
  const phone = await startPhone();
  await phone.receivePush(message);
  phone.openApplication();
  await until(() => expect(phone.heard).toEqual(['background', 'start', 'initial undefined']));
  phone.tapNotification();
  expect(phone.heard.at(-1)).toBe('opened');
});
