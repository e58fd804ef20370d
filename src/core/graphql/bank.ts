// Requests to the bank as plain async functions, which never reject. Whoever makes them is handed a `Bank`: an action's,
// whose requests belong to its wait, or one of the two at the end of this file.
import { emit } from '@/core/events';
import { type Aftermath, sendAwaited, type Wait } from '@/core/network/waits';
import { currentSession } from '@/core/store/session';
import { getState } from '@/core/store/store';
import { deepEqual } from '@/core/values';
import { type BankChange, toIds } from './change';
import type { BankDocument } from './document';
import {
  type BankError,
  type Failure,
  failure,
  noteRefusal,
  type Outcome,
  type OwnVariables,
  type ResponseOptions,
  readAnswer,
  selectCustomerNumber,
  selectUsername,
  watchProfileSwitch,
  withIdentity,
} from './request';
import { transmit } from './transmit';
import {
  type Answer,
  findEarlier,
  findLostDraft,
  isReplaced,
  joinConclusion,
  type PaymentName,
  type Request,
  sendChange,
  takeTurn,
} from './unanswered';

interface QueryOptions<Data, Variables, Value> extends ResponseOptions<Data, Value> {
  variables?: NoInfer<OwnVariables<Variables>>;
  /** Aborting ends the request and its retries. The outcome is `dropped`. */
  signal?: AbortSignal;
}

/** Without `select`, any answer without errors is a success. */
type ChangeResponseOptions<Data, Value> = Omit<ResponseOptions<Data, Value>, 'select'> &
  Partial<Pick<ResponseOptions<Data, Value>, 'select'>>;

export interface ChangeOptions<Data, Variables, Value> extends ChangeResponseOptions<Data, Value> {
  variables: NoInfer<OwnVariables<Variables>>;
  /** Aborting ends the request and its retries. The outcome is `dropped`. */
  signal?: AbortSignal;
  /** The id of the draft whose place the new one takes. */
  inPlaceOf?: string;
  /** The payments that it enters or makes. One that may have been made already is asked about by name. */
  pays?: readonly PaymentName[];
  /** Remembers what it has led to, also when the user has left it and gets no answer. */
  onMade?: (value: NonNullable<Value>) => unknown;
  /** What it has come to, for a user who has left it, where that isn't always the same. */
  effectOf?: (value: NonNullable<Value>) => 'made' | 'accepted' | 'prepared';
  /** Finds the draft that an earlier try has made without an answer. `since`: when that was sent. */
  findDraft?: (since: number) => Promise<Outcome<{ draft: NonNullable<Value> | undefined }>>;
  /** What to send once the user's own earlier change has replaced the version that the variables name. */
  renew?: (bank: Bank) => Promise<Outcome<NoInfer<OwnVariables<Variables>>>>;
  /**
   * What the record says after a refusal or without an answer: the change, or an earlier try, may have been made all the
   * same.
   */
  findMade?: (bank: Bank) => Promise<NonNullable<Value> | undefined>;
}

/** `isConcluded`: the user had asked for this draft before, and it has been concluded meanwhile. Only what follows is left. */
type Changed<Value> = { ok: true; data: Value; isConcluded?: true } | { ok: false; error: BankError };

/** The bank, on behalf of whoever asks. */
export interface Bank {
  /** Undefined where each request is a wait of its own. */
  wait?: Wait;
  /** Reads, always over the network. */
  query: <Data, Variables, Value>(
    document: BankDocument<Data, Variables>,
    options: QueryOptions<Data, Variables, Value>,
  ) => Promise<Outcome<NonNullable<Value>>>;
  /** Runs a query that answers "no" with `false`. */
  check: Bank['query'];
  change: <Data, Variables, Value>(
    change: BankChange<Data, Variables>,
    options: ChangeOptions<Data, Variables, Value>,
  ) => Promise<Changed<NonNullable<Value>>>;
  /** Has the user wait for other work with the bank, such as REST requests. */
  waitFor: <Result>(work: () => Promise<Result>) => Promise<Result>;
  /** Edits a record, by its id, once the user's other changes of it have ended. Later ones wait. */
  inTurn: <Result>(record: string, edit: () => Promise<Result>) => Promise<Result | Failure>;
}

