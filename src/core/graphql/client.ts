// Sends a GraphQL request to the bank: adds its headers, retries after a lost connection, reports errors.
import type { GraphQLFormattedError } from 'graphql';
import { getConfiguration } from '@/core/configuration/configurationRecord';
import { expoVersion, getDeviceId, timeZoneOffset } from '@/core/device/device';
import { Events, emitAndWait } from '@/core/events';
import { developmentFeatures, IBANK_API } from '@/core/network/endpoints';
import { readAuthorization } from '@/core/network/sessionToken';
import { getState } from '@/core/store/store';
import { currentLanguage } from '@/core/translator';
import { omitTypename } from '@/core/values';
import { wait } from '@/core/wait';
import { runWithin } from '@/platform/abort';
import { nativeVersion } from '@/platform/application';
import { model, osVersion } from '@/platform/device';
import { addBreadcrumb, captureMessage } from '@/platform/errorReports';
import { isNetworkFailure, NETWORK_TIMED_OUT, platformFetch } from '@/platform/http';
import { manifest } from '@/platform/manifest';
import type { BankDocument } from './document';
import { normalize } from './normalize';
import type { Failure } from './request';
import { retriedOperations, unreportedRetryOperations } from './retryList';

export type BankResponse<Data> = { data?: Data | null; errors?: readonly GraphQLFormattedError[] };

interface Operation<Data> {
  document: BankDocument<Data, never>;
  variables: object;
  /** The same for all retries, by which the bank recognises them. */
  requestId: string;
  /** If any of them aborts, the caller has gone: the request ends, and is neither retried nor reported. */
  signals: readonly (AbortSignal | undefined)[];
  /** In milliseconds, retries included. */
  timeLimit?: number;
  /** Whether nobody waits for it any more. Then it isn't retried. */
  isAbandoned?: () => boolean;
}

/** `attempts` includes the first request. Delays are in milliseconds. */
const GraphQLRetryPolicy = { attempts: 10, firstDelay: 1000, longestDelay: 10_000 };
const delayAfter = (attempt: number) =>
  Math.min(GraphQLRetryPolicy.firstDelay * 2 ** (attempt - 1), GraphQLRetryPolicy.longestDelay);

const REFUSED_TOKEN = 401;
/** In milliseconds, where the caller sets no limit. On a very slow line, a signing still hears its status. */
const LONGEST_READ = 45_000;

const isRetried = (name: string, error: Error) => {
  if (!isNetworkFailure(error)) return false;
  const isListed = retriedOperations.has(name);
  if (!isListed && !unreportedRetryOperations.has(name))
    // Monitoring may look for this text. The list is in `retryList.ts`.
    captureMessage(
      `Didn't retry failed network request @ ${name} - add to retry list @ providers/AuthenticatedApolloProvider if needed`,
      'error',
    );
  return isListed;
};

/** Returns a `Failure` only if no usable response arrives. GraphQL errors are part of a response. */
export const sendToBank = async <Data>({
  document,
  variables,
  requestId,
  signals,
  timeLimit,
  isAbandoned,
}: Operation<Data>): Promise<BankResponse<Data> | Failure> => {
  const deviceId = await getDeviceId();
  const { debugId } = getState().misc;
  const device = { expoVersion, nativeVersion, deviceId, 'device-os-type': 'android' };
  const { name, text, isMutation, shape } = document.__meta__;
  const trace = (link: string, level?: 'info') =>
    addBreadcrumb({ category: 'Apollo', message: `Apollo client @ ${link} - ${name}`, level });
  const report = (message: string, level?: 'info' | 'error') =>
    captureMessage(message, level, { ...device, XRequestID: requestId, requestName: name });

  trace('authLink');
  // Without `__typename`, records from responses can be used as input.
  const input = JSON.parse(JSON.stringify(variables), omitTypename);
  const body = JSON.stringify({ operationName: name || undefined, variables: input, query: text });
  let headers: Record<string, string> = {
    Accept: 'application/json',
    'Content-Type': 'application/json',
    timeZoneOffset,
    expoversion: expoVersion,
    nativeVersion: manifest.runtimeVersion,
    deviceId,
    language: currentLanguage(),
    device: model,
    operationSystem: osVersion,
    'device-os-type': 'android',
    ProfileCustomerNumber: getConfiguration().currentProfileCustomerNumber,
    // Identifies this run in a development back end's logs.
    ...(developmentFeatures && debugId && { logWholeRequest: 'true', debugId }),
    ...(name && { QueryName: name }),
    XRequestID: requestId,
    ...readAuthorization(),
  };

  const post = async (signal: AbortSignal) => {
    for (let attempt = 1; ; attempt++) {
      // The usual limit of 30 seconds would give up on an answer that the user still waits for.
      const options = { method: 'POST', headers, body, signal, timeLimit: timeLimit ?? LONGEST_READ };
      const answer = await platformFetch(IBANK_API, options).catch((error: Error) => error);
      const isLost = answer instanceof Error;
      if (!isLost && answer.ok) return normalize<never>(await answer.json(), shape);
      // The body doesn't count: a gateway may have written it in the bank's place.
      const error = isLost ? answer : new Error(`Received status code ${answer.status}`);
      if (signal.aborted || attempt === GraphQLRetryPolicy.attempts) throw error;

      trace('retryLink');
      if (!isLost && answer.status === REFUSED_TOKEN) {
        await emitAndWait(Events.TOKEN_REFUSED);
        headers = { ...headers, ...readAuthorization() };
      } else if (!isRetried(name, error)) throw error;
      await wait(delayAfter(attempt));
      if (signal.aborted || isAbandoned?.()) throw error;
    }
  };

  try {
    const limits = { signals, timeLimit, timeoutMessage: NETWORK_TIMED_OUT };
    const response = await runWithin(limits, post);
    if (response.errors) trace('errorLink', 'info');
    for (const { message, extensions } of response.errors ?? [])
      report(message, extensions?.classification === 'ValidationError' ? 'info' : 'error');
    return response;
  } catch (error) {
    if (!signals.some((signal) => signal?.aborted)) {
      trace('errorLink', 'info');
      report(`Network error in ${name}`);
    }
    const timedOut = (error instanceof Error && error.message === NETWORK_TIMED_OUT) || undefined;
    return { ok: false, error: { kind: isMutation ? 'unknown' : 'network', timedOut } };
  }
};
