// The small web server language that every REST part of the bank is written in.
import { isRecord, type JsonRecord } from './values.ts';

export type Call = {
  request: Request;
  url: URL;
  /** A part of the path that the route names. */
  param(name: string): string;
  header(name: string): string;
  /** The body, JSON or a form's fields; nothing when it can't be read. */
  json(): Promise<unknown>;
  /** The body when it is a record, else an empty one. */
  body(): Promise<JsonRecord>;
};

type Answer = Response | object | Promise<Response | object>;
/** `'POST /path/:name'` and what answers it; whatever is not a response is sent as JSON. */
export type Routes = Record<string, (call: Call) => Answer>;

/** Ends a call with an error status. */
export class Refusal extends Error {
  readonly status: number;

  constructor(status: number, message: string) {
    super(message);
    this.status = status;
  }
}

const readBody = async (request: Request): Promise<unknown> => {
  const text = await request.text();
  if (request.headers.get('content-type')?.includes('x-www-form-urlencoded'))
    return Object.fromEntries(new URLSearchParams(text));
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
};

const compile = (route: string) => {
  const [method = '', path = ''] = route.split(' ');
  const pattern = path.replaceAll(/[.+]/g, '\\$&').replaceAll(/:(\w+)/g, '(?<$1>[^/]+)');
  return { method, pattern: new RegExp(`^${pattern}$`) };
};

const decode = (part: string) => {
  try {
    return decodeURIComponent(part);
  } catch {
    throw new Refusal(400, 'Unreadable address');
  }
};

/** Gives nothing for an address that no route knows. */
export const createRouter = (routes: Routes) => {
  const compiled = Object.entries(routes).map(([route, handle]) => ({ ...compile(route), handle }));

  return async (request: Request): Promise<Response | undefined> => {
    const url = new URL(request.url);
    const route = compiled.find(
      ({ method, pattern }) => method === request.method && pattern.test(url.pathname),
    );
    if (!route) return undefined;
    try {
      const parts = route.pattern.exec(url.pathname)?.groups ?? {};
      let read: Promise<unknown> | undefined;
      const json = () => {
        read ??= readBody(request);
        return read;
      };
      const answer = await route.handle({
        request,
        url,
        param: (name) => decode(parts[name] ?? ''),
        header: (name) => request.headers.get(name) ?? '',
        json,
        body: async () => {
          const body = await json();
          return isRecord(body) ? body : {};
        },
      });
      return answer instanceof Response ? answer : Response.json(answer);
    } catch (error) {
      if (error instanceof Refusal) return Response.json({ error: error.message }, { status: error.status });
      throw error;
    }
  };
};
