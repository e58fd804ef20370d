// Requests to the bank as plain async functions, which never reject. Whoever makes them is handed a `Bank`: an action's,
// whose requests belong to its wait, or one of the two at the end of this file.
import { phoneTime } from '@/core/clock';
import { emit } from '@/core/events';
import { reportUnknownOutcome } from '@/core/network/unknownOutcome';
import { type Aftermath, sendAwaited, type Wait } from '@/core/network/waits';
import { currentSession } from '@/core/store/session';
import { getState } from '@/core/store/store';
import { noop } from '@/core/values';
import { randomUUID } from '@/platform/cryptography';
import type { BankChange, RecordId } from './change';
import { sendToBank } from './client';
import type { BankDocument } from './document';
import { findEarlier, type PaymentName } from './doubts';
import {
  type Failure,
  failure,
  type Outcome,
  type OwnVariables,
  type ResponseOptions,
  readAnswer,
  selectCustomerNumber,
  selectUsername,
  withIdentity,
} from './request';
import { type ChangeOutcome, type Replaced, type RequestedChange, sendChange, takeTurn } from './sentChanges';

interface QueryOptions<Data, Variables, Value> extends ResponseOptions<Data, Value> {
  variables?: NoInfer<OwnVariables<Variables>>;
  /** Aborting ends the request and its retries. The outcome is `dropped`. */
  signal?: AbortSignal;
}

export interface ChangeOptions<Data, Variables, Value> extends QueryOptions<Data, Variables, Value> {
  variables: NoInfer<OwnVariables<Variables>>;
  replaced?: Replaced;
  /** The payments that it enters or makes. One that may have been made already is asked about by name. */
  pays?: readonly PaymentName[];
  /** Remembers what it has led to, also when the user has left it and gets no answer. */
  onMade?: (value: NonNullable<Value>) => unknown;
  /** What it has come to, for a user who has left it, where that isn't always the same. */
  effectOf?: (value: NonNullable<Value>) => 'made' | 'accepted' | 'prepared';
  /**
   * What the record says after a refusal or without an answer, since the change, or an earlier try, may have been made all
   * the same. False if not, undefined if it can't be read. A draft is looked up before it is entered again.
   */
  findMade?: (reader: BankReader) => Promise<NoInfer<NonNullable<Value>> | false | undefined>;
}

/** For whoever only looks something up. */
export type BankReader = Pick<Bank, 'query'>;

/** The bank, on behalf of whoever asks. */
export interface Bank {
  /** Undefined where each request is a wait of its own. */
  wait?: Wait;
  /** Reads, always over the network. */
  query: <Data, Variables, Value>(
    document: BankDocument<Data, Variables>,
    options: QueryOptions<Data, Variables, Value>,
  ) => Promise<Outcome<NonNullable<Value>>>;
  change: <Data, Variables, Value>(
    change: BankChange<Data, Variables>,
    options: ChangeOptions<Data, Variables, Value>,
  ) => Promise<ChangeOutcome<NonNullable<Value>>>;
  /** Has the user wait for other work with the bank, such as REST requests. */
  waitFor: <Result>(work: () => Promise<Result>) => Promise<Result>;
  /** Edits a record once the user's other changes of it have ended. Later ones wait. See `withLatest`. */
  inTurn: <Result>(record: RecordId, edit: () => Promise<Result>) => Promise<Result | Failure>;
}

/** In milliseconds, retries included. The requests that one wait of the user consists of share it. */
const TIME_LIMIT = 45_000;
/** With less, a request isn't sent: the outcome of a change would most likely stay unknown. */
const SHORTEST_TIME = 5000;

/** What a request is sent with, and whether its result is still of use. */
const prepare = <Data, Variables, Value>(
  document: BankDocument<Data, Variables>,
  { variables, signal, customerNumber, ...options }: QueryOptions<Data, Variables, Value>,
) => {
  const { keepOnProfileSwitch = customerNumber !== undefined } = options;
  const session = currentSession();
  const profileCustomerNumber = customerNumber ?? selectCustomerNumber(getState());
  const identity = { username: selectUsername(getState()), profileCustomerNumber };
  const sent = { document, variables: withIdentity(document, variables, identity) };

  /** Without a `wait`, it is repeated for as long as that may help. A signing has a time of its own. */
  const transmit = async (wait?: Wait, hasOwnTime = false) => {
    const timeLimit = wait && TIME_LIMIT - (hasOwnTime ? 0 : phoneTime() - wait.since);
    if (timeLimit !== undefined && timeLimit < SHORTEST_TIME) return failure('network');
    const requestId = randomUUID();
    const isAbandoned = () => Boolean(wait?.hasBeenLeft()) && !wait?.isJoined;
    const options = { requestId, signals: [signal, session], timeLimit, isAbandoned };
    const answer = await sendToBank({ ...sent, ...options });
    // Also when the user has signed out of it: nobody else will hear of it.
    if (wait && 'error' in answer && answer.error.kind === 'unknown')
      reportUnknownOutcome({ operation: document.__meta__.name, requestId });
    return answer;
  };

  return {
    profileCustomerNumber,
    transmit,
    isCancelled: () => Boolean(signal?.aborted || session.aborted),
    isForAnother: () => !keepOnProfileSwitch && selectCustomerNumber(getState()) !== profileCustomerNumber,
  };
};

