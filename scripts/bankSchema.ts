import { buildASTSchema } from 'graphql';
import { joinSchemaParts, readSchemaParts } from '../bank/server/schemaFiles.ts';

/** The demonstration bank's schema, without its resolvers. */
export const bankSchema = buildASTSchema(joinSchemaParts(readSchemaParts()));
