// Refuses imports that point up the house: a floor may take values only from itself and the floors below it.
import { globSync, readFileSync } from 'node:fs';
import { dirname, join, normalize } from 'node:path';

/**
 * From the lowest floor to the highest; the index is the height. Rooms in one row may import each
 * other.
 */
const floors = [
  ['platform'],
  ['core'],
  ['i18n'],
  ['ui'],
  ['signing', 'payments', 'auth', 'accounts', 'profiles', 'settings', 'cards', 'marketing'],
  ['navigation'],
];
/**
 * `src/core/clock.ts` gives 1; a folder that isn't listed gives -1, so as a target it is not
 * refused.
 */
const floorOf = (path: string) => floors.findIndex((rooms) => rooms.includes(path.split('/')[1] ?? ''));

/**
 * Matches relative paths only, and skips `import type` and `export type`. The first group holds a
 * static import's path, the second a lazy one's.
 */
const valueImports =
  /^(?:import|export)\s(?!type\b)(?:[^'"]*?\sfrom\s)?['"](\.[^'"]+)['"]|\bimport\(\s*['"](\.[^'"]+)['"]/gm;
const faults: string[] = [];

for (const file of globSync('src/**/*.{ts,tsx}')) {
  const floor = floorOf(file);
  if (floor < 0 || file.includes('.test.')) continue;
  for (const [, from, lazy] of readFileSync(file, 'utf8').matchAll(valueImports)) {
    const target = normalize(join(dirname(file), from ?? lazy ?? ''));
    if (floorOf(target) > floor) faults.push(`${file} imports ${target}, which stands on a higher floor`);
  }
}

for (const fault of faults) console.error(fault);
process.exit(faults.length > 0 ? 1 : 0);
