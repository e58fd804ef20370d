// What a request to the bank carries, and what comes of it.
import type { GraphQLFormattedError } from 'graphql';
import { Events, emit } from '@/core/events';
import type { RootState } from '@/core/store/store';
import { captureException } from '@/platform/errorReports';
import type { BankResponse } from './client';
import type { BankDocument } from './document';

export type BankError = {
  /**
   * `refused`: the bank responded with errors, or without the result.
   * `network`: no usable response arrived.
   * `unknown`: the same, of a change, which may or may not have been made. The user must not be told that it
   * has failed.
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
   * Picks the result from the response. `null` and `undefined` are failures, and so is a change's `false`.
   * Where those have a meaning, wrap them: `(data) => ({ offer: data.getOffer })`. Without `select`, any
   * answer without errors is a success.
   */
  select?: (data: Data, graphQLErrors?: readonly GraphQLFormattedError[]) => Value;
  /** Finds a failure inside the result: returns its message, or `true` for one without a message. */
  failureOf?: (value: NonNullable<Value>) => string | boolean | null | undefined;
  /** For a mutation. `false` is a refusal. With an error beside a result, it may have been made: `unknown`. */
  isChange?: boolean;
  /**
   * Accepts a result with GraphQL errors, which `select` then receives. `useBankQuery` does so by itself: set it
   * to false if the result is signed, or if a missing part would pass for a zero or for something switched off.
   */
  allowPartial?: boolean;
  /** Sends this `profileCustomerNumber` instead of the current profile's. Implies `keepOnProfileSwitch`. */
  customerNumber?: string;
  /** For operations about the signed-in person rather than the current profile. */
  keepOnProfileSwitch?: boolean;
}

export const selectUsername = ({ profile }: RootState) => profile.agreements[0]?.username ?? '';
export const selectCustomerNumber = ({ profile }: RootState) => profile.currentProfile.customerNumber;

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

/** The bank's reason, in the first error, if it gives one: banks write it into either of two fields. */
const localizedErrorMessage = ([first]: readonly GraphQLFormattedError[] = []) =>
  [first && Reflect.get(first, 'localizedMessage'), first?.message].find(
    (text): text is string => typeof text === 'string' && text !== '',
  );

const toOutcome = <Data, Value>(
  { data, errors }: BankResponse<Data>,
  { select, failureOf, allowPartial, isChange }: ResponseOptions<Data, Value>,
): Outcome<NonNullable<Value>> => {
  const graphQLErrors = errors?.length ? errors : undefined;
  // The cast is sound: without `select`, no caller reads the data.
  const pick = select ?? ((all) => all as unknown as Value);
  const hasAnyResult = Object.values(data ?? {}).some(Boolean);
  const value =
    data && (!graphQLErrors || (allowPartial && hasAnyResult)) ? pick(data, graphQLErrors) : undefined;
  if (value === null || value === undefined || (isChange && value === false)) {
    if (isChange && graphQLErrors && hasAnyResult) return failure('unknown');
    const message = localizedErrorMessage(graphQLErrors);
    return { ok: false, error: { kind: 'refused', message, graphQLErrors } };
  }
  const reason = failureOf?.(value);
  if (reason) return failure('refused', reason === true ? undefined : reason);
  return { ok: true, data: value };
};

/** Call only once for each answer: a refusal starts a check of whether the user has lost a right. */
export const readAnswer = <Data, Value>(
  answer: BankResponse<Data> | Failure,
  options: ResponseOptions<Data, Value>,
): Outcome<NonNullable<Value>> => {
  if ('ok' in answer) return answer;
  try {
    const outcome = toOutcome(answer, options);
    if (!outcome.ok && outcome.error.graphQLErrors) emit(Events.REFUSED);
    return outcome;
  } catch (error) {
    // A response of the wrong shape has broken `select`.
    captureException(error);
    return failure(options.isChange ? 'unknown' : 'refused');
  }
};