const read = async <Data, Variables, Value>(
  document: BankDocument<Data, Variables>,
  options: QueryOptions<Data, Variables, Value>,
  wait?: Wait,
): Promise<Outcome<NonNullable<Value>>> => {
  const { transmit, isCancelled, isForAnother } = prepare(document, options);
  if (isCancelled() || wait?.hasBeenLeft()) return failure('dropped');
  const answer = await transmit(wait);
  if (isCancelled() || isForAnother() || wait?.hasBeenLeft()) return failure('dropped');
  return readAnswer(answer, options);
};

/** For a user who has left the change. */
export const aftermathOf = (changed: ChangeOutcome<unknown>): Aftermath => {
  if (changed.ok) return { kind: changed.effect ?? 'made' };
  const { kind, message } = changed.error;
  // What couldn't be sent any more isn't done, either.
  return kind === 'unknown' ? { kind } : { kind: 'refused', reason: message };
};

/** `wait` is undefined where each request is a wait of its own. `customerNumber`: whose records it reads in any profile. */
export const createBank = (wait?: Wait, customerNumber?: string): Bank => {
  const within = <Result>(send: (wait: Wait) => Promise<Result>) => sendAwaited(send, wait);

  const query: Bank['query'] = (document, options) =>
    within((current) => read(document, { customerNumber, ...options }, current));

  /** Whether the user wants what may have been made already. */
  const isWanted = async (requested: RequestedChange): Promise<boolean> => {
    const earlier = await findEarlier(requested);
    if (!earlier || !wait?.askAgain) return true;
    if (!(await wait.askAgain(earlier))) return false;
    await earlier.forget();
    return isWanted(requested);
  };

  const change = async <Data, Variables, Value>(
    declared: BankChange<Data, Variables>,
    options: ChangeOptions<Data, Variables, Value>,
  ): Promise<ChangeOutcome<NonNullable<Value>>> => {
    const { document, means, draftOf, signs = false, isDecidedLater = signs, touches } = declared;
    const { replaced, pays = [], onMade, findMade } = options;
    const { profileCustomerNumber, transmit, isCancelled, isForAnother } = prepare(document, options);
    if (isCancelled() || wait?.hasBeenLeft()) return failure('dropped');

    const meaning = means?.(options.variables);
    const isDraft = meaning?.does === 'draft';
    const { effectOf = () => (signs || isDraft ? 'prepared' : 'made') } = options;
    const lateReader = createBank(undefined, profileCustomerNumber);
    const requested: RequestedChange | undefined = meaning && {
      ...meaning,
      records: replaced ? [...meaning.records, replaced.draft] : meaning.records,
      replaced,
      key: JSON.stringify([
        document.__meta__.name,
        profileCustomerNumber,
        [...meaning.records, wait?.editedRecord],
        meaning.chosen,
      ]),
      pays,
      isDecidedLater,
      findMade: findMade && (() => findMade(lateReader)),
    };
    if (requested && !(await isWanted(requested))) return failure('dropped');

    const outcome = await within<ChangeOutcome<NonNullable<Value>>>(async (current) => {
      current.hasOnlyRead = false;
      for (const event of touches) current.touched.add(event);
      const send = async (): Promise<ChangeOutcome<NonNullable<Value>>> => {
        const answer = await transmit(current, signs);
        const received = readAnswer(answer, { ...options, isChange: true });
        // Whoever has left wants to hear what is true, too.
        const reader = current.hasBeenLeft() ? lateReader : createBank(wait, profileCustomerNumber);
        const found = received.ok || isDraft || isCancelled() ? undefined : await findMade?.(reader);
        const outcome = found ? { ok: true as const, data: found } : received;
        if (!outcome.ok) return outcome;
        const draft = 'data' in answer && answer.data ? draftOf?.(answer.data) : undefined;
        return { ...outcome, effect: effectOf(outcome.data), draft };
      };
      const made = requested ? await sendChange(requested, current, send) : await send();
      if (isCancelled()) return failure('dropped');
      if (made.ok) await onMade?.(made.data);
      if (!current.hasBeenLeft() && !isForAnother()) return made;
      // Whoever has gone on to something else only hears what has happened, unless they wait for it there.
      if (!current.isJoined) current.aftermath = aftermathOf(made);
      return failure('dropped');
    });
    if (!wait) for (const event of touches) emit(event);
    return outcome;
  };

  const inTurn: Bank['inTurn'] = async (record, edit) => {
    if (!wait) return edit();
    let begin = noop;
    const waiting = within(() => new Promise<void>((resolve) => (begin = resolve)));
    return takeTurn([record], async () => {
      begin();
      await waiting;
      wait.editedRecord = record;
      return wait.hasBeenLeft() ? failure('dropped') : edit();
    });
  };

  return { wait, query, change, waitFor: within, inTurn };
};

/** For requests that belong to no action, and whose user waits for them all the same. */
export const directBank = createBank();

/** For what nobody waits for, or a notice of its own says so: it is repeated for as long as that may help. */
export const backgroundBank: Bank = {
  ...directBank,
  query: read,
  change: async ({ document, touches }, options) => {
    const outcome = await read(document, { ...options, isChange: true });
    for (const event of touches) emit(event);
    return outcome;
  },
  waitFor: (work) => work(),
};
