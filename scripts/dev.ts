// Serves the application with reload on save, beside a demonstration bank that restarts on change.
import { watch } from 'node:fs';
import { isFree } from '../bank/server/port.ts';
import { must, run } from './run.ts';

/**
 * Counts upward until `isFree` accepts a port: with 8080 taken and 8081 free, it gives 8081.
 */
const findPort = async (first: number): Promise<number> =>
  (await isFree(first)) ? first : findPort(first + 1);

/**
 * An error status also counts as an answer; only a failed connection gives false.
 */
const answers = (address: string) =>
  fetch(address).then(
    () => true,
    () => false,
  );

const bankPort = await findPort(Number(process.env.PORT ?? 8080));
const bank = `http://localhost:${bankPort}`;
/**
 * Starts above the bank's port, which nothing occupies yet and which could be found a second time.
 */
const applicationPort = await findPort(bankPort + 1);
const application = `http://localhost:${applicationPort}`;

for (const folder of ['bank', 'src']) {
  watch(folder, { recursive: true }, (_, file) => {
    // Generating writes `.generated.ts` files, which don't match here, so it doesn't set itself
    // off again.
    if (file?.endsWith('.graphql')) void run('node', ['scripts/generate.ts']);
  });
}

const announce = async () => {
  while (!(await answers(`${bank}/demo`)) || !(await answers(application)))
    await new Promise((resolve) => setTimeout(resolve, 500));
  console.log(`\nStart here: ${bank}/demo\nThe gallery of controls: ${application}/#gallery\n`);
};

// Not awaited: the servers start only in the next statement, so waiting here would last forever.
void announce();
await Promise.race([
  must('node', ['--watch', 'bank/main.ts'], {
    env: { PORT: String(bankPort), DEVELOPMENT_ORIGIN: application },
  }),
  must('expo', ['start', '--web', '--port', String(applicationPort)], {
    env: {
      EXPO_OFFLINE: '1',
      EXPO_NO_TELEMETRY: '1',
      EXPO_NO_TYPESCRIPT_SETUP: '1',
      EXPO_PUBLIC_DEVELOPMENT: '1',
      API_URI: bank,
      IBANK_URI: bank,
      SSO_URI: bank,
    },
  }),
]);
process.exit();
