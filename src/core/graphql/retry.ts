// Retries an operation after a network error or a 401 response.

import { ApolloLink, type ErrorLike, ServerError } from '@apollo/client';
import { retry } from 'rxjs';
import { wait } from '@/core/wait';
import { addBreadcrumb, captureMessage } from '@/platform/errorReports';
import { NETWORK_FAILED, NETWORK_TIMED_OUT } from '@/platform/http';
import { readAuthorization } from './authorization';
import { versionHeaders } from './headers';
import { retriedOperations, unreportedRetryOperations } from './retryList';

/** `attempts` includes the first request. Delays are in milliseconds. */
const GraphQLRetryPolicy = { attempts: 10, firstDelay: 1000, longestDelay: 10_000 };

const delayBefore = (retryNumber: number) =>
  Math.min(GraphQLRetryPolicy.firstDelay * 2 ** (retryNumber - 1), GraphQLRetryPolicy.longestDelay);

const isNetworkFailure = ({ message }: ErrorLike) =>
  message === NETWORK_FAILED || message === NETWORK_TIMED_OUT;

const reportUnretried = (operationName: string | undefined) =>
  captureMessage(
    `Didn't retry failed network request @ ${operationName} - add to retry list @ providers/AuthenticatedApolloProvider if needed`,
    'error',
  );

export const createRetryLink = (deviceId: string) =>
  new ApolloLink((operation, forward) => {
    const { operationName = '' } = operation;

    const shouldRetry = async (error: ErrorLike) => {
      addBreadcrumb({ category: 'Apollo', message: `Apollo client @ retryLink - ${operationName}` });
      if (isNetworkFailure(error)) {
        if (retriedOperations.has(operationName)) return true;
        if (!unreportedRetryOperations.has(operationName)) reportUnretried(operationName);
      }
      if (!ServerError.is(error) || error.statusCode !== 401) return false;
      const authorization = await readAuthorization();
      if (authorization) {
        operation.setContext(({ headers }) => ({
          headers: { ...headers, ...versionHeaders(deviceId), ...authorization },
        }));
      }
      return true;
    };

    const waitForRetry = async (error: ErrorLike, retryNumber: number) => {
      if (!(await shouldRetry(error))) throw error;
      await wait(delayBefore(retryNumber));
    };

    return forward(operation).pipe(retry({ count: GraphQLRetryPolicy.attempts - 1, delay: waitForRetry }));
  });
