// Requests to the bank as plain async functions, for flows, loaders and polls. They never reject.
import type { GraphQLFormattedError } from 'graphql';
import { Events, emit } from '@/core/events';
import { type Aftermath, noteChange, sendAwaited } from '@/core/network/waits';
import { currentSession } from '@/core/store/session';
import { getState, type RootState } from '@/core/store/store';
import { randomUUID } from '@/platform/cryptography';
import { captureException } from '@/platform/errorReports';
import { NETWORK_TIMED_OUT } from '@/platform/http';
import { sendChange, whenAnswered } from './changes';
import type { BankDocument } from './document';
import { localizedErrorMessage } from './responseErrors';
import type { BankResponse } from './stages';
import { startsSigning } from './terms';
import { createTransmission } from './transmission';
import { mayHaveArrived } from './transmit';

export type BankError = {
  /**
   * `refused`: the bank responded with errors, or without the result.
   * `network`: no usable response arrived.
   * `unknown`: the same, of a change that the user has made, which may or may not have been applied. They must not be
   * told that it failed.
   * `dropped`: the result is of no use (profile switch, sign-out, abort, double press). Never shown.
   */
  kind: 'refused' | 'network' | 'unknown' | 'dropped';
  /** The bank's localized reason, if it gave one. */
  message?: string;
  graphQLErrors?: readonly GraphQLFormattedError[];
  /** A `network` error that was a time-out. */
  timedOut?: true;
  /** A `network` error of a change that the user has made. They must not be told that it failed. */
  isOutcomeUnknown?: true;
  /** Of a refusal: an earlier try has had no answer, so that the record has to say whether it has been made. */
  isRepeat?: boolean;
};

export type Failure = { ok: false; error: BankError };
export type Outcome<Value> = { ok: true; data: Value } | Failure;

export const isFailure = (value: unknown): value is Failure =>
  typeof value === 'object' && value !== null && 'ok' in value && value.ok === false;

export const failure = (kind: BankError['kind'], message?: string): Failure => ({
  ok: false,
  error: { kind, message },
});

/** An operation's variables without the two that are filled in from the store. */
export type OwnVariables<Variables> = Omit<Variables, 'username' | 'profileCustomerNumber'>;

export interface ResponseOptions<Data, Value> {
  /**
   * Picks the result from the response. `null` and `undefined` are failures, and so is a mutation's `false`.
   * Where those have a meaning, wrap them: `(data) => ({ offer: data.getOffer })`.
   */
  select: (data: Data, graphQLErrors?: readonly GraphQLFormattedError[]) => Value;
  /** Finds a failure inside the result: returns its message, or `true` for one without a message. */
  failureOf?: (value: NonNullable<Value>) => string | boolean | null | undefined;
  /** Accepts a result that arrives together with GraphQL errors, which `select` then receives. */
  allowPartial?: boolean;
  /** Sends this `profileCustomerNumber` instead of the current profile's. Implies `keepOnProfileSwitch`. */
  customerNumber?: string;
  /** For operations about the signed-in person rather than the current profile. */
  keepOnProfileSwitch?: boolean;
}

export interface RequestOptions<Data, Variables, Value> extends ResponseOptions<Data, Value> {
  variables?: NoInfer<OwnVariables<Variables>>;
  /** Aborting ends the request and its retries. The outcome is `dropped`. */
  signal?: AbortSignal;
  /** Remembers what a change has led to, also when the user has left it and gets no answer. */
  onMade?: (value: NonNullable<Value>) => unknown;
  /** What a change has come to, for a user who has left it. By default it has been made. */
  effectOf?: (value: NonNullable<Value>) => 'made' | 'accepted' | 'prepared';
  /** Reads a record that the user's changes by this operation write, and so waits for those on their way. */
  writtenBy?: BankDocument<unknown, never>;
  /** Looks up whether a change has been made, in the time that is left of the wait for that change. */
  looksUpOutcome?: boolean;
  /** Nobody waits for it, or a notice of its own says so: it is retried for as long as that may help. */
  inBackground?: boolean;
}

export const selectUsername = ({ profile }: RootState) => profile.agreements[0]?.username ?? '';
export const selectCustomerNumber = ({ profile }: RootState) => profile.currentProfile.customerNumber;

/** Returns a check for whether the profile has been switched since this call. */
export const watchProfileSwitch = () => {
  const before = selectCustomerNumber(getState());
  return () => selectCustomerNumber(getState()) !== before;
};

type Identity = { username: string; profileCustomerNumber: string };

/** Adds the parts of the identity that the operation declares. */
export const withIdentity = <Data, Variables>(
  { __meta__ }: BankDocument<Data, Variables>,
  variables: object | undefined,
  identity: Identity,
) => {
  const filled: Partial<Identity> = Object.fromEntries(
    Object.entries(identity).filter(([name]) => __meta__.variables.includes(name)),
  );
  return { ...variables, ...filled };
};

const toOutcome = <Data, Value>(
  data: Data | null | undefined,
  graphQLErrors: readonly GraphQLFormattedError[] | undefined,
  { select, failureOf, allowPartial }: ResponseOptions<Data, Value>,
): Outcome<NonNullable<Value>> => {
  const value = data && (!graphQLErrors || allowPartial) ? select(data, graphQLErrors) : undefined;
  if (value === null || value === undefined) {
    return {
      ok: false,
      error: { kind: 'refused', message: localizedErrorMessage(graphQLErrors), graphQLErrors },
    };
  }
  const reason = failureOf?.(value);
  if (reason) return failure('refused', reason === true ? undefined : reason);
  return { ok: true, data: value };
};

