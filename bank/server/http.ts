// REST routes as tables, mounted on Hono.

import { Hono } from 'hono';
import { mergeUnique } from './feature.ts';
import { isLanguage, LocalizedError } from './language.ts';
import { isRecord, type JsonRecord } from './values.ts';

export type Call = {
  request: Request;
  url: URL;
  /** A path parameter. */
  param(name: string): string;
  header(name: string): string;
  /**
   * The parsed body: JSON or a form's fields, undefined when empty. Malformed JSON is a 400. It has been read before
   * the handler runs, so that no other request comes between what a handler checks and what it changes.
   */
  json(): unknown;
  /** The body when it is a record, else an empty one. */
  body(): JsonRecord;
};

/** Handlers by `'POST /path/:name'`. A result that isn't a `Response` is sent as JSON. */
export type Routes = Record<string, (call: Call) => Response | object | Promise<Response | object>>;

/** Ends a request with an error status. */
export class HttpError extends Error {
  readonly status: number;

  constructor(status: number, message: string) {
    super(message);
    this.status = status;
  }
}

const parseBody = ({ headers }: Request, text: string): unknown => {
  if (headers.get('content-type')?.includes('x-www-form-urlencoded'))
    return Object.fromEntries(new URLSearchParams(text));
  try {
    return text ? JSON.parse(text) : undefined;
  } catch {
    throw new HttpError(400, 'The body is not valid JSON');
  }
};

const toCall = async (request: Request, params: Record<string, string>): Promise<Call> => {
  const text = await request.text();
  const json = () => parseBody(request, text);
  return {
    request,
    url: new URL(request.url),
    param: (name) => params[name] ?? '',
    header: (name) => request.headers.get(name) ?? '',
    json,
    body: () => {
      const body = json();
      return isRecord(body) ? body : {};
    },
  };
};

const toErrorResponse = (error: Error, language = '') => {
  // Nobody is told why.
  if (error instanceof HttpError && error.status === 401) return new Response(null, { status: 401 });
  if (error instanceof HttpError) return Response.json({ error: error.message }, { status: error.status });
  if (error instanceof LocalizedError)
    return Response.json({ error: error.texts[isLanguage(language) ? language : 'en'] }, { status: 422 });
  console.error(error);
  return Response.json({ error: 'Internal error' }, { status: 500 });
};

/** An unknown address gets a 404 without a body. */
export const createRouter = (tables: (Routes | undefined)[]) => {
  const router = new Hono();
  for (const [route, handle] of mergeUnique('route', tables)) {
    const [method = '', path = ''] = route.split(' ');
    router.on(method, path, async ({ req }) => {
      const result = await handle(await toCall(req.raw, req.param()));
      return result instanceof Response ? result : Response.json(result);
    });
  }
  return router
    .notFound(() => new Response(null, { status: 404 }))
    .onError((error, { req }) => toErrorResponse(error, req.header('language')));
};
