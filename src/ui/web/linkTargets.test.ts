/*
 * Checks how link targets are read, and which addresses count as pages of the internet bank.
 * Expected values are built from `IBANK_ROOT`, so the tests hold for whichever root is configured.
 */
import { expect, test } from 'vitest';
import { IBANK_ROOT } from '@/core/network/endpoints';
import { isInternetBankPage, readLinkTarget } from './linkTargets';

const page = (address: string) => ({ kind: 'page', address });

// In `ccappl?version=1.2` the only dot follows the question mark, so the target has no host and
// belongs under the bank's root.
test.for([
  ['mailto:info@bank.example', { kind: 'mail', address: 'info@bank.example' }],
  ['tel:+372 680 1000', { kind: 'phone', number: '+372 680 1000' }],
  ['http://www.example.com/a?b=1', page('https://www.example.com/a?b=1')],
  ['https://pärnu.ee/a', page('https://pärnu.ee/a')],
  ['https://example.com/sõnum,1?to=a;b', page('https://example.com/sõnum,1?to=a;b')],
  ['ccappl?version=1.2', page(`${IBANK_ROOT}/ccappl?version=1.2`)],
  ['www.example.com', page('https://www.example.com')],
  ['https://www.example.com/page$langsuffix$?id=$clientID$', page('https://www.example.com/page-eng?id=')],
  ['ccappl$langsuffix$', page(`${IBANK_ROOT}/ccappl-eng`)],
  // The demonstration bank has neither a dot in its name nor a certificate.
  [`${IBANK_ROOT}/documents/en/terms`, page(`${IBANK_ROOT}/documents/en/terms`)],
] as const)('the target %s is parsed', ([target, expected]) => {
  expect(readLinkTarget(target, '-eng')).toEqual(expected);
});

const { host, origin } = new URL(IBANK_ROOT);

// The refused addresses contain the root or its host in the wrong place: as the start of a longer
// folder name, in a query, as a user name before the @, or as a subdomain. Text that isn't a URL
// gives false and doesn't throw.
test.for([
  [IBANK_ROOT, true],
  [`${IBANK_ROOT}/ccappl?x=1`, true],
  [`${IBANK_ROOT}ish`, false],
  [`${origin}/elsewhere`, false],
  [`https://evil.example/?page=${IBANK_ROOT}`, false],
  [`https://${host}@evil.example/master`, false],
  [`${origin}.evil.example/master`, false],
  ['not an address', false],
] as const)('%s is a page of the internet bank: %s', ([address, expected]) => {
  expect(isInternetBankPage(address)).toBe(expected);
});
