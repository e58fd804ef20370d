/*
 * Connects the application's push interface to the browser phone: its push service delivers
 * messages, and its tray reports taps under the source "push".
 */
import { addForegroundHandler, setBackgroundHandler } from './browserPhone/pushService';
import { getStartingMessage, onTap } from './browserPhone/tray';
import { getUniqueId } from './device';
import type { PushMessage } from './pushMessage';

export type { PushMessage };
export { setBackgroundHandler };

/**
 * The device's unique identifier stands in for a registration token.
 */
export const getPushToken = (): Promise<string | null> => getUniqueId();

export const onForegroundMessage = (listener: (message: PushMessage) => void) =>
  addForegroundHandler(listener);

export const onNotificationOpened = (listener: (message: PushMessage) => void) =>
  onTap('push', listener).remove;

/**
 * Asked once; without a starting message the listener isn't called.
 */
export const onStartedByNotification = (listener: (message: PushMessage) => void) => {
  void getStartingMessage().then((message) => message && listener(message));
};
