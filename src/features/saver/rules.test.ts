/*
 * Checks the saver's pure rules with tables of cases: which deposits count as open savers, how
 * goals and saving rules are read, who may agree to a rule, what a transfer sends, and how the
 * statistics are split. Nothing is rendered and no bank is called; profiles come from
 * baseDepositProfile with a few fields replaced. The statistics tests at the end share one set of
 * tabs built when the module loads, so they must not alter it.
 */
import { expect, test } from 'vitest';
import {
  baseDepositProfile,
  DepositTypeCode,
  DigitalSaverCollectionType,
} from '@/banking/deposits/depositRecords';
import { UserPermission } from '@/core/enumerations';
import { emptyAccount } from '@/core/store/profileRecords';
import { getProgress, parseGoal } from './goal/goalRules';
import { canSave, mayAgreeTo, toSavingRule, withRule } from './rule/savingRule';
import { getRows, getSlices, getTabs } from './statistics/statisticsRules';
import { toTransferOrder } from './transfer/transferRules';
import { isOpenSaver } from './useSaver';

const { DIGITAL_SAVER, CHILD } = DepositTypeCode;
const { NONE, ROUNDED, FIXED } = DigitalSaverCollectionType;

const euros = (value: string) => ({ value, currency: 'EUR' });

// Both conditions count: the type must be a digital saver and the state must be 1 or 2. The last
// case has an open state but fails on its type.
test.each([
  { what: 'an active saver', depositType: DIGITAL_SAVER, depositState: 2, isOpen: true },
  { what: 'an unsigned saver', depositType: DIGITAL_SAVER, depositState: 1, isOpen: true },
  { what: 'a cancelled saver', depositType: DIGITAL_SAVER, depositState: 3, isOpen: false },
  { what: 'a closed saver', depositType: DIGITAL_SAVER, depositState: 4, isOpen: false },
  { what: 'a saver that closes tomorrow', depositType: DIGITAL_SAVER, depositState: 5, isOpen: false },
  { what: 'another deposit', depositType: CHILD, depositState: 2, isOpen: false },
])('$what can be used as a saver: $isOpen', ({ what: _, isOpen, ...fields }) => {
  // The description serves the test title only and is split off, so that just the agreement's own
  // fields reach the profile.
  expect(isOpenSaver(baseDepositProfile(fields).depositAgreement)).toBe(isOpen);
});

// An empty text is a valid answer and stays '', while a text that cannot be read gives undefined.
// Callers can therefore tell a goal left blank from a typing error. Spaces between thousands and a
// decimal comma are accepted.
test.each([
  ['', ''],
  ['1 000,50', '1000.5'],
  ['12abc', undefined],
])('the goal %j is read as %j', (typed, goal) => {
  expect(parseGoal(typed)).toBe(goal);
});

// The percentage stops at 100, so 150 of 100 still fills 100. A goal that is empty or zero also
// gives 100, which avoids a division by zero, but it never counts as reached.
test.each([
  ['40', '100', 40, false],
  ['100', '100', 100, true],
  ['150', '100', 100, true],
  ['40', '', 100, false],
  ['40', '0.00', 100, false],
])('%s of the goal %j fills %d per cent', (balance, goal, percentage, isReached) => {
  const progress = getProgress({ depositBalanceAmount: euros(balance), depositAmount: euros(goal) });
  expect(progress).toEqual({ percentage, isReached });
});

// One cent is the smallest fixed amount accepted here: '0.01' passes and '0.005' does not.
// Rounding up ignores the text and takes '0'.
test.each([
  [FIXED, '5,50', '5.5'],
  [FIXED, '0.01', '0.01'],
  [FIXED, '0,00', undefined],
  [FIXED, '0.005', undefined],
  [FIXED, '.', undefined],
  [FIXED, '', undefined],
  [ROUNDED, '3', '0'],
  [NONE, '3', undefined],
] as const)('rule %d with the text %j has the amount %j', (type, text, amount) => {
  expect(toSavingRule(type, text)?.amount).toBe(amount);
});

// A fixed rule needs both a positive amount and a linked account, and each of the first two cases
// lacks one of them. NONE can be saved without either.
test.each([
  [{ type: FIXED, amount: '0' }, true, false],
  [{ type: FIXED, amount: '1' }, false, false],
  [{ type: NONE, amount: '0' }, false, true],
] as const)('%j, linked: %s, can be saved: %s', (rule, valid, expected) => {
  const accounts = [{ accountNumber: 'EE1', accountCurrency: 'EUR', immutableHash: '', valid }];
  expect(canSave(withRule({ ...baseDepositProfile({}), accounts }, rule))).toBe(expected);
});

