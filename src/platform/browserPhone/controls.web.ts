// `phone` in the browser's console: the phone's system controls, for people and tests.
import type { PushMessage } from '@/platform/pushMessage';
import './homeScreen';
import { closeApplication, goHome, openApplication } from './lifecycle';
import { receivePush } from './pushService';
import { changeSettings, readSettings } from './settings';
import { getNotifications, tapNotification } from './tray';

const phone = {
  /** Sends the application to the background. */
  home: goHome,
  /** Brings it to the foreground, or starts it. */
  open: openApplication,
  /** Kills it. Notifications still arrive, and a tap on one starts it again. */
  close: closeApplication,
  notifications: getNotifications,
  tapNotification,
  /** Delivers a message as if the bank had pushed it. */
  push: (message: PushMessage) => receivePush(message),
  settings: readSettings,
  changeSettings,
};

declare global {
  interface Window {
    phone: typeof phone;
  }
}

export const addControls = () => {
  window.phone = phone;
};
