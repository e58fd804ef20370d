// The process behind `npm start`.
import { serve } from './serve.ts';

const { PORT = '8080', DEVELOPMENT_ORIGIN = 'http://localhost:8081' } = process.env;

const { address, bank } = await serve({ port: Number(PORT), developmentOrigin: DEVELOPMENT_ORIGIN }).catch(
  (error: NodeJS.ErrnoException) => {
    if (error.code !== 'EADDRINUSE') throw error;
    console.error(`Something else answers on port ${PORT}. Choose another one: PORT=8090 npm start`);
    process.exit(1);
  },
);

const people = bank.people.map(
  ({ personalCode, phoneNumber, firstName, lastName, about }) =>
    `  ${personalCode}  ${phoneNumber.replace('+372', '')}  ${firstName} ${lastName} ${about}`,
);
console.log(`
The bank is open: ${address}

Sign in with Smart-ID (personal code) or Mobile-ID (phone number and personal code) as
${people.join('\n')}

The phone confirms by itself after two seconds. More to play with: ${address}/demo
`);
