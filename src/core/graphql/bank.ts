// Sends queries and changes to the bank. The functions never reject: a failure is an outcome, too. An action
// gets a `Bank` of its own, whose requests count as one wait. Others use one from the end of this file.

import { aftermathOf, type Effect } from '@/core/changes/aftermath';
import type { BankChange, RecordId } from '@/core/changes/change';
import { nameOf, type PaymentName } from '@/core/changes/doubts';
import {
  type ChangeOutcome,
  findEarlier,
  type RequestedChange,
  resultOf,
  sendChange,
  takeTurn,
} from '@/core/changes/sentChanges';
import { reportUnknownOutcome } from '@/core/changes/unknownOutcome';
import { type EarlierChange, sendAwaited, type Wait } from '@/core/changes/waits';
import { phoneTime } from '@/core/clock';
import { emit } from '@/core/events';
import { currentSession } from '@/core/store/session';
import { getState } from '@/core/store/store';
import { noop } from '@/core/values';
import { randomUUID } from '@/platform/cryptography';
import { sendToBank } from './client';
import type { BankDocument } from './document';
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

interface QueryOptions<Data, Variables, Value> extends ResponseOptions<Data, Value> {
  variables?: NoInfer<OwnVariables<Variables>>;
  /** Aborting ends the request and its retries. The outcome is `dropped`. */
  signal?: AbortSignal;
}

export interface ChangeOptions<Data, Variables, Value> extends QueryOptions<Data, Variables, Value> {
  variables: NoInfer<OwnVariables<Variables>>;
  replaced?: RequestedChange['replaced'];
  /** The payments that it enters or makes. If one may have been made already, the user is asked first. */
  pays?: readonly PaymentName[];
  /** Called once it is made, also when the user has left and the caller only gets `dropped`. */
  onMade?: (value: NonNullable<Value>) => unknown;
  /** What a user who has left is told. If not set: `prepared` for a draft or a signing, else `made`. */
  effectOf?: (value: NonNullable<Value>) => Effect;
  /**
   * Looks in the bank's records for what was made in spite of a refusal or a lost answer. False if it isn't there,
   * undefined if they can't be read. A draft is only looked for when it is entered again.
   */
  findMade?: (reader: BankReader) => Promise<NoInfer<NonNullable<Value>> | false | undefined>;
}

/** A `Bank` that can't change anything. */
export type BankReader = Pick<Bank, 'query'>;

/** What sends requests on behalf of an action or of another caller. */
export interface Bank {
  /** The action's wait. Undefined where the user waits for each request by itself. */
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
  /** Counts other work, such as REST requests, as part of what the user waits for. */
  waitFor: <Result>(work: () => Promise<Result>) => Promise<Result>;
  /** Edits a record once the user's earlier changes of it have ended. See `withLatest`. */
  inTurn: <Result>(record: RecordId, edit: () => Promise<Result>) => Promise<Result | Failure>;
}

/** In milliseconds, retries included. An action's requests share it, unless the user decides in between. */
const TIME_LIMIT = 45_000;
/** With less time left, a request isn't sent: most likely its answer would come too late, and be unknown. */
const SHORTEST_TIME = 5000;

