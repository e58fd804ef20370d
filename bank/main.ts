// The process behind `npm start`.
import { readFileSync } from 'node:fs';
import { serve } from './serve.ts';
import { refuseTakenPort } from './server/port.ts';

const { PORT = '8080', BANK_HOST, DEVELOPMENT_ORIGIN, ATTESTATION_ROOTS } = process.env;

/**
 * The roots file is read before serve is called, so a failed read isn't caught below and stops the
 * start. An empty BANK_HOST counts as unset.
 */
const { address } = await serve({
  port: Number(PORT),
  host: BANK_HOST || undefined,
  developmentOrigin: DEVELOPMENT_ORIGIN,
  attestationRoots: ATTESTATION_ROOTS && readFileSync(ATTESTATION_ROOTS, 'utf8'),
}).catch((error: NodeJS.ErrnoException) => {
  // Only a taken port gets its own handling; any other error ends the process with its stack.
  if (error.code !== 'EADDRINUSE') throw error;
  return refuseTakenPort(PORT);
});

// The development server says where to start, once it is ready too.
if (!DEVELOPMENT_ORIGIN)
  console.log(`
The bank is open. Start here: ${address}/demo

That page shows the phone, who can sign in, and what can happen to them.
The application alone: ${address}
`);
if (BANK_HOST) console.warn(`Listening on ${BANK_HOST}: whoever reaches it can sign in as anyone.`);
