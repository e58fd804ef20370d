// Writes the typed documents of the .graphql files, and removes those whose source is gone.
import { createHash } from 'node:crypto';
import { existsSync, globSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';

const CACHE = 'node_modules/.cache';
/** What the documents were last written from: several builds at once need them, and writing them takes seconds. */
const WRITTEN_FROM = `${CACHE}/documents`;

const generatedFrom = (source: string) => source.replace(/\.graphql$/, '.generated.ts');

const documents = globSync('src/**/*.graphql').sort();
const sources = [
  'scripts/documents.ts',
  'scripts/writeDocuments.ts',
  'bank/server/schemaFiles.ts',
  'package-lock.json',
  ...globSync('bank/**/*.graphql').sort(),
];
const hash = createHash('sha256');
for (const file of [...sources, ...documents]) hash.update(file).update(readFileSync(file));
const current = hash.digest('hex');

const isWritten =
  ['bank/schema.generated.ts', ...documents.map(generatedFrom)].every((file) => existsSync(file)) &&
  existsSync(WRITTEN_FROM) &&
  readFileSync(WRITTEN_FROM, 'utf8') === current;

if (!isWritten) {
  await import('./writeDocuments.ts').catch((error) => {
    console.error(`${error}`);
    process.exit(1);
  });
  mkdirSync(CACHE, { recursive: true });
  writeFileSync(WRITTEN_FROM, current);
}
for (const file of globSync('src/**/*.generated.ts')) {
  if (!existsSync(file.replace('.generated.ts', '.graphql'))) rmSync(file);
}
