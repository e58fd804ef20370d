/*
 * Runs `navigationTarget` over a table of addresses, one test for each row, and compares its
 * answer with the expected target.
 */
import { expect, test } from 'vitest';
import { navigationTarget } from './webPage';

test.each([
  ['https://bank.example/page', 'page'],
  ['HTTP://localhost:8080/', 'page'],
  ['about:blank', 'page'],
  ['tel:+3726800400', 'external'],
  ['mailto:info@bank.example', 'external'],
  ['intent://scan/#Intent;S.url=https://bank.example;end', 'blocked'],
  ['javascript:location="https://bank.example"', 'blocked'],
  ['file:///data/data/example.ruvopank.phone/databases/RKStorage', 'blocked'],
  ['content://contacts/people', 'blocked'],
  ['ruvopank://NewPaymentForm', 'blocked'],
])('a web view treats %s as %s', (address, target) => {
  expect(navigationTarget(address)).toBe(target);
});
