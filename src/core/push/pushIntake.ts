// Handles incoming push messages. It never calls a screen: the request is stored, and an event notifies
// any mounted listener.

import { phoneTime } from '@/core/clock';
import { BiometricPushTypes } from '@/core/enumerations';
import { Events, emit, hasListeners } from '@/core/events';
import {
  BIOMETRIC_PUSH_NOTIFICATION,
  getParsedItem,
  PUSH_NOTIFICATION_CONFIG,
  removeItems,
  setItemData,
} from '@/core/storage';
import { onSignOut } from '@/core/store/onSignOut';
import { noop } from '@/core/values';
import type { MarketingData } from '@/platform/contentCard';
import { onMarketingPushOpened } from '@/platform/customerMessaging';
import { createChannel, onNotificationTapped, showNotification } from '@/platform/notifications';
import {
  onForegroundMessage,
  onNotificationOpened,
  onStartedByNotification,
  type PushMessage,
  setBackgroundHandler,
} from '@/platform/push';
import type { PushData } from '@/platform/pushMessage';
import { createQueue } from '@/platform/queue';
import { type BiometricPushNotification, blankPushRecord, type PushHandOffRecord } from './pushRecords';

export const ANDROID_CHANNEL_ID = 'channel-id';
const CHANNEL_NAME = 'My channel';
const CARD_PAYMENT = 'MASTERCARD_AUTH';
/** The screens that show waiting card payments subscribe while the application starts. */
const START_UP_DURATION = 2000;

const isBiometric = ({ data }: PushMessage) =>
  Object.values<string | undefined>(BiometricPushTypes).includes(data?.type);

const biometricRequest = (data: PushData = {}, openedFromNotification = true): BiometricPushNotification => ({
  type: data.type,
  personalCode: data.personalCode,
  challenge: data.challenge,
  verificationCode: data.verificationCode,
  ttl: data.ttl,
  sessionId: data.sessionId,
  openedFromNotification,
  timerAddedAt: phoneTime(),
});

const storeBiometricRequest = async ({ data }: PushMessage, openedFromNotification = true) => {
  await setItemData(BIOMETRIC_PUSH_NOTIFICATION, biometricRequest(data, openedFromNotification));
  emit(Events.START_BIO_AUTHENTICATION);
};

const announceCardPayment = ({ data }: PushMessage) => {
  if (data?.type !== CARD_PAYMENT) return;
  const announce = () => emit(Events.MASTERCARD_PENDING_PAYMENTS);
  if (hasListeners(Events.MASTERCARD_PENDING_PAYMENTS)) announce();
  else setTimeout(announce, START_UP_DURATION);
};

type Notice = Pick<PushHandOffRecord, 'personId' | 'remoteMessage'> & { title: string; body: string };

/**
 * Keeps what leads to the message's target, but not its text, which tells who has paid how much. A data-only
 * message names its customer in `extra`. Throws when that isn't JSON.
 */
const readNotice = (message: PushMessage): Notice => {
  const { data = {}, notification = {} } = message;
  if (!data.extra) {
    const { title = '', body = '' } = notification;
    return { personId: data.personid ?? '', remoteMessage: { data }, title, body };
  }
  const { iban, currency, personid } = JSON.parse(data.extra);
  return {
    // The bank may write it as a number.
    personId: String(personid ?? ''),
    remoteMessage: { data: { iban, currency } },
    title: data.t ?? '',
    body: data.a ?? '',
  };
};

const hasRecipient = ({ data }: PushMessage) => Boolean(data?.personid || data?.extra);

/** One at a time: a tap may bring the application back just when its session ends and clears the messages. */
const enqueue = createQueue();

/** Navigates to the tapped notification's target, once the user is signed in. */
const startFlow = async ({ personId, remoteMessage }: Pick<Notice, 'personId' | 'remoteMessage'>) => {
  const record: PushHandOffRecord = { pushNotificationFlow: true, personId, remoteMessage };
  await enqueue(() => setItemData(PUSH_NOTIFICATION_CONFIG, record));
  emit(Events.START_LOCAL_PUSH_NOTIFICATION_FLOW);
};

/** In the foreground: a notice is shown as a notification, anything else is handled directly. */
export const receiveInForeground = async (message: PushMessage) => {
  if (!hasRecipient(message)) {
    announceCardPayment(message);
    if (isBiometric(message)) await storeBiometricRequest(message, false);
    return;
  }
  const { title, body } = readNotice(message);
  announceCardPayment(message);
  await showNotification({ messageId: message.messageId, title, body, data: message.data ?? {} });
  // Otherwise the screen would still show the balance from before the payment that the message is about.
  emit(Events.RETURNED);
};

/** The root also receives foreground messages, so a biometric sign-in never waits for a tap. */
export const receiveInRoot = async (message: PushMessage) => {
  if (isBiometric(message) && message.data?.type !== BiometricPushTypes.BIOMETRIC_CONFIRM) {
    await storeBiometricRequest(message, false);
  }
};

/** The application is in the background or not running. The system shows the notification. */
export const receiveInBackground = async (message: PushMessage) => {
  if (isBiometric(message)) await storeBiometricRequest(message);
  else announceCardPayment(message);
};

/** The user tapped a notification, whoever has shown it. That may have started the application. */
export const openNotification = async (message: PushMessage) => {
  announceCardPayment(message);
  if (isBiometric(message)) await storeBiometricRequest(message);
  if (hasRecipient(message)) await startFlow(readNotice(message));
};

/** The user tapped a message of the bank's marketing. */
export const openMarketingPush = ({ personid = '', iban, currency }: MarketingData) =>
  startFlow({ personId: personid, remoteMessage: { data: { iban, currency } } });

const storeBlankFlow = async () => {
  const storedFlow = await getParsedItem(PUSH_NOTIFICATION_CONFIG);
  if (!storedFlow) await setItemData(PUSH_NOTIFICATION_CONFIG, blankPushRecord);
};

/** Earlier versions kept each message under its id. */
const EARLIER_RECORDS = 'push-message:';

/** The records contain the customer's account numbers and payers' names. */
const clearStoredMessages = async (isEndedByUser: boolean) => {
  // A tap after a long absence brings the application back as its session ends: keep it for the next one.
  if (isEndedByUser) await setItemData(PUSH_NOTIFICATION_CONFIG, blankPushRecord);
  await removeItems((key) => key.startsWith(EARLIER_RECORDS));
};

onSignOut((isAutomatic) => void enqueue(() => clearStoredMessages(!isAutomatic)).catch(noop));

/** Call once per process, before the first render. */
export const startPushIntake = () => {
  const ready = storeBlankFlow().catch(noop);
  onMarketingPushOpened((data) => ready.then(() => openMarketingPush(data)));
  createChannel(ANDROID_CHANNEL_ID, CHANNEL_NAME).catch(noop);

  const open = (message: PushMessage) => openNotification(message).catch(noop);
  onForegroundMessage((message) => receiveInForeground(message).catch(noop));
  setBackgroundHandler((message) => receiveInBackground(message).catch(noop));
  onNotificationTapped(open);
  onNotificationOpened(open);
  onStartedByNotification(open);
};
