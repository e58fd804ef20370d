/*
 * Shows local notifications in the browser phone's tray, under the source "application". Taps are
 * listened for under that same source, which keeps them apart from the "push" taps that
 * push.web.ts handles. Permission comes from the browser phone's settings.
 */
import { getPermission, requestPermission } from './browserPhone/settings';
import { onTap, removeFromTray, showInTray } from './browserPhone/tray';
import type { Permission } from './permission';
import type { PushData } from './pushMessage';

export type LocalNotification = { messageId?: string; title: string; body: string; data: PushData };

/** Browsers have no notification channels. */
export const createChannel = async (_id: string, _name: string): Promise<void> => undefined;

export const getNotificationPermission = async (): Promise<Permission> => getPermission('notifications');

export const requestNotificationPermission = (): Promise<Permission> => requestPermission('notifications');

export const showNotification = async ({ messageId, title, body, data }: LocalNotification): Promise<void> =>
  showInTray('application', { messageId, notification: { title, body }, data });

/**
 * Both the notification and its data are optional in a tray message, so each level has a default
 * and the listener always gets strings and an object.
 */
export const onNotificationTapped = (listener: (notification: LocalNotification) => void) =>
  onTap('application', ({ messageId, notification: { title = '', body = '' } = {}, data = {} }) =>
    listener({ messageId, title, body, data }),
  );

export const dismissNotifications = async (test: (content: { title: string; body: string }) => boolean) =>
  removeFromTray(({ notification: { title = '', body = '' } = {} }) => test({ title, body }));
