// The quick half of the tests, for every commit: types for both platforms and the bank, format, lint, imports, the
// guides' links, the languages' texts, unused code, the native side's version and packages.
import { bundling } from './bundling.ts';
import { must, run } from './run.ts';

const printed = new Set<string>();

/** The projects share most of their code: an error that one has printed isn't printed again. */
const printNew = (output: string) => {
  for (const error of output.split(/\n(?=\S)/).map((text) => text.trimEnd())) {
    if (error && !printed.has(error)) console.error(error);
    printed.add(error);
  }
};

/** On one thread each, as the other checks need the processor. */
const checkTypes = (project: string) =>
  run('tsc', ['-p', project, '--singleThreaded'], { quiet: true, onFailure: printNew });

await must('node', ['scripts/generate.ts']);
// One import that points up breaks hundreds of types after it.
await must('node', ['scripts/checkImports.ts']);
const results = await Promise.all([
  checkTypes('tsconfig.json'),
  checkTypes('tsconfig.web.json'),
  checkTypes('tsconfig.bank.json'),
  run('node', ['bank/check.ts']),
  run('node', ['scripts/operations.ts']),
  run('node', ['scripts/checkDocuments.ts']),
  run('biome', ['check', '.']),
  run('node', ['scripts/checkLinks.ts']),
  run('vitest', ['run', '--project', 'shared', 'src/i18n/tables.test.ts'], { quiet: true }),
  run('knip', ['--no-progress']),
  run('node', ['scripts/checkNativeSide.ts']),
  // Native packages as this version of Expo is tested with.
  run('expo', ['install', '--check'], { env: bundling, quiet: true }),
]);
process.exit(results.every(Boolean) ? 0 : 1);
