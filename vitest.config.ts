import './scripts/withoutSettings.ts';
import { globSync, readFileSync } from 'node:fs';
import { defineConfig } from 'vitest/config';
import { BaseSequencer, type Reporter, type TestSpecification } from 'vitest/node';
import appConfig from './app.config.ts';
import { reactCompiler } from './tests/reactCompiler.ts';

const extensions = ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.mjs', '.js', '.json'];

/** Sharing one import of the application, a file would leave replaced modules and a stopped clock to the next one. */
const replaces = /vi\.(mock|doMock|resetModules|useFakeTimers)\(/;
const { shared = [], unshared = [] } = Object.groupBy(
  globSync('{src,tests,bank,scripts}/**/*.test.{ts,tsx}'),
  (file) => (replaces.test(readFileSync(file, 'utf8')) ? 'unshared' : 'shared'),
);

/** Started last, they would run alone. */
const longFiles =
  /\/tests\/|\/e2e\/(day|home|keyboard|lending|payments|requestToPay|secondPress|standing|words)\./;

class LongestFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]) {
    const isShort = ({ moduleId }: TestSpecification) => Number(!longFiles.test(moduleId));
    return (await super.sort(files)).toSorted((a, b) => isShort(a) - isShort(b));
  }
}

/** The journeys by the bundle that they test, as scripts/build.ts names it. */
const journeys = Object.groupBy(globSync('e2e/*.test.ts'), (file) =>
  readFileSync(file, 'utf8').includes("'dist-development'") ? 'development' : 'web',
);

/** A test that passes only when it is repeated has a fault, or shows one. */
const nameRepeated: Reporter = {
  onTestCaseResult: (test) => {
    if (test.diagnostic()?.flaky) console.warn(`Failed first, then passed: ${test.fullName}`);
  },
};

const simulatedBrowser = {
  environment: 'happy-dom',
  environmentOptions: { happyDOM: { width: 375, height: 812 } },
  setupFiles: ['tests/setup.ts'],
  // The tests use a fake clock. This timeout only ends a hung test, so it allows for a busy machine: after one that
  // is still at work, all others of its worker fail.
  testTimeout: 600_000,
  hookTimeout: 600_000,
};

export default defineConfig({
  plugins: [reactCompiler],
  resolve: {
    alias: [
      { find: /^react-native$/, replacement: 'react-native-web' },
      { find: /^@\//, replacement: `${import.meta.dirname}/src/` },
      { find: /^@(tests|bank)\//, replacement: `${import.meta.dirname}/$1/` },
    ],
    extensions,
  },
  define: {
    __DEV__: 'false',
    'process.env.EXPO_OS': '"web"',
    'process.env.APP_MANIFEST': JSON.stringify(JSON.stringify(appConfig)),
  },
  oxc: { jsx: { development: false } },
  test: {
    fsModuleCache: true,
    reporters: ['default', nameRepeated],
    sequence: { sequencer: LongestFirst },
    execArgv: ['--import', './tests/register.mjs', '--disable-warning=DEP0151'],
    projects: [
      {
        extends: true,
        test: { ...simulatedBrowser, name: 'shared', include: shared, isolate: false },
      },
      {
        extends: true,
        test: { ...simulatedBrowser, name: 'unshared', include: unshared },
      },
      ...Object.entries(journeys).map(([name, include]) => ({
        extends: true as const,
        test: {
          name,
          include,
          environment: 'node',
          // Loading the bank and Playwright takes seconds, and leaves nothing behind for the next file.
          isolate: false,
          expect: { poll: { timeout: 30_000 } },
          testTimeout: 300_000,
          hookTimeout: 120_000,
        },
      })),
      {
        extends: true,
        test: {
          name: 'android',
          include: ['e2e/android/*.test.ts'],
          environment: 'node',
          expect: { poll: { timeout: 10_000 } },
          testTimeout: 180_000,
        },
      },
    ],
  },
});
