import { createServer } from 'node:net';

/** Only this machine reaches it. */
export const LOOPBACK = '127.0.0.1';

/** Without a host, on all of the machine's addresses. */
export const isFree = (port: number, host?: string) =>
  new Promise<boolean>((resolve) => {
    const server = createServer();
    server.on('error', () => resolve(false));
    server.listen({ port, host }, () => server.close(() => resolve(true)));
  });

export const refuseTakenPort = (port: string) => {
  console.error(`Port ${port} isn't free. Choose another one: PORT=8090 npm start`);
  process.exit(1);
};
