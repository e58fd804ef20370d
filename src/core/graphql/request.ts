// Requests to the bank as plain async functions, for flows, loaders and polls. They never reject.
import {
  CombinedGraphQLErrors,
  type DocumentNode,
  type ErrorLike,
  type OperationVariables,
  type TypedDocumentNode,
} from '@apollo/client';
import type { GraphQLFormattedError } from 'graphql';
import { watchDeadline } from '@/core/network/overdue';
import { reportUnknownOutcome } from '@/core/network/unknownOutcome';
import { currentSession } from '@/core/store/session';
import { getState, type RootState } from '@/core/store/store';
import { runWithin } from '@/platform/abort';
import { captureException } from '@/platform/errorReports';
import { NETWORK_TIMED_OUT } from '@/platform/http';
import { getActiveClient } from './activeClient';
import { identifyRequest } from './requestId';
import { localizedErrorMessage } from './responseErrors';

export type BankError = {
  /**
   * `refused`: the bank responded with errors, or without the result.
   * `network`: no usable response arrived, so a mutation may or may not have been applied.
   * `dropped`: the result is of no use (profile switch, sign-out, abort, double press). Never shown.
   */
  kind: 'refused' | 'network' | 'dropped';
  /** The bank's localized reason, if it gave one. */
  message?: string;
  graphQLErrors?: readonly GraphQLFormattedError[];
  /** A `network` error that was a time-out. */
  timedOut?: true;
  /** A `network` error of a change that the user has made. They must not be told that it failed. */
  isOutcomeUnknown?: true;
};

export type Failure = { ok: false; error: BankError };
export type Outcome<Value> = { ok: true; data: Value } | Failure;

export const failure = (kind: BankError['kind'], message?: string): Failure => ({
  ok: false,
  error: { kind, message },
});

/** A change that may or may not have been made, with the text that says so. */
export const unknownOutcome = (message: string): Failure => ({
  ok: false,
  error: { kind: 'network', message, isOutcomeUnknown: true },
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
  /** Nobody waits for it, or a notice of its own says so: it is retried for as long as that may help. */
  inBackground?: boolean;
}

/** In milliseconds, retries included. */
const TIME_LIMIT = 45_000;

export const selectUsername = ({ profile }: RootState) => profile.agreements[0]?.username ?? '';
export const selectCustomerNumber = ({ profile }: RootState) => profile.currentProfile.customerNumber;

/** Returns a check for whether the profile has been switched since this call. */
export const watchProfileSwitch = () => {
  const before = selectCustomerNumber(getState());
  return () => selectCustomerNumber(getState()) !== before;
};

export const operationOf = ({ definitions }: DocumentNode) =>
  definitions.find((definition) => definition.kind === 'OperationDefinition');

export const nameOf = (document: DocumentNode) => operationOf(document)?.name?.value ?? '';

const isMutation = (document: DocumentNode) => operationOf(document)?.operation === 'mutation';

type Identity = { username: string; profileCustomerNumber: string };

/** Adds the parts of the identity that the operation declares. */
export const withIdentity = (document: DocumentNode, variables: object | undefined, identity: Identity) => {
  const declared = operationOf(document)?.variableDefinitions?.map(({ variable }) => variable.name.value);
  const filled: OperationVariables = Object.fromEntries(
    Object.entries(identity).filter(([name]) => declared?.includes(name)),
  );
  return { ...variables, ...filled };
};

type Response<Data> = { data?: Data | null; error?: ErrorLike };

const send = async <Data>(
  document: DocumentNode,
  variables: OperationVariables,
  { requestId, signal }: { requestId: string; signal: AbortSignal },
): Promise<Response<Data>> => {
  const client = getActiveClient();
  const node: TypedDocumentNode<Data> = document;
  // Without deduplication: a reload after a change must not share a request sent before it.
  const context = { signal, headers: { XRequestID: requestId }, queryDeduplication: false };
  const options = { variables, context, fetchPolicy: 'no-cache', errorPolicy: 'all' } as const;
  return isMutation(document)
    ? client.mutate({ mutation: node, ...options })
    : client.query({ query: node, ...options });
};

const toOutcome = <Data, Value>(
  data: Data | null | undefined,
  graphQLErrors: readonly GraphQLFormattedError[] | undefined,
  { select, failureOf, allowPartial }: ResponseOptions<Data, Value>,
): Outcome<NonNullable<Value>> => {
  const value = data && (!graphQLErrors || allowPartial) ? select(data, graphQLErrors) : undefined;
  if (value === null || value === undefined)
    return {
      ok: false,
      error: { kind: 'refused', message: localizedErrorMessage(graphQLErrors), graphQLErrors },
    };
  const reason = failureOf?.(value);
  if (reason) return failure('refused', reason === true ? undefined : reason);
  return { ok: true, data: value };
};

/** Reads from the bank, always over the network. */
export const queryBank = async <Data, Variables, Value>(
  document: TypedDocumentNode<Data, Variables>,
  options: RequestOptions<Data, Variables, Value>,
): Promise<Outcome<NonNullable<Value>>> => {
  const {
    signal,
    inBackground,
    customerNumber,
    keepOnProfileSwitch = customerNumber !== undefined,
  } = options;
  const session = currentSession();
  const hasSwitchedProfile = watchProfileSwitch();
  const isStale = () => signal?.aborted || session.aborted || (!keepOnProfileSwitch && hasSwitchedProfile());
  const variables = withIdentity(document, options.variables, {
    username: selectUsername(getState()),
    profileCustomerNumber: customerNumber ?? selectCustomerNumber(getState()),
  });
  if (isStale()) return failure('dropped');

  const operation = nameOf(document);
  const isChange = isMutation(document) && !inBackground;
  const request = identifyRequest(
    isChange ? JSON.stringify([operation, selectCustomerNumber(getState()), variables]) : undefined,
  );
  const limits = {
    signals: [signal, session],
    timeLimit: inBackground ? undefined : TIME_LIMIT,
    timeoutMessage: NETWORK_TIMED_OUT,
  };
  const sending = runWithin(limits, (ownSignal) =>
    send<Data>(document, variables, { requestId: request.id, signal: ownSignal }),
  );
  const response = await (inBackground ? sending : watchDeadline(sending)).catch(
    (error: ErrorLike): Response<Data> => ({ error }),
  );
  const { error } = response;
  const hasAnswer = !error || CombinedGraphQLErrors.is(error);
  request.end(hasAnswer);
  // Also when the user has signed out of it: nobody else will hear of it.
  if (isChange && !hasAnswer) reportUnknownOutcome({ operation, requestId: request.id });
  if (isStale()) return failure('dropped');
  if (!hasAnswer) {
    const timedOut = error.message === NETWORK_TIMED_OUT || undefined;
    return { ok: false, error: { kind: 'network', timedOut, isOutcomeUnknown: isChange || undefined } };
  }
  try {
    return toOutcome(response.data, error?.errors, options);
  } catch (error) {
    // A response of the wrong shape has broken `select`.
    captureException(error);
    return failure('refused');
  }
};

/** Changes something at the bank, or runs a query that acts as a check. Here `false` is a failure too. */
export const mutateBank = <Data, Variables, Value>(
  document: TypedDocumentNode<Data, Variables>,
  options: RequestOptions<Data, Variables, Value>,
) =>
  queryBank(document, {
    ...options,
    failureOf: (value) => options.failureOf?.(value) || value === false,
  });
