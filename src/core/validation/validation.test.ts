/*
 * Covers the text checks for e-mail addresses, phone numbers and special characters, and the check
 * that an address belongs to the bank. The bank's addresses are built from `ibankUri`, so the
 * cases follow whichever host is configured.
 */
import { expect, test } from 'vitest';
import { isBankAddress } from '@/core/network/bankOrigins';
import { ibankUri } from '@/core/network/endpoints';
import { stringContainsSpecialCharacters, validateEmail, validatePhoneNumber } from './validation';

test.each([
  ['mari.tamm@post.example.ee', true],
  ['"mari tamm"@post.ee', true],
  ['mari@[127.0.0.1]', true],
  ['mari..tamm@post.ee', false],
  ['mari tamm@post.ee', false],
  ['mari@post', false],
  ['mari@post.e', false],
])('the e-mail address %s: %s', (address, isValid) => {
  expect(Boolean(validateEmail(address))).toBe(isValid);
});

test.each([
  ['', true],
  ['+37255512345', true],
  ['55512345', true],
  ['555 12345', false],
  ['+', false],
])('the phone number "%s": %s', (number, isValid) => {
  // An empty number matches with `['']`, which is truthy; a failed match is null.
  expect(Boolean(validatePhoneNumber(number))).toBe(isValid);
});

test('characters outside the European alphabets count as special', () => {
  // The curly apostrophe is U+2019 and falls in the removed range, while the straight one in the
  // next line is kept.
  expect(['10 €', 'O’Neill', 'hi 👋', 'ok ✓'].every(stringContainsSpecialCharacters)).toBe(true);
  expect(["O'Neill", 'Šõžäöü', 'a-b_c (1)'].some(stringContainsSpecialCharacters)).toBe(false);
});

test("only the bank's exact origins are trusted, not look-alike URLs", () => {
  expect(isBankAddress(`${ibankUri}/i/requestpmt?id=1`)).toBe(true);
  const { protocol, host } = new URL(ibankUri);
  // Each contains the bank's host or resembles it, but has another origin or none. In the second,
  // everything before the @ is user information and the host is evil.example.
  const others = [
    `${ibankUri}.evil.example/`,
    `${ibankUri}@evil.example/`,
    `${protocol}//evil.example/${ibankUri}`,
    `${protocol}//evil.example/?${host}`,
    `${protocol}//my${host}/`,
    `${protocol === 'https:' ? 'http:' : 'https:'}//${host}/`,
    `//${host}`,
    '',
  ];
  // Comparing the filtered list, not a boolean, makes a failure name the addresses that were
  // accepted.
  expect(others.filter(isBankAddress)).toEqual([]);
});
