/*
 * Checks the payment helpers with tables of inputs and expected results: how typed fields are read
 * and validated, how an order starts, what is sent to the bank, and how its answers are split into
 * lists. The cases for orders share three accounts, with `euros` as the payer unless a case names
 * another. The cases for lists start from an answer without payments and override one part, mostly
 * together with errors whose paths point into that part. All the shared objects are spread into
 * new ones, so no case depends on another.
 */
import { describe, expect, test } from 'vitest';
import { addDays, nowInModelFormat } from '@/core/dates';
import type { PaymentOrder } from '@/core/store/paymentOrder';
import { createEmptyOrder, initPayment } from './orderModel';
import {
  checkForSpecialChars,
  findMatchingCurrencyAccount,
  isAmountCorrectForSameDayPayment,
  isValidAmount,
  normalizeReference,
} from './orderValidation';
import { toInitiatePayment } from './paymentApi';
import { listKeyOf, mayCancel, toLists, toPaymentLists } from './paymentLists';
import { isRefused } from './paymentRecords';

/**
 * `usable` and `balance` differ on purpose: a check that read the balance of 999 would let 12.50
 * pass on an account with 12.49 to spend.
 */
const account = (accountNumber: string, currency: string, value: string) => ({
  accountNumber,
  currency,
  usable: { value, currency },
  // Includes money that is held for other payments, and can't be spent.
  balance: { value: '999', currency },
});
const euros = account('EE1', 'EUR', '12.49');
/**
 * EE1 stands here twice, first in dollars. A lookup by number alone would find 5 dollars and
 * refuse a payment of 12.49 euros, so the currency has to count too.
 */
const accounts = [account('EE1', 'USD', '5'), euros, account('EE3', 'USD', '50')];

/**
 * `changes` is spread last, so it can replace any field, even the amount.
 */
const orderOf = (value: string, currency = 'EUR', changes: Partial<PaymentOrder> = {}) => ({
  ...createEmptyOrder(euros),
  amount: { value, currency },
  ...changes,
});

// `Number` would read "1e3" as 1000 and an empty text as 0, so these rows need a stricter reading.
// "0,50" fails because the amount must already have a decimal point, and "1.005" because it has a
// fraction of a cent.
test.each([
  ['0.01', true],
  ['100000', true],
  ['0.00', false],
  ['-5', false],
  ['', false],
  ['12abc', false],
  ['1e3', false],
  ['0,50', false],
  ['1.005', false],
])('the amount "%s" is valid: %s', (value, isValid) => expect(isValidAmount(value)).toBe(isValid));

// Both fields are compared in each row, so a text must fill one and leave the other empty. "AS 24
// Tundi" begins like an IBAN once its spaces are gone, but has to stay a name, with its spaces and
// case as typed. The escapes are invisible direction marks and a no-break space, as copied text
// may contain.
test.each([
  ['FR14 2004 1010 0505 0001 3M02 606', 'FR1420041010050500013M02606', ''],
  ['\u202aee38 2200 2210 2014 5685\u202c', 'EE382200221020145685', ''],
  ['IBAN EE38 2200 2210 2014 5685', 'EE382200221020145685', ''],
  ['IBAN:\u00a0FR14 2004 1010 0505 0001 3M02 606', 'FR1420041010050500013M02606', ''],
  ['AS 24 Tundi Avatud Kauplus', '', 'AS 24 Tundi Avatud Kauplus'],
  ['', '', ''],
])('a payment for "%s" starts with the account "%s" and the name "%s"', (text, accountNumber, name) =>
  expect(createEmptyOrder(euros, text)).toMatchObject({
    beneficiaryAccount: { accountNumber },
    beneficiaryName: name,
  }),
);

// The last two rows are exactly as long as allowed: 25 characters with RF and 20 without. The RF
// number would lose its last five characters if it were cut at the domestic length.
test.each([
  ['55 0181 ', '550181'],
  ['\u200e550181', '550181'],
  ['rf18 5390 0754 7034 0000 0000 1', 'RF18539007547034000000001'],
  ['1234 5678 9012 3456 7890', '12345678901234567890'],
])('the reference number "%s" is read as %s', (copied, reference) =>
  expect(normalizeReference(copied)).toBe(reference),
);

