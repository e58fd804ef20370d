// What push messages leave in storage for the screens that follow them up.
import type { PushMessage } from '@/platform/pushMessage';

export type PushHandOffRecord = {
  /** A push flow waits for the signed-in application. */
  pushNotificationFlow: boolean;
  localNotificationClicked: boolean;
  /** The customer number of the profile that the message concerns. */
  personId: string;
  /** Empty, or an empty text, while there is no message. */
  remoteMessage: PushMessage | '';
  fromBackgroundState?: boolean;
};

export type BiometricPushNotification = {
  type?: string;
  personalCode?: string;
  challenge?: string;
  verificationCode?: string;
  ttl?: string;
  sessionId?: string;
  openedFromNotification: boolean;
  /** In milliseconds since 1970: an old request is no longer taken up. */
  timerAddedAt: number;
};

export const blankPushRecord: PushHandOffRecord = {
  pushNotificationFlow: false,
  localNotificationClicked: false,
  personId: '',
  remoteMessage: {},
};
