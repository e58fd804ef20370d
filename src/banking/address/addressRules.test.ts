/*
 * Checks the address rules against a fixed list of countries: the grouping and search of the
 * country list, the conversion of a found address and the completion of a typed one. The list
 * cases flatten the sections to text such as `A:AL,AT`, so one string pins the titles, their order
 * and the rows together.
 */
import { expect, test } from 'vitest';
import { completeAddress, countrySections, ESTONIA, emptyTypedAddress, toAddress } from './addressRules';

const country = (alpha2Code: string, nameET: string, nameRU: string) => ({
  alpha2Code,
  nameET,
  nameEN: nameET,
  nameRU,
});
/**
 * Neither in alphabetical nor in neighbour order, so the expected strings hold only if the code
 * does the ordering.
 */
const countries = [
  country('AE', 'Ühendemiraadid', 'ОАЭ'),
  country('SE', 'Rootsi', 'Швеция'),
  country('ZW', 'Zimbabwe', 'Зимбабве'),
  country('FI', 'Soome', 'Финляндия'),
  country('AT', 'Austria', 'Австрия'),
  country('LT', 'Leedu', 'Литва'),
  country('AL', 'Albaania', 'Албания'),
  country('LV', 'Läti', 'Латвия'),
  ESTONIA,
];

// The query `z` is too short to filter. `OO ` finds Rootsi and Soome, so neither case nor the
// space at the end counts.
test.each([
  ['et', '', ':EE,LV,LT,FI,SE A:AL,AT Z:ZW Ü:AE'],
  ['et', 'z', ':EE,LV,LT,FI,SE A:AL,AT Z:ZW Ü:AE'],
  ['ru', '', ':EE,LV,LT,FI,SE А:AT,AL З:ZW О:AE'],
  ['et', 'OO ', ':FI,SE'],
  ['et', 'xx', ''],
] as const)('the country list in %s for "%s"', (language, query, expected) => {
  const sections = countrySections(countries, language, query);
  const shown = sections.map(({ title, rows }) => `${title}:${rows.map((row) => row.alpha2Code)}`);
  expect(shown.join(' ')).toBe(expected);
});

test('an address search result may have missing parts', () => {
  const found = { id: '7', street: 'Posti 1', city: 'Viljandi', partOfCity: '', full: 'x', postalCode: null };
  expect(toAddress(found)).toMatchObject({ location: 'Viljandi', postalCode: '' });
});

test('a typed address needs more than spaces in every field', () => {
  const typed = { ...emptyTypedAddress, place: 'Kase talu ', location: 'Võrumaa', postalCode: ' ' };
  expect(completeAddress(typed, 'en')).toBeUndefined();
  expect(completeAddress({ ...typed, postalCode: '65501' }, 'en')?.full).toBe(
    'Kase talu, Võrumaa, 65501, Estonia',
  );
});
