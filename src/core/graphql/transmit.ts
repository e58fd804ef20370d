// One request on its way, with its repeats, and how long that may take.
import { phoneTime } from '@/core/clock';
import { reportUnknownOutcome } from '@/core/network/unknownOutcome';
import type { Wait } from '@/core/network/waits';
import { runWithin } from '@/platform/abort';
import { randomUUID } from '@/platform/cryptography';
import { getActiveClient } from './activeClient';
import type { BankDocument } from './document';
import type { BankResponse } from './stages';

/** In milliseconds, retries included. The changes that one wait of the user consists of share it, look-ups too. */
const TIME_LIMIT = 45_000;
/** With less, a request isn't sent: the outcome of a change would most likely stay unknown. */
const SHORTEST_TIME = 5000;

const NOT_SENT = new TypeError('Not sent');

/** Whether a change without an answer may have been made. */
export const mayHaveArrived = (error: Error) => error !== NOT_SENT;

interface Transmission<Data> {
  document: BankDocument<Data, never>;
  variables: object;
  /** Any of them ends it. */
  signals: readonly (AbortSignal | undefined)[];
  /** Undefined where nobody waits: it is repeated for as long as that may help. */
  wait?: Wait;
  /** The user decides on something meanwhile, so it has a time of its own. */
  hasOwnTime?: boolean;
  /** Whether somebody waits for it, though its user has left. */
  isAwaited?: () => boolean;
}

/** Resolves with an error when no usable response has arrived. */
export const transmit = async <Data>(request: Transmission<Data>): Promise<BankResponse<Data> | Error> => {
  const { document, variables, signals, wait, hasOwnTime, isAwaited = () => false } = request;
  const { name: operation, isMutation } = document.__meta__;
  const isLimited = wait && !hasOwnTime && (isMutation || wait.isOutcomeUnknown);
  const timeLimit = isLimited ? wait.since + TIME_LIMIT - phoneTime() : wait && TIME_LIMIT;
  if (timeLimit !== undefined && timeLimit < SHORTEST_TIME) return NOT_SENT;

  // Kept by the repeats of this call, and by nothing else.
  const requestId = randomUUID();
  const hasBeenLeft = wait?.hasBeenLeft;
  const isAbandoned = () => Boolean(hasBeenLeft?.()) && !isAwaited();
  const client = getActiveClient();
  const answer = await runWithin({ signals }, (signal) =>
    client({ document, variables, headers: { XRequestID: requestId }, signal, timeLimit, isAbandoned }),
  ).catch((error: Error) => error);
  if (isMutation && wait && answer instanceof Error) {
    wait.isOutcomeUnknown = true;
    // Also when the user has signed out of it: nobody else will hear of it.
    reportUnknownOutcome({ operation, requestId });
  }
  return answer;
};
