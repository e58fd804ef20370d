/*
 * Drives the whole app against a simulated bank to check both sides of a request to pay. The
 * payer's tests open links that carry the request itself or an id to fetch it by, then pay, fail
 * or leave, and look at what the next opening asks. The asker's tests fill in the form and share a
 * link or a QR code. Two tables at the start call the parser directly. `bank.sent` tells what has
 * reached the bank, so the counts also prove that nothing was sent twice.
 */
import { depositsOf } from '@bank/features/deposits/deposits';
import { ordersAt, ordersOf } from '@bank/features/payments/orders';
import { makeIban } from '@bank/people/iban';
import { fireEvent } from '@testing-library/react';
import {
  control,
  currentRoute,
  field,
  navigate,
  notSee,
  openApp,
  openLink,
  press,
  pressBackKey,
  see,
  texts,
  type,
  until,
  wait,
} from '@tests/app';
import { leave } from '@tests/changes/steps';
import { textsInFront } from '@tests/page';
import { postFromPage } from '@tests/webPage';
import { expect, test } from 'vitest';
import { parseRequestedPayment } from './readRequest';

type App = Awaited<ReturnType<typeof openApp>>;

const accountNumber = makeIban('91', 20417733);
/**
 * The percent sign matters: "% o" is no valid escape, so decoding this text once too often would
 * throw and the request would be lost.
 */
const request = {
  beneficiaryName: 'Marko Kivisild',
  beneficiaryAccount: { accountNumber, currency: 'EUR' },
  amount: { value: '7.50', currency: 'EUR' },
  description: '50% of lunch, 12:30',
};
const json = JSON.stringify(request);
/**
 * Encodes once, as the link parser decodes once before the form gets the text.
 */
const linkOf = (text: string) => `NewPaymentForm?requestedPayment=${encodeURIComponent(text)}`;

// The limit is the 11 characters of 12345678.90: that amount passes, while 123456789012 has 12
// digits even before rounding and leaves the field empty. A bad amount or description empties only
// its own field; the rest of the request is still taken.
test.each([
  ['decoded JSON with a percent sign', json, request],
  ['JSON that was encoded twice', encodeURIComponent(json), request],
  ['another currency', json.replaceAll('EUR', 'USD'), { amount: { value: '7.50', currency: 'USD' } }],
  ['an amount with three decimals', json.replace('7.50', '7.500'), { amount: { value: '7.50' } }],
  [
    'an account number in fours',
    json.replace(accountNumber, accountNumber.replace(/(.{4})/g, '$1 ')),
    request,
  ],
  ['a negative amount', json.replace('7.50', '-7.50'), { amount: { value: '' } }],
  ['a direction mark', json.replace('Kivi', '\u202ekivi'), { beneficiaryName: 'Marko kivisild' }],
  [
    'the largest amount that shows',
    json.replace('7.50', '12345678.90'),
    { amount: { value: '12345678.90' } },
  ],
  ['an amount too long to show', json.replace('7.50', '123456789012'), { amount: { value: '' } }],
  ['fields of the wrong type', JSON.stringify({ ...request, description: {} }), { description: '' }],
])('a link may carry %s', (_, text, expected) => {
  // Only the fields named in the row are compared.
  expect(parseRequestedPayment(text)).toMatchObject(expected);
});

// The first fails as JSON and the second while being decoded. The last two are valid JSON but have
// no account number, without which there is no request.
test.each(['{broken', '%7B%', '{}', 'null'])('%j is not a valid request', (text) => {
  expect(parseRequestedPayment(text)).toBeUndefined();
});

/**
 * Needs a form that is already filled in, and ends with the result closed, so that another link
 * can be opened.
 */
const payRequest = async () => {
  await press('Pay');
  await press('Confirm');
  await see(/^Payment (made|will be made)/);
  await press('Close');
};

/**
 * The day is part of the pattern, so it matches only while the app's date is that day.
 */
const ENTERED = /^You entered a payment for this request on 20\.03\.2026\./;

