import { parse } from 'graphql';
import type { BankDocument } from '@/core/graphql/document';
import { bankSchema } from '../scripts/bankSchema.ts';
import { describeDocument } from '../scripts/documents.ts';

/** A document as the build would make it. */
export const toDocument = <Data, Variables = object>(source: string): BankDocument<Data, Variables> => ({
  __meta__: describeDocument(bankSchema, parse(source)),
});
