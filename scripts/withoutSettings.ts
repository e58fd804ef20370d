// Imported first by what runs tests: they expect the defaults, whatever the shell has exported for a release.
import { readFileSync } from 'node:fs';

const settings = readFileSync('app.config.ts', 'utf8').matchAll(/\bsetting\('(\w+)'/g);
for (const name of [...Array.from(settings, ([, name = '']) => name), 'EXPO_PUBLIC_OAUTH_CLIENT_ID'])
  delete process.env[name];
