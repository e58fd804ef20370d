import { globSync, readFileSync } from 'node:fs';
import { buildASTSchema, concatAST, parse } from 'graphql';

/** The demonstration bank's, without what answers it. */
export const bankSchema = buildASTSchema(
  concatAST(globSync('bank/**/*.graphql').map((file) => parse(readFileSync(file, 'utf8')))),
);
