import { parse } from 'graphql';
import type { BankDocument } from '@/core/graphql/document';
import { describeDocument } from '../scripts/documents.ts';

/** A document as the build would make it. */
export const toDocument = <Data, Variables = object>(source: string): BankDocument<Data, Variables> => ({
  __meta__: describeDocument(parse(source)),
});
