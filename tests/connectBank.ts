// Gives a test a demonstration bank of its own, in the same process. Its calendar is Tallinn's, as everywhere.
import { globSync, readFileSync } from 'node:fs';
import { vi } from 'vitest';
import { createBank } from '../bank/bank.ts';
import { trackRealWork } from './clock';

type Handler = (request: Request) => Promise<Response>;
type Interceptor = (request: Request, forward: Handler) => Promise<Response>;
type Variables = Record<string, unknown>;
type Call = { path: string; operationName?: string; variables: Variables };

/** A GraphQL operation's name or, with a leading slash, a part of a REST path. */
type Operation = string;
type FaultOptions = { once?: boolean };

const operationNames = new Set(
  globSync('src/**/*.graphql').flatMap(
    (file) => readFileSync(file, 'utf8').match(/(?<=^(?:query|mutation) )\w+/gm) ?? [],
  ),
);

/** A misspelt name fails here: otherwise "nothing was sent" would always hold. */
const matcherOf = (operation: Operation) => {
  if (operation.startsWith('/')) return ({ path }: Call) => path.includes(operation);
  if (!operationNames.has(operation)) throw new Error(`No GraphQL operation is named "${operation}"`);
  return ({ operationName }: Call) => operationName === operation;
};

const parseCall = (request: Request, body: RequestInit['body']): Call => {
  const path = new URL(request.url).pathname;
  const json = typeof body === 'string' && body.startsWith('{') ? JSON.parse(body) : {};
  return { path, operationName: json.operationName, variables: json.query ? (json.variables ?? {}) : json };
};

/** Every place of a field in an answer, written as in the `path` of the bank's errors. */
const pathsTo = (field: string, data: unknown): (string | number)[][] =>
  Object.entries(data ?? {}).flatMap(([name, value]) => {
    const step = Array.isArray(data) ? Number(name) : name;
    if (name === field) return [[step]];
    return typeof value === 'object' ? pathsTo(field, value).map((path) => [step, ...path]) : [];
  });

type Edit = (data: Awaited<ReturnType<Response['json']>>) => object[] | undefined;

const connectionLost = () => Promise.reject(new TypeError('Failed to fetch'));

const abortOf = (signal: RequestInit['signal']) =>
  new Promise<never>((_, reject) => signal?.addEventListener('abort', () => reject(signal.reason)));

