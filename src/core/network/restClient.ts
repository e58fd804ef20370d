// The client for the bank's REST endpoints.

import { sendAwaited } from '@/core/changes/waits';
import { getDeviceId, restDefaultHeader, timeZoneOffset } from '@/core/device/device';
import { addBreadcrumb, captureException } from '@/platform/errorReports';
import { platformFetch } from '@/platform/http';
import { sendWithToken } from './sessionToken';

type RequestHeaders = Record<string, string>;

/** The user waits for each request by itself. An action wraps its own in the `waitFor` of its `Bank`. */
const send = (method: string, url: string, extraHeaders: RequestHeaders, body?: unknown) =>
  sendAwaited(async () => {
    const ownHeaders = { timeZoneOffset, deviceId: await getDeviceId() };
    return sendWithToken({ ...restDefaultHeader, ...extraHeaders, ...ownHeaders }, (headers) =>
      platformFetch(url, { method, headers, body: JSON.stringify(body) }),
    );
  });

const orUndefined = (request: Promise<Response>): Promise<Response | undefined> =>
  request.catch(() => undefined);

/** The response, whatever its status; undefined on a network error. */
export const post = (url: string, body: unknown, headers: RequestHeaders = {}) =>
  orUndefined(send('POST', url, headers, body));

export const get = (url: string, headers: RequestHeaders = {}) => orUndefined(send('GET', url, headers));

export const httpDelete = (url: string, headers: RequestHeaders = {}) =>
  orUndefined(send('DELETE', url, headers));

/** A time-out, a rate limit or a server error isn't the bank's answer, whatever the body holds. */
const isTemporary = (status: number) => status === 408 || status === 429 || status >= 500;

/** The JSON with which the bank has answered. Undefined if a gateway has answered in its place, or nobody. */
export const answerOf = async (response: Response | undefined): Promise<unknown> =>
  response && !isTemporary(response.status) ? response.json().catch(() => undefined) : undefined;

// The parser's own message quotes the response body, and would carry it into an error report.
const parse = (text: string): unknown => {
  try {
    return JSON.parse(text);
  } catch {
    throw new Error('The response is not JSON');
  }
};

/** The parsed JSON body, whatever the status; undefined on a network or parse error. */
export const postJson = async (
  url: string,
  body: unknown,
  headers: RequestHeaders = {},
): Promise<unknown> => {
  try {
    return parse(await (await send('POST', url, headers, body)).text());
  } catch {
    return undefined;
  }
};

const reportFailure = (error: unknown) => {
  const message = `getJson exception: ${error instanceof Error ? error.message : error}`;
  captureException(new Error(message));
  addBreadcrumb({ category: 'getJson exception', level: 'warning', message });
  addBreadcrumb({ category: 'getJson exception', level: 'warning', message: 'setting undefined' });
};

/** Like `postJson`, but reports errors. An empty body is an error, so undefined always means failure. */
export const getJson = async (url: string, headers: RequestHeaders = {}): Promise<unknown> => {
  try {
    const body = parse(await (await send('GET', url, headers)).text());
    if (!body) throw new Error('The response is empty');
    return body;
  } catch (error) {
    reportFailure(error);
    return undefined;
  }
};
