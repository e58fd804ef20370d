// Serves the bank and the built application on one port, and the outside pages on another.

import { once } from 'node:events';
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { getRequestListener } from '@hono/node-server';
import { Hono } from 'hono';
import { bodyLimit } from 'hono/body-limit';
import { cors } from 'hono/cors';
import { secureHeaders } from 'hono/secure-headers';
import { createBank } from './bank.ts';
import { createFiles } from './server/files.ts';
import { LOOPBACK } from './server/port.ts';
import type { WorldOptions } from './server/world.ts';

type Options = Omit<WorldOptions, 'outsideOrigin' | 'applicationOrigin'> & {
  /** 0 for any free one. */
  port?: number;
  /** The address to listen on. Anyone who reaches the bank can sign in as anyone. */
  host?: string;
  /** Where the application was built to. */
  folder?: string;
  /** The development server, whose pages may call and frame the bank. */
  developmentOrigin?: string;
};

/** Leaves room for an uploaded annual report. */
const MAX_BODY_BYTES = 16 * 1024 * 1024;

const listen = async (port: number, host: string) => {
  const server = createServer().listen(port, host);
  await once(server, 'listening');
  const name = [LOOPBACK, '0.0.0.0', '::'].includes(host) ? 'localhost' : host;
  return { server, origin: new URL(`http://${name}:${(server.address() as AddressInfo).port}`).origin };
};

/** The body limit copies a request, and Node's `Request` can't copy the adapter's stand-in. */
const toNativeRequest = ({ url, method, headers, body }: Request) => {
  const options = { method, headers, body, duplex: 'half' };
  return new Request(url, options);
};

const close = (server: Server) => {
  server.closeAllConnections();
  server.close();
};

export const serve = async ({
  port = 0,
  host = LOOPBACK,
  folder = 'dist',
  developmentOrigin,
  ...options
}: Options = {}) => {
  const inside = await listen(port, host);
  const outside = await listen(0, host);
  const bank = createBank({
    ...options,
    outsideOrigin: outside.origin,
    applicationOrigin: developmentOrigin,
  });
  const findFile = createFiles(folder);

  const app = new Hono();
  app.use(
    secureHeaders({
      // The application shows the pages of both origins in frames.
      xFrameOptions: false,
      contentSecurityPolicy: {
        frameAncestors: ["'self'", inside.origin, ...(developmentOrigin ? [developmentOrigin] : [])],
        objectSrc: ["'none'"],
        baseUri: ["'self'"],
      },
      crossOriginResourcePolicy: 'same-site',
      strictTransportSecurity: false,
    }),
  );
  if (developmentOrigin)
    app.use(cors({ origin: developmentOrigin, allowMethods: ['GET', 'POST', 'DELETE'] }));
  app.use(
    bodyLimit({
      maxSize: MAX_BODY_BYTES,
      onError: ({ json }) => json({ error: 'The body is too large' }, 413),
    }),
  );
  app.all('*', async ({ req }) => {
    const response = await bank.fetch(req.raw);
    const isUnknown = response.status === 404 && !response.body && ['GET', 'HEAD'].includes(req.method);
    const isOutside = new URL(req.url).origin === outside.origin;
    return (isUnknown && !isOutside && (await findFile(req.raw))) || response;
  });

  const listener = getRequestListener((request) => app.fetch(toNativeRequest(request)), {
    overrideGlobalObjects: false,
  });
  for (const { server } of [inside, outside]) server.on('request', listener);

  return {
    bank,
    address: inside.origin,
    close: () => {
      close(inside.server);
      close(outside.server);
    },
  };
};
