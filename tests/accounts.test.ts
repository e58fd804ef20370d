// From which account each form starts, and which one it sends.
import { openCase, PRIVATE_RANGE } from '@bank/features/lending/cases';
import { addSaver } from '@bank/features/saver/seed';
import { eBillAgreementsOf } from '@bank/features/standing/eBills';
import { fireEvent } from '@testing-library/react';
import { expect, test } from 'vitest';
import { Status } from '@/banking/payments/paymentLists';
import { control, navigate, openApp, press, pressBackKey, see, until, wait } from './app';
import { newEBill, newStandingOrder } from './changes/agreements';
import type { App, Step } from './changes/change';
import { typePayment } from './changes/payments';
import { conclude, openSaver, toSummary } from './changes/savings';
import { walk } from './changes/steps';
import { textsInFront } from './page';
import { loadPdfLibrary } from './pdf';

loadPdfLibrary();

/**
 * Both types are derived from the signature of `openApp`, because the harness doesn't export its
 * options. A change there reaches `prepare` here.
 */
type Options = NonNullable<Parameters<typeof openApp>[0]>;
type Context = Parameters<NonNullable<Options['prepare']>>[0];

/**
 * The first three are account names as the application shows them. NONE stands for a form that
 * starts with no account chosen.
 */
const [FIRST, SECOND, LAST, NONE] = ['Igapäevane', 'Reisiraha', 'Tagavara', ''];

type Situation = {
  defaultAccount: string;
  current: string;
  /** The other accounts are in euros, and may pay. */
  second: 'like the others' | 'only viewed' | 'in dollars';
};

/**
 * The order matters: the `starts` of each form are matched to these rows by index. A new row needs
 * a new entry in each of those lists, or the form is expected to start empty.
 */
const situations: Situation[] = [
  { defaultAccount: SECOND, current: FIRST, second: 'only viewed' },
  { defaultAccount: SECOND, current: SECOND, second: 'only viewed' },
  { defaultAccount: SECOND, current: LAST, second: 'only viewed' },
  { defaultAccount: SECOND, current: SECOND, second: 'in dollars' },
  { defaultAccount: LAST, current: FIRST, second: 'like the others' },
];

/** The last account pays a saver, and an e-invoice agreement that has ended. */
const prepare = ({ bank: { world }, person }: Context, { defaultAccount, second }: Situation) => {
  const { customer, accounts } = world.cast.kadri;
  const { dollars, rainyDay } = accounts;
  // Assigns the flag on every account, so that the default of the demonstration data is cleared as
  // well.
  for (const account of customer.accounts) account.isDefault = account.name === defaultAccount;
  // An account that is only viewed becomes a euro account too, so the missing right is all that
  // rules it out.
  if (second !== 'in dollars') dollars.currency = 'EUR';
  if (second === 'only viewed')
    for (const role of person.roles)
      Object.assign(role, { accountRights: { [dollars.iban]: 'READ' }, defaultAccountRight: 'WRITE' });

  for (const agreement of eBillAgreementsOf(customer))
    if (agreement.name === 'Suvila vesi') {
      agreement.state = 'EBILLAGREEMENT_EXPIRED';
      agreement.terms.account = rainyDay;
    }
  // The saver's own principal account shows in the fourth situation: with the dollar account
  // current, a payment into the saver starts from the last account, where other forms fall back to
  // the first.
  addSaver(world, customer, { principalAccount: rainyDay });
  openCase(customer, world.now(), {
    status: 'ACTIVE_OFFER',
    range: PRIVATE_RANGE,
    terms: { limit: 1500_00, repaymentMethod: 'FULL_REPAYMENT', monthlyPayment: 0, isVirtual: false },
    users: [],
  });
};

/**
 * `reach` stops while the form can still be read, and `commit` goes on until the bank receives
 * `operation`. Keeping them apart lets the test check the account on the screen first and in the
 * request afterwards.
 */
type Form = {
  form: string;
  reach: Step[];
  commit: Step[];
  operation: string;
  /** The account that stands there in each of the situations. */
  starts: string[];
};

/**
 * Wrapped in a function because the tables are built before any application runs that could
 * navigate.
 */
const openPayments = () => navigate('paymentsTab');
const newEInvoice = [openPayments, ...newEBill];
const openOffer = [() => navigate('CCOfferView')];
/**
 * Repeats the `current` column of the situations, even where that account may only be viewed or
 * holds dollars.
 */
const theCurrentOne = [FIRST, SECOND, LAST, SECOND, FIRST];
/**
 * The default account wins if it can pay in euros. It can't in the first four situations, where it
 * is the second account, so the first one steps in; in the fifth, the last account is a usable
 * default.
 */
