// Checks the retry list against the operations that exist: a misspelt name would silently lose its retries.
import { globSync, readFileSync } from 'node:fs';
import { Kind, parse } from 'graphql';
import { retriedOperations, unreportedRetryOperations } from '../src/core/graphql/retryList.ts';

const names = globSync('src/**/*.graphql')
  .flatMap((file) => parse(readFileSync(file, 'utf8')).definitions)
  .flatMap((node) => (node.kind === Kind.OPERATION_DEFINITION && node.name ? [node.name.value] : []));

const problems = [...retriedOperations, ...unreportedRetryOperations]
  .filter((listed) => !names.includes(listed))
  .map((listed) => `retryList.ts has "${listed}", but no operation has that name.`);

for (const problem of problems) console.error(problem);
process.exit(problems.length > 0 ? 1 : 0);
