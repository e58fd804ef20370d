// One request on its way, with its repeats, and how long that may take.
import { phoneTime } from '@/core/clock';
import { reportUnknownOutcome } from '@/core/network/unknownOutcome';
import type { Wait } from '@/core/network/waits';
import { runWithin } from '@/platform/abort';
import { getActiveClient } from './activeClient';
import type { BankDocument } from './document';
import type { BankResponse } from './stages';
import { NOT_SENT } from './transmit';

/** In milliseconds, retries included. The changes that one wait of the user consists of share it, look-ups too. */
const TIME_LIMIT = 45_000;
/** With less, a request isn't sent: the outcome of a change would most likely stay unknown. */
const SHORTEST_TIME = 5000;

export interface Sending {
  variables: object;
  /** The bank executes an id once, so a change that is repeated under its id can't take effect twice. */
  requestId: string;
  /** The user has asked for the same again. */
  isAwaited?: boolean;
}

interface Options<Data> {
  document: BankDocument<Data, never>;
  signals: readonly (AbortSignal | undefined)[];
  isChange: boolean;
  /** It shares the time of the changes before it. */
  sharesTime: boolean;
}

/** Returns a function that sends the request, and resolves with an error when no usable response has arrived. */
export const createTransmission = <Data>({ document, signals, isChange, sharesTime }: Options<Data>) => {
  const client = getActiveClient();

  return async (sending: Sending, wait?: Wait): Promise<BankResponse<Data> | Error> => {
    const timeLimit = wait && (sharesTime ? wait.since + TIME_LIMIT - phoneTime() : TIME_LIMIT);
    if (timeLimit !== undefined && timeLimit < SHORTEST_TIME) return NOT_SENT;

    const { requestId, variables } = sending;
    const hasBeenLeft = wait?.hasBeenLeft;
    const isAbandoned = () => Boolean(hasBeenLeft?.()) && !sending.isAwaited;
    const answer = await runWithin({ signals }, (signal) =>
      client({ document, variables, headers: { XRequestID: requestId }, signal, timeLimit, isAbandoned }),
    ).catch((error: Error) => error);
    // Also when the user has signed out of it: nobody else will hear of it.
    if (isChange && answer instanceof Error)
      reportUnknownOutcome({ operation: document.__meta__.name, requestId });
    return answer;
  };
};
