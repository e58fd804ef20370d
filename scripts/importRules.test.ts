/*
 * Feeds `findImportFaults` small invented source trees, as records from path to text, so no file
 * is read. One test mixes permitted cases and expects no fault at all; the table gives one broken
 * rule per row and expects a single message containing the given words.
 */
import { expect, test } from 'vitest';
import { findImportFaults, type Sources } from './importRules.ts';

/**
 * Single quotes matter: the rules find specifiers only between those.
 */
const importing = (specifier: string) => `import { value } from '${specifier}';`;

test('imports from lower layers and one-way imports between features are allowed', () => {
  // `saver` imports `deposits` and `signing`, and `deposits` imports `signing`: two ways to one
  // feature, but no circle. The test file may import upwards and read the time because its
  // contents are skipped. `new Date(time)` passes because it has an argument; only empty
  // parentheses mean "now".
  const faults = findImportFaults({
    'index.ts': importing('./app/App'),
    'features/saver/a.ts': importing('@/features/deposits/b') + importing('@/features/signing/c'),
    'features/deposits/b.ts': importing('@/features/signing/c') + importing('@/ui/d') + importing('react'),
    'ui/d.test.ts': `${importing('@/app/App')}Date.now()`,
    'core/clock.ts': 'Date.now()',
    'core/e.ts': 'new Date(time); dayjs(time)',
    'app/App.tsx': 'Number.parseFloat(rate)',
  });
  expect(faults).toEqual([]);
});

test.each<[string, Sources, string]>([
  ['an import upwards', { 'ui/a.ts': importing('@/banking/b') }, 'higher layer'],
  [
    'a type import from a higher layer',
    { 'core/a.ts': "import type { B } from '@/features/auth/b';" },
    'higher layer',
  ],
  ['a lazy import upwards', { 'banking/a.ts': "await import('@/app/b')" }, 'higher layer'],
  ['an unknown layer', { 'helpers/a.ts': '' }, 'scripts/importRules.ts'],
  ['a native package in a feature', { 'features/cards/a.ts': importing('expo-contacts') }, 'src/platform'],
  ['a relative path out of the folder', { 'ui/form/a.ts': importing('../../app/b') }, 'use @/'],
  ['a clock of its own', { 'ui/a.ts': 'const start = Date.now();' }, 'src/core/clock.ts'],
  ['today by the phone', { 'features/cards/a.ts': 'dayjs().date()' }, 'src/core/clock.ts'],
  ['an amount read loosely', { 'ui/a.ts': "Number.parseFloat('12,50')" }, 'src/core/money/decimal.ts'],
  ['a variable for others to read', { 'core/a.ts': 'export let count = 0;' }, 'the first value'],
  ['the demonstration bank in the application', { 'core/a.ts': importing('@bank/bank') }, 'only tests'],
  [
    'a cycle of three features',
    {
      'features/cards/a.ts': importing('@/features/lending/x'),
      'features/lending/b.ts': importing('@/features/marketing/y'),
      'features/marketing/c.ts': importing('@/features/cards/z'),
    },
    'features/marketing/c.ts imports @/features/cards/z',
  ],
])('%s is refused', (_, sources, fault) => {
  // The list must have exactly one entry, so a row may not break a second rule. The relative path
  // to `app/b`, for example, isn't also reported as a higher layer, because only `@/` and `./`
  // specifiers are resolved to one.
  expect(findImportFaults(sources)).toEqual([expect.stringContaining(fault)]);
});
