// Checks that any bank takes what the application sends, whatever it calls its own types.
import { globSync } from 'node:fs';
import { resolve } from 'node:path';
import type { BankDocument } from '../src/core/graphql/document.ts';
import { bankSchema } from './bankSchema.ts';
import { findFaults } from './documents.ts';

/** Fragments have documents without a text. */
type Documents = Record<string, Partial<BankDocument<unknown, unknown>>>;
const modules: Documents[] = await Promise.all(
  globSync('src/**/*.generated.ts').map((file) => import(resolve(file))),
);

const problems = modules
  .flatMap((documents) => Object.values(documents).flatMap(({ __meta__ }) => __meta__ ?? []))
  .flatMap(({ name, text }) =>
    findFaults(bankSchema, text).map((fault) => `Another bank may refuse "${name}". ${fault}`),
  );
if (problems.length > 0) console.error(problems.join('\n'));
process.exit(problems.length > 0 ? 1 : 0);
