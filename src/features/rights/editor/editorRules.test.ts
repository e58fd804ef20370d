/*
 * Checks the pure edit and validation rules of the rights editor without rendering anything. The
 * tables list edits as small functions, which `after` applies from left to right to a starting
 * record, much as a user would make them one by one. The results are then compared as a short text
 * per account, as a yes or no on whether something changed, or as the error that a limit gives.
 */
import { expect, test } from 'vitest';
import type { UserPermission } from '@/core/enumerations';
import { type Authority, emptyAuthority } from '@/core/store/limitsAndRights';
import type { LimitType } from '@/features/rights/authorityRules';
import {
  editableLimits,
  isMistyped,
  isOverMonthly,
  isUnchanged,
  limitError,
  readTypedLimit,
  withLimit,
  withRight,
} from './editorRules';

const euros = (value: string) => ({ value, currency: 'EUR' });
/**
 * The joint limits are zero, so a joint daily limit above zero is already over its monthly one.
 */
const limitsOf = (daily: string, monthly: string) => ({
  adaily: euros(daily),
  amonthly: euros(monthly),
  aadaily: euros('0.00'),
  aamonthly: euros('0.00'),
});

/**
 * A function, so that each call builds a fresh record that can be compared with an edited one.
 * Both accounts equal the defaults and carry no mark. The daily limit is "100" without decimals on
 * purpose of comparison: an edit to "100.00" has to count as the same amount.
 */
const original = (): Authority => ({
  ...emptyAuthority,
  rights: { ...emptyAuthority.rights, defaultAccountRights: 'WRITE' },
  limits: { ...limitsOf('100', '500.00'), maxLimit: euros('9000.00') },
  accounts: ['A', 'B'].map((id) => ({
    id,
    accountNumber: 'EE1',
    accountName: '',
    hasSpecialRights: false,
    rights: 'WRITE',
    limits: limitsOf('100', '500.00'),
    availableLimits: limitsOf('100', '500.00'),
  })),
});

type Edit = (authority: Authority) => Authority;
/**
 * An edit without an account id changes the defaults.
 */
const ALL = undefined;
const right =
  (id: string | undefined, level: UserPermission): Edit =>
  (authority) =>
    withRight(authority, id, level);
/**
 * Unless told otherwise, this is a finished edit of the daily limit. `isTyping` stands for a
 * keystroke in a field that still has the focus of the edit, which may mark an account but not
 * clear its mark.
 */
const limit =
  (
    id: string | undefined,
    value: string,
    { type = 'adaily', isTyping = false }: { type?: LimitType; isTyping?: boolean } = {},
  ): Edit =>
  (authority) =>
    withLimit(authority, id, { type, value, isTyping });
/**
 * The order matters, since each edit sees the marks and kept limits that the former ones left.
 */
const after = (edits: Edit[], start = original()) =>
  edits.reduce((authority, edit) => edit(authority), start);

// The expected text holds account A, then B: a star for the special mark, the right and the daily
// limit. In "typing through the default", A gets 7.00 and its star; the default then passes 7.00,
// which leaves the star, so the final 70.00 reaches B alone. In the last case B shows 100 and not
// 0.00, because an account that follows again takes over the whole default block, limits included.
test.each<[string, Edit[], string]>([
  ['accounts follow the defaults', [limit(ALL, '50.00'), right(ALL, 'READ')], 'READ 50.00, READ 50.00'],
  [
    'an account set back to the old default is special',
    [right(ALL, 'READ'), right('A', 'WRITE')],
    '*WRITE 100, READ 100',
  ],
  [
    'a special account ignores the defaults',
    [limit('B', '7.00'), limit(ALL, '50.00')],
    'WRITE 50.00, *WRITE 7.00',
  ],
  [
    'an account that meets the defaults follows them again',
    [limit('A', '7.00'), limit('A', '100.00'), limit(ALL, '50.00')],
    'WRITE 50.00, WRITE 50.00',
  ],
  [
    'typing through the default keeps the mark',
    [limit('A', '7.00'), limit(ALL, '7.00', { isTyping: true }), limit(ALL, '70.00')],
    '*WRITE 7.00, WRITE 70.00',
  ],
  [
    'a change of one account leaves the mark of another that meets the defaults',
    [limit('A', '7.00'), limit(ALL, '7.00'), limit('B', '8.00'), limit(ALL, '70.00')],
    '*WRITE 7.00, *WRITE 8.00',
  ],
  [
    'an account is special as soon as its limit is typed',
    [limit('A', '7.00', { isTyping: true }), limit(ALL, '50.00')],
    '*WRITE 7.00, WRITE 50.00',
  ],
  [
    'a hidden account stays hidden when the defaults have met it in between',
    [right('A', 'NO_PERMISSION'), right(ALL, 'NO_PERMISSION'), right(ALL, 'READ')],
    '*NO_PERMISSION 0.00, READ 100',
  ],
  [
    'a mistyped limit goes with its field',
    [limit(ALL, '', { isTyping: true }), right(ALL, 'READ')],
    'READ 0.00, READ 0.00',
  ],
  [
    'the right that an account has already leaves its mark',
    [limit('A', '7.00'), limit(ALL, '7.00'), right('A', 'WRITE'), limit(ALL, '70.00')],
    '*WRITE 7.00, WRITE 70.00',
  ],
  [
    'an account that may not pay has no limits',
    [limit('B', '7.00'), right('B', 'READ')],
    'WRITE 100, *READ 0.00',
  ],
  [
    'its own limits come back with the right to pay',
    [limit('B', '7.00'), right('B', 'READ'), right('B', 'NO_PERMISSION'), right('B', 'WRITE')],
    'WRITE 100, *WRITE 7.00',
  ],
  [
    'an account without limits of its own gets those that all accounts have by then',
    [right('B', 'READ'), limit(ALL, '50.00'), right('B', 'WRITE')],
    'WRITE 50.00, WRITE 50.00',
  ],
  [
    'an account set back to a default that allows no payments follows it again',
    [right(ALL, 'READ'), right('B', 'WRITE'), right('B', 'READ'), right(ALL, 'NO_PERMISSION')],
    'NO_PERMISSION 100, NO_PERMISSION 100',
  ],
])('%s', (_, edits, expected) => {
  const start = original();
  const { accounts } = after(edits, start);
  expect(
    accounts
      .map(
        ({ hasSpecialRights, rights, limits }) =>
          `${hasSpecialRights ? '*' : ''}${rights} ${limits.adaily?.value}`,
      )
      .join(', '),
  ).toBe(expected);
  // Edits must leave the record they are given untouched, because the editor compares the edited
  // record with the original.
  expect(start).toEqual(original());
});

