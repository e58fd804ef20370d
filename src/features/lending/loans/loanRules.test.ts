/*
 * Checks the lending rules that are easiest to break unnoticed: ring figures by subtype, list
 * keys, repaid loans, application addresses, analytics labels, phone numbers and dates. The tables
 * run one test per row, and most start from a common record or applicant and change what matters
 * for the case. The functions are called directly, without rendering a screen.
 */
import { expect, test } from 'vitest';
import { formatDay } from '@/core/dates';
import { IBANK_ROOT, ibankUri } from '@/core/network/endpoints';
import type { Loan } from '@/core/store/loans';
import { managerPhone } from '@/features/lending/details/detailTexts';
import { getLoanLink, resultAction } from './loanProducts';
import { isRepaid, loanKey, ringOf } from './loanRules';

const eur = (value: string) => ({ value, currency: 'EUR' });
/**
 * The defaults make the expected percentages easy to follow: of a limit of 1000, a balance of 250
 * leaves 75 percent, and an unused limit of 600 leaves 40 percent. The changes come last, so they
 * win over the defaults.
 */
const loan = (code: number, changes: Partial<Loan> = {}): Loan => ({
  loanId: '1',
  loanAgreementNumber: '1',
  loanState: { value: 1 },
  loanSubType: { value: code },
  loanSubTypeTranslation: '',
  loanLimit: eur('1000.00'),
  loanBalance: eur('250.00'),
  loanOverdraftUnusedLimit: eur('600.00'),
  loanDebt: eur('0.00'),
  ...changes,
});

// Subtype 322 shows its balance under the unused limit's caption, while 109 reads the unused limit
// itself. 708 shows the whole limit, though its percentage still comes from the balance. A missing
// balance and a zero limit both give 0 percent, so the ring never gets a NaN or an infinite value
// in these cases.
test.each([
  [loan(301), 'loans.balance', '250.00', 75],
  [loan(109), 'loans.unusedLimit', '600.00', 40],
  [loan(322), 'loans.unusedLimit', '250.00', 75],
  [loan(708), 'loans.amount', '1000.00', 75],
  [loan(701, { loanBalance: null }), 'loans.amount', '1000.00', 0],
  [loan(301, { loanLimit: eur('0') }), 'loans.balance', '250.00', 0],
  [loan(0, { isLeasing: true, contractType: 'Hire Purchase' }), 'loans.leasingBalance', '250.00', 75],
  [loan(0, { isLeasing: true, contractType: 'Small Loan' }), 'loans.balance', '250.00', 75],
])('ring %#', (record, caption, value, percentage) => {
  expect(ringOf(record)).toEqual({ caption, amount: eur(value), percentage });
});

// Both records have the id "1" and differ in subtype alone, so the key has to include more than
// the id.
test('loans of two systems may have the same id', () => {
  expect(loanKey(loan(301))).not.toBe(loanKey(loan(950)));
});

// One cent left is enough to keep a loan open. Type 101 isn't repaid even at zero.
test.each([
  [301, '0.00', true],
  [301, '0.01', false],
  [101, '0.00', false],
])('a loan of type %i with %s left is repaid: %s', (code, left, isOver) => {
  expect(isRepaid(loan(code, { loanBalance: eur(left) }))).toBe(isOver);
});

// The applicant is a private customer using English without small loans, unless the row says
// otherwise. The second row covers a product without an English page.
test.each([
  ['SMALL_LOAN', { hasSmallLoans: true }, `${ibankUri}/vaikelaen/#/overview?locale=en`],
  ['LEASING', {}, `${IBANK_ROOT}/liisingtaotlusII`],
  ['LEASING', { isCompany: true, language: 'ru' }, `${IBANK_ROOT}/liisingtaotlus-jurisik-rus`],
  ['MORTGAGE_LOAN', {}, `${IBANK_ROOT}/laenutaotlusII-eng`],
  ['WARRANTY', { language: 'et' }, `${IBANK_ROOT}/garantiitaotlus`],
] as const)('the page of %s for %o', (product, applicant, address) => {
  expect(getLoanLink(product, { isCompany: false, language: 'en', hasSmallLoans: false, ...applicant })).toBe(
    address,
  );
});

// The first row takes the form's name from the nested data, the second falls back to the message
// text, and the third has neither, which leaves the label empty after the dash.
test.each([
  [{ status: 'OK', data: { msg: 'LiisingEra Submitted' } }, 'success (LiisingEra)'],
  [{ status: 'X', message: 'Closed' }, 'cancel (UNKNOWN - Closed)'],
  [{ data: null }, 'cancel (UNKNOWN - )'],
])('the result of %j', (message, result) => {
  expect(resultAction(message)).toBe(`Returned from webview with ${result}`);
});

// Seven local digits get the Estonian prefix. Numbers that already start with + or 00 keep their
// form and spaces, and a four-digit one is too short to be shown.
test.each([
  ['6801142', '+3726801142'],
  ['+372 680 1142', '+372 680 1142'],
  ['+358 9 555 0142', '+358 9 555 0142'],
  ['0035895550142', '0035895550142'],
  ['1142', ''],
])('the phone number %s', (number, shown) => expect(managerPhone(number)).toBe(shown));

// A timestamp at midnight UTC would fall on the previous day west of Greenwich if it were
// converted to local time. A missing date gives an empty string, which the panes rely on to hide a
// row.
test('a date is the same day in every time zone', () => {
  expect(['2026-01-01T00:00:00Z', '2026-01-01', null].map(formatDay)).toEqual([
    '01.01.2026',
    '01.01.2026',
    '',
  ]);
});
