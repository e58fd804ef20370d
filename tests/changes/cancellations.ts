/*
 * Describes as data how a customer cancels payments and links, moves or unlinks a phone number. A
 * row leads through open and reach to the point of decision, and commit holds the presses that
 * decide. Its effect then reads the bank's world, while done names what the screen shows. Several
 * rows spread a common base and override after it what differs. Steps that are functions look up
 * ids and codes when they are walked, not when the table is built.
 */
import { waitingCardPayments } from '@bank/features/cards/cardPayments';
import { aliasesOf, readAliasCode } from '@bank/features/payments/aliases';
import { ordersAt } from '@bank/features/payments/orders';
import { currentRoute, navigate, startApp, type, wait } from '@tests/app';
import { findTexts } from '@tests/page';
import { Status } from '@/banking/payments/paymentLists';
import { type App, type Change, customersOf, openedAs } from './change';
import { cardPayment, openOrders, orders } from './payments';

const aliases = (app: App) => customersOf(app).flatMap(aliasesOf);
/**
 * Spread first in a row, so that a later key wins: the e-invoice row keeps this effect but
 * replaces commit and done.
 */
const cancellation = { commit: ['Cancel', 'Yes'], effect: openOrders, done: 'Payment cancelled' };
/**
 * The bank's refusal comes as a list with a status for each payment, not as a failed call.
 */
const notCancelled = [{ id: '1', status: 'ERROR', errorText: 'Cancelling failed.' }];

/**
 * The kind of the failed order decides which operation the same presses lead to. Untouched, Tiit's
 * failed payment goes through deleteFailedOperation; as a standing order it goes through
 * setStandingOrderPaymentHidden.
 */
const failedForStandingOrders: NonNullable<Change['open']>['prepare'] = ({ bank }) => {
  for (const failed of ordersAt(bank.world.cast.tiit.customer, 'failed')) failed.kind = 'STANDING_ORDER';
};

/**
 * Returns a step instead of a route, because the order's id can only be looked up in the world of
 * the opened app.
 */
const openComing = (beneficiary: string) => (app: App) => {
  const order = orders(app).find(({ beneficiaryName }) => beneficiaryName === beneficiary);
  return navigate('AutomatedPaymentDetails', { id: order ? openedAs(order) : '' });
};

const enterAliasCode = async ({ bank: { world }, person }: App) => {
  await wait(1000);
  // Takes six digits only if a full stop ends the text right after them: "... 123456." gives
  // 123456. The lookahead keeps the full stop out of the code.
  const code = readAliasCode.run({ world, person, cents: 0 }).match(/\d{6}(?=\.$)/)?.[0];
  const label = 'Enter the verification code sent to your phone.';
  // Without a code or its field on the screen the step does nothing, so it can be walked when the
  // customer is already past the field.
  if (code && findTexts(label).length > 0) await type(label, code);
};

/**
 * After one step back, a walk resumes at the last step of reopen (or reach) and commit that the
 * screen offers. Functions are passed over in that search, so a row needs a text, pattern or field
 * to resume by.
 */
