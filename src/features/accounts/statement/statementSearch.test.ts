/*
 * One table of typed searches and the keywords they must become. It pins which inputs toKeyword
 * rewrites as amounts or account numbers, and which it only trims, such as dates and names.
 */
import { expect, test } from 'vitest';
import { toKeyword } from './statementSearch';

test.each([
  ['+2\u00a0088,17', '2088.17'],
  ['-1 250,50 USD', '1250.50'],
  ['2 088', '2088'],
  ['42,00', '42.00'],
  ['EE12 9000 0000', 'EE1290000000'],
  ['FR14 2004 1010 0505 0001 3M02 606', 'FR1420041010050500013M02606'],
  ['nr12 Vesi', 'nr12 Vesi'],
  ['nr 9361', 'nr 9361'],
  ['680 eur', '680'],
  ['-29,99 €', '29.99'],
  ['31 mai', '31 mai'],
  ['0012345', '0012345'],
  ['12.03.2026', '12.03.2026'],
  [' Kohvik 12 ', 'Kohvik 12'],
])('a search for "%s" asks the bank for "%s"', (typed, keyword) => expect(toKeyword(typed)).toBe(keyword));
