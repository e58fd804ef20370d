// Checks what is kept by operation name: a misspelt name in the retry list would silently lose its retries, a mutation
// that doesn't say what it means couldn't be sent, and one without a row in `tests/changes` would never be tried on a bad
// line.
import { globSync, readFileSync } from 'node:fs';
import { Kind, OperationTypeNode, parse } from 'graphql';
import { retriedOperations, unreportedRetryOperations } from '../src/core/graphql/retryList.ts';
import { exemptions } from '../tests/changes/exemptions.ts';

const operations = globSync('src/**/*.graphql')
  .flatMap((file) => parse(readFileSync(file, 'utf8')).definitions)
  .flatMap((node) => (node.kind === Kind.OPERATION_DEFINITION ? [node] : []));
const namesOf = (nodes: typeof operations) => nodes.flatMap(({ name }) => name?.value ?? []);

const names = namesOf(operations);
const mutations = namesOf(operations.filter((node) => node.operation === OperationTypeNode.MUTATION));
const tried = globSync('tests/changes/*.ts').flatMap((file) =>
  Array.from(readFileSync(file, 'utf8').matchAll(/\boperation: '(\w+)'/g), ([, name]) => name),
);
const exempt = Object.values(exemptions).flat();

/** The name of an operation's generated document. */
const documentOf = (name: string) => `${name.charAt(0).toUpperCase()}${name.slice(1)}Document`;
const sources = globSync('src/**/*.{ts,tsx}')
  .filter((file) => !/\.(generated|test)\.tsx?$/.test(file))
  .map((file) => ({ file, text: readFileSync(file, 'utf8') }));
/** Only a .changes.ts file may use a mutation's document. All other code sends the change declared there. */
const declarationProblemOf = (name: string) => {
  // The generated name may differ in its capitals.
  const document = new RegExp(`\\b${documentOf(name)}\\b`, 'i');
  const users = sources.filter(({ text }) => document.test(text));
  const stranger = users.find(({ file }) => !file.endsWith('.changes.ts'));
  if (stranger) return `${stranger.file} uses the mutation "${name}" without its declaration.`;
  return users.length === 1 ? [] : `"${name}" has no declaration in a .changes.ts beside its document.`;
};

const problems = [
  ...[...retriedOperations, ...unreportedRetryOperations]
    .filter((listed) => !names.includes(listed))
    .map((listed) => `retryList.ts has "${listed}", but no operation has that name.`),
  ...mutations.flatMap(declarationProblemOf),
  ...mutations
    .filter((name) => !tried.includes(name) && !exempt.includes(name))
    .map(
      (name) => `No row in tests/changes tries the mutation "${name}", and exemptions.ts gives no reason.`,
    ),
  ...exempt
    .filter((name) => !mutations.includes(name) || tried.includes(name))
    .map((name) => `tests/changes/exemptions.ts has "${name}", which has a row, or is no mutation.`),
];

for (const problem of problems) console.error(problem);
process.exit(problems.length > 0 ? 1 : 0);
