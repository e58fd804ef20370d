// @vitest-environment node
import { graphql, Source } from 'graphql';
import { expect, test } from 'vitest';
import { createSchema } from './schema.ts';
import { createWorld } from './world.ts';

/**
 * Checks that `createSchema` throws for schemas and resolver tables that don't fit together, and
 * that the wrapper it puts round resolvers guards customer numbers. Both tests share this
 * one-field schema and its resolver.
 */
const base = 'type Query { clearUserProfileDataCache(profileCustomerNumber: String): Boolean }';
const resolvers = { Query: { clearUserProfileDataCache: () => true } };

test.each([
  [/can only be defined once/, [base, 'extend type Query { clearUserProfileDataCache: Int }'], [resolvers]],
  [/only one type named "A"/, [base, 'type A { a: Int }', 'type A { b: Int }'], [resolvers]],
  [/has two resolvers/, [base], [resolvers, resolvers]],
  [/has no resolver/, [base], []],
  [/is not in the schema/, ['type Query { other: Int }'], [resolvers]],
])('the bank does not start: %s', (message, parts, tables) => {
  // Wrapped in a function, so that `toThrow` catches the error instead of the test failing on it.
  expect(() =>
    createSchema(
      parts.map((part) => new Source(part)),
      tables,
    ),
  ).toThrow(message);
});

test("a field with another person's customer number is refused even if its resolver does not check", async () => {
  const { kadri, rein } = createWorld().cast;
  const field = (number: string) => `clearUserProfileDataCache(profileCustomerNumber: "${number}")`;
  const { data } = await graphql({
    schema: createSchema([new Source(base)], [resolvers]),
    source: `{ own: ${field(kadri.customer.number)} other: ${field(rein.customer.number)} }`,
    contextValue: { person: kadri.person },
  });
  // The resolver returns true for whatever it is asked, so the null can only come from the check
  // before it. The refusal leaves the neighbouring field intact.
  expect(data).toEqual({ own: true, other: null });
});
