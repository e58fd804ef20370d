import { buildASTSchema } from 'graphql';
import { joinSchemaParts, readSchemaParts } from '../bank/server/schemaFiles.ts';

/** The demonstration bank's, without what answers it. */
export const bankSchema = buildASTSchema(joinSchemaParts(readSchemaParts()));
