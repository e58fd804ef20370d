/*
 * Checks the input rules of the application as plain functions, without rendering anything. Each
 * table pairs an input with the expected verdict and concentrates on the edges: inclusive limits,
 * spaces in numbers, empty texts and the order in which files are refused.
 */
import { expect, test } from 'vitest';
import { isRepaymentComplete, limitError } from '@/features/lending/creditTerms';
import { isContactName, isEmail } from './contact/contactRules';
import { areLiabilitiesValid } from './submission/applicationRecords';
import { addFiles } from './submission/attachments';

// Both ends of the range are allowed. 5 100 fits the step but exceeds the maximum; 250 is in range
// but misses the step.
test.each([
  ['200', undefined],
  ['5 000', undefined],
  ['5 100', 'invalidValue'],
  ['', 'invalidValue'],
  ['250', 'invalidStep'],
])('the limit "%s": %s', (typed, error) => expect(limitError(typed, { min: 200, max: 5000 })).toBe(error));

test.each([
  ['NONE', '', false],
  ['FULL_REPAYMENT', '', true],
  ['FIXED_MONTHLY_PAYMENTS', '1', true],
  ['FIXED_MONTHLY_PAYMENTS', '0', false],
] as const)('the repayment %s of "%s" can be chosen: %s', (method, amount, isComplete) => {
  expect(isRepaymentComplete(method, amount)).toBe(isComplete);
});

test.each([
  ['Li Wu', true],
  ['Šarlote Žukova', true],
  ["Mari-Liis O'Neill", true],
  ['Jaan K. Tamm', true],
  ['Анна Иванова', true],
  ['Madonna', false],
  ['Jaan Tamm 2', false],
  ['Jaan -', false],
])('the name %s', (name, isValid) => expect(isContactName(name)).toBe(isValid));

test.each([
  [' Mari@Firma.EE ', true],
  ['write to mari@firma.ee', false],
  ['mari@firma', false],
])('the e-mail "%s"', (email, isValid) => expect(isEmail(email)).toBe(isValid));

// Empty counts as valid, the maximum is inclusive, and exponent notation is refused although
// JavaScript could parse it.
test.each([
  ['', true],
  ['100 000 000', true],
  ['100000001', false],
  ['-1', false],
  ['1e3', false],
])('the liabilities "%s"', (text, isValid) => expect(areLiabilitiesValid(text)).toBe(isValid));

const file = (name: string, size = 10) => ({ name, size, base64: '' });

// The count includes the 10-byte file already there, so 1 048 566 more bytes reach exactly 1 MiB
// and still fit. A refused file doesn't stop the rest: b.pdf is too large in total, yet the small
// c.PDF after it is added.
test.each([
  [[file('report.2024.pdf'), file('report.2023.asice')], 3, undefined],
  [[file('report.2023.pdf'), file('report.2023.PDF')], 1, 'alreadyAdded'],
  [[file('a.pdf'), file('a.pdf')], 2, 'alreadyAdded'],
  [[file('a.pdf', 1_048_566)], 2, undefined],
  [[file('a.pdf', 600_000), file('b.pdf', 600_000), file('c.PDF')], 3, 'tooLarge'],
  [[file('scan.docx'), file('pdf'), file('empty.pdf', 0)], 1, 'wrongType'],
  [[{ name: 'film.pdf', size: 900_000_000 }], 1, 'tooLarge'],
  [[{ name: 'locked.pdf', size: 10 }, file('a.pdf')], 2, 'unreadable'],
  [[file('aruanne✅.pdf')], 1, 'invalidFilename'],
])('picking %j beside report.2023.pdf', (picked, count, refusal) => {
  const result = addFiles([file('report.2023.pdf')], picked);
  expect([result.files.length, result.refusal]).toEqual([count, refusal]);
});