export const cancellations: Change[] = [
  {
    ...cancellation,
    operation: 'deletePayments',
    open: { as: 'Tiit', route: ['paymentsTab'] },
    reach: ['Korteriühistu Posti 11'],
    no: notCancelled,
  },
  {
    operation: 'deletePayments',
    takes: ['directOrder'],
    of: 'selected payments',
    open: { as: 'Anu', route: ['PaymentsBulkConfirmation', { status: Status.WAITING_FOR_CONFIRMATION }] },
    reach: [/^Saeveski Laud AS, /],
    commit: ['Cancel selected', 'Yes'],
    no: notCancelled,
    effect: openOrders,
    done: 'Payments cancelled',
  },
  {
    ...cancellation,
    operation: 'deleteFailedOperation',
    takes: ['directOrder'],
    open: { as: 'Tiit', route: ['paymentsTab'] },
    reach: ['Autosalong Lootsi OÜ'],
    no: notCancelled,
  },
  {
    ...cancellation,
    operation: 'cancelConfirmedPayments',
    open: { route: ['SimplifiedBulkView', { status: Status.AUTOMATED }] },
    reach: ['Triinu Ojaveer'],
    no: notCancelled,
  },
  {
    ...cancellation,
    operation: 'setStandingOrderPaymentHidden',
    takes: ['directOrder'],
    open: {
      as: 'Tiit',
      route: ['paymentsTab'],
      prepare: failedForStandingOrders,
    },
    reach: ['Autosalong Lootsi OÜ'],
  },
  {
    operation: 'setStandingOrderPaymentHidden',
    takes: ['directOrder'],
    of: 'selected payments',
    open: {
      as: 'Tiit',
      route: ['PaymentsBulkConfirmation', { status: Status.OPERATION_REVOKED }],
      prepare: failedForStandingOrders,
    },
    reach: [/^Autosalong Lootsi OÜ, /],
    commit: ['Delete selected', 'Yes'],
    effect: openOrders,
    done: 'Payments deleted',
  },
  {
    ...cancellation,
    operation: 'hideEBill',
    takes: ['directOrder'],
    open: { route: ['SimplifiedBulkView', { status: Status.EBILL }] },
    reach: ['Spordiklubi Sirge Selg'],
    commit: ['Invoice already paid', 'Yes'],
    done: 'E-invoice deleted',
  },
  {
    ...cancellation,
    operation: 'setStandingOrderPaymentHidden',
    takes: ['directOrder'],
    of: 'a coming payment',
    reach: [openComing('Loomade Varjupaik MTÜ')],
    done: 'Payment deleted',
  },
  {
    ...cancellation,
    operation: 'doNotPayAutomatedPayment',
    takes: ['directOrder'],
    reach: [openComing('Haljas Jäätmevedu OÜ')],
    done: 'Payment deleted',
  },
  {
    operation: 'cancelMastercardPayment',
    reach: [cardPayment],
    reopen: [() => startApp()],
    commit: ['Cancel'],
    // Card payments aren't among the open orders, so this row counts those that wait for the
    // person.
    effect: ({ bank, person }) => waitingCardPayments(bank.world, person).length,
    done: /^Card transaction cancelled/,
  },
  {
    operation: 'verifyAlias',
    takes: ['directOrder'],
    open: { as: 'Tiit', route: ['NamePaymentSettings'] },
    reach: [
      /^Link your phone number/,
      'Link phone and account',
      ['Number', '5550 1002'],
      'Next',
      'Yes',
      'Agree',
      // The bank sends the code.
      () => wait(1000),
    ],
    commit: [enterAliasCode],
    effect: (app) => aliases(app).length,
    done: 'Not right now',
  },
  {
    operation: 'updateAlias',
    takes: ['directOrder'],
    open: { route: ['NamePaymentSettings'] },
    reach: ['Linked account', 'Change', 'Tagavara'],
    commit: ['Next', 'Agree'],
    undo: [() => navigate('NamePaymentSettings'), 'Linked account', 'Change', 'Igapäevane', 'Next', 'Agree'],
    // A yes or no instead of a count: moving the link to another account leaves the number of
    // aliases as it was.
    effect: (app) =>
      aliases(app).some(({ iban }) => iban === app.bank.world.cast.kadri.accounts.rainyDay.iban),
    // Back to the account to which the number was linked at first.
    anew: {
      commit: ['Back', 'Igapäevane', 'Next', 'Agree'],
      // Must hold at the end although the first change was sent too, so the later choice has to
      // win.
      stands: (app) =>
        aliases(app).some(({ iban }) => iban === app.bank.world.cast.kadri.accounts.everyday.iban),
    },
    done: 'Not right now',
  },
  {
    operation: 'deleteAlias',
    takes: ['directOrder'],
    open: { route: ['NamePaymentSettings'] },
    reach: ['Linked account'],
    commit: ['Unlink', 'Yes'],
    effect: (app) => aliases(app).length,
    // Judged by the current route, where the other rows look for a text.
    done: () => currentRoute()?.name === 'NamePaymentSettings',
  },
];