test('whoever opens a request again, after its payment, is asked once whether to enter another', async () => {
  const { bank } = await openApp({ link: linkOf(json) });
  // The amount differs from the one in the link, so the two payments can be told apart below.
  bank.answer('/request-to-pay/a1', { ...request, amount: { value: '3', currency: 'EUR' } });
  await payRequest();
  await openLink('NewPaymentForm?id=a1');
  await payRequest();
  expect(bank.sent('initiatePayment')).toMatchObject([
    { payment: { ...request, paymentInstrument: 'R2PMOBILE' } },
    { payment: { amount: { value: '3.00' }, paymentInstrument: null } },
  ]);

  // "No" leads home without a payment and keeps the mark, so the same link asks again. "Yes" opens
  // the form, and paying from it mustn't ask a second time.
  for (const link of [linkOf(json), 'NewPaymentForm?id=a1']) {
    await openLink(link);
    await see(ENTERED);
    await press('No');
    await until(() => expect(currentRoute()?.name).toBe('overviewTab'));
    await openLink(link);
    await press('Yes');
    await payRequest();
  }
  // Two payments before the loop and one for each link in it; the answers "No" add none.
  expect(bank.sent('initiatePayment')).toHaveLength(4);
});

test('a request asks before it replaces a half-filled payment', async () => {
  await openApp({ route: ['NewPaymentForm', { mode: 'payNewRecipient' }] });
  await type('Description', 'Rent');
  await openLink(linkOf(json));
  await press('No');
  expect((await field('Description')).value).toBe('Rent');
  await openLink(linkOf(json));
  await see('Do you want to leave the payment form?');
  await press('Yes');
  // The form is filled in some time after the answer, hence the waiting.
  await until(async () => expect((await field('Description')).value).toBe(request.description));
});

test('whoever waits long for a request is told so, and nothing more once they have left', async () => {
  const { bank } = await openApp();
  const release = bank.hold('/request-to-pay/');
  await openLink('NewPaymentForm?id=a1');
  await see(/^The bank has not answered yet/, { within: 20 });
  await leave();
  // The answer is let through only after the user has left. The pause then gives a wrongly shown
  // error time to appear, as its absence can't be waited for.
  release();
  await wait(1000);
  expect(texts()).not.toContain('Technical error');
});

test('without an account, a request leads to becoming a client', async () => {
  await openApp({ as: 'Liis', link: linkOf(json) });
  await control('Become a client');
  expect(currentRoute()?.name).toBe('overviewTab');
});

/**
 * The bank carries out the order but its answer is lost, so the app can't know whether the payment
 * was entered. The bank is restored for the calls that follow.
 */
const loseEntry = async ({ bank }: App) => {
  bank.lose('initiatePayment', { afterEffect: true });
  await press('Pay');
  await see(/^We could not find out whether/, { within: 60 });
  await press('Close');
  bank.restore();
};

// `end` starts from the filled-in form and brings the payment to its state. The question is
// expected unless the bank has clearly refused: a payment that waits, or whose outcome is unknown,
// may still count.
test.each<{ what: string; end: (app: App) => unknown; isAsked: boolean }>([
  { what: 'waits', end: () => press('Pay'), isAsked: true },
  { what: 'may have been entered', end: loseEntry, isAsked: true },
  {
    what: 'has been cancelled by a colleague',
    end: async ({ bank }) => {
      await press('Pay');
      await control('Confirm');
      // Empties the bank's own list in place. The phone isn't told, so its mark stays and the
      // question is still asked.
      ordersOf(bank.world.cast.kadri.customer).length = 0;
    },
    isAsked: true,
  },
  {
    what: 'has been refused after they had left',
    end: async ({ bank }) => {
      // The refusal is held back long enough for the user to press "Back" first. It must clear the
      // mark even though the form is gone.
      const refuse = async () => {
        await new Promise((resolve) => setTimeout(resolve, 20_000));
        return Response.json({ data: null, errors: [{ message: 'Not today' }] });
      };
      bank.on('initiatePayment', refuse, { once: true });
      await press('Pay');
      await see(/^The bank has not answered yet/, { within: 20 });
      await press('Back');
      await see(/Not today$/, { within: 20 });
    },
    isAsked: false,
  },
  {
    what: 'has been refused',
    end: async ({ bank }) => {
      // Refused once only, so a later payment would go through.
      bank.refuse('initiatePayment', { once: true, localizedMessage: 'Not today' });
      await press('Pay');
      await see('Not today');
      await press('Close');
    },
    isAsked: false,
  },
])('whoever opens a request whose payment $what is asked first: $isAsked', async ({ end, isAsked }) => {
  const app = await openApp({ link: linkOf(json) });
  await end(app);
  await leave();
  await openLink(linkOf(json));
  if (isAsked) {
    await see(ENTERED);
    await press('Yes');
  }
  // Waiting for the button proves that the form is open; on a screen still loading, the next check
  // would pass for nothing.
  await control('Pay');
  await notSee(ENTERED);
});