// Only the second row fails: 12.49 doesn't cover 12.50 today. The next two pass before funds are
// compared, as the day or the currency differs. EE9 isn't among the accounts, so its funds are
// unknown, and that must not block the payment.
test.each([
  ['all the money', orderOf('12.49'), true],
  ['a cent more', orderOf('12.50'), false],
  ['a cent more tomorrow', orderOf('12.50', 'EUR', { dueDate: addDays(nowInModelFormat(), 1) }), true],
  ['another currency', orderOf('100', 'SEK'), true],
  ['what the bank doesn’t tell', orderOf('1', 'EUR', { remitterAccount: account('EE9', 'EUR', '5') }), true],
])('the funds check with %s', (_, order, passes) =>
  expect(isAmountCorrectForSameDayPayment(order, accounts)).toBe(passes),
);

// For 10 dollars, EE1 has the currency but only 5, so the search goes on to EE3 with 50. Nobody
// has 60. An order in euros needs no other account, as its payer is in euros. In the last row EE3
// is the payee and can't pay itself, which leaves only EE1 with too little.
test.each([
  [orderOf('10', 'USD'), 'EE3'],
  [orderOf('60', 'USD'), undefined],
  [orderOf('1', 'EUR'), undefined],
  [orderOf('10', 'USD', { beneficiaryAccount: { accountNumber: 'EE3', currency: 'USD' } }), undefined],
])('a matching account has the currency and the money (%#)', (order, number) =>
  expect(findMatchingCurrencyAccount(order, accounts)?.accountNumber).toBe(number),
);

// The curly apostrophe and the acute accent lie outside ASCII and pass only because the pattern
// lists them. "Å" looks close to the listed "Ä" but isn't in it, so it counts as special.
test.each([
  ["O'Brien & Šõõr, Jr. ’´", false],
  ['Иван', true],
  ['Åke', true],
  ['Ann 🙂', true],
])('"%s" has special characters: %s', (name, isSpecial) =>
  expect(checkForSpecialChars(name)).toBe(isSpecial),
);

describe('the initial order', () => {
  const start = { accounts, currentAccount: euros, documentNumber: '7' };

  // EE2 isn't among `accounts`, so the current account EE1 takes its place, unless `keepsPayer` is
  // set.
  test("drops a template's foreign payer, class and number", () => {
    const remitterAccount = { accountNumber: 'EE2', currency: 'EUR' };
    const template = orderOf('3', 'EUR', { remitterAccount, clazz: 'PREDEFINED', documentNumber: '1' });
    expect(initPayment({ ...start, template })).toMatchObject({
      remitterAccount: { accountNumber: 'EE1' },
      clazz: 'RLP',
      documentNumber: '7',
    });
    expect(initPayment({ ...start, template, keepsPayer: true })).toMatchObject({ remitterAccount });
  });

  // EE3 is in `accounts`, so it stays the payer although the current account is EE1. The day is
  // far enough ahead not to pass while the test is in use.
  test("keeps the customer's own payer, and the day", () => {
    const own = { remitterAccount: { accountNumber: 'EE3', currency: 'USD' }, dueDate: '2999-12-31' };
    expect(initPayment({ ...start, template: orderOf('3', 'USD', own) })).toMatchObject(own);
  });

  // These two classes survive, unlike PREDEFINED above, which becomes RLP.
  test.each(['EBILL', 'STANDING_ORDER'])('made from a failed %s still pays that one', (clazz) => {
    expect(initPayment({ ...start, template: orderOf('3', 'EUR', { clazz }) })).toMatchObject({ clazz });
  });

  // The request names EE3, which is one of the customer's own accounts. It is still ignored, so
  // the payer depends on where the data comes from and not only on whether the account is known.
  test('ignores the payer and number in a request to pay', () => {
    const request = { beneficiaryName: 'Ann', remitterAccount: accounts[2], documentNumber: '666' };
    expect(initPayment({ ...start, request })).toMatchObject({
      beneficiaryName: 'Ann',
      amount: { value: '', currency: 'EUR' },
      remitterAccount: { accountNumber: 'EE1' },
      documentNumber: '7',
    });
  });
});

// The order is compared as JSON, which leaves out keys that are undefined. The second check thus
// accepts a missing or undefined `isRTGS`, but not one sent as false.
test('isRTGS is sent only for an urgent payment', () => {
  const sent = (isRTGS: boolean) => JSON.stringify(toInitiatePayment(orderOf('1', 'EUR', { isRTGS }), ''));
  expect(sent(true)).toContain('"isRTGS":true');
  expect(sent(false)).not.toContain('isRTGS');
});