/** What a request is sent with, and whether its result is still of use. */
const prepare = <Data, Variables>(
  document: BankDocument<Data, Variables>,
  {
    variables,
    signal,
    customerNumber,
    ...options
  }: Omit<QueryOptions<Data, Variables, unknown>, 'select' | 'failureOf'>,
) => {
  const { keepOnProfileSwitch = customerNumber !== undefined } = options;
  const session = currentSession();
  const hasSwitchedProfile = watchProfileSwitch();
  const profileCustomerNumber = customerNumber ?? selectCustomerNumber(getState());
  const identity = { username: selectUsername(getState()), profileCustomerNumber };
  return {
    profileCustomerNumber,
    sent: { document, variables: withIdentity(document, variables, identity), signals: [signal, session] },
    isCancelled: () => Boolean(signal?.aborted || session.aborted),
    isForAnother: () => !keepOnProfileSwitch && hasSwitchedProfile(),
  };
};

const refusingFalse = <Data, Value>(
  options: ChangeResponseOptions<Data, Value>,
): ResponseOptions<Data, Value> => ({
  // The cast is sound: nobody has said what to read of it, so nobody does.
  select: (data) => data as unknown as Value,
  ...options,
  failureOf: (value) => options.failureOf?.(value) || (value as unknown) === false,
});

