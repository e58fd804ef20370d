// Typed documents beside every .graphql file of the application, and the demonstration bank's resolver types.
import type { CodegenConfig } from '@graphql-codegen/cli';
import { type DocumentNode, printSchema } from 'graphql';
import { bankSchema } from './scripts/bankSchema.ts';
import { describeDocument } from './scripts/documents.ts';

const config: CodegenConfig = {
  schema: printSchema(bankSchema),
  ignoreNoDocuments: true,
  generates: {
    'src/': {
      documents: 'src/**/*.graphql',
      preset: 'near-operation-file',
      presetConfig: { extension: '.generated.ts' },
      plugins: ['typescript-operations', 'typed-document-node'],
      config: {
        useTypeImports: true,
        skipTypename: true,
        documentNodeImport: '@/core/graphql/document#BankDocument',
        unstable_onExecutableDocumentNode: (document: DocumentNode) => describeDocument(bankSchema, document),
        unstable_omitDefinitions: true,
        scalars: {
          Date: 'string',
          DayOrMoment: 'string',
          Moment: 'string',
          NumberOrText: 'string',
          Unread: 'null',
        },
      },
    },
    'bank/schema.generated.ts': {
      plugins: ['typescript', 'typescript-resolvers'],
      config: {
        useTypeImports: true,
        enumsAsTypes: true,
        defaultScalarType: 'unknown',
        scalars: { Date: 'string', DayOrMoment: 'string', Moment: 'string', NumberOrText: 'string' },
        contextType: './server/context.ts#Context',
        mappers: {
          Profile: './server/context.ts#ProfileSource',
          AdditionalProfileData: './server/context.ts#AdditionalDataSource',
          BankAccount: './server/context.ts#AccountSource',
          AccountBalance: './server/context.ts#AccountSource',
        },
      },
    },
  },
};

export default config;
