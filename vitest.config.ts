import './scripts/withoutSettings.ts';
import { globSync, readFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { defineConfig } from 'vitest/config';
import { BaseSequencer, type Reporter, type TestSpecification } from 'vitest/node';
import appConfig from './app.config.ts';
import { reactCompiler } from './tests/reactCompiler.ts';

const extensions = ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.mjs', '.js', '.json'];

const describe = (file: string) => {
  const source = readFileSync(file, 'utf8');
  return {
    file,
    opensApp: file.startsWith('tests/') || source.includes("'@tests/app'"),
    replacesModules: /vi\.(mock|doMock|resetModules)\(/.test(source),
    rendersParts: source.includes("'@testing-library"),
    // `fakeClock` ends what a test has begun.
    leavesTimers: source.includes('vi.useFakeTimers('),
    hasNoPage: source.includes('@vitest-environment node'),
    // Each row of these tables is tried in up to ten ways.
    isLongTable: source.includes('tryChanges(') || file.endsWith('screens.test.ts'),
  };
};
const tests = globSync('{src,tests,bank,scripts}/**/*.test.{ts,tsx}').map(describe);

/**
 * Files that open the whole application share its import, which takes longer than their tests. A file that replaces
 * modules needs an import of its own.
 */
const appTests = tests.filter(({ opensApp, replacesModules }) => opensApp && !replacesModules);
/** Parts find most of what they need in the application's import. */
const partTests = tests.filter(
  (test) =>
    test.file.endsWith('.tsx') &&
    test.rendersParts &&
    !test.opensApp &&
    !test.replacesModules &&
    !test.leavesTimers,
);
/** Plain functions leave nothing behind for the next file. */
const ruleTests = tests.filter(
  ({ opensApp, replacesModules, rendersParts }) => !opensApp && !replacesModules && !rendersParts,
);
const otherTests = tests.filter(
  (test) => ![appTests, partTests, ruleTests].some((group) => group.includes(test)),
);

const filesOf = (group: typeof tests) => group.map(({ file }) => file);
const pathsOf = (group: typeof tests) => new Set(filesOf(group).map((file) => resolve(file)));

const longTables = pathsOf(tests.filter(({ isLongTable }) => isLongTable));
/** The tests of the whole application, and these journeys: started last, they would run alone. */
const longFiles =
  /\/tests\/|\/e2e\/(day|home|keyboard|lending|payments|requestToPay|secondPress|standing|words)\./;
/** Parts leave the store as they like. After the application's tests, that can't mislead these. */
const parts = pathsOf(partTests);

/** Between tests with and without a page, a worker ends too. */
const withoutPage = pathsOf(tests.filter(({ hasNoPage }) => hasNoPage));

const delayOf = (path: string) => {
  if (withoutPage.has(path)) return 0.75;
  if (longTables.has(path)) return -0.75;
  if (longFiles.test(path)) return -0.5;
  return parts.has(path) ? 0.5 : 0;
};

/**
 * The files that take longest are often short, so their size doesn't tell. A worker ends, and with it its import of the
 * application, when the next file is of another project.
 */
class LongestFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]) {
    const projects = ['screens', 'rules', 'unit'];
    const rank = ({ project, moduleId }: TestSpecification) =>
      projects.indexOf(project.name) + delayOf(moduleId);
    return (await super.sort(files)).toSorted((a, b) => rank(a) - rank(b));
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
        test: {
          ...simulatedBrowser,
          name: 'screens',
          include: filesOf([...appTests, ...partTests]),
          isolate: false,
        },
      },
      {
        extends: true,
        test: { ...simulatedBrowser, name: 'rules', include: filesOf(ruleTests), isolate: false },
      },
      {
        extends: true,
        test: { ...simulatedBrowser, name: 'unit', include: filesOf(otherTests) },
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
