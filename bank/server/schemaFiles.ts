// What the .graphql files of all features say together.
import { globSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { concatAST, type DirectiveDefinitionNode, parse, Source, visit } from 'graphql';

const BANK_FOLDER = join(import.meta.dirname, '..');

export const readSchemaParts = () =>
  globSync('**/*.graphql', { cwd: BANK_FOLDER })
    .toSorted()
    .map((file) => new Source(readFileSync(join(BANK_FOLDER, file), 'utf8'), file));

/** Gives each field of an `extend type … @forCustomer` the arguments that the directive names. */
export const joinSchemaParts = (parts: Source[]) => {
  const schema = concatAST(parts.map((part) => parse(part)));
  const identity = schema.definitions.find(
    (node): node is DirectiveDefinitionNode =>
      node.kind === 'DirectiveDefinition' && node.name.value === 'forCustomer',
  );
  return visit(schema, {
    ObjectTypeExtension: ({ directives = [], fields = [], ...extension }) =>
      directives.length === 0
        ? undefined
        : {
            ...extension,
            fields: fields.map((field) => ({
              ...field,
              arguments: [...(identity?.arguments ?? []), ...(field.arguments ?? [])],
            })),
          },
  });
};
