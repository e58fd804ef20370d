// Recognises a build whose inputs haven't changed. What isn't known to stay outside a bundle counts as an input.
import { createHash } from 'node:crypto';
import { globSync, readdirSync, readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { getConfig } from 'expo/config';

const outside = [
  'node_modules',
  'dist*',
  'android',
  'coverage',
  'bank',
  'bench',
  'docs',
  'e2e',
  'tests',
  // Every build writes these anew.
  'public/pdfjs',
  '**/*.generated.ts',
  '**/*.test.*',
  '**/*.md',
  '**/*.log',
];

const findSources = (root: string) =>
  [
    ...globSync(['**/*', '.env*'], { cwd: root, exclude: outside }),
    ...globSync('bank/**/*.graphql', { cwd: root }),
  ].sort();

/** As installed, whatever the lock file says: also a package that has been edited in place. */
const findInstalled = (root: string, folder = 'node_modules'): string[] =>
  readdirSync(join(root, folder), { withFileTypes: true }).flatMap((entry) => {
    const path = `${folder}/${entry.name}`;
    // Hidden folders are caches, or hold links to what is listed anyway.
    if (entry.isDirectory()) return entry.name.startsWith('.') ? [] : findInstalled(root, path);
    return entry.isFile() ? path : [];
  });

const isSetting = ([name]: [string, unknown]) => /^(EXPO_|NODE_ENV$|BABEL_ENV$|BROWSERSLIST)/.test(name);

/** A hash of all that a build depends on, `options` included. */
export const hashInputs = (options: unknown, root = '.') => {
  const hash = createHash('sha256');
  const add = (...values: unknown[]) => hash.update(JSON.stringify(values));
  add(
    options,
    getConfig(root, { isPublicConfig: true }).exp,
    Object.entries(process.env).filter(isSetting).sort(),
  );
  for (const file of findSources(root)) {
    const path = join(root, file);
    if (statSync(path).isFile()) add(file, createHash('sha256').update(readFileSync(path)).digest('hex'));
  }
  for (const file of findInstalled(root)) {
    const { size, mtimeMs } = statSync(join(root, file));
    add(file, size, mtimeMs);
  }
  return hash.digest('hex');
};
