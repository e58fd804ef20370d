import { globSync, readFileSync } from 'node:fs';
import { defineConfig } from 'vitest/config';

const extensions = ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.mjs', '.js', '.json'];

// Journeys run on the real clock and read "today" off the screen, so they get a time zone
// in which midnight is at least an hour away.
const TZ = new Date().getUTCHours() === 23 ? 'America/New_York' : 'UTC';

/**
 * Files that open the whole application share its import, which takes longer than their tests. A file that replaces
 * modules needs an import of its own.
 */
const screenTests = globSync('{src,tests}/**/*.test.{ts,tsx}').filter((file) => {
  const source = readFileSync(file, 'utf8');
  return /'@tests\/app'|'\.\/runner'/.test(source) && !/vi\.(mock|doMock|resetModules)\(/.test(source);
});

const simulatedBrowser = {
  environment: 'happy-dom',
  environmentOptions: { happyDOM: { width: 375, height: 812 } },
  setupFiles: ['tests/setup.ts'],
  // The tests use a fake clock. This timeout only ends a hung test, so it allows for a busy machine.
  testTimeout: 120_000,
  hookTimeout: 120_000,
};

export default defineConfig({
  resolve: {
    alias: [
      { find: /^react-native$/, replacement: 'react-native-web' },
      { find: /^react-native-svg$/, replacement: `${import.meta.dirname}/src/platform/iconShapes.web.ts` },
      { find: /^@\//, replacement: `${import.meta.dirname}/src/` },
      { find: /^@(tests|bank)\//, replacement: `${import.meta.dirname}/$1/` },
    ],
    extensions,
  },
  define: { __DEV__: 'false', 'process.env.EXPO_OS': '"web"' },
  test: {
    fsModuleCache: true,
    server: { deps: { inline: ['lucide-react-native'] } },
    execArgv: ['--import', './tests/register.mjs', '--disable-warning=DEP0151'],
    projects: [
      {
        extends: true,
        test: {
          ...simulatedBrowser,
          name: 'screens',
          include: screenTests,
          isolate: false,
        },
      },
      {
        extends: true,
        test: {
          ...simulatedBrowser,
          name: 'unit',
          include: [
            'src/**/*.test.{ts,tsx}',
            'tests/**/*.test.ts',
            'bank/**/*.test.ts',
            'scripts/**/*.test.ts',
          ],
          exclude: screenTests,
        },
      },
      {
        extends: true,
        test: {
          name: 'journeys',
          include: ['e2e/**/*.test.ts'],
          exclude: ['e2e/android/**'],
          environment: 'node',
          env: { TZ },
          expect: { poll: { timeout: 10_000 } },
          testTimeout: 120_000,
          hookTimeout: 60_000,
        },
      },
      {
        extends: true,
        test: {
          name: 'android',
          include: ['e2e/android/*.test.ts'],
          environment: 'node',
          env: { TZ },
          expect: { poll: { timeout: 10_000 } },
          testTimeout: 180_000,
        },
      },
    ],
  },
});
