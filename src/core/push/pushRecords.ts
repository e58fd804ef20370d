// Push message data, stored for the screens that handle it.
import type { PushMessage } from '@/platform/pushMessage';

export type PushHandOffRecord = {
  /** A push flow waits for the signed-in application. */
  pushNotificationFlow: boolean;
  /** The customer number of the profile that the message concerns. */
  personId: string;
  /** Empty (or '') while there is no message. */
  remoteMessage: PushMessage | '';
};

export type BiometricPushNotification = {
  type?: string;
  personalCode?: string;
  challenge?: string;
  verificationCode?: string;
  ttl?: string;
  sessionId?: string;
  openedFromNotification: boolean;
  /** Timestamp in milliseconds; expired requests are ignored. */
  timerAddedAt: number;
};

export const blankPushRecord: PushHandOffRecord = {
  pushNotificationFlow: false,
  personId: '',
  remoteMessage: {},
};