const theFirstThatPaysInEuros = [FIRST, FIRST, FIRST, FIRST, LAST];

/**
 * The forms differ most when the dollar account is current: a payment keeps it, a term deposit and
 * a new card take the first account, a saver's payment takes the last, and a standing order starts
 * empty.
 */
const forms: Form[] = [
  {
    form: 'a payment',
    reach: typePayment('Suvila', 'EE029200000030220871', '4,17').slice(0, -1),
    commit: ['Pay'],
    operation: 'initiatePayment',
    starts: theCurrentOne,
  },
  {
    form: 'a request for money',
    reach: [
      () => navigate('NewPaymentForm', { mode: 'askForMoney' }),
      ['Amount', '12'],
      ['Description', 'Vesi'],
    ],
    commit: ['Send request'],
    operation: 'createRequestToPay',
    starts: theCurrentOne,
  },
  {
    form: 'a standing order',
    reach: [openPayments, ...newStandingOrder.reach],
    commit: newStandingOrder.commit,
    operation: 'initiateRegularPaymentAgreement',
    starts: [FIRST, NONE, LAST, NONE, FIRST],
  },
  {
    form: 'an e-invoice',
    reach: newEInvoice,
    commit: ['Order'],
    operation: 'initiateEBillAgreement',
    starts: theFirstThatPaysInEuros,
  },
  {
    form: 'an e-invoice whose agreement has ended',
    reach: [openPayments, 'E-invoices', 'Suvila vesi'],
    commit: ['Order'],
    operation: 'initiateEBillAgreement',
    starts: [LAST, LAST, LAST, LAST, LAST],
  },
  {
    form: "a loyalty card's top-up",
    reach: [
      () => navigate('OVCardCreditSettings', { cardNumber: '9080003000007703' }),
      'Add money to your card',
      ['Amount', '12'],
    ],
    commit: ['Pay'],
    operation: 'initiatePayment',
    starts: theFirstThatPaysInEuros,
  },
  {
    form: 'a credit card offer',
    reach: openOffer,
    commit: ['Confirm', 'Conclude the agreement'],
    operation: 'saveCreditCardOffer',
    starts: theFirstThatPaysInEuros,
  },
  {
    form: 'a term deposit',
    reach: [() => navigate('CreateDeposit'), ...toSummary.slice(0, -1)],
    commit: ['Continue', ...conclude],
    operation: 'initiateDepositV2',
    starts: [FIRST, SECOND, LAST, FIRST, FIRST],
  },
  {
    form: 'a payment into a saver',
    reach: [openSaver, 'Add money', ['Amount', '3']],
    commit: ['Add money'],
    operation: 'initiatePayment',
    starts: [FIRST, SECOND, LAST, LAST, FIRST],
  },
  {
    form: 'a new card',
    reach: [() => navigate('cardsTab', { orderNew: 'DEBIT' }), 'Plastic card', 'Request card'],
    commit: ['Next'],
    operation: 'checkAddDebitCard',
    starts: [FIRST, SECOND, LAST, FIRST, FIRST],
  },
];

/**
 * Looks for names and IBANs, so the same check serves a screen, which may show the name, and a
 * request, which may carry the number. Callers compare the whole list, so a second account in the
 * text fails the test too.
 */
const namesIn = ({ bank }: App, text: string) =>
  bank.world.cast.kadri.customer.accounts
    .filter(({ name, iban }) => text.includes(name) || text.includes(iban))
    .map(({ name }) => name);

/**
 * Ten forms in five situations make 50 cases. The list in `starts` gives way to the one name that
 * belongs to the situation.
 */
const cases = forms.flatMap(({ starts, ...form }) =>
  situations.map((situation, index) => ({ ...form, ...situation, starts: starts[index] ?? NONE })),
);

test.each(cases)(
  '$form starts from "$starts": $current is current, $defaultAccount the default, the second $second',
  async ({ reach, commit, operation, starts, ...situation }) => {
    const app = await openApp({ prepare: (context) => prepare(context, situation) });
    // The test relies on the default account being the current one at the start, so a press is
    // needed only for another.
    if (situation.current !== situation.defaultAccount) await press(situation.current);
    await wait(500);

    await walk(app, reach);
    await wait(500);
    expect(namesIn(app, textsInFront().join())).toEqual(starts === NONE ? [] : [starts]);

    // Without an account, or with one that may only be viewed, the form can't be sent, so these
    // cases end with the check of the screen.
    if (starts === NONE || (starts === SECOND && situation.second === 'only viewed')) return;
    await walk(app, commit);
    // Throwing tells `until` to try again. If the request never comes, this message names the
    // missing operation.
    const sent = await until(() => {
      const [first] = app.bank.sent(operation);
      if (!first) throw new Error(`${operation} has not been sent`);
      return first;
    });
    expect(namesIn(app, JSON.stringify(sent))).toEqual([starts]);
  },
);

