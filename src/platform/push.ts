// Push messages, through Firebase Cloud Messaging.
import { getApps } from '@react-native-firebase/app';
import {
  getInitialNotification,
  getMessaging,
  getToken,
  onMessage,
  onNotificationOpenedApp,
  type RemoteMessage,
  setBackgroundMessageHandler,
} from '@react-native-firebase/messaging';
import * as appState from './appState';
import { phoneServices } from './phoneServices';
import type { PushMessage } from './pushMessage';

export type { PushMessage };

const read = ({ messageId, notification, data = {} }: RemoteMessage): PushMessage => ({
  messageId,
  notification: notification && { title: notification.title, body: notification.body },
  data: Object.fromEntries(
    Object.entries(data).filter((entry): entry is [string, string] => typeof entry[1] === 'string'),
  ),
});

/** Undefined in a build without Firebase's settings, which receives no messages. */
const service = getApps().length > 0 ? getMessaging() : undefined;

/** This installation's registration token; null in a build without Firebase's settings. */
export const getPushToken = async (): Promise<string | null> => (service ? getToken(service) : null);

/** Returns the unsubscribe function. */
export const onForegroundMessage = (listener: (message: PushMessage) => void) =>
  service ? onMessage(service, (message) => listener(read(message))) : () => undefined;

/** Handles messages received in the background or while the application isn't running. */
export const setBackgroundHandler = (handler: (message: PushMessage) => Promise<void>) => {
  if (service) setBackgroundMessageHandler(service, (message) => handler(read(message)));
};

/**
 * The messages that were opened. Firebase reports a tap on a running application, and later names the same
 * message as the one that has started it.
 */
const openedIds = new Set<string | undefined>();

/** Taps on a system notification that brought the application back from the background. */
export const onNotificationOpened = (listener: (message: PushMessage) => void) => {
  if (!service) return;
  onNotificationOpenedApp(service, (message) => {
    openedIds.add(message.messageId);
    listener(read(message));
  });
};

/**
 * Calls the listener with the message whose notification has started the application. Only an Android
 * activity knows it, and JavaScript may run before there is one, or outlive several. So Firebase is asked at
 * each return to the foreground.
 */
export const onStartedByNotification = (listener: (message: PushMessage) => void) => {
  if (!service) return;
  const ask = async () => {
    const message = await getInitialNotification(service);
    if (!message || openedIds.has(message.messageId) || (await phoneServices.isStartUsed())) return;
    openedIds.add(message.messageId);
    listener(read(message));
  };
  const askIfActive = () => {
    if (appState.currentState() === 'active') ask().catch(() => undefined);
  };
  askIfActive();
  appState.addListener(askIfActive);
};