/** `phoneAhead`: how far the phone's clock, which is the test's own, runs ahead of the bank's. */
export const connectBank = ({ phoneDelay = 1000, phoneAhead = 0 } = {}) => {
  const bank = createBank({ now: () => Date.now() - phoneAhead, phoneDelay });
  const requests: Request[] = [];
  const calls: Call[] = [];
  const faults = new Map<
    Operation,
    FaultOptions & { matches: (call: Call) => boolean; handle: Interceptor }
  >();
  let interceptor: Interceptor = (request, forward) => forward(request);

  const toBank: Handler = (request) => trackRealWork(bank.fetch(request));

  const throughFaults = (call: Call, request: Request) => {
    const [operation, fault] = [...faults].find(([, { matches }]) => matches(call)) ?? [];
    if (!operation || !fault) return toBank(request);
    if (fault.once) faults.delete(operation);
    return fault.handle(request, toBank);
  };

  vi.stubGlobal('fetch', async (address: string, options?: RequestInit) => {
    const request = new Request(address, options);
    const call = parseCall(request, options?.body);
    requests.push(request.clone());
    calls.push(call);
    const response = interceptor(request, (forwarded) => throughFaults(call, forwarded));
    return Promise.race([response, abortOf(options?.signal)]);
  });

  const on = (operation: Operation, handle: Interceptor, { once }: FaultOptions = {}) => {
    faults.set(operation, { matches: matcherOf(operation), handle, once });
  };

  const demo = async (path: string, fields: object) => {
    const response = await toBank(
      new Request(`${location.origin}/demo/${path}`, {
        method: 'POST',
        headers: { 'Content-Type': 'application/json' },
        body: JSON.stringify(fields),
      }),
    );
    if (!response.ok) throw new Error(`/demo/${path}: ${response.status} ${await response.text()}`);
  };

  return {
    ...bank,
    /** Every request so far. */
    requests,
    /** The variables (or JSON body) of each request for the operation, oldest first. */
    sent: (operation: Operation) => calls.filter(matcherOf(operation)).map(({ variables }) => variables),
    /** Handles the operation in the bank's place. Replaces any earlier fault of that operation. */
    on,
    /** Responds with a GraphQL error, without a reason unless one is given. */
    refuse: (
      operation: Operation,
      {
        message = '',
        localizedMessage,
        extensions,
        once,
      }: FaultOptions & { message?: string; localizedMessage?: string; extensions?: object } = {},
    ) =>
      on(
        operation,
        async () => Response.json({ data: null, errors: [{ message, localizedMessage, extensions }] }),
        { once },
      ),
    /** Responds with an HTTP error. */
    fail: (operation: Operation, { status = 500, once }: FaultOptions & { status?: number } = {}) =>
      on(operation, async () => Response.json({}, { status }), { once }),
    /** Responds with this `data`, or for a REST path with this body. */
    answer: (operation: Operation, data: object | null, options?: FaultOptions) =>
      on(operation, async () => Response.json(operation.startsWith('/') ? data : { data }), options),
    /** Replaces a text in the request's body on its way, as an attacker would. */
    tamper: (operation: Operation, text: string, replacement: string) =>
      on(operation, async (request, forward) => {
        const { url, method, headers } = request;
        const body = (await request.text()).replace(text, replacement);
        return forward(new Request(url, { method, headers, body }));
      }),
    /** Changes the data of the bank's answer by the function, and adds the errors that it returns. */
    edit: (operation: Operation, change: Edit, options?: FaultOptions) =>
      on(
        operation,
        async (request, forward) => {
          const { data } = await (await forward(request)).json();
          const errors = change(data);
          return Response.json({ data, errors });
        },
        options,
      ),
    /** Leaves a field out of the answer, as when a back end is down. Some banks don't say which field. */
    lack: (
      operation: Operation,
      field: string,
      { isNamed = true, ...options }: FaultOptions & { isNamed?: boolean } = {},
    ) =>
      on(
        operation,
        async (request, forward) => {
          const { data } = await (await forward(request)).json();
          const text = JSON.stringify(data, (name, value) => (name === field ? null : value));
          const errors = isNamed
            ? pathsTo(field, data).map((path) => ({ message: '', path }))
            : [{ message: '' }];
          return Response.json({ data: JSON.parse(text), errors });
        },
        options,
      ),
    /** Loses the request or, with `afterEffect`, only the response. */
    lose: (operation: Operation, { afterEffect, once }: FaultOptions & { afterEffect?: boolean } = {}) =>
      on(
        operation,
        (request, forward) => (afterEffect ? forward(request).then(connectionLost) : connectionLost()),
        { once },
      ),
    delay: (operation: Operation, milliseconds: number, options?: FaultOptions) =>
      on(
        operation,
        (request, forward) =>
          new Promise((resolve) => setTimeout(resolve, milliseconds)).then(() => forward(request)),
        options,
      ),
    /** The bank acts at once, and its answer takes that long. */
    answerLate: (operation: Operation, milliseconds: number, options?: FaultOptions) =>
      on(
        operation,
        async (request, forward) => {
          const response = await forward(request);
          await new Promise((resolve) => setTimeout(resolve, milliseconds));
          return response;
        },
        options,
      ),
    /** Holds requests up until the returned function is called. Those given up by then never arrive. */
    hold: (operation: Operation, options?: FaultOptions) => {
      const { promise, resolve } = Promise.withResolvers<void>();
      on(
        operation,
        (request, forward) =>
          promise.then(() => (request.signal.aborted ? connectionLost() : forward(request))),
        options,
      );
      return resolve;
    },
    /** Puts a handler in front of all requests. */
    intercept: (handle: Interceptor) => {
      interceptor = handle;
    },
    loseConnection: () => {
      interceptor = connectionLost;
    },
    /** Ends all faults. */
    restore: () => {
      faults.clear();
      interceptor = (request, forward) => forward(request);
    },
    /** Posts to the demonstration's controls: `demo('conditions', { acceptsPhones: false })`. */
    demo,
  };
};

export type TestBank = ReturnType<typeof connectBank>;