/** `wait` is undefined where each request is a wait of its own. `customerNumber`: whose records it reads in any profile. */
export const createBank = (wait?: Wait, customerNumber?: string): Bank => {
  const within = <Result>(send: (wait: Wait) => Promise<Result>) => sendAwaited(send, wait);

  const query = async <Data, Variables, Value>(
    document: BankDocument<Data, Variables>,
    options: QueryOptions<Data, Variables, Value>,
  ): Promise<Outcome<NonNullable<Value>>> => {
    const { sent, isCancelled, isForAnother } = prepare(document, { customerNumber, ...options });
    if (isCancelled() || wait?.isAbandoned) return failure('dropped');
    return within(async (current) => {
      const { hasBeenLeft } = current;
      const answer = await transmit({ ...sent, wait: current });
      if (isCancelled() || isForAnother() || hasBeenLeft()) return failure('dropped');
      return noteRefusal(readAnswer(answer, options));
    });
  };

  /** Whether the user wants what may have been made already. */
  const isWanted = async (request: Request): Promise<boolean> => {
    const earlier = findEarlier(request);
    if (!earlier || !wait?.askAgain) return true;
    if (!(await wait.askAgain(earlier))) return false;
    earlier.forget();
    return isWanted(request);
  };

  /** The answer to the same draft, asked for before, once that has been concluded. Undefined if it isn't. */
  const awaitConclusion = async <Data>(request: Request) => {
    const conclusion = joinConclusion<Data>(request);
    return (
      conclusion &&
      within(async (current) => {
        const { hasBeenLeft } = current;
        const { aftermath, draft } = await conclusion;
        if (hasBeenLeft()) current.aftermath = aftermath;
        return draft;
      })
    );
  };

  const change = async <Data, Variables, Value>(
    declared: BankChange<Data, Variables>,
    options: ChangeOptions<Data, Variables, Value>,
  ): Promise<Changed<NonNullable<Value>>> => {
    const { document, draftOf, signs = false, isDecidedLater, touches } = declared;
    const { inPlaceOf, pays = [], onMade, findDraft, renew, findMade } = options;
    const { profileCustomerNumber, sent, isCancelled, isForAnother } = prepare(document, options);
    const isOver = () => isCancelled() || Boolean(wait?.isAbandoned);
    if (isOver()) return failure('dropped');

    const meaning = declared.means(options.variables);
    const request: Request | undefined = meaning && {
      operation: document.__meta__.name,
      customerNumber: profileCustomerNumber,
      meaning: { ...meaning, records: [...meaning.records, ...toIds([inPlaceOf])] },
      pays,
      isSigned: signs,
      isDecidedLater,
    };
    const { effectOf = () => (signs || meaning?.does === 'draft' ? 'prepared' : 'made') } = options;
    const read = (answer: Answer<Data>) => readAnswer(answer, refusingFalse(options), { isChange: true });
    const toAftermath = (outcome: Outcome<NonNullable<Value>>): Aftermath => {
      if (outcome.ok) return { kind: effectOf(outcome.data) };
      const { kind, message } = outcome.error;
      // What couldn't be sent any more isn't done, either.
      return kind === 'unknown' ? { kind } : { kind: 'refused', reason: message };
    };

    if (request) {
      // Alike payments are asked about, whether the first is on its way or lost.
      const concluded = pays.length === 0 ? await awaitConclusion<Data>(request) : undefined;
      const outcome = concluded && read(concluded);
      if (isOver() || isForAnother()) return failure('dropped');
      if (outcome?.ok) return { ...outcome, isConcluded: true };
      if (!(await isWanted(request))) return failure('dropped');
      const lost = findLostDraft(request);
      const found = lost && (await findDraft?.(lost.sentAt));
      if (found && !found.ok) return found;
      if (found?.data.draft) {
        // Whoever enters the same once more wants a second one.
        lost?.forget();
        await onMade?.(found.data.draft);
        return { ok: true, data: found.data.draft };
      }
    }

    const outcome = await within<Outcome<NonNullable<Value>>>(async (current) => {
      const { hasBeenLeft } = current;
      // Whoever has left wants to hear what is true, too.
      const lateReader = createBank(undefined, profileCustomerNumber);
      const reader = () => (hasBeenLeft() ? lateReader : self);
      current.hasOnlyRead = false;
      for (const event of touches) current.touched.add(event);
      const send = async (isAwaited?: () => boolean) => {
        const renewed = (await isReplaced(meaning?.version)) ? await renew?.(reader()) : undefined;
        const variables = { ...sent.variables, ...(renewed?.ok && renewed.data) };
        const request = { ...sent, variables, wait: current, hasOwnTime: signs, isAwaited };
        const answer = await transmit(request);
        if (!meaning?.isUrgent || answer instanceof Error || read(answer).ok) return answer;
        const latest = await renew?.(reader());
        const isOutdated = latest?.ok && !deepEqual({ ...variables, ...latest.data }, variables);
        return isOutdated ? transmit({ ...request, variables: { ...variables, ...latest.data } }) : answer;
      };
      const { answer, isAwaited } = request
        ? await sendChange(request, current, {
            transmit: send,
            judge: (received: Answer<Data>) => toAftermath(read(received)),
            hasBeenMade: async () => (await findMade?.(lateReader)) !== undefined,
            draftOf,
          })
        : { answer: await send(), isAwaited: false };
      if (isCancelled()) return failure('dropped');
      const received = noteRefusal(read(answer));
      const found = received.ok ? undefined : await findMade?.(reader());
      const made = found === undefined ? received : { ok: true as const, data: found };
      if (made.ok) await onMade?.(made.data);
      if (!hasBeenLeft() && !isForAnother()) return made;
      // Whoever has gone on to something else only hears what has happened.
      if (!isAwaited) current.aftermath = toAftermath(made);
      return failure('dropped');
    });
    if (!wait) for (const event of touches) emit(event);
    return outcome;
  };

  const inTurn: Bank['inTurn'] = async (record, edit) => {
    if (!wait) return edit();
    const endTurn = await within(() => takeTurn(record, wait));
    const result = wait.isAbandoned ? Promise.resolve(failure('dropped')) : edit();
    return result.finally(endTurn);
  };

  const self: Bank = {
    wait,
    query,
    check: (document, options) => query(document, refusingFalse(options)),
    change,
    waitFor: within,
    inTurn,
  };
  return self;
};

/** For requests that belong to no action, and whose user waits for them all the same. */
export const directBank = createBank();

/** For what nobody waits for, or a notice of its own says so: it is repeated for as long as that may help. */
export const backgroundBank: Bank = {
  query: async (document, options) => {
    const { sent, isCancelled, isForAnother } = prepare(document, options);
    if (isCancelled()) return failure('dropped');
    const answer = await transmit(sent);
    if (isCancelled() || isForAnother()) return failure('dropped');
    return noteRefusal(readAnswer(answer, options));
  },
  change: async ({ document, touches }, options) => {
    const outcome = await backgroundBank.query(document, refusingFalse(options));
    for (const event of touches) emit(event);
    return outcome;
  },
  check: (document, options) => backgroundBank.query(document, refusingFalse(options)),
  waitFor: (work) => work(),
  inTurn: (_, edit) => edit(),
};
