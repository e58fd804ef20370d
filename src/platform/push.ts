// Messages that the bank pushes to this phone.
import {
  getInitialNotification,
  getMessaging,
  getToken,
  onMessage,
  onNotificationOpenedApp,
  type RemoteMessage,
  setBackgroundMessageHandler,
} from '@react-native-firebase/messaging';
import type { PushMessage } from './pushMessage';

export type { PushMessage };

const read = ({ messageId, notification, data = {} }: RemoteMessage): PushMessage => ({
  messageId,
  notification: notification && { title: notification.title, body: notification.body },
  data: Object.fromEntries(
    Object.entries(data).filter((entry): entry is [string, string] => typeof entry[1] === 'string'),
  ),
});

/** The address under which the push service knows this installation. */
export const getPushToken = () => getToken(getMessaging());

/** Messages that come while the application is open. Returns the function that ends the subscription. */
export const onForegroundMessage = (listener: (message: PushMessage) => void) =>
  onMessage(getMessaging(), (message) => listener(read(message)));

/** Messages that come while it is in the background or not running. */
export const setBackgroundHandler = (handler: (message: PushMessage) => Promise<void>) =>
  setBackgroundMessageHandler(getMessaging(), (message) => handler(read(message)));

/** Taps on a system notification that brought the application back from the background. */
export const onNotificationOpened = (listener: (message: PushMessage) => void) =>
  onNotificationOpenedApp(getMessaging(), (message) => listener(read(message)));

/** The message whose notification started the application, null when none did. */
export const getInitialMessage = async () => {
  const message = await getInitialNotification(getMessaging());
  return message && read(message);
};
