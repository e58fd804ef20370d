// Checks the retry list against the operations that exist: a misspelt name would silently lose its retries.
import { globSync, readFileSync } from 'node:fs';
import { Kind, parse } from 'graphql';
import { retriedOperations, unreportedRetryOperations } from '../src/core/graphql/retryList.ts';

/** While true, a listed name may lack its operation, unless an operation differs from it only in case. */
const ALLOW_UNBUILT = true;

const names = globSync('src/**/*.graphql')
  .flatMap((file) => parse(readFileSync(file, 'utf8')).definitions)
  .flatMap((node) => (node.kind === Kind.OPERATION_DEFINITION && node.name ? [node.name.value] : []));

const problems = [...retriedOperations, ...unreportedRetryOperations]
  .filter((listed) => !names.includes(listed))
  .flatMap((listed) => {
    const similar = names.find((name) => name.toLowerCase() === listed.toLowerCase());
    if (similar) return [`retryList.ts has "${listed}", but the operation is named "${similar}".`];
    return ALLOW_UNBUILT ? [] : [`retryList.ts has "${listed}", but no operation has that name.`];
  });

for (const problem of problems) console.error(problem);
process.exit(problems.length > 0 ? 1 : 0);
