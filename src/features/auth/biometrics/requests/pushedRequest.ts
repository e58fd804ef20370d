// A pushed request for biometric confirmation, and whether it is still pending.
import { bankTime, isBankTimeKnown, phoneTime } from '@/core/clock';
import { BiometricPushTypes } from '@/core/enumerations';
import { isTokenExpired } from '@/core/network/tokens';
import { BIOMETRIC_PUSH_NOTIFICATION, getItemData, setItemData } from '@/core/storage';
import { getState } from '@/core/store/store';
import { getPendingBiometricServices } from '@/features/auth/biometrics/keys/deviceBiometrics';
import { textOf } from '@/features/auth/identification/responseFields';

const LIFETIME = 120_000;

export type PushedRequest = {
  isPayment: boolean;
  sessionId: string;
  /** The control code that the other channel shows, too. */
  code: string;
  /** What a sign-in has to sign. */
  challenge: string;
  /** The bank's date-time, or a Unix timestamp in milliseconds. */
  expiry: string | number;
  /** The application was opened only for this request. */
  openedFromNotification: boolean;
};

const parse = (text: string): unknown => {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
};

/**
 * Signed out, the phone's clock is all there is. Where it can't be right, the request lasts from its arrival: it would
 * count as expired, and be cancelled at the bank, before anybody has seen it.
 */
const expiryOf = (record: unknown) => {
  const ttl = textOf(record, 'ttl');
  const timeLeft = Date.parse(ttl) - bankTime();
  if (ttl && (isBankTimeKnown() || (timeLeft > 0 && timeLeft <= LIFETIME))) return ttl;
  return (Number(Reflect.get(Object(record), 'timerAddedAt')) || phoneTime()) + LIFETIME;
};

/** Undefined when the text isn't a valid request. */
export const readRequest = (text: string): PushedRequest | undefined => {
  const record = parse(text);
  const sessionId = textOf(record, 'sessionId');
  if (!sessionId) return undefined;
  return {
    isPayment: textOf(record, 'type') === BiometricPushTypes.BIOMETRIC_CONFIRM,
    sessionId,
    code: textOf(record, 'verificationCode') || '....',
    challenge: textOf(record, 'challenge'),
    expiry: expiryOf(record),
    openedFromNotification: Reflect.get(Object(record), 'openedFromNotification') === true,
  };
};

/** The request that a push message has brought, as text, as long as it may still be pending. */
export const readStoredRequest = async () => {
  const text = await getItemData(BIOMETRIC_PUSH_NOTIFICATION);
  const arrivedAt = Number(Reflect.get(Object(parse(text ?? '')), 'timerAddedAt'));
  return text && phoneTime() - arrivedAt < LIFETIME ? text : undefined;
};

export const clearStoredRequest = () => setItemData(BIOMETRIC_PUSH_NOTIFICATION, '');

type List = 'pendingBiometricPayments' | 'pendingBiometricAuthentications';

/** Whether the request is still pending at the bank. Assumed true while signed out, when it can't be checked. */
export const isStillPending = async (list: List, sessionId: string) => {
  if (isTokenExpired(getState().tokens.exp)) return true;
  const pending = await getPendingBiometricServices();
  if (!pending.ok) throw new Error('The bank did not list its requests');
  return pending.data[list]?.some((request) => request.sessionId === sessionId) ?? false;
};
