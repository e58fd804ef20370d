/*
 * Checks what a page in the web view may do: whose messages are heard, which links they may open,
 * and whether the page's request carries the token. Each rule is tried with the bank, a partner
 * and, where it matters, a stranger.
 */
import { expect, test } from 'vitest';
import { IBANK_ROOT } from '@/core/network/endpoints';
import { pageHeaders } from './pageHeaders';
import { isAllowedSender, mayOpen, readPageMessage, requestedLink } from './pageMessages';

const partner = 'https://partner.example/apply';

// A sender is an origin, while the address is that of the whole page. Plain HTTP is refused even
// when the two match, except on the loopback address. The string 'null' is how an opaque origin is
// written.
test.for([
  ['the bank', IBANK_ROOT, partner, true],
  ['the page itself', 'https://partner.example', partner, true],
  ['a third-party frame in the page', 'https://evil.example', partner, false],
  ['a third-party frame in a page of the bank', 'https://evil.example', IBANK_ROOT, false],
  ['a page over plain HTTP', 'http://partner.example', 'http://partner.example/apply', false],
  ['a page on the loopback address', 'http://127.0.0.1:9', 'http://127.0.0.1:9/apply', true],
  ['an unknown sender', 'null', partner, false],
] as const)('checks the sender: %s', ([, sender, address, isAccepted]) => {
  expect(isAllowedSender(sender, address)).toBe(isAccepted);
});

// Names and addresses of the application's own screens are for the bank; a partner gets ordinary
// links.
test.for([
  [IBANK_ROOT, 'NewPaymentForm', true],
  [partner, 'https://example.com', true],
  [partner, 'tel:123', true],
  [partner, 'NewPaymentForm', false],
  [partner, 'ruvopank://NewPaymentForm', false],
] as const)('%s may open %s: %s', ([sender, link, isAllowed]) => {
  expect(mayOpen(sender, link)).toBe(isAllowed);
});

test('the token is sent only to the bank', () => {
  expect(pageHeaders(`${IBANK_ROOT}/ccappl`, 'secret')).toMatchObject({ authorization: 'Bearer secret' });
  expect(pageHeaders(partner, 'secret')).toBeUndefined();
  // The bank's root in a query doesn't make it the bank's address.
  expect(pageHeaders(`https://evil.example/?${IBANK_ROOT}`, 'secret')).toBeUndefined();
});

// Only a LINK whose message is a string gives a link, trimmed of spaces; a JSON null gives an
// empty one and doesn't throw.
test.for([
  ['{"status":"LINK","message":" https://example.com "}', 'https://example.com'],
  ['{"status":"LINK","message":""}', ''],
  ['{"status":"OK","message":"https://example.com"}', ''],
  ['{"status":"LINK","message":{"a":1}}', ''],
  ['null', ''],
] as const)('the message %s requests the link "%s"', ([text, link]) => {
  expect(requestedLink(readPageMessage(text))).toBe(link);
});
