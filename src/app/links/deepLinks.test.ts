/*
 * Runs links through readLink and compares the whole result: some tables list links that must
 * reach a screen, one lists links that must reach nothing, and one lists links that must lose part
 * of what they carry. Most rows go through `open`, which turns the result into plain JSON, so a
 * parameter too many fails a row just as a missing one does. The last test takes its paths from
 * DeepLinkingConfig itself, so a path that a feature adds later is tested without a new row.
 */
import { expect, test } from 'vitest';
import { prefix } from '@/core/links/links';
import { REQUEST_PAYMENT_IBANK_LINK } from '@/core/network/endpoints';
import { toRequestLink } from '@/features/payments/requests/createRequest';
import { DeepLinkingConfig, readLink } from './deepLinks';

/** The parameters that reach the screen, without the undefined ones. */
const open = (link: string) => JSON.parse(JSON.stringify(readLink(link) ?? null));

/**
 * Without `params` the key is present but undefined, which toEqual treats as absent.
 */
const tab = (name: string, params?: object) => ({ name, params });
/**
 * The default is an empty object, not undefined, because toEqual tells `{ params: {} }` from a
 * destination without params.
 */
const home = (params = {}) => tab('overviewTab', params);
const saving = (params = {}) => tab('moreTab', params);
/**
 * `isAccountStatement` is expected even when the link says `false`, as a row below does.
 */
const statement = (params = {}) => ({ name: 'Statement', params: { isAccountStatement: true, ...params } });
/**
 * Rows expect this number to come through unchanged, so it has to be one that the Statement reader
 * accepts.
 */
const iban = 'EE382200221020145685';

// Values arrive as strings, and the path's reader decides what becomes of them: `typeString=0`
// turns into the number 0 under the name `type`, while `periodInMonths=12` stays '12'. The `id`
// row shows the decoding, from `a1%2Fb2%3D` to `a1/b2=`, and `Statement/` shows that one trailing
// slash is ignored.
test.each([
  ['Overview', home()],
  [
    'Overview?campaign=incomeOvertake&shouldOpenMessages=true',
    home({ campaign: 'incomeOvertake', shouldOpenMessages: 'true' }),
  ],
  ['Payments', tab('paymentsTab')],
  ['Cards?shouldStartDebitCardOrdering=true', tab('cardsTab', { shouldStartDebitCardOrdering: true })],
  ['Pensaro?pillar=2', saving({ pillar: '2' })],
  ['Statement/', statement()],
  [`Statement?accountNumber=${iban}&currency=EUR`, statement({ accountNumber: iban, currency: 'EUR' })],
  ['Debts?typeString=0', { name: 'Debts', params: { type: 0 } }],
  ['CreateDeposit?periodInMonths=12', { name: 'CreateDeposit', params: { periodInMonths: '12' } }],
  ['NewPaymentForm?id=a1%2Fb2%3D', { name: 'NewPaymentForm', params: { id: 'a1/b2=' } }],
  ['NamePaymentSettings', { name: 'NamePaymentSettings' }],
])('%s opens its screen', (path, destination) => {
  expect(open(prefix + path)).toEqual(destination);
});

// requestPath has `master/` as an optional part, so the last row takes it out of the link and
// expects the same screen.
test.each([
  `${REQUEST_PAYMENT_IBANK_LINK}?id=abc`,
  toRequestLink('abc'),
  toRequestLink('abc').replace('/master', ''),
])('a request to pay opens the payment form, whoever sends it: %s', (link) => {
  expect(open(link)).toEqual({ name: 'NewPaymentForm', params: { id: 'abc' } });
});

// Web pages are matched by exact origin and path, so the bank's address inside a query doesn't
// count. The `constructor` row holds because paths are looked up in a Map, which has no inherited
// keys as a plain object would.
test.each([
  ['a foreign page', 'https://bank.example.evil/i/requestpmt?id=abc'],
  ['a page that only mentions the bank', `https://evil.example/?next=${REQUEST_PAYMENT_IBANK_LINK}`],
  ['another page of the bank', REQUEST_PAYMENT_IBANK_LINK.replace('requestpmt', 'logout')],
  ['another application', 'otherbank://Statement'],
  ['an unknown path', `${prefix}Nowhere`],
  ['a screen that no link may open', `${prefix}PendingBiometricServiceView?pendingBioServiceData={}`],
  ['an Object.prototype property', `${prefix}constructor`],
  ['a path into a screen', `${prefix}Settings/NamePaymentReassign`],
  ['nothing', ''],
])('%s opens nothing', (_, link) => {
  // Calls readLink itself, since `open` would turn undefined into null.
  expect(readLink(link)).toBeUndefined();
});

// What remains depends on what the link identifies. With `transactionId=7` the details screen
// opens with the id, account and currency only; without an id the same path falls back to the
// account's statement.
test.each([
  [
    'a forged transaction',
    `AccountStatementDetails?isReservation=true&amount=9000&beneficiaryName=Tax&accountNumber=${iban}`,
    statement({ accountNumber: iban }),
  ],
  [
    'a forged field of a real transaction',
    `AccountStatementDetails?transactionId=7&accountNumber=${iban}&currency=EUR&isReservation=true&amount=1`,
    { name: 'AccountStatementDetails', params: { transactionId: '7', accountNumber: iban, currency: 'EUR' } },
  ],
  ['a string in place of an object', 'Statement?card=x&isAccountStatement=false', statement()],
  ['an invalid account', 'Statement?accountNumber=../../x&currency=euro', statement()],
  [
    'a deposit with a forged rate',
    'CreateDepositInfo?interest=99&despositAmount=1',
    { name: 'CreateDeposit', params: {} },
  ],
  [
    'a payment filled in by a stranger',
    `NewPaymentForm?beneficiaryName=Me&accountNumber=${iban}&newReceiver=true`,
    { name: 'NewPaymentForm', params: {} },
  ],
  ['a payment to confirm', 'PaymentConfirmation?fromMainView=true', tab('paymentsTab')],
  ['a stranger’s phone number', 'NamePaymentReassign?phoneNumber=5', { name: 'NamePaymentSettings' }],
  ['an authority in the middle of a change', 'LimitsAndRightsEdit', { name: 'LimitsAndRightsOverview' }],
  ['a nested screen', 'Cards?screen=CardSettings&params=x', tab('cardsTab', {})],
])('%s is stripped from the link', (_, path, destination) => {
  expect(open(prefix + path)).toEqual(destination);
});

test('every path resolves to a screen without parameters', () => {
  // The path is passed as the message, so that a failure names it. An unresolved path fails too,
  // since `open` gives null for it.
  for (const path of DeepLinkingConfig.keys()) expect(open(prefix + path), path).toHaveProperty('name');
});