/**
 * The country code at the start makes this a foreign account, which turns the payment into an
 * international one.
 */
const ABROAD = 'GE29NB0000000101904917';

// `reach` brings the form to the foreign account. In the first row the link already holds it, so
// there is nothing to do.
test.each([
  { when: 'at once', text: json.replace(accountNumber, ABROAD), reach: async () => {} },
  {
    when: 'in place of the payment that was entered for it',
    text: json,
    reach: async () => {
      // Enters the payment, goes back and opens it again by its beneficiary, so that the change
      // below applies to an order the bank already has.
      for (const button of ['Pay', 'Back', /Marko Kivisild/]) await press(button);
      await type('Beneficiary’s account', ABROAD);
      fireEvent.blur(await field('Beneficiary’s account'));
    },
  },
])(
  'a request that is paid abroad $when is asked about when its link is opened again',
  async ({ text, reach }) => {
    const { bank } = await openApp({ link: linkOf(text) });
    await reach();
    await press('Make an international payment');
    // Stands in for the message with which the international payment page reports success.
    await postFromPage({ message: 'pmtSuccess' });
    await see('Payment made');
    // The order entered earlier must be gone once the international one has replaced it, or both
    // could be confirmed.
    await until(() => expect(ordersAt(bank.world.cast.kadri.customer, 'unconfirmed')).toEqual([]));
    await openLink(linkOf(text));
    await see(ENTERED);
  },
);

test("a fetched request can't choose the payer's account or replace a payment", async () => {
  const { bank } = await openApp();
  const remitterAccount = {
    accountNumber: bank.world.cast.kadri.customer.accounts[1]?.iban,
    currency: 'EUR',
  };
  // The id `a/b` has to be encoded again to reach this address. The answer adds an id, a payer's
  // account and a document number, none of which may get into the payment.
  bank.on('/ib/public/rest/payment/request-to-pay/a%2Fb', async () =>
    Response.json({ ...request, id: '8810003', remitterAccount, documentNumber: '666' }),
  );

  await openLink('NewPaymentForm?id=a%2Fb');
  await press('Pay');

  await control('Confirm');
  expect(bank.sent('initiatePayment')).toMatchObject([
    {
      payment: {
        ...request,
        id: '',
        documentNumber: '101',
        remitterAccount: { accountNumber: bank.world.cast.kadri.accounts.everyday.iban },
        paymentInstrument: null,
      },
    },
  ]);
});

// Without a status, the bank's own answer for an unknown id is used. The other two have a body
// that isn't JSON, so the status alone must be enough.
test.each([
  ['its usual answer', undefined],
  ['404 without JSON', 404],
  ['410 without JSON', 410],
])('whoever opens a request that the bank no longer has reads so at home: %s', async (_, status) => {
  const { bank } = await openApp();
  if (status) bank.on('/request-to-pay/', async () => new Response('Not here', { status }));
  await openLink('NewPaymentForm?id=expired');
  await see('This money request is no longer there.');
  await press('Close');
  expect(currentRoute()?.name).toBe('overviewTab');
});

test('a request to pay opens once the reminder to review the customer’s data is answered', async () => {
  await openApp({ as: 'Rein', profile: 'Kaasik ja Pojad OÜ' });
  await openLink(linkOf(json));
  // Leaves the link time to arrive while the reminder is still in front.
  await wait(2000);
  await press('Remind me next time');
  expect((await field('Description')).value).toBe(request.description);
});

