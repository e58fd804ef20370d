import { expect, test } from 'vitest';
import { capitalizeName, checkNameFormat, formatInitials, shortenedName } from './names';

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

test('a single initial is asked for one-word names only', () => {
  expect(formatInitials('Tuuleveski', true)).toBe('T');
  expect(formatInitials('Kask Mets', true)).toBe('KM');
});

test('names are capitalised part by part', () => {
  expect(capitalizeName('PÕHJA-EESTI KOOL')).toBe('Põhja-Eesti Kool');
});

test('a name is written in Estonian letters', () => {
  expect(checkNameFormat('Õnne-Mari Käär')).toBe(true);
  expect(['Šmidt', 'Mari2', ''].some(checkNameFormat)).toBe(false);
});

test('a long name is cut behind a word or within it, never behind a blank', () => {
  expect(shortenedName('Tamme Puit', 6)).toBe('Tamme...');
  expect(shortenedName('Tamme Puit', 10)).toBe('Tamme Puit');
});
