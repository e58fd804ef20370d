// Serves the application with reload on save, beside a demonstration bank that restarts on change.
import { watch } from 'node:fs';
import { run } from './run.ts';

const port = process.env.PORT ?? '8080';
const bank = `http://localhost:${port}`;

const generate = () => run('npm', ['run', '--silent', 'generate']);
await generate();
for (const folder of ['bank', 'src']) {
  watch(folder, { recursive: true }, (_, file) => {
    if (file?.endsWith('.graphql')) void generate();
  });
}

await Promise.race([
  run('node', ['--watch', 'bank/main.ts'], { env: { PORT: port } }),
  run('expo', ['start', '--web'], {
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
