/*
 * Runs a table of texts through toShownText: account numbers are grouped in fours, look-alikes and
 * web addresses stay whole, and a short compound gets a joiner.
 */
import { expect, test } from 'vitest';
import { toShownText } from './shownText';

test.each([
  ['EE471000001020145685', 'EE47 1000 0010 2014 5685'],
  ['Tagavara | EE471000001020145685\n12,00 EUR', 'Tagavara | EE47 1000 0010 2014 5685\n12,00 EUR'],
  [
    'Accounts DE89370400440532013000, GB29NWBK60161331926819.',
    'Accounts DE89 3704 0044 0532 0130 00, GB29 NWBK 6016 1331 9268 19.',
  ],
  ['reference RF18539007547034', 'reference RF18539007547034'],
  ['AB12CDEFGHIJKLMNOP', 'AB12CDEFGHIJKLMNOP'],
  ['https://bank.example/pay/EE471000001020145685', 'https://bank.example/pay/EE471000001020145685'],
  ['Smart-ID', 'Smart-\u2060ID'],
])('%j is shown as %j', (text, shown) => {
  // No-break spaces become plain ones so that the table stays readable; the joiner is left in and
  // must match.
  expect(toShownText(text).replaceAll('\u00a0', ' ')).toBe(shown);
});