// A failed call isn't taken for a missing request: it offers a retry. The amount 7.50 is then
// shown with a comma.
test('a request that couldn’t be loaded is loaded again', async () => {
  const { bank } = await openApp();
  bank.fail('/request-to-pay/');
  await openLink('NewPaymentForm?id=a1');
  await control('Try again');
  bank.answer('/request-to-pay/', request);
  await press('Try again');
  await see('Marko Kivisild');
  expect((await field('Amount')).value).toBe('7,50');
});

test('whoever acts for several customers reads for whom they ask for money', async () => {
  await openApp({
    as: 'Peeter',
    profile: 'Kase Mööbel OÜ',
    route: ['NewPaymentForm', { mode: 'askForMoney' }],
  });
  await see('Money request');
  expect(textsInFront()).toContain('Kase Mööbel OÜ');
});

// The amount is typed before the dollar account is chosen, so both currencies sent are still EUR
// while the account number is the new one.
test('another account does not change what has been typed, and the bank takes the request', async () => {
  const { bank } = await openApp({ route: ['paymentsTab'] });
  await press('Money request');
  await type('Amount', '7');
  await press(/^Beneficiary’s account/);
  await press(/Reisiraha/);
  await type('Description', 'Lunch');
  await press('Send request');
  await see(/Amount: 7.00 EUR/);
  expect(bank.sent('createRequestToPay')).toMatchObject([
    {
      payment: {
        beneficiaryAccount: {
          accountNumber: bank.world.cast.kadri.accounts.dollars.iban,
          currency: 'EUR',
        },
        amount: { value: '7.00', currency: 'EUR' },
      },
    },
  ]);
});

test('a failed QR code shows an error, and sharing reuses its request', async () => {
  const { bank } = await openApp({ route: ['paymentsTab'] });
  await press('Money request');
  await type('Amount', '7');
  await press('Send request');
  await see('This field is required.');
  // The focus moves to the field that is missing.
  expect(document.activeElement).toBe(await field('Description'));
  await type('Description', 'Lunch');
  // An empty hash makes the first attempt fail, once. "Try again" creates the request and "Share"
  // takes over its hash, which makes two calls in all.
  bank.answer('createRequestToPay', { createRequestToPay: '' }, { once: true });

  await press('Create QR code');
  await press('Try again');
  await press('Share');

  await see(
    /requestpmt\?id=[\w-]{22} Receiver: Kadri Lepik Amount: 7.00 EUR Account: EE\d{18} Description: Lunch$/,
  );
  await press('Close');
  await until(() => expect(currentRoute()?.name).toBe('paymentsTab'));
  expect(bank.sent('createRequestToPay')).toHaveLength(2);
});

test('a request that was shown as a QR code is not lost with its form, until something is changed', async () => {
  await openApp({ route: ['paymentsTab'] });
  await press('Money request');
  await type('Amount', '7');
  // The trailing blank is trimmed in the stored request and in the current one alike, so it
  // doesn't count as a change.
  await type('Description', 'Lunch ');
  await press('Create QR code');
  // The share button appears only with the code, so the request has been made before the dialog is
  // closed.
  await control('Share');
  await press('Close');
  await type('Amount', '8');
  await pressBackKey();
  await see('Do you want to leave the payment form?');
  await press('No');
  await type('Amount', '7');
  await pressBackKey();
  await until(() => expect(currentRoute()?.name).toBe('paymentsTab'));
});

test("money for a child's deposit is asked for to the deposit's account", async () => {
  const { person } = await openApp({ as: 'Helmi', profile: 'Mia Saar' });
  const [deposit] = person.roles
    .filter(({ customer }) => customer.name === 'Mia Saar')
    .flatMap(({ customer }) => depositsOf(customer));
  if (!deposit) throw new Error('Mia has no deposit');
  await navigate('ChildDepositDetailsView', { id: deposit.id });
  await press('Ask for money');
  await type('Amount', '7');
  await type('Description', 'Birthday');
  // The second match is awaited, as the first may be the form's own account row.
  await press('Create QR code');
  // The form under the code shows it as well.
  await see(deposit.account.iban, { index: 1 });
  await press('Share');
  await see(new RegExp(`Account: ${deposit.account.iban}`));
});
