// The one road to the bank's REST endpoints.
import { getDeviceId, restDefaultHeader, timeZoneOffset } from '@/core/device/device';
import { addBreadcrumb, captureException } from '@/platform/errorReports';
import { platformFetch } from '@/platform/http';

type RequestHeaders = Record<string, string>;

export const bearer = (token: string) => ({ authorization: `Bearer ${token}` });

const send = async (method: string, url: string, extraHeaders: RequestHeaders, body?: unknown) =>
  platformFetch(url, {
    method,
    headers: { ...restDefaultHeader, ...extraHeaders, timeZoneOffset, deviceId: await getDeviceId() },
    body: JSON.stringify(body),
  });

const orNothing = (request: Promise<Response>): Promise<Response | undefined> =>
  request.catch(() => undefined);

/** The response, whatever its status; nothing when the request could not be made. */
export const post = (url: string, body: unknown, headers: RequestHeaders = {}) =>
  orNothing(send('POST', url, headers, body));

export const get = (url: string, headers: RequestHeaders = {}) => orNothing(send('GET', url, headers));

export const httpDelete = (url: string, headers: RequestHeaders = {}) =>
  orNothing(send('DELETE', url, headers));

// The parser's own message would quote the answer.
const parse = (text: string): unknown => {
  try {
    return JSON.parse(text);
  } catch {
    throw new Error('The answer is not JSON');
  }
};

/** The answer read as JSON, an error's answer like any other; nothing on any failure. */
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

/** As `postJson`, but a failure is reported. An empty answer counts as one: nothing always means failure. */
export const getJson = async (url: string, headers: RequestHeaders = {}): Promise<unknown> => {
  try {
    const answer = parse(await (await send('GET', url, headers)).text());
    if (!answer) throw new Error('The answer is empty');
    return answer;
  } catch (error) {
    reportFailure(error);
    return undefined;
  }
};
