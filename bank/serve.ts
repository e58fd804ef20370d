// Puts the bank and the built application behind one address.
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { createBank } from './bank.ts';
import { createFiles } from './files.ts';

type Options = Parameters<typeof createBank>[0] & {
  /** 0 for any free one. */
  port?: number;
  /** Where the application was built to. */
  folder?: string;
  /** The development server, whose pages may call the bank from their own address. */
  developmentOrigin?: string;
};

const readBody = async (incoming: IncomingMessage) => {
  const chunks: Buffer[] = [];
  for await (const chunk of incoming) chunks.push(chunk);
  return chunks.length > 0 ? Buffer.concat(chunks) : undefined;
};

const toRequest = async (incoming: IncomingMessage) => {
  const { method, url = '/', headers } = incoming;
  const body = await readBody(incoming);
  return new Request(new URL(url, `http://${headers.host ?? 'localhost'}`), {
    // Node leaves the body out by itself.
    method: method === 'HEAD' ? 'GET' : method,
    headers: Object.entries(headers).flatMap(([name, value]): [string, string][] =>
      value === undefined ? [] : [[name, String(value)]],
    ),
    body,
  });
};

/** Piece by piece, since the stream of push messages never ends. */
const send = async ({ status, headers, body }: Response, outgoing: ServerResponse) => {
  outgoing.writeHead(status, Object.fromEntries(headers));
  const reader = body?.getReader();
  outgoing.on('close', () => reader?.cancel());
  for (let part = await reader?.read(); part && !part.done; part = await reader?.read())
    outgoing.write(part.value);
  outgoing.end();
};

export const serve = async ({
  port = 0,
  folder = 'dist',
  developmentOrigin = '',
  ...options
}: Options = {}) => {
  const bank = createBank(options);
  const findFile = createFiles(folder);

  const answer = async (request: Request) => {
    const response = await bank.fetch(request);
    const isMissingPage = response.status === 404 && request.method === 'GET' && !response.body;
    return (isMissingPage && (await findFile(request))) || response;
  };

  const allowDevelopment = (incoming: IncomingMessage, outgoing: ServerResponse) => {
    if (!developmentOrigin || incoming.headers.origin !== developmentOrigin) return;
    outgoing.setHeader('access-control-allow-origin', developmentOrigin);
    outgoing.setHeader('access-control-allow-methods', 'GET, POST, DELETE');
    outgoing.setHeader(
      'access-control-allow-headers',
      incoming.headers['access-control-request-headers'] ?? '',
    );
    outgoing.setHeader('vary', 'origin');
  };

  const server = createServer(async (incoming, outgoing) => {
    allowDevelopment(incoming, outgoing);
    if (incoming.method === 'OPTIONS') {
      outgoing.writeHead(204).end();
      return;
    }
    try {
      await send(await answer(await toRequest(incoming)), outgoing);
    } catch (error) {
      console.error(error);
      outgoing.writeHead(500).end();
    }
  });
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, resolve);
  });
  const { port: chosenPort } = server.address() as AddressInfo;

  return {
    bank,
    address: `http://localhost:${chosenPort}`,
    close: () => {
      server.closeAllConnections();
      server.close();
    },
  };
};
