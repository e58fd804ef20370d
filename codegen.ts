// Typed documents for every .graphql file, written beside it.
import type { CodegenConfig } from '@graphql-codegen/cli';

const config: CodegenConfig = {
  schema: 'bank/schema.graphql',
  documents: 'src/**/*.graphql',
  ignoreNoDocuments: true,
  generates: {
    'src/': {
      preset: 'near-operation-file',
      presetConfig: { extension: '.generated.ts', baseTypesPath: 'core/graphql/schema.generated.ts' },
      plugins: ['typescript-operations', 'typed-document-node'],
      config: { useTypeImports: true, skipTypename: true, optimizeDocumentNode: true },
    },
    'src/core/graphql/schema.generated.ts': {
      plugins: ['typescript'],
      config: {
        useTypeImports: true,
        skipTypename: true,
        enumsAsTypes: true,
        onlyOperationTypes: true,
        // Checked above, file by file: two features may ask the same query for different fields.
        skipDocumentsValidation: true,
      },
    },
  },
};

export default config;
