import { expect, test } from 'vitest';
import { IBANK_ROOT } from '@/core/network/endpoints';
import { pageHeaders } from './pageHeaders';
import { isHeardFrom, readPageMessage, requestedLink } from './pageMessages';

const partner = 'https://partner.example/apply';

test.for([
  ['the bank', IBANK_ROOT, partner, true],
  ['the page itself', 'https://partner.example', partner, true],
  ['a stranger inside the page', 'https://evil.example', partner, false],
  ['a stranger inside a page of the bank', 'https://evil.example', IBANK_ROOT, false],
  ['nobody known', 'null', partner, false],
] as const)('hears %s', ([, sender, address, isHeard]) => {
  expect(isHeardFrom(sender, address)).toBe(isHeard);
});

test('the token goes to the bank alone', () => {
  expect(pageHeaders(`${IBANK_ROOT}/ccappl`, 'secret')).toMatchObject({ authorization: 'Bearer secret' });
  expect(pageHeaders(partner, 'secret')).toBeUndefined();
  expect(pageHeaders(`https://evil.example/?${IBANK_ROOT}`, 'secret')).toBeUndefined();
});

test.for([
  ['{"status":"LINK","message":" https://example.com "}', 'https://example.com'],
  ['{"status":"LINK","message":""}', ''],
  ['{"status":"OK","message":"https://example.com"}', ''],
  ['{"status":"LINK","message":{"a":1}}', ''],
  ['null', ''],
] as const)('the message %s asks for the link "%s"', ([text, link]) => {
  expect(requestedLink(readPageMessage(text))).toBe(link);
});
