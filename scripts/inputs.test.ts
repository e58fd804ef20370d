/*
 * Checks which changes to a project alter the result of `hashInputs`. Each hash is taken from a
 * small project written to a temporary folder of its own, and is compared with that of the
 * unchanged project. The tests cover both directions: what must give another hash, and what must
 * leave it the same.
 */
import { mkdirSync, mkdtempSync, rmSync, utimesSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { expect, onTestFinished, test, vi } from 'vitest';
import { hashInputs } from './inputs';

type Files = Record<string, string>;

const project: Files = {
  'package.json': '{ "name": "phone", "dependencies": { "expo": "1.0.0" } }',
  'package-lock.json': '{}',
  'app.config.js':
    'module.exports = { name: "Phone", slug: "phone", sdkVersion: "1.0.0", extra: { bank: process.env.BANK_URI } };',
  'metro.config.cjs': '',
  'src/index.ts': 'start();',
  'src/platform/time.ts': '',
  'bank/bank.ts': '',
  'bank/server/schema.graphql': 'type Query',
  'scripts/build.ts': '',
  'node_modules/expo/package.json': '{ "version": "1.0.0" }',
  'node_modules/expo/index.js': '',
};

/** The hash of the project with these changes; an undefined file is missing. */
const hashWith = (changes: Record<string, string | undefined> = {}) => {
  const root = mkdtempSync(join(tmpdir(), 'inputs-'));
  // Works only while a test runs, so `hashWith` can't be called at the top of the file.
  onTestFinished(() => rmSync(root, { recursive: true }));
  for (const [file, content] of Object.entries({ ...project, ...changes })) {
    if (content === undefined) continue;
    const path = join(root, file);
    mkdirSync(dirname(path), { recursive: true });
    writeFileSync(path, content);
    // Every call writes its files anew. With equal times, a difference between two hashes can't
    // come from the moment of writing, and the edited package has to be noticed by something other
    // than its date.
    utimesSync(path, 1, 1);
  }
  return hashInputs('web', root);
};

// `time.web.ts` is empty, like the file it replaces, so its mere presence has to count.
test.each<[string, Record<string, string | undefined>]>([
  ['a source', { 'src/index.ts': 'stop();' }],
  ['a file that takes the place of another in browsers', { 'src/platform/time.web.ts': '' }],
  ['a removed file', { 'src/platform/time.ts': undefined }],
  ['a query of the bank', { 'bank/server/schema.graphql': 'type Mutation' }],
  ['a folder that is new to the project', { 'shared/index.ts': '' }],
  ['the lock file', { 'package-lock.json': '{ "name": "phone" }' }],
  ['the bundler’s settings', { 'metro.config.cjs': 'module.exports = {};' }],
  ['a file of settings', { '.env': 'BANK_URI=here' }],
  ['the build itself', { 'scripts/build.ts': 'build();' }],
  ['a package that was edited in place', { 'node_modules/expo/index.js': 'log();' }],
])('%s makes another bundle', (_, changes) => {
  expect(hashWith(changes)).not.toBe(hashWith());
});

test.each(['BANK_URI', 'EXPO_PUBLIC_DEVELOPMENT'])('so does the setting %s', (name) => {
  // Taken before the setting is stubbed. The files are the same both times, so only the
  // environment can make the difference.
  const before = hashWith();
  vi.stubEnv(name, 'anew');
  onTestFinished(() => void vi.unstubAllEnvs());
  expect(hashWith()).not.toBe(before);
});

test('what no bundle contains changes nothing', () => {
  // `bank/bank.ts` exists in the project and gets other content; the other four are added. The
  // bank's `.graphql` file does count, as the table above requires.
  const others = [
    'README.md',
    'src/index.test.ts',
    'bank/bank.ts',
    'dist/index.html',
    'node_modules/.cache/a',
  ];
  expect(hashWith(Object.fromEntries(others.map((file) => [file, 'anew'])))).toBe(hashWith());
});
