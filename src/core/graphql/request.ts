// What a request to the bank carries, and what comes of it.
import type { GraphQLFormattedError } from 'graphql';
import { Events, emit } from '@/core/events';
import { getState, type RootState } from '@/core/store/store';
import { captureException } from '@/platform/errorReports';
import { NETWORK_TIMED_OUT } from '@/platform/http';
import type { BankDocument } from './document';
import { localizedErrorMessage } from './responseErrors';
import type { BankResponse } from './stages';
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
    return {
      ok: false,
      error: { kind: isChange && mayHaveArrived(answer) ? 'unknown' : 'network', timedOut },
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