const listed = {
  ...{ id: '1', name: null, type: null, clazz: null, dueDate: null, description: null },
  ...{ beneficiaryName: null, beneficiaryReference: null, beneficiaryAgentName: null },
  ...{ total: null, charges: null, beneficiaryAccount: null, remitterAccount: null },
  ...{ channelName: null, failureMessage: null, availableActions: [], state: null },
  amount: { value: '1', currency: 'EUR' },
};
const noPayments = {
  getUnconfirmedPayments: { unconfirmedPayments: [], jointPayments: [] },
  getAwaitingOperationsV2: { payments: [], paymentsTotalAmount: null },
  getFailedOperations: [],
  getAwaitingOperations: [],
};

const awaiting = {
  ...{ ...listed, isAutomatic: null, valueDate: '2026-03-01' },
  ...{ documentNumber: null, createdDate: null, tppId: null, status: null },
};

// `toMatchObject` compares the length of arrays, so the named list must hold this payment and no
// other. The last two rows have no status and are placed by their class alone.
test.each([
  { clazz: 'RLP', status: 'OPERATION_WAITING', list: 'confirmedFuturePayments' },
  { clazz: 'JOINT', status: 'OPERATION_WAITING', list: 'confirmedFuturePayments' },
  { clazz: 'STANDING_ORDER', status: null, list: 'recurringPayments' },
  { clazz: 'EBILL', status: null, list: 'eBills' },
])('what the bank will pay as $clazz is listed among $list', ({ list, ...payment }) => {
  const payments = [{ ...awaiting, ...payment }];
  const getAwaitingOperationsV2 = { payments, paymentsTotalAmount: null };
  expect(toPaymentLists({ ...noPayments, getAwaitingOperationsV2 }, 'Me')).toMatchObject({
    [list]: [{ id: '1' }],
  });
});

// Both conditions are needed: the bank must offer CANCEL, and the payment must not be blocked.
test.each([
  ['OPERATION_WAITING', ['CANCEL'], true],
  ['OPERATION_BLOCKED', ['CANCEL'], false],
  ['OPERATION_WAITING', [], false],
])('a payment in state %s, for which the bank offers %j, can be cancelled: %s', (...row) => {
  const [status, availableActions, expected] = row;
  expect(mayCancel({ status, availableActions })).toBe(expected);
});

// Either sign is enough: the second row has no status, only an error text.
test.each([
  ['ERROR', null, true],
  [null, 'There is not enough money.', true],
  [null, null, false],
])('one of several payments with the status %s and the error "%s" has failed: %s', (...row) => {
  const [status, errorText, expected] = row;
  expect(isRefused({ id: '1', status, errorText })).toBe(expected);
});

// The input order fits neither result. Among the e-invoices, the automatic one has the earliest
// day, 1 March, but still goes last. Among the failed ones only the day counts, from 9 March back
// to 1 March.
test('unpaid e-invoices come before those that pay themselves, each by day, and the last failure first', () => {
  const bill = (id: string, isAutomatic: boolean, valueDate: string) => ({
    ...{ ...awaiting, id, isAutomatic, valueDate },
    clazz: 'EBILL',
  });
  const payments = [
    bill('automatic', true, '2026-03-01'),
    bill('later', false, '2026-03-09'),
    bill('today', false, '2026-03-02'),
  ];
  const lists = toPaymentLists(
    {
      ...noPayments,
      getAwaitingOperationsV2: { payments, paymentsTotalAmount: null },
      getFailedOperations: payments,
    },
    'Me',
  );
  expect(lists?.eBills.map(({ id }) => id)).toEqual(['today', 'later', 'automatic']);
  expect(lists?.failedPayments.map(({ id }) => id)).toEqual(['later', 'today', 'automatic']);
});

// Only APPROVE puts a payment before the user, even if somebody else entered and signed it. Being
// able to cancel it isn't enough: that payment still waits for others.
test.each([
  { actions: ['APPROVE'], signer: 'Other', author: 'Other', waiting: 1, forOthers: 0 },
  { actions: ['CANCEL'], signer: '', author: 'Me', waiting: 0, forOthers: 1 },
  { actions: [], signer: 'Me', author: 'Me', waiting: 0, forOthers: 1 },
  { actions: [], signer: 'Me', author: 'Other', waiting: 0, forOthers: 1 },
  { actions: [], signer: 'Other', author: 'Me', waiting: 0, forOthers: 1 },
])('a payment with $actions, signed by $signer and entered by $author', (row) => {
  const payment = {
    ...listed,
    availableActions: row.actions,
    state: {
      signedByName: row.signer,
      initiatedByName: row.author,
      PIN2Required: true,
      bioSignatureAllowed: true,
    },
  };
  const getUnconfirmedPayments = { unconfirmedPayments: [payment], jointPayments: [] };
  expect(toPaymentLists({ ...noPayments, getUnconfirmedPayments }, 'Me')).toMatchObject({
    paymentsWaitingForUserApproval: { length: row.waiting },
    paymentsWaitingForOthers: { length: row.forOthers },
  });
});

