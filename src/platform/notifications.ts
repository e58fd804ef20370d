// Local notifications.
import * as Notifications from 'expo-notifications';
import type { Permission } from './permission';
import type { PushData } from './pushMessage';

export type LocalNotification = { messageId?: string; title: string; body: string; data: PushData };

// Set as the module loads: without a handler, expo-notifications shows nothing while the
// application is in the foreground.
Notifications.setNotificationHandler({
  handleNotification: async () => ({
    shouldShowBanner: true,
    shouldShowList: true,
    shouldPlaySound: true,
    shouldSetBadge: false,
  }),
});

/**
 * Kept for `showNotification`, so `createChannel` has to be called before the first notification
 * is shown.
 */
let channelId = '';

export const createChannel = async (id: string, name: string): Promise<void> => {
  channelId = id;
  await Notifications.setNotificationChannelAsync(id, {
    name,
    importance: Notifications.AndroidImportance.HIGH,
  });
};

export const getNotificationPermission = (): Promise<Permission> => Notifications.getPermissionsAsync();

export const requestNotificationPermission = (): Promise<Permission> =>
  Notifications.requestPermissionsAsync();

export const showNotification = async ({
  messageId,
  title,
  body,
  data,
}: LocalNotification): Promise<void> => {
  // A trigger that holds only a channel delivers at once. Without a `messageId`, the package makes
  // up an identifier, which `read` later returns as the `messageId`.
  await Notifications.scheduleNotificationAsync({
    identifier: messageId,
    content: { title, body, data },
    trigger: { channelId },
  });
};

/**
 * Undoes `showNotification`. Data values that aren't strings are dropped: { a: '1', b: 2 } becomes
 * { a: '1' }.
 */
const read = ({ identifier, content }: Notifications.NotificationRequest): LocalNotification => ({
  messageId: identifier,
  title: content.title ?? '',
  body: content.body ?? '',
  data: Object.fromEntries(
    Object.entries(content.data ?? {}).filter(
      (entry): entry is [string, string] => typeof entry[1] === 'string',
    ),
  ),
});

/**
 * Null is ruled out first, since `in` throws on it.
 */
const isPushed = ({ trigger }: Notifications.NotificationRequest) =>
  trigger !== null && 'type' in trigger && trigger.type === 'push';

/** Listens for taps on local notifications, including the one that started the application. */
export const onNotificationTapped = (listener: (notification: LocalNotification) => void) => {
  const handleResponse = ({ notification }: Notifications.NotificationResponse) => {
    if (!isPushed(notification.request)) listener(read(notification.request));
  };
  // The tap that started the application came before any listener, so it is fetched here. It is
  // then cleared, even if it was a pushed one, or the next call of this function would report it
  // again.
  const startedBy = Notifications.getLastNotificationResponse();
  if (startedBy) handleResponse(startedBy);
  Notifications.clearLastNotificationResponse();
  return Notifications.addNotificationResponseReceivedListener(handleResponse);
};

/** Removes the delivered notifications that match the predicate. */
export const dismissNotifications = async (test: (content: { title: string; body: string }) => boolean) => {
  // The test gets an empty string for a missing title or body, never null.
  for (const { request } of await Notifications.getPresentedNotificationsAsync()) {
    const { title, body } = request.content;
    if (test({ title: title ?? '', body: body ?? '' }))
      await Notifications.dismissNotificationAsync(request.identifier);
  }
};
