// Sends an operation to the bank. Any non-2xx status is an error, whatever the body holds.
import { IBANK_API } from '@/core/network/endpoints';
import { platformFetch } from '@/platform/http';
import { normalize } from './normalize';
import type { Send } from './stages';

/** In milliseconds: the answer to a change is worth waiting for, as long as its user does. */
const LONGEST_CHANGE = 45_000;

export class HttpError extends Error {
  constructor(readonly status: number) {
    super(`Response not successful: Received status code ${status}`);
  }
}

export const sendToBank: Send = async ({ document, variables, headers, signal }) => {
  const { name, text, isMutation, shape } = document.__meta__;
  const response = await platformFetch(IBANK_API, {
    method: 'POST',
    headers: { Accept: 'application/json', 'Content-Type': 'application/json', ...headers },
    body: JSON.stringify({ operationName: name || undefined, variables, query: text }),
    signal,
    timeLimit: isMutation ? LONGEST_CHANGE : undefined,
  });
  if (!response.ok) throw new HttpError(response.status);
  return normalize(await response.json(), shape);
};
