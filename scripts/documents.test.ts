/*
 * Runs `describeDocument` and `findFaults` against a small schema built in memory. Sources are
 * parsed together with the shared fragments, and the resulting text or shape is compared in full.
 * Each written text then goes through `findFaults` as well, so the output of one function has to
 * satisfy the other.
 */
import { buildSchema, parse } from 'graphql';
import { expect, test } from 'vitest';
import { describeDocument, findFaults } from './documents.ts';

const schema = buildSchema(`
  type Query { cards: Cards, payments(of: Int): [Payment], found: Found, codes: [String] }
  type Cards { debitCards: [DebitCard] }
  type DebitCard { number: String, limit: Amount }
  type Payment { id: ID, amount: Amount, charges: Amount }
  type Amount { value: String, currency: String }
  union Found = Payment | Amount
`);

/**
 * Appended to the sources of the first two tests. Fragments a source doesn't use are harmless,
 * since the text is written from the operation alone. `Sum` sits inside the other two, so writing
 * out has to recurse.
 */
const fragments = `
  fragment CardFields on DebitCard { number limit { ...Sum } }
  fragment PaymentFields on Payment { id amount { ...Sum } }
  fragment Sum on Amount { value currency }
`;

// In the first case `amount` gathers `value` from the operation and `...Sum` from the fragment,
// which become one `amount{value currency}`. `on DebitCard` stays because that type is shared,
// while `on Payment` disappears. A directive keeps its own braces, so `id` appears both outside
// and inside the condition.
test.each([
  [
    'fragments in fragments, and fields selected twice',
    'query list($of: Int) { payments(of: $of) { amount { value } ...PaymentFields ... on Payment { id charges { ...Sum } } } }',
    'query list($of:Int){payments(of:$of){amount{value currency}id charges{value currency}}}',
  ],
  [
    'the type of a card',
    '{ cards { debitCards { ...CardFields ... on DebitCard { limit { value } } } } }',
    '{cards{debitCards{...on DebitCard{number limit{value currency}}}}}',
  ],
  [
    'aliases, arguments and conditions',
    `query list($all: Boolean!) {
      first: payments(of: 1) { id }
      second: payments(of: 2) { id ...PaymentFields @include(if: $all) }
    }`,
    'query list($all:Boolean!){first:payments(of:1){id}second:payments(of:2){id ...@include(if:$all){id amount{value currency}}}}',
  ],
])('%s are written out', (_, source, text) => {
  expect(describeDocument(schema, parse(source + fragments)).text).toBe(text);
  expect(findFaults(schema, text)).toEqual([]);
});

test('the shape of an answer names what has to be read, and all lists', () => {
  const source = `{
    cards { debitCards { ...CardFields } }
    cards { debitCards { ... on DebitCard { least: limit { value } } } }
    second: payments(of: 2) { ...PaymentFields }
    payments { id }
    codes
  }`;
  // `number`, `id` and `codes` have no reader. A list of objects with nothing to read still leaves
  // `[{}]`, and a list of plain values `[]`. An alias such as `least` becomes the key.
  expect(describeDocument(schema, parse(source + fragments)).shape).toEqual({
    cards: { debitCards: [{ limit: 'amount', least: 'amount' }] },
    second: [{ amount: 'amount' }],
    payments: [{}],
    codes: [],
  });
});

// The last text comes from `describeDocument`, which drops `on Payment` and so leaves `id`
// directly on the union `Found`, where validation refuses it.
test.each([
  ['a fragment on another type', '{ payments { ... on Payment { id } } }', '"Payment"'],
  [
    'a named fragment on another type',
    '{ payments { ...Fields } } fragment Fields on Payment { id }',
    '"Payment"',
  ],
  ['a card without its type', '{ cards { debitCards { number } } }', '... on DebitCard'],
  [
    'what needs the name of another type',
    describeDocument(schema, parse('{ found { ... on Payment { id } } }')).text,
    'Cannot query field "id"',
  ],
])('%s is refused', (_, text, fault) => {
  expect(findFaults(schema, text)).toEqual([expect.stringContaining(fault)]);
});