// The customer may fully use EE1 but only view EE2. One linked account without the right to pay is
// enough to refuse rounding up, whereas NONE takes no money and is allowed regardless.
test.each([
  { type: ROUNDED, linked: ['EE1'], isAllowed: true },
  { type: ROUNDED, linked: ['EE1', 'EE2'], isAllowed: false },
  { type: NONE, linked: ['EE1', 'EE2'], isAllowed: true },
] as const)('with the right to pay from EE1 alone, %o', ({ type, linked, isAllowed }) => {
  const own = [
    { ...emptyAccount, accountNumber: 'EE1', rights: UserPermission.FULL },
    { ...emptyAccount, accountNumber: 'EE2', rights: UserPermission.VIEW },
  ];
  const accounts = own.map(({ accountNumber }) => ({
    ...{ accountNumber, accountCurrency: 'EUR', immutableHash: '' },
    valid: linked.some((number) => number === accountNumber),
  }));
  const deposit = withRule({ ...baseDepositProfile({}), accounts }, { type, amount: '0' });
  expect(mayAgreeTo(deposit, own)).toBe(isAllowed);
});

// A payment out of a saver is capped at the balance less the fee: 150 becomes 100.00 - 1.00 =
// 99.00, while 99 fits and is sent as typed. Without a calculated fee there is no cap, and
// payments in are never capped. A CHILD deposit sends the calculated payout instead, and without
// one there is no order.
test.each([
  { depositType: DIGITAL_SAVER, type: 'OUT', amount: '150', fee: '1.00', sent: '99.00' },
  { depositType: DIGITAL_SAVER, type: 'OUT', amount: '99.5', fee: '1.00', sent: '99.00' },
  { depositType: DIGITAL_SAVER, type: 'OUT', amount: '99', fee: '1.00', sent: '99' },
  { depositType: DIGITAL_SAVER, type: 'OUT', amount: '150', fee: '0.00', sent: '100.00' },
  { depositType: DIGITAL_SAVER, type: 'OUT', amount: '150', sent: '150' },
  { depositType: DIGITAL_SAVER, type: 'IN', amount: '150', fee: '1.00', sent: '150' },
  { depositType: CHILD, type: 'OUT', amount: '90', payout: '75.00', sent: '75.00' },
  { depositType: CHILD, type: 'OUT', amount: '90', sent: undefined },
  { depositType: CHILD, type: 'IN', amount: '90', sent: '90' },
] as const)('with a balance of 100, %j', ({ depositType, type, amount, fee, payout, sent }) => {
  const agreement = baseDepositProfile({
    depositType,
    depositBalanceAmount: euros('100.00'),
  }).depositAgreement;
  const request = {
    type,
    agreement,
    amount,
    source: null,
    customerName: '',
    description: '',
    documentNumber: '',
  };
  const calculation = { serviceFee: fee ? euros(fee) : null, payoutAmount: payout ? euros(payout) : null };
  expect(toTransferOrder(request, calculation, 'FAST')?.amount.value).toBe(sent);
});

const total = (direction: string, contextCode: string, value: string, percentage = '') => ({
  direction,
  contextCode,
  percentage,
  amount: euros(value),
});

/**
 * The stray spaces around two directions are deliberate input: they must not change how a total is
 * sorted. The two OUT totals, 0.10 and 0.20, have to add up to exactly 0.3, which binary floating
 * point would miss.
 */
const tabs = getTabs({
  depositBalance: euros('99.70'),
  operations: [
    total(' OUT', 'DEPOSIT_PAYMENT', '0.10'),
    total('IN ', 'LOTTERY', '25.00', '25'),
    total('IN', 'DEPOSIT_INTEREST', '75.00', '75'),
    total('OUT', 'DEPOSIT_INTEREST', '0.20'),
  ],
});

test('everything paid out is one exact total, after the sources', () => {
  expect(tabs.map(({ amount }) => amount.value)).toEqual(['99.70', '25.00', '75.00', '0.3']);
});

test('each tab lists its own rows', () => {
  const rows = [
    { operationType: 'C', contextCode: 'LOTTERY' },
    { operationType: 'C', contextCode: 'DEPOSIT_INTEREST' },
    { operationType: 'D', contextCode: 'DEPOSIT_INTEREST' },
  ];
  // The numbers are positions in rows, one list for each tab in tab order. The last tab takes only
  // the debit, although that row shares its contextCode with the credit at position 1.
  expect(tabs.map((tab) => getRows(tab, rows).map((row) => rows.indexOf(row)))).toEqual([
    [0, 1],
    [],
    [1],
    [2],
  ]);
});

test('a tab colours its own sector, and an unknown source shifts no colour', () => {
  // Compares the slices at even positions only; flatMap drops the others by returning an empty
  // list for them.
  const sectors = tabs.map((tab) =>
    getSlices(tabs, tab, 'grey').flatMap(({ color }, index) => (index % 2 ? [] : color)),
  );
  const [skyBlue, green] = ['#33C5FF', '#E3DF99'];
  expect(sectors).toEqual([
    [skyBlue, green],
    [skyBlue, 'grey'],
    ['grey', green],
    ['grey', 'grey'],
  ]);
});
