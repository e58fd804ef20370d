// A pushed request for biometric confirmation, and whether it is still pending.
import { isUnreadable } from '@/banking/unreadable';
import { readMoment } from '@/core/bankCalendar';
import { bankTime, isBankTimeKnown, phoneTime } from '@/core/clock';
import { BiometricPushTypes } from '@/core/enumerations';
import { isTokenExpired } from '@/core/network/tokens';
import { BIOMETRIC_PUSH_NOTIFICATION, getItemData, setItemData } from '@/core/storage';
import { getState } from '@/core/store/store';
import { wait } from '@/core/wait';
import { getPendingBiometricServices } from '@/features/auth/biometrics/keys/deviceBiometrics';
import { idOf, textOf } from '@/features/auth/identification/responseFields';

const LIFETIME = 120_000;

export type PushedRequest = {
  isPayment: boolean;
  /** Of the person whom it is for. */
  personalCode: string;
  sessionId: string;
  /** The control code that the other channel shows, too. */
  code: string;
  /** What a sign-in has to sign. */
  challenge: string;
  /** By the phone's clock, in milliseconds since 1970. Not a number where the bank's isn't a time. */
  expiry: number;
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
  const timeLeft = Date.parse(readMoment(ttl)) - bankTime();
  if (ttl && (isBankTimeKnown() || (timeLeft > 0 && timeLeft <= LIFETIME))) return phoneTime() + timeLeft;
  return (Number(Reflect.get(Object(record), 'timerAddedAt')) || phoneTime()) + LIFETIME;
};

/** One second early, so that a confirmation still reaches the bank in time. */
export const hasExpired = ({ expiry }: Pick<PushedRequest, 'expiry'>) => !(expiry - phoneTime() > 1000);

/** Undefined when the text isn't a valid request. */
export const readRequest = (text: string): PushedRequest | undefined => {
  const record = parse(text);
  const sessionId = idOf(record, 'sessionId');
  if (!sessionId) return undefined;
  return {
    isPayment: textOf(record, 'type') === BiometricPushTypes.BIOMETRIC_CONFIRM,
    personalCode: textOf(record, 'personalCode'),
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

/** Those that have opened here, or wait their turn. */
const known = new Set<string>();
/** Of these, the ones that nobody has decided on yet, as text. */
const undecided = new Map<string, string>();

/** The same request comes by push message and in the bank's own list: true for the first. */
export const isFirstArrival = (sessionId: string, request: string) => {
  if (!sessionId) return true;
  if (known.has(sessionId)) return false;
  known.add(sessionId);
  undecided.set(sessionId, request);
  return true;
};

export const noteDecision = (sessionId: string) => void undecided.delete(sessionId);

/** Call when nobody could decide on it here: it opens again with the next message or list that names it. */
export const letReturn = (sessionId: string) => {
  known.delete(sessionId);
  undecided.delete(sessionId);
};

/** What the last window has left: Android may open the application's window anew, and nobody sees it there any more. */
export const takeUndecided = () => {
  const requests = [...undecided.values()];
  for (const sessionId of [...undecided.keys()]) letReturn(sessionId);
  return requests;
};

type List = 'pendingBiometricPayments' | 'pendingBiometricAuthentications';

/** In milliseconds: nobody waits longer for that look. */
const LOOK_LIMIT = 3000;

/** What the bank couldn't read may be pending. */
const look = async (list: List, sessionId: string) => {
  const pending = await getPendingBiometricServices();
  if (!pending.ok || isUnreadable(pending.data.errors, list)) return true;
  return pending.data[list]?.some((request) => request.sessionId === sessionId) ?? true;
};

/**
 * Whether the request is still pending at the bank. Assumed true while that is unknown, as it is signed out: the bank
 * says so itself once the request is decided on.
 */
export const isStillPending = async (list: List, sessionId: string) =>
  isTokenExpired(getState().tokens.exp) ||
  Promise.race([look(list, sessionId), wait(LOOK_LIMIT).then(() => true)]);