const total = { value: '45.00', currency: 'EUR' };

// Null by itself means that there is nothing to list. Only an error at that part, or at the
// payments inside it, makes the list missing, even when the total has arrived.
test.each([
  { awaiting: null, path: undefined, missing: [] },
  { awaiting: null, path: ['getAwaitingOperationsV2'], missing: ['awaiting'] },
  {
    awaiting: { payments: null, paymentsTotalAmount: total },
    path: ['getAwaitingOperationsV2', 'payments'],
    missing: ['awaiting'],
  },
])('with an error at $path, the missing lists are $missing', ({ awaiting, path, missing }) => {
  const answer = { ...noPayments, getAwaitingOperationsV2: awaiting };
  const errors = path && [{ message: '', path }];
  expect(toPaymentLists(answer, 'Me', errors)).toMatchObject({ missing });
});

// Without a class nothing can be placed, so all three are dropped. Without a status only "later"
// goes, as standing orders have none anyway. Without a day the standing orders go, since their
// keys need it. A description isn't needed. One dropped payment is enough to report the list as
// missing.
test.each([
  { field: 'clazz', left: [] },
  { field: 'status', left: ['order 2026-03-01', 'order 2026-04-01'] },
  { field: 'valueDate', left: ['later'] },
  { field: 'description', left: ['order 2026-03-01', 'order 2026-04-01', 'later'] },
])('of awaiting payments whose $field the bank can’t read, $left are listed', ({ field, left }) => {
  // The first two share an id, as payments of one standing order do, and only the day in their
  // keys tells them apart.
  const payments = [
    { ...awaiting, id: 'order', clazz: 'STANDING_ORDER' },
    { ...awaiting, id: 'order', clazz: 'STANDING_ORDER', valueDate: '2026-04-01' },
    { ...awaiting, id: 'later', clazz: 'RLP', status: 'OPERATION_WAITING' },
  ].map((payment) => ({ ...payment, [field]: null }));
  const answer = { ...noPayments, getAwaitingOperationsV2: { payments, paymentsTotalAmount: null } };
  const errors = payments.map((_, index) => ({
    path: ['getAwaitingOperationsV2', 'payments', index, field],
  }));
  const lists = toPaymentLists(answer, 'Me', errors);
  const { recurringPayments = [], confirmedFuturePayments = [], missing } = lists ?? {};
  expect([...recurringPayments, ...confirmedFuturePayments].map(listKeyOf)).toEqual(left);
  expect(missing).toEqual(left.length < 3 ? ['awaiting'] : []);
});

const waiting = ['getUnconfirmedPayments', 'unconfirmedPayments'];

// An error inside one payment marks only that one, and only if the field belongs to its terms,
// which `channelName` doesn't. An error at the whole list or above it, or one without a path,
// could concern either payment, so both are marked. Errors in other parts of the answer mark none.
test.each<{ path?: (string | number)[]; partial: string[] }>([
  { path: [...waiting, 1, 'beneficiaryReference'], partial: ['unread'] },
  { path: [...waiting, 0, 'beneficiaryAccount', 'currency'], partial: ['unpaid'] },
  { path: [...waiting, 1, 'channelName'], partial: [] },
  { path: ['getUnconfirmedPayments', 'jointPayments'], partial: [] },
  { path: ['getAwaitingOperationsV2'], partial: [] },
  { path: waiting, partial: ['unpaid', 'unread'] },
  { path: ['getUnconfirmedPayments'], partial: ['unpaid', 'unread'] },
  { path: undefined, partial: ['unpaid', 'unread'] },
])('with an error at $path, the payments that the bank couldn’t read whole are $partial', (row) => {
  // Each has null where the other has a value: "unpaid" lacks the account and "unread" the
  // reference. An error at the currency thus meets an account that is null as a whole.
  const unconfirmedPayments = [
    { ...listed, id: 'unpaid', beneficiaryReference: '' },
    { ...listed, id: 'unread', beneficiaryAccount: { accountNumber: 'EE1', currency: 'EUR' } },
  ];
  const getUnconfirmedPayments = { unconfirmedPayments, jointPayments: [] };
  const { singles } = toLists({ ...noPayments, getUnconfirmedPayments }, [{ path: row.path }]);
  expect(singles?.filter(({ lacksTerms }) => lacksTerms).map(({ id }) => id)).toEqual(row.partial);
});
