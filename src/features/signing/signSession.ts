// One signing session: the bank starts it, the person confirms on their phone with PIN2, and a container that the
// bank keeps proves the signature afterwards.

import { byteArrayToBase64Url } from '@/core/base64';
import { reportUnknownOutcome } from '@/core/changes/unknownOutcome';
import { getConfiguration } from '@/core/configuration/configurationRecord';
import type { BankError, Outcome } from '@/core/graphql/request';
import type { SignChannel } from '@/core/signChannel';
import { createStopwatch } from '@/core/stopwatch';
import { getRandomBytes } from '@/platform/cryptography';

export const SignStatus = {
  SIGNING_STARTED: 'SIGNING_STARTED',
  SIGNING_IN_PROGRESS: 'SIGNING_IN_PROGRESS',
  SIGNING_COMPLETED: 'SIGNING_COMPLETED',
  SESSION_TIMEOUT: 'SESSION_TIMEOUT',
  SIGNING_SESSION_NOT_FOUND: 'SIGNING_SESSION_NOT_FOUND',
  SIGNING_USER_REFUSED: 'SIGNING_USER_REFUSED',
  AUTHENTICATION_WRONG_VERIFICATION_CODE_SELECTED: 'AUTHENTICATION_WRONG_VERIFICATION_CODE_SELECTED',
  SIGNING_FAILED: 'SIGNING_FAILED',
  COULD_NOT_FIND_CUSTOMER: 'COULD_NOT_FIND_CUSTOMER',
  UNKNOWN: 'UNKNOWN',
} as const;
export type SignStatus = (typeof SignStatus)[keyof typeof SignStatus];

/** Sent with every sign mutation. */
export type SignRequest = {
  channel: SignChannel;
  mobileIdPhoneNumber: string;
  customSessionId: string;
  fromErrorBlock: boolean;
};

/** The response of every sign mutation. */
export type SignObject = {
  status: string | null;
  sessionCode: string | null;
  verificationCode: string | null;
  containerId: string | null;
};

export const createSignRequest = (channel: SignChannel): SignRequest => ({
  channel,
  mobileIdPhoneNumber: getConfiguration().lastPerson?.phoneNumber ?? '',
  customSessionId: byteArrayToBase64Url(getRandomBytes(16)),
  fromErrorBlock: false,
});

export type FailureReason =
  | 'refused'
  | 'wrongCode'
  /** The person has not entered their PIN in time. */
  | 'timeout'
  /** The bank has stopped responding, so nobody knows whether the person has signed. Nothing follows from it. */
  | 'noResponse'
  /** The same where the bank acts on the signature itself, and so may have done it. */
  | 'unknownOutcome'
  /** The start response had the status "ERROR". */
  | 'notStarted'
  /** The bank holds other terms than those on the screen. */
  | 'changed'
  /** The bank can't match the Smart-ID to the customer. */
  | 'unknownCustomer'
  | 'other';

export type SigningFailure = {
  status: 'failed';
  reason: FailureReason;
  /** The last status or the kind of request error, for error reports. */
  detail: string;
  /** The bank's own reason, in the user's language. */
  message?: string;
};

export type SigningOutcome<Started = SignObject> =
  | { status: 'signed'; containerId: string; channel: SignChannel; started: Started }
  | { status: 'cancelled' }
  | SigningFailure;

export type StartSigning<Started> = (signRequest: SignRequest) => Promise<Outcome<Started>>;

/** Requests the session's status once. */
export type PollSigning = (session: {
  signRequest: SignRequest;
  sessionCode: string | null;
  signal: AbortSignal;
}) => Promise<Outcome<string>>;

export const POLL_INTERVAL = 1000;
export const SIGNING_TIME_LIMIT = 240_000;
/** In milliseconds. An older status doesn't tell whether the person has signed since. */
const STATUS_LIFETIME = 5000;

const runningStatuses: readonly string[] = [
  SignStatus.SIGNING_STARTED,
  SignStatus.SIGNING_IN_PROGRESS,
  SignStatus.SIGNING_COMPLETED,
];

const reasons = new Map<string, FailureReason>([
  [SignStatus.SIGNING_USER_REFUSED, 'refused'],
  [SignStatus.AUTHENTICATION_WRONG_VERIFICATION_CODE_SELECTED, 'wrongCode'],
  [SignStatus.SESSION_TIMEOUT, 'timeout'],
]);

const startReasons = new Map<string, FailureReason>([
  ['ERROR', 'notStarted'],
  [SignStatus.COULD_NOT_FIND_CUSTOMER, 'unknownCustomer'],
]);

const failure = (detail: string, reason = reasons.get(detail) ?? 'other'): SigningFailure => ({
  status: 'failed',
  reason,
  detail,
});

