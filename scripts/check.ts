// The quick half of the tests, for every commit: types for both platforms and the bank, format, lint, imports, the
// guides' links, the languages' texts, unused code.
import { must, run } from './run.ts';

await must('node', ['scripts/generate.ts']);
const results = await Promise.all([
  run('tsc', ['-p', 'tsconfig.json']),
  run('tsc', ['-p', 'tsconfig.web.json']),
  run('tsc', ['-p', 'tsconfig.bank.json']),
  run('node', ['bank/check.ts']),
  run('node', ['scripts/operations.ts']),
  run('biome', ['check', '.']),
  run('node', ['scripts/checkImports.ts']),
  run('node', ['scripts/checkLinks.ts']),
  run('vitest', ['run', '--project', 'rules', 'src/i18n/tables.test.ts'], { quiet: true }),
  run('knip', ['--no-progress']),
]);
process.exit(results.every(Boolean) ? 0 : 1);
