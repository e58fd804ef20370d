// Writes a typed document beside every .graphql file of the application, and the demonstration bank's resolver types.
import { existsSync, globSync, readFileSync, writeFileSync } from 'node:fs';
import { codegen } from '@graphql-codegen/core';
import * as typedDocument from '@graphql-codegen/typed-document-node';
import * as types from '@graphql-codegen/typescript';
import * as operations from '@graphql-codegen/typescript-operations';
import * as resolvers from '@graphql-codegen/typescript-resolvers';
import { type ASTNode, type DocumentNode, Kind, parse, printSchema, Source, visit } from 'graphql';
import { bankSchema } from './bankSchema.ts';
import { describeDocument } from './documents.ts';

/**
 * Codegen gets the schema in two forms: this parsed text, and the built schema as `schemaAst`.
 */
const schema = parse(printSchema(bankSchema));
const scalars = { Date: 'string', DayOrMoment: 'string', Moment: 'string', NumberOrText: 'string' };

type Options = Parameters<typeof codegen>[0];

/**
 * Generates one file from the plugins in `pluginMap`. `documents` stays empty for output that
 * depends on the schema alone.
 */
const write = async (
  filename: string,
  pluginMap: Options['pluginMap'],
  config: Options['config'],
  documents: Options['documents'] = [],
) => {
  // Codegen wants a list of plugins beside the map: `{ types, resolvers }` becomes `[{ types: {}
  // }, { resolvers: {} }]`. Their own options are empty, as all settings come through the shared
  // `config`.
  const plugins = Object.keys(pluginMap).map((name) => ({ [name]: {} }));
  const text = await codegen({
    filename,
    schema,
    schemaAst: bankSchema,
    plugins,
    pluginMap,
    documents,
    config: { useTypeImports: true, ...config },
  });
  // A bundler that watches would reload what is written anew.
  if (!existsSync(filename) || readFileSync(filename, 'utf8') !== text) writeFileSync(filename, text);
};

/**
 * With its location in the Source, a syntax error names the file it is in.
 */
const sources = globSync('src/**/*.graphql').map((location) => ({
  location,
  document: parse(new Source(readFileSync(location, 'utf8'), location)),
}));
/**
 * Gathered from all files before the first is written, since a document may spread a fragment that
 * another file defines. The entries have the shape that `externalFragments` takes.
 */
const fragments = sources.flatMap(({ location, document }) =>
  document.definitions
    .filter((node) => node.kind === Kind.FRAGMENT_DEFINITION)
    .map((node) => ({
      node,
      name: node.name.value,
      onType: node.typeCondition.name.value,
      importFrom: location,
      isExternal: true,
    })),
);

/** All that a document spreads, directly or through another fragment. */
const findUsed = (document: ASTNode): typeof fragments => {
  // If a document spreads B and C, and B spreads C, the result is B, C, C. The entries are the
  // same objects as in `fragments`, so the caller's Set leaves one C. The recursion ends only
  // because GraphQL forbids fragments that spread themselves in a circle.
  const names = new Set<string>();
  visit(document, { FragmentSpread: ({ name }) => void names.add(name.value) });
  return fragments.filter(({ name }) => names.has(name)).flatMap((used) => [used, ...findUsed(used.node)]);
};

// A document's own fragments are filtered out of the external ones below, as codegen already finds
// them in the document itself.
for (const source of sources) {
  await write(
    source.location.replace('.graphql', '.generated.ts'),
    { operations, typedDocument },
    {
      skipTypename: true,
      documentNodeImport: '@/core/graphql/document#BankDocument',
      // What describeDocument returns goes into the generated document as metadata, while the next
      // option leaves out the parsed definitions.
      unstable_onExecutableDocumentNode: (node: DocumentNode) => describeDocument(bankSchema, node),
      unstable_omitDefinitions: true,
      externalFragments: [...new Set(findUsed(source.document))].filter(
        ({ importFrom }) => importFrom !== source.location,
      ),
      scalars: { ...scalars, Unread: 'null' },
    },
    [source],
  );
}

// Resolvers of the mapped types get the bank's own source objects as parents, not the shapes of
// the schema; accounts and balances share one source. The paths are relative to the generated
// file. A scalar missing from `scalars` becomes `unknown`, so code has to narrow it before use.
await write(
  'bank/schema.generated.ts',
  { types, resolvers },
  {
    enumsAsTypes: true,
    defaultScalarType: 'unknown',
    scalars,
    contextType: './server/context.ts#Context',
    mappers: {
      Profile: './server/context.ts#ProfileSource',
      AdditionalProfileData: './server/context.ts#AdditionalDataSource',
      BankAccount: './server/context.ts#AccountSource',
      AccountBalance: './server/context.ts#AccountSource',
    },
  },
);
