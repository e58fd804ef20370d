import { expect, test } from 'vitest';
import { baseDepositProfile } from '@/banking/deposits/depositRecords';
import { UserPermission } from '@/core/enumerations';
import { emptyAccount } from '@/core/store/profileRecords';
import { getProgress, parseGoal } from './goal/goalRules';
import { canSave, mayAgreeTo, toSavingRule, withRule } from './rule/savingRule';
import { getRows, getSlices, getTabs } from './statistics/statisticsRules';
import { toTransferOrder } from './transfer/transferRules';
import { isOpenSaver } from './useSaver';

const euros = (value: string) => ({ value, currency: 'EUR' });

test.each([
  { what: 'an active saver', depositType: 4, depositState: 2, isOpen: true },
  { what: 'an unsigned saver', depositType: 4, depositState: 1, isOpen: true },
  { what: 'a cancelled saver', depositType: 4, depositState: 3, isOpen: false },
  { what: 'a closed saver', depositType: 4, depositState: 4, isOpen: false },
  { what: 'a saver that closes tomorrow', depositType: 4, depositState: 5, isOpen: false },
  { what: 'another deposit', depositType: 98, depositState: 2, isOpen: false },
])('$what can be used as a saver: $isOpen', ({ what: _, isOpen, ...fields }) => {
  expect(isOpenSaver(baseDepositProfile(fields).depositAgreement)).toBe(isOpen);
});

test.each([
  ['', ''],
  ['1 000,50', '1000.5'],
  ['12abc', undefined],
])('the goal %j is read as %j', (typed, goal) => {
  expect(parseGoal(typed)).toBe(goal);
});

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

test.each([
  [2, '5,50', '5.5'],
  [2, '0.01', '0.01'],
  [2, '0,00', undefined],
  [2, '0.005', undefined],
  [2, '.', undefined],
  [2, '', undefined],
  [1, '3', '0'],
  [0, '3', undefined],
] as const)('rule %d with the text %j has the amount %j', (type, text, amount) => {
  expect(toSavingRule(type, text)?.amount).toBe(amount);
});

test.each([
  [{ type: 2, amount: '0' }, true, false],
  [{ type: 2, amount: '1' }, false, false],
  [{ type: 0, amount: '0' }, true, true],
] as const)('%j, linked: %s, can be saved: %s', (rule, valid, expected) => {
  const accounts = [{ accountNumber: 'EE1', accountCurrency: 'EUR', immutableHash: '', valid }];
  expect(canSave(withRule({ ...baseDepositProfile({}), accounts }, rule))).toBe(expected);
});

test.each([
  { type: 1, linked: ['EE1'], isAllowed: true },
  { type: 1, linked: ['EE1', 'EE2'], isAllowed: false },
  { type: 0, linked: ['EE1', 'EE2'], isAllowed: true },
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

test.each([
  { depositType: 4, type: 'OUT', amount: '150', fee: '1.00', sent: '99.00' },
  { depositType: 4, type: 'OUT', amount: '99.5', fee: '1.00', sent: '99.00' },
  { depositType: 4, type: 'OUT', amount: '99', fee: '1.00', sent: '99' },
  { depositType: 4, type: 'OUT', amount: '150', fee: '0.00', sent: '100.00' },
  { depositType: 4, type: 'OUT', amount: '150', sent: '150' },
  { depositType: 4, type: 'IN', amount: '150', fee: '1.00', sent: '150' },
  { depositType: 98, type: 'OUT', amount: '90', payout: '75.00', sent: '75.00' },
  { depositType: 98, type: 'OUT', amount: '90', sent: undefined },
  { depositType: 98, type: 'IN', amount: '90', sent: '90' },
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
  expect(tabs.map((tab) => getRows(tab, rows).map((row) => rows.indexOf(row)))).toEqual([
    [0, 1],
    [],
    [1],
    [2],
  ]);
});

test('a page colours its own sector, and an unknown source shifts no colour', () => {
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