const requestFailure = ({ kind, timedOut, message }: BankError): SigningOutcome<never> =>
  kind === 'dropped'
    ? { status: 'cancelled' }
    : { ...failure(kind, timedOut ? 'noResponse' : 'other'), message };

const changed = ({ kind, message }: BankError): SigningFailure => ({ ...failure(kind, 'changed'), message });

export interface SessionOptions<Started> {
  start: StartSigning<Started>;
  poll: PollSigning;
  /** The operation that the bank carries out itself once it has the signature. No container is needed then. */
  operationAtBank?: string;
  /**
   * For a signing that names its subject by an id alone: refused when the bank holds other terms than are shown. The
   * signature is for the terms at its start, and a later change voids it, so this runs before the control code shows.
   */
  checkTerms?: () => Promise<Outcome<unknown>>;
  channel: SignChannel;
}

interface SessionListeners<Started> {
  onCode: (code: string) => void;
  onEnd: (outcome: SigningOutcome<Started>) => void;
}

/** Runs a session and calls `onEnd` once. Returns the function that stops it, after which nothing is called. */
export const runSignSession = <Started extends SignObject>(
  { start, poll, operationAtBank, checkTerms, channel }: SessionOptions<Started>,
  { onCode, onEnd }: SessionListeners<Started>,
) => {
  const requests = new AbortController();
  const { signal } = requests;
  const signRequest = createSignRequest(channel);
  let pollTimer: ReturnType<typeof setTimeout>;
  const stopwatch = createStopwatch();
  let lastStatusAt = Number.NEGATIVE_INFINITY;

  const checkLimit = () => {
    const timeLeft = SIGNING_TIME_LIMIT - stopwatch.elapsed();
    if (timeLeft > 0) {
      limitTimer = setTimeout(checkLimit, timeLeft);
      return;
    }
    const isWaitingForPerson = stopwatch.elapsed() - lastStatusAt <= STATUS_LIFETIME;
    end(isWaitingForPerson ? failure('', 'timeout') : endWithoutStatus());
  };
  // A timer of its own, so that neither a lost poll nor a request that hangs extends the limit.
  let limitTimer = setTimeout(checkLimit, SIGNING_TIME_LIMIT);

  const endWithoutStatus = () => {
    if (!operationAtBank) return failure('', 'noResponse');
    reportUnknownOutcome({ operation: operationAtBank, requestId: signRequest.customSessionId });
    return failure('', 'unknownOutcome');
  };

  const stop = () => {
    requests.abort();
    clearTimeout(pollTimer);
    clearTimeout(limitTimer);
    stopwatch.stop();
  };

  const end = (outcome: SigningOutcome<Started>) => {
    if (signal.aborted) return;
    stop();
    onEnd(outcome);
  };

  const explainSessionRefusal = async (error: BankError): Promise<SigningOutcome<never>> => {
    const terms = error.kind === 'refused' && (await checkTerms?.());
    return terms && !terms.ok && terms.error.kind === 'refused'
      ? changed(terms.error)
      : requestFailure(error);
  };

  const run = async (): Promise<SigningOutcome<Started>> => {
    const response = await start(signRequest);
    if (!response.ok) return explainSessionRefusal(response.error);
    const started = response.data;
    const { sessionCode, verificationCode, containerId } = started;
    let status = started.status ?? '';
    if (!runningStatuses.includes(status)) return failure(status, startReasons.get(status));
    const terms = await checkTerms?.();
    if (terms?.ok === false && terms.error.kind === 'refused') return changed(terms.error);
    // The bank may act on a signature all the same. Without a code nobody gives one for terms that could not be read.
    if (terms?.ok === false && !operationAtBank) return requestFailure(terms.error);
    if (verificationCode && terms?.ok !== false && !signal.aborted) onCode(verificationCode);

    status = SignStatus.SIGNING_IN_PROGRESS;
    while (status === SignStatus.SIGNING_IN_PROGRESS && !signal.aborted) {
      await new Promise((resolve) => {
        pollTimer = setTimeout(resolve, POLL_INTERVAL);
      });
      const polled = await poll({ signRequest, sessionCode, signal });
      // The person may have signed while the connection was down, so a lost poll keeps the session running.
      if (!polled.ok && polled.error.kind !== 'network') return explainSessionRefusal(polled.error);
      if (!polled.ok) continue;
      status = polled.data;
      lastStatusAt = stopwatch.elapsed();
    }
    if (operationAtBank && status === SignStatus.UNKNOWN) return endWithoutStatus();
    if (status !== SignStatus.SIGNING_COMPLETED) return failure(status);
    if (!operationAtBank && !containerId) return failure('No container id');
    return { status: 'signed', containerId: containerId ?? '', channel, started };
  };

  run().then(end, (error: unknown) => end(failure(String(error))));
  return stop;
};
