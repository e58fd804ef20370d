// Sends an operation to the bank. Any non-2xx status is an error, whatever the body holds.
import { ApolloLink, Observable, ServerError } from '@apollo/client';
import { print } from '@apollo/client/utilities';
import { IBANK_API } from '@/core/network/endpoints';
import { platformFetch } from '@/platform/http';

const send = async (operation: ApolloLink.Operation, signal: AbortSignal): Promise<ApolloLink.Result> => {
  const { operationName, variables, query } = operation;
  const response = await platformFetch(IBANK_API, {
    method: 'POST',
    headers: {
      Accept: 'application/json',
      'Content-Type': 'application/json',
      ...operation.getContext().headers,
    },
    body: JSON.stringify({ operationName, variables, query: print(query) }),
    signal,
  });
  const bodyText = await response.text();
  if (!response.ok) {
    throw new ServerError(`Response not successful: Received status code ${response.status}`, {
      response,
      bodyText,
    });
  }
  return JSON.parse(bodyText);
};

export const httpLink = new ApolloLink(
  (operation) =>
    new Observable((observer) => {
      const request = new AbortController();
      send(operation, request.signal).then(
        (result) => {
          observer.next(result);
          observer.complete();
        },
        (error) => observer.error(error),
      );
      return () => request.abort();
    }),
);