/** Returns what sends a request for the current customer, and tells whether its result is still of use. */
const prepare = <Data, Variables, Value>(
  document: BankDocument<Data, Variables>,
  { variables, signal, customerNumber, ...options }: QueryOptions<Data, Variables, Value>,
) => {
  const { keepOnProfileSwitch = customerNumber !== undefined } = options;
  const session = currentSession();
  const profileCustomerNumber = customerNumber ?? selectCustomerNumber(getState());
  const identity = { username: selectUsername(getState()), profileCustomerNumber };
  const sent = { document, variables: withIdentity(document, variables, identity) };

  /** Without a `wait` there is no time limit. `hasOwnTime`: the action's earlier requests don't count. */
  const transmit = async (wait?: Wait, hasOwnTime = false) => {
    const timeLimit = wait && TIME_LIMIT - (hasOwnTime ? 0 : phoneTime() - wait.since);
    if (timeLimit !== undefined && timeLimit < SHORTEST_TIME) return failure('network');
    const requestId = randomUUID();
    const isAbandoned = () => Boolean(wait?.hasBeenLeft()) && !wait?.isJoined;
    const options = { requestId, signals: [signal, session], timeLimit, isAbandoned };
    const answer = await sendToBank({ ...sent, ...options });
    // Also after a sign-out: no screen is left then that could tell the user.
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

/** By what a change is recognised when it is asked for again. Undefined for one that only begins a signing. */
const describeChange = <Data, Variables, Value>(
  { document, means, signs = false, callerEndsDoubts = signs }: BankChange<Data, Variables>,
  { variables, replaced, pays = [], findMade }: ChangeOptions<Data, Variables, Value>,
  { customerNumber, wait }: { customerNumber: string; wait?: Wait },
): RequestedChange | undefined => {
  const meaning = means?.(variables);
  if (!meaning) return undefined;
  const { records, chosen } = meaning;
  return {
    ...meaning,
    records: replaced ? [...records, replaced.draft] : records,
    key: JSON.stringify([document.__meta__.name, customerNumber, [...records, wait?.editedRecord], chosen]),
    name: wait?.name,
    form: wait?.form ?? [],
    replaced,
    pays,
    callerEndsDoubts,
    findMade: findMade && (() => findMade(createBank(undefined, customerNumber))),
  };
};

/** Without a `wait`, each request has its own. With a `customerNumber`, it reads that customer's records. */
export const createBank = (wait?: Wait, customerNumber?: string): Bank => {
  const within = <Result>(send: (wait: Wait) => Promise<Result>) => sendAwaited(send, wait);

  const query: Bank['query'] = (document, options) =>
    within((current) => read(document, { customerNumber, ...options }, current));

  /** Asks the user about an earlier change that may have made the same. False if they don't want it twice. */
  const isWanted = async (requested: RequestedChange) => {
    const earlier = await findEarlier(requested);
    if (!earlier || !wait?.askAgain) return true;
    let result: EarlierChange['result'];
    do {
      result = resultOf(earlier.change);
      if (!(await wait.askAgain({ ...earlier, result }, nameOf(requested)))) return false;
      // While the question was open, it may have been made.
    } while (resultOf(earlier.change) !== result);
    await earlier.forget();
    return true;
  };

  /** Asks about an earlier change, sends or joins this one, looks up a failed one, and notes what to tell who has left. */
  const change = async <Data, Variables, Value>(
    declared: BankChange<Data, Variables>,
    options: ChangeOptions<Data, Variables, Value>,
  ): Promise<ChangeOutcome<NonNullable<Value>>> => {
    type Changed = ChangeOutcome<NonNullable<Value>>;
    const { document, signs = false, touches } = declared;
    const { profileCustomerNumber, transmit, isCancelled, isForAnother } = prepare(document, options);
    if (isCancelled() || wait?.hasBeenLeft()) return failure('dropped');
    const requested = describeChange(declared, options, { customerNumber: profileCustomerNumber, wait });
    const isDraft = requested?.does === 'draft';
    const { effectOf = () => (signs || isDraft ? 'prepared' : 'made'), findMade, onMade } = options;

    const send = async (current: Wait): Promise<Changed> => {
      const answer = await transmit(current, signs);
      const received = readAnswer(answer, { ...options, isChange: true });
      const made = received.ok ? received : await lookUp(received, current);
      return made.ok ? { ...made, effect: effectOf(made.data) } : made;
    };

    const lookUp = async (failed: Failure, current: Wait): Promise<Outcome<NonNullable<Value>>> => {
      if (isDraft || isCancelled()) return failed;
      // Once the user has left, the action's own `Bank` reads nothing: they might hear that a made change failed.
      const reader = createBank(current.hasBeenLeft() ? undefined : wait, profileCustomerNumber);
      const data = await findMade?.(reader);
      return data ? { ok: true, data } : failed;
    };

    if (requested && !(await isWanted(requested))) return failure('dropped');
    const outcome = await within<Changed>(async (current) => {
      for (const event of touches) current.touched.add(event);
      const sendIt = () => send(current);
      const changed = requested ? await sendChange(requested, current, sendIt) : await sendIt();
      if (isCancelled()) return failure('dropped');
      if (changed.ok) await onMade?.(changed.data);
      if (!current.hasBeenLeft() && !isForAnother()) return changed;
      // A refused signing leaves the payment as it was, and another may have confirmed it since.
      const isUnsigned = signs && !changed.ok && changed.error.kind === 'refused';
      // Whoever has asked for the same again hears the outcome there.
      if (!current.isJoined) current.aftermath = isUnsigned ? { kind: 'prepared' } : aftermathOf(changed);
      return failure('dropped');
    });
    if (!wait) for (const event of touches) emit(event);
    return outcome;
  };

  const inTurn: Bank['inTurn'] = async (record, edit) => {
    if (!wait) return edit();
    // This wait counts as a request, or the user couldn't leave while an earlier change has no answer.
    let endWaiting = noop;
    const waiting = within(() => new Promise<void>((resolve) => (endWaiting = resolve)));
    return takeTurn([record], async () => {
      endWaiting();
      await waiting;
      wait.editedRecord = record;
      return wait.hasBeenLeft() ? failure('dropped') : edit();
    });
  };

  return { wait, query, change, waitFor: within, inTurn };
};

/** For requests that the user waits for, but that belong to no action. */
export const directBank = createBank();

/** For requests that nobody waits for, or whose screen shows the wait itself. There is no time limit. */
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