// Each row holds the edits, whether the result counts as unchanged, and the edits that shaped the
// record beforehand. The fifth row is true although the default limit went to 7.00: with READ
// before and after, limits have no meaning and aren't compared. In the seventh both accounts have
// settings of their own, so the defaults alone differ, and that is enough.
test.each<[Edit[], boolean, Edit[]?]>([
  [[limit(ALL, '1.00'), limit(ALL, '100.00')], true],
  [[limit('B', '99.99')], false],
  [[limit(ALL, '1.00', { type: 'aamonthly' })], false],
  [[right(ALL, 'READ')], false],
  [[right(ALL, 'WRITE'), limit(ALL, '7.00'), right(ALL, 'READ')], true, [right(ALL, 'READ')]],
  [[limit('B', '7.00')], false, [limit('A', '7.00')]],
  [[limit(ALL, '50.00')], false, [limit('A', '7.00'), limit('B', '7.00')]],
  [[(authority) => ({ ...authority, rights: { ...authority.rights, securityRight: 'READ' } })], false],
])('only a real difference counts as a change (%#)', (edits, expected, earlier = []) => {
  const start = after(earlier);
  expect(isUnchanged(start, after(edits, start))).toBe(expected);
});

// A space may group digits and a comma marks the decimals, so "1,234" has three decimals and is no
// amount, rather than a thousand or more. An empty text is zero, while one that can't be read
// gives an empty result.
test.each([
  ['1 250,5', '1250.50'],
  ['7.', '7.00'],
  ['', '0.00'],
  ['1,234', ''],
  ['-5', ''],
])('the typed limit "%s" means %s', (typed, value) => {
  expect(readTypedLimit(typed)).toBe(value);
});

// The totals are 200.00 a day and 900.00 a month. Equal amounts pass, and an unset monthly limit
// isn't compared. A daily 400.00 breaks both rules, and the monthly rule is reported because it is
// checked first.
test.each([
  ['adaily', '100.00', '100.00', undefined],
  ['adaily', '100.01', '100.00', 'dailyLimitError'],
  ['amonthly', '100.01', '100.00', undefined],
  ['adaily', '50.00', '', undefined],
  ['adaily', '200.01', '300.00', 'limitExceedsTotalError'],
  ['adaily', '400.00', '300.00', 'dailyLimitError'],
  ['amonthly', '1.00', '900.01', 'limitExceedsTotalError'],
] as const)('%s with %s a day and %s a month: %s', (type, daily, monthly, error) => {
  expect(limitError(type, limitsOf(daily, monthly), limitsOf('200.00', '900.00'))).toBe(error);
});

// In the first row A stays at 600.00 against 500.00 a month after B was corrected, so every field
// has to be looked at and not just the last edited. In the last row READ takes the fields away,
// and their limits no longer count.
test.each<[string, Edit[], boolean]>([
  [
    'in one account, while another was corrected last',
    [limit('A', '600.00'), limit('B', '600.00'), limit('B', '5.00')],
    true,
  ],
  ['in the joint limits', [limit(ALL, '1.00', { type: 'aadaily' })], true],
  ['in fields that are hidden', [limit(ALL, '600.00'), right(ALL, 'READ')], false],
])('a daily limit over the monthly one %s', (_, edits, expected) => {
  expect(editableLimits(after(edits), true).some(isOverMonthly)).toBe(expected);
});

test('a limit that the bank hasn’t set has a field, and stays unset until somebody types one', () => {
  const unset = { value: '', currency: '' };
  const start = original();
  // Null and an amount without a value are different: the first gives the accounts no daily field,
  // the second gives them an empty monthly one.
  const accounts = start.accounts.map((account) => ({
    ...account,
    limits: { ...account.limits, adaily: null, amonthly: unset },
  }));
  // Losing the right to pay stores A's limits as its own, and regaining it brings them back, so
  // the unset limit must survive both steps without turning into zero.
  const edited = after([right('A', 'READ'), right('A', 'WRITE')], { ...start, accounts });
  expect(edited.accounts[0]?.limits.amonthly).toEqual(unset);
  const editable = editableLimits(edited, false);
  expect(editable.map(({ field }) => field)).toEqual(['adaily', 'amonthly', 'amonthlyA', 'amonthlyB']);
  // An unset limit has an empty value just like a mistyped one, but it must not block the form.
  expect(editable.some(isMistyped)).toBe(false);
  const typed = after([limit('A', '5.00', { type: 'amonthly' })], edited);
  // The unset limit had no currency, so `withLimit` fills in the system's.
  expect(typed.accounts[0]?.limits.amonthly).toEqual(euros('5.00'));
});