// While the change itself is slow, a form still opens with the old default. When only the reading
// is slow, the change has gone through and the form opens with the new one.
test.each([
  { form: 'an e-invoice', reach: newEInvoice, slow: 'setProfileData', starts: FIRST },
  { form: 'an e-invoice', reach: newEInvoice, slow: 'getProfileData', starts: LAST },
  { form: 'a credit card offer', reach: openOffer, slow: 'setProfileData', starts: FIRST },
  { form: 'a credit card offer', reach: openOffer, slow: 'getProfileData', starts: LAST },
])('while the last account becomes the default, and $slow is slow, $form keeps "$starts"', async (row) => {
  const app = await openApp({
    prepare: (context) =>
      prepare(context, { defaultAccount: FIRST, current: FIRST, second: 'like the others' }),
  });
  // Set after the start, so that the application's first loading isn't slowed down.
  app.bank.delay(row.slow, 12_000);
  await walk(app, ['Profile and settings', 'Settings', 'Current accounts', /Tagavara/, /^Default account/]);
  await wait(1000);
  // Goes back out of the four places that the walk entered on its way to the switch.
  for (let closed = 0; closed < 4; closed++) await pressBackKey();
  await walk(app, row.reach);
  await wait(500);
  const shown = () => namesIn(app, textsInFront().join());
  expect(shown()).toEqual([row.starts]);
  // 20 seconds outlast the delay of 12, so the late answer arrives while the form is open. It must
  // not replace an account that the user has already seen.
  await wait(20_000);
  expect(shown()).toEqual([row.starts]);
});

/**
 * An unknown name gives no steps instead of an error, so the names below must match `form` to the
 * letter.
 */
const reachOf = (name: string) => forms.find(({ form }) => form === name)?.reach ?? [];

test.each<{ place: string; steps: Step[] }>([
  { place: "a payment's confirmation", steps: [...reachOf('a payment'), 'Pay'] },
  { place: "a saver's payment", steps: reachOf('a payment into a saver') },
  { place: "a loyalty card's top-up", steps: reachOf("a loyalty card's top-up") },
  { place: "a standing order's form", steps: reachOf('a standing order') },
  { place: "a card order's summary", steps: [...reachOf('a new card'), 'Next', 'Next'] },
  { place: "a card's settings", steps: [() => navigate('cardsTab'), 'Settings'] },
  {
    place: 'the filter of waiting payments',
    steps: [
      ...reachOf('a payment'),
      'Pay',
      () => navigate('PaymentsBulkConfirmation', { status: Status.WAITING_FOR_CONFIRMATION }),
      'All accounts',
    ],
  },
])('where all accounts have one name, $place tells them apart by their last digits', async ({ steps }) => {
  const app = await openApp({
    prepare: ({ bank: { world } }) => {
      const { customer } = world.cast.kadri;
      for (const account of customer.accounts) account.name = 'Põhikonto';
      addSaver(world, customer, { principalAccount: world.cast.kadri.accounts.everyday });
    },
  });
  await walk(app, steps);
  await see(/Põhikonto \*4417/);
  // Compares whole texts: "Põhikonto *4417" may stand there, a bare "Põhikonto" may not. The wait
  // above comes first, since a screen that is still loading would pass this check.
  expect(textsInFront()).not.toContain('Põhikonto');
});

const hold = async (name: string | RegExp) => {
  const { element } = await control(name);
  await wait(500);
  fireEvent.mouseDown(element, { buttons: 1 });
  await wait(600);
  // The button is held for 600 milliseconds, longer than the half second that makes a long press.
  // A browser follows the release with a click, which `fireEvent` doesn't do by itself, so it is
  // sent here as well.
  fireEvent.mouseUp(element);
  fireEvent.click(element);
};

test('a long press on another account than the current one shares its own number', async () => {
  const { bank } = await openApp();
  const { iban } = bank.world.cast.kadri.accounts.rainyDay;
  await hold('Tagavara');
  await see(iban);
  await pressBackKey();
  // The same again in the account list of the transactions, where the first account stays the
  // current one while another is held.
  await press('Transactions');
  await press(/^Igapäevane/);
  await hold(/^Tagavara/);
  await see(iban);
});