/** Reads the answer to a request. */
const conclude = <Data, Variables, Value>(
  answer: BankResponse<Data> | Error,
  { __meta__: { isMutation } }: BankDocument<Data, Variables>,
  options: RequestOptions<Data, Variables, Value>,
): Outcome<NonNullable<Value>> => {
  if (answer instanceof Error) {
    const timedOut = answer.message === NETWORK_TIMED_OUT || undefined;
    const isOutcomeUnknown = (isMutation && !options.inBackground && mayHaveArrived(answer)) || undefined;
    return { ok: false, error: { kind: 'network', timedOut, isOutcomeUnknown } };
  }
  try {
    return toOutcome(answer.data, answer.errors?.length ? answer.errors : undefined, options);
  } catch (error) {
    // A response of the wrong shape has broken `select`.
    captureException(error);
    return failure('refused');
  }
};

/** Call with each outcome once: the bank may have refused over a right that has ended. */
export const noteRefusal = <Result extends Outcome<unknown>>(outcome: Result) => {
  if (!outcome.ok && outcome.error.graphQLErrors) emit(Events.REFUSED);
  return outcome;
};

/** Reads the answer to a request. */
export const readAnswer = <Data, Value>(
  answer: BankResponse<Data> | Error,
  options: ResponseOptions<Data, Value>,
  { isChange = false } = {},
): Outcome<NonNullable<Value>> => {
  if (answer instanceof Error) {
    const timedOut = answer.message === NETWORK_TIMED_OUT || undefined;
    const isOutcomeUnknown = (isChange && mayHaveArrived(answer)) || undefined;
    return {
      ok: false,
      error: { kind: isOutcomeUnknown ? 'unknown' : 'network', timedOut, isOutcomeUnknown },
    };
  }
  try {
    return toOutcome(answer.data, answer.errors?.length ? answer.errors : undefined, options);
  } catch (error) {
    // A response of the wrong shape has broken `select`.
    captureException(error);
    return failure('refused');
  }
};

const aftermathOf = <Data, Variables, Value>(
  outcome: Outcome<NonNullable<Value>>,
  { effectOf }: RequestOptions<Data, Variables, Value>,
): Aftermath => {
  if (outcome.ok) return { kind: effectOf?.(outcome.data) ?? 'made' };
  const { kind, message } = outcome.error;
  return kind === 'refused' ? { kind, reason: message } : { kind: 'unknown' };
};

const request = async <Data, Variables, Value>(
  document: BankDocument<Data, Variables>,
  options: RequestOptions<Data, Variables, Value>,
): Promise<Outcome<NonNullable<Value>>> => {
  const { signal, inBackground = false, customerNumber } = options;
  const { keepOnProfileSwitch = customerNumber !== undefined } = options;
  const session = currentSession();
  const hasSwitchedProfile = watchProfileSwitch();
  const isForAnother = () => !keepOnProfileSwitch && hasSwitchedProfile();
  const currentNumber = selectCustomerNumber(getState());
  const variables = withIdentity(document, options.variables, {
    username: selectUsername(getState()),
    profileCustomerNumber: customerNumber ?? currentNumber,
  });
  const isCancelled = () => signal?.aborted || session.aborted;
  if (isCancelled()) return failure('dropped');

  const { name: operation, isMutation } = document.__meta__;
  const isChange = isMutation && !inBackground;
  const sharesTime = (isChange && !startsSigning(operation)) || options.looksUpOutcome === true;
  const transmit = createTransmission({
    document,
    signals: [signal, session],
    isChange,
    sharesTime,
  });

  if (inBackground) {
    const answer = await transmit({ requestId: randomUUID(), variables });
    return isCancelled() || isForAnother()
      ? failure('dropped')
      : noteRefusal(conclude(answer, document, options));
  }

  return sendAwaited(async (wait) => {
    const { hasBeenLeft } = wait;
    if (isChange) noteChange();
    const judge = (answer: BankResponse<Data> | Error) =>
      aftermathOf(conclude(answer, document, options), options);
    const change = { operation, variables, customerNumber: currentNumber, transmit, judge };
    if (options.writtenBy) await whenAnswered(options.writtenBy.__meta__.name);
    const { answer, isAwaited } = isChange
      ? await sendChange(change, wait)
      : { answer: await transmit({ requestId: randomUUID(), variables }, wait) };
    if (!answer || isCancelled()) return failure('dropped');

    const outcome = noteRefusal(conclude(answer, document, options));
    if (outcome.ok) await options.onMade?.(outcome.data);
    if (!hasBeenLeft() && !isForAnother()) return outcome;
    // Whoever has gone on to something else only hears what has happened.
    if (isChange && !isAwaited) wait.aftermath = aftermathOf(outcome, options);
    return failure('dropped');
  });
};

/** Reads from the bank, always over the network. */
export const queryBank = request;

/** Changes something at the bank, or runs a query that acts as a check. Here `false` is a failure too. */
export const mutateBank = <Data, Variables, Value>(
  document: BankDocument<Data, Variables>,
  options: RequestOptions<Data, Variables, Value>,
) =>
  request(document, {
    ...options,
    failureOf: (value) => options.failureOf?.(value) || value === false,
  });
