/*
 * Checks the short forms of names: initials, capitalisation, the allowed letters and truncation.
 */
import { expect, test } from 'vitest';
import { capitalizeName, checkNameFormat, formatInitials, shortenedName } from './names';

// Hyphens split words, and only the first and last word count: Mari-Liis Tamm gives MT. Without
// its company form, Osaühing Tuuleveski is a single word, which gives its first two letters.
test.each([
  ['Kask Mets', 'KM'],
  ['Mari-Liis Tamm', 'MT'],
  ['Tamme Puit AS', 'TP'],
  ['Osaühing Tuuleveski', 'TU'],
  ['AS Puit', 'PU'],
  ['Aktsiaselts Ruvo Pank', 'RP'],
  ['Ruvo Finants AS', 'RF'],
  ['Õie (Kask)', 'ÕK'],
  ['', ''],
])('the initials of "%s" are %s', (name, initials) => {
  expect(formatInitials(name)).toBe(initials);
});

test('the single-initial option applies only to one-word names', () => {
  expect(formatInitials('Tuuleveski', true)).toBe('T');
  expect(formatInitials('Kask Mets', true)).toBe('KM');
});

test('names are capitalised part by part', () => {
  expect(capitalizeName('PÕHJA-EESTI KOOL')).toBe('Põhja-Eesti Kool');
});

test('a valid name contains only Estonian letters', () => {
  expect(checkNameFormat('Õnne-Mari Käär')).toBe(true);
  expect(['Šmidt', 'Mari2', ''].some(checkNameFormat)).toBe(false);
});

test('a long name is truncated without a trailing space', () => {
  // The cut at six leaves a trailing space, which is trimmed before the ellipsis; the ellipsis
  // isn't counted in the limit.
  expect(shortenedName('Tamme Puit', 6)).toBe('Tamme...');
  expect(shortenedName('Tamme Puit', 10)).toBe('Tamme Puit');
});
