/*
 * Checks that secrets and personal data are replaced by placeholders, in plain text and in nested
 * objects, while ordinary text stays readable.
 */
import { expect, test } from 'vitest';
import { redact, redactText } from './redaction';

// The last two rows must come through unchanged: short numbers and a UUID resemble none of the
// patterns.
test.each([
  ['person 49403136526 signed in', 'person [personal code] signed in'],
  ['person 010190-12345', 'person [personal code]'],
  ['from EE382200221020145685 to EE38 2200 2210 2014 5685', 'from [account] to [account]'],
  ['/passdata/5169000011112222/username', '/passdata/[card]/username'],
  ['Bearer abc.def', 'Bearer [token]'],
  ['/handover/?token=abc&page=1', '/handover/?token=[token]&page=1'],
  ['got eyJhbGciOiJSUzI1NiJ9.eyJzdWIiOiIxIn0.c2ln here', 'got [token] here'],
  ['Network error in getAccountBalance, 12 of 40', 'Network error in getAccountBalance, 12 of 40'],
  ['b7e23ec2-9af0-4d0c-8a63-1f0e5f3c2d11', 'b7e23ec2-9af0-4d0c-8a63-1f0e5f3c2d11'],
])('%s', (text, expected) => expect(redactText(text)).toBe(expected));

test('an object is redacted at any depth, also by key name', () => {
  const report = {
    headers: { authorization: 'x', accept: 'json' },
    list: [{ text: '49403136526' }],
    count: 2,
  };
  // The text "x" matches no pattern, so only its key name hides it. The number passes through
  // untouched.
  expect(redact(report)).toEqual({
    headers: { authorization: '[token]', accept: 'json' },
    list: [{ text: '[personal code]' }],
    count: 2,
  });
});
