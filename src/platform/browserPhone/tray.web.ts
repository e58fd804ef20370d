// The phone's notifications: each is a banner over the page for a while, and stays on the home screen until
// it is tapped or removed.
import type { PushMessage } from '@/platform/pushMessage';
import { addLifecycleListener, isClosed, isInForeground, onStart, openApplication } from './lifecycle';
import { getPermission } from './settings';
import { create, createSurface } from './surface';

/** Who posted the notification, and so whose listeners receive the tap. */
type Source = 'push' | 'marketing' | 'application';

type Entry = { source: Source; message: PushMessage };

type TapListener = (message: PushMessage) => void;

const BANNER_DURATION = 10_000;
const STORED_ENTRIES = 'phone:notifications';

const listeners: Record<Source, Set<TapListener>> = {
  push: new Set(),
  marketing: new Set(),
  application: new Set(),
};

let entries: Entry[] = JSON.parse(sessionStorage.getItem(STORED_ENTRIES) ?? '[]');
let banner: Entry | undefined;
let surface: HTMLElement | undefined;
let startedBy: PushMessage | null = null;

export const getNotifications = () => entries.map(({ message }) => ({ ...message.notification }));

const draw = () => {
  surface?.remove();
  const shown = isInForeground() ? entries.filter((entry) => entry === banner) : entries;
  if (shown.length === 0) return;
  surface = createSurface('phone-notifications', 'Notifications');
  surface.role = 'alert';
  surface.append(
    ...shown.map((entry) => {
      const { title = '', body = '' } = entry.message.notification ?? {};
      return create(
        'div',
        { className: 'phone-notification' },
        create('button', { onclick: () => tap(entry) }, create('b', {}, title), create('span', {}, body)),
        create('button', { ariaLabel: 'Dismiss', onclick: () => remove(entry) }, '✕'),
      );
    }),
  );
};

const remove = (entry: Entry) => {
  entries = entries.filter((other) => other !== entry);
  draw();
};

export const removeFromTray = (test: (message: PushMessage) => boolean) => {
  for (const entry of entries) if (test(entry.message)) remove(entry);
};

const tap = (entry: Entry) => {
  const { source, message } = entry;
  const starts = isClosed() && source === 'push';
  if (starts) startedBy = message;
  remove(entry);
  openApplication();
  if (starts) return;
  for (const listener of [...listeners[source]]) listener(message);
};

/** Taps the newest notification with this title, or the newest of all. */
export const tapNotification = (title?: string) => {
  const entry = entries.findLast(
    ({ message }) => title === undefined || message.notification?.title === title,
  );
  if (!entry) throw new Error('There is no such notification');
  tap(entry);
};

export const showInTray = (source: Source, message: PushMessage) => {
  if (!getPermission('notifications').granted) return;
  const entry = { source, message };
  entries = [...entries, entry];
  banner = entry;
  draw();
  setTimeout(() => {
    if (banner !== entry) return;
    banner = undefined;
    draw();
  }, BANNER_DURATION);
};

export const onTap = (source: Source, listener: TapListener) => {
  listeners[source].add(listener);
  return { remove: () => void listeners[source].delete(listener) };
};

/** The pushed message whose notification started the application, null when none did. */
export const getStartingMessage = () =>
  new Promise<PushMessage | null>((resolve) => onStart(() => resolve(startedBy)));

// Notifications outlive the application, but not the phone.
sessionStorage.removeItem(STORED_ENTRIES);
window.addEventListener('pagehide', () => sessionStorage.setItem(STORED_ENTRIES, JSON.stringify(entries)));
addLifecycleListener(draw);
draw();
