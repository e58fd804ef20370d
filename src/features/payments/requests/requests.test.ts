import { confirmOrder } from '@bank/features/payments/execution';
import { ordersAt, ordersOf } from '@bank/features/payments/orders';
import { makeIban } from '@bank/people/iban';
import { roleFor } from '@bank/server/access';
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
  settled,
  startApp,
  texts,
  type,
  until,
  wait,
} from '@tests/app';
import { typePayment } from '@tests/changes/payments';
import { leave, walk } from '@tests/changes/steps';
import { askElsewhere } from '@tests/otherPhone';
import { postFromPage } from '@tests/webPage';
import { expect, test } from 'vitest';
import { createEmptyOrder } from '@/banking/payments/orderModel';
import { countAsPaid, rememberRequestedOrder } from '@/banking/payments/paidRequests';
import { cancelConfirmedPayments } from '@/banking/payments/paymentApi';
import { Status } from '@/banking/payments/paymentLists';
import { Events, emitAndWait } from '@/core/events';
import { directBank } from '@/core/graphql/bank';
import { parseRequestedPayment } from './readRequest';

type App = Awaited<ReturnType<typeof openApp>>;

const accountNumber = makeIban('91', 20417733);
const request = {
  beneficiaryName: 'Marko Kivisild',
  beneficiaryAccount: { accountNumber, currency: 'EUR' },
  amount: { value: '7.50', currency: 'EUR' },
  description: '50% of lunch, 12:30',
};
const json = JSON.stringify(request);
const linkOf = (text: string) => `NewPaymentForm?requestedPayment=${encodeURIComponent(text)}`;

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
  expect(parseRequestedPayment(text)).toMatchObject(expected);
});

test.each(['{broken', '%7B%', '{}', 'null'])('%j is not a valid request', (text) => {
  expect(parseRequestedPayment(text)).toBeUndefined();
});

const payRequest = async () => {
  await press('Pay');
  await press('Confirm');
  await see(/^Payment (made|will be made)/);
  await press('Close');
};

test('each request is paid once, also after a later one, and its link opens once', async () => {
  const { bank } = await openApp({ link: linkOf(json) });
  bank.answer('/request-to-pay/a1', { ...request, amount: { value: '3', currency: 'EUR' } });
  await payRequest();
  await openLink('NewPaymentForm?id=a1');
  await payRequest();
  expect(bank.sent('initiatePayment')).toMatchObject([
    { payment: { ...request, paymentInstrument: 'R2PMOBILE' } },
    { payment: { amount: { value: '3.00' }, paymentInstrument: null } },
  ]);

  for (const link of [linkOf(json), 'NewPaymentForm?id=a1']) {
    await openLink(link);
    await see(/^You have already paid this request/);
    await until(() => expect(currentRoute()?.name).toBe('overviewTab'));
    await press('Close');
    await notSee(/^You have already paid this request/);
  }
  await startApp();
  expect(currentRoute()?.name).toBe('overviewTab');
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
  await until(async () => expect((await field('Description')).value).toBe(request.description));
});

test('whoever waits long for a request is told so, and nothing more once they have left', async () => {
  const { bank } = await openApp();
  const release = bank.hold('/request-to-pay/');
  await openLink('NewPaymentForm?id=a1');
  await see(/^The bank has not answered yet/, { within: 20 });
  await leave();
  release();
  await wait(1000);
  expect(texts()).not.toContain('Technical error');
});

test('without an account, a request leads to becoming a client', async () => {
  await openApp({ as: 'Liis', link: linkOf(json) });
  await control('Become a client');
  expect(currentRoute()?.name).toBe('overviewTab');
});

test.each([
  [
    'is put on hold, and paid from the list',
    async () => {
      await press('Add as pending');
      await navigate('PaymentsBulkConfirmation', { status: Status.WAITING_FOR_CONFIRMATION });
      await press(/^Marko Kivisild, /);
      await press(/Confirm selected/);
      await see('Payments confirmed');
      await press('Close');
    },
  ],
  [
    'is left before the bank has answered',
    async ({ bank }: App) => {
      bank.answerLate('confirmPayment', 25_000);
      await press('Confirm');
      await see(/^The bank has not answered yet/, { within: 20 });
      await pressBackKey();
    },
  ],
  [
    'was made without an answer, and is refused a second time,',
    async ({ bank }: App) => {
      bank.lose('confirmPayment', { afterEffect: true, once: true });
      await press('Confirm');
      await see(/^We could not find out whether/);
      bank.refuse('confirmPayment', { once: true });
      await press('Confirm');
      await see('This payment no longer waits for a confirmation.');
      await leave();
    },
  ],
])('a request whose payment %s is not paid again by its link', async (_, finish) => {
  const app = await openApp({ link: linkOf(json) });
  await press('Pay');
  await control('Confirm');
  await finish(app);
  await openLink(linkOf(json));
  await see(/^You have already paid this request/);
});

const loseEntry = async ({ bank }: App) => {
  bank.lose('initiatePayment', { afterEffect: true });
  await press('Pay');
  await see(/^We could not find out whether/, { within: 60 });
  await press('Close');
  bank.restore();
};
const openWaiting = async () => {
  await navigate('paymentsTab');
  await press('Marko Kivisild');
};

test.each([
  { how: 'without an answer, and is confirmed in its form,', enter: loseEntry, reach: () => press('Pay') },
  {
    how: 'without an answer, and is confirmed among those that wait,',
    enter: loseEntry,
    reach: async () => {
      await press('Back');
      await openWaiting();
    },
  },
  {
    how: 'without an answer, while its form is left,',
    enter: async ({ bank }: App) => {
      bank.lose('initiatePayment', { afterEffect: true });
      await press('Pay');
      await see(/^The bank has not answered yet/, { within: 20 });
      await press('Back');
      await wait(30_000);
      bank.restore();
    },
    reach: openWaiting,
  },
])('a request whose payment is entered $how is not paid again by its link', async ({ enter, reach }) => {
  const app = await openApp({ link: linkOf(json) });
  await enter(app);
  await reach();
  await press('Confirm');
  await see('Payment made');
  await press('Close');
  await openLink(linkOf(json));
  await see(/^You have already paid this request/);
});

test('a request whose payment was entered without an answer is not paid by another of the same amount', async () => {
  const app = await openApp({ link: linkOf(json) });
  app.bank.lose('initiatePayment', { afterEffect: true });
  await press('Pay');
  await see(/^We could not find out whether/, { within: 60 });
  app.bank.restore();
  await press('Close');
  await leave();
  await walk(app, [...typePayment('Marko Kivisild', accountNumber, '7,50'), 'Confirm']);
  await see('Payment made');
  await press('Close');
  await openLink(linkOf(json));
  expect((await field('Description')).value).toBe(request.description);
});

test.each([
  {
    refused: 'with them',
    refuse: ({ bank }: App) =>
      bank.refuse('confirmPaymentsWithSignChannel', { once: true, localizedMessage: 'Not today' }),
  },
  {
    refused: 'alone',
    refuse: ({ bank }: App) => {
      bank.answer('confirmPaymentsWithSignChannel', { confirmPaymentsWithSignChannel: true });
      bank.on('getConfirmPaymentsStatus', async () => {
        const ids = [bank.sent('confirmPaymentsWithSignChannel')[0]?.ids].flat();
        const payments = ids.map((id) => ({ id, status: 'ERROR', errorText: 'Not today' }));
        return Response.json({
          data: { getConfirmPaymentsStatus: { inProgress: false, isDone: true, payments } },
        });
      });
    },
  },
])(
  'a request whose payment the bank refuses among several, $refused, can be paid by its link',
  async (row) => {
    const app = await openApp({ link: linkOf(json) });
    await press('Pay');
    await press('Add as pending');
    await navigate('PaymentsBulkConfirmation', { status: Status.WAITING_FOR_CONFIRMATION });
    row.refuse(app);
    await press(/^Marko Kivisild, /);
    await press(/Confirm selected/);
    await see(/Not today$/);
    await press('Close');
    await openLink(linkOf(json));
    await payRequest();
  },
);

const payFailed = async () => {
  await navigate('paymentsTab');
  await press(/^(MK )?Marko Kivisild/);
  await press('Pay');
};

test.each([
  {
    first: 'by the failed payment',
    pay: async () => {
      await payFailed();
      await press('Confirm');
      await see('Payment made');
      await press('Close');
    },
    payAgain: () => openLink(linkOf(json)),
  },
  {
    first: 'by its link',
    pay: async () => {
      await openLink(linkOf(json));
      await payRequest();
    },
    payAgain: async () => {
      await payFailed();
      await press('Confirm');
    },
  },
])('a request whose payment has failed is paid once, $first', async ({ pay, payAgain }) => {
  const { bank } = await openApp({ link: linkOf(json) });
  const { everyday } = bank.world.cast.kadri.accounts;
  await press('Pay');
  await press('Add as pending');
  await navigate('PaymentsBulkConfirmation', { status: Status.WAITING_FOR_CONFIRMATION });
  await press(/^Marko Kivisild, /);
  bank.on('confirmPaymentsWithSignChannel', async (sent, forward) => {
    const { overdraft } = everyday;
    everyday.overdraft = -1_000_000_000;
    const response = await forward(sent);
    everyday.overdraft = overdraft;
    return response;
  });
  await press(/Confirm selected/);
  await see(/not enough money/);
  await press('Close');

  await pay();
  await payAgain();
  await see(/^You have already paid this request/);
});

test('a request that waits to be confirmed is not paid once another payment has paid it', async () => {
  const { bank } = await openApp({ link: linkOf(json) });
  await press('Pay');
  await press('Add as pending');
  await openLink(linkOf(json));
  await payRequest();

  await navigate('paymentsTab');
  await press('Marko Kivisild');
  await press('Confirm');
  await see(/^You have already paid this request/);
  await press('Close');
  await navigate('PaymentsBulkConfirmation', { status: Status.WAITING_FOR_CONFIRMATION });
  await press(/^Marko Kivisild, /);
  await press(/Confirm selected/);
  await see(/^Marko Kivisild: You have already paid this request/);
  expect(ordersAt(bank.world.cast.kadri.customer, 'unconfirmed')).toHaveLength(1);

  await press('Cancel selected');
  await press('Yes');
  await see('Payments cancelled');
  await openLink(linkOf(json));
  await see(/^You have already paid this request/);
});

test('a request that the bank may pay after all, by a PIN entered late, is not paid again by its link', async () => {
  const link = linkOf(json.replace('7.50', '87.50'));
  const { phoneAnswers } = await openApp({ as: 'Peeter', link });
  await phoneAnswers('silence');
  await press('Pay');
  await press('Confirm');
  await see(/^\d{4}$/);
  await press('Cancel');
  // The payment itself can still be corrected.
  await press('Back');
  await type('Description', 'Lunch on Friday');
  await press('Pay');
  await see(/^You sent 87,50 EUR/);
  await press('Yes');
  await control('Confirm');
  await openLink(link);
  await press('Yes');
  await see(/^You have already paid this request, or the payment is waiting/);
});

test('a request whose payment the user has refused to sign can still be paid by its link', async () => {
  const link = linkOf(json.replace('7.50', '87.50'));
  const { phoneAnswers } = await openApp({ link });
  await phoneAnswers('refuse');
  await press('Pay');
  await press('Confirm');
  await see('Signing cancelled by user.');
  await phoneAnswers('confirm');
  await openLink(link);
  await press('Yes');
  await payRequest();
});

const ABROAD = 'GE29NB0000000101904917';

test.each([
  { when: 'at once', text: json.replace(accountNumber, ABROAD), reach: async () => {} },
  {
    when: 'in place of the payment that was entered for it',
    text: json,
    reach: async () => {
      for (const button of ['Pay', 'Back', /Marko Kivisild/]) await press(button);
      await type('Beneficiary’s account', ABROAD);
      fireEvent.blur(await field('Beneficiary’s account'));
    },
  },
])('a request that is paid abroad $when is not paid again by its link', async ({ text, reach }) => {
  const { bank } = await openApp({ link: linkOf(text) });
  await reach();
  await press('Make an international payment');
  await postFromPage({ message: 'pmtSuccess' });
  await see('Payment made');
  await until(() => expect(ordersAt(bank.world.cast.kadri.customer, 'unconfirmed')).toEqual([]));
  await openLink(linkOf(text));
  await see(/^You have already paid this request/);
});

const cancelHere = async (_: App, id: string) => {
  expect(await settled(cancelConfirmedPayments(directBank, [id]))).toMatchObject({ ok: true });
};
const cancelElsewhere = async ({ bank, person }: App, id: string) => {
  const values = `profileCustomerNumber: "${person.customerNumber}", id: ["${id}"]`;
  await askElsewhere(bank, person, `mutation { cancelConfirmedPayments(${values}) { status } }`);
};

/** Of two payments, the bank cancels the other one. */
const cancelRefused = async ({ bank }: App, id: string) => {
  const results = [
    { id: 'other', status: 'OK', errorText: null },
    { id, status: 'FAILED', errorText: 'No' },
  ];
  bank.answer('cancelConfirmedPayments', { cancelConfirmedPayments: results }, { once: true });
  await settled(cancelConfirmedPayments(directBank, ['other', id]));
};

const waitForItsDay = () => wait(120_000);

test.each([
  { how: 'cancelled here', cancel: cancelHere, canBePaid: true },
  { how: 'cancelled in the internet bank', cancel: cancelElsewhere, canBePaid: true },
  { how: 'not cancelled, beside one that is', cancel: cancelRefused, canBePaid: false },
  { how: 'made on that day', cancel: waitForItsDay, canBePaid: false },
])('a request whose payment for a later day is $how can be paid again: $canBePaid', async (row) => {
  const app = await openApp({ link: linkOf(json), date: '2026-03-20T23:58:00+02:00' });
  const { bank } = app;
  await press('More choices');
  await press('Payment date');
  await press('21');
  await payRequest();
  await openLink(linkOf(json));
  await see(/^You have already paid this request/);
  await press('Close');
  await notSee(/^You have already paid this request/);

  const id = ordersOf(bank.world.cast.kadri.customer).find(({ cents }) => cents === 750)?.id ?? '';
  await row.cancel(app, id);
  await openLink(linkOf(json));
  if (row.canBePaid) await control('Pay');
  else await see(/^You have already paid this request/);
});

test('a request whose payment fails on its day is paid by paying that again', async () => {
  const { bank } = await openApp({ link: linkOf(json), date: '2026-03-20T23:58:00+02:00' });
  const { everyday } = bank.world.cast.kadri.accounts;
  for (const button of ['More choices', 'Payment date', '21']) await press(button);
  await payRequest();
  const { overdraft } = everyday;
  everyday.overdraft = -1_000_000_000;
  await waitForItsDay();
  await until(() => expect(ordersAt(bank.world.cast.kadri.customer, 'failed')).toHaveLength(1));
  everyday.overdraft = overdraft;
  await settled(emitAndWait(Events.RETURNED));
  await payFailed();
  await press('Confirm');
  await see('Payment made');
});

test('a request stays paid when its signed payment gets an earlier day, on which another signs it', async () => {
  const { bank, person } = await openApp({ as: 'Anu', link: linkOf(json.replace('7.50', '57.50')) });
  await press('More choices');
  await press('Payment date');
  await press('25');
  await press('Pay');
  await press('Confirm');
  await see('Payment confirmed!');
  await press('Close');

  const role = person.roles.find(({ customer }) => customer.name === 'Kase Mööbel OÜ');
  const peeter = bank.people.find(({ firstName }) => firstName === 'Peeter');
  const order = role && ordersOf(role.customer).find(({ cents }) => cents === 57_50);
  if (!role || !peeter || !order) throw new Error('The payment is not there');
  order.dueAt = bank.world.now();
  const { customer } = role;
  confirmOrder(
    { world: bank.world, person: peeter, customer, role: roleFor(peeter, customer.number) },
    order,
    () => {},
  );
  expect(order.stage).toBe('done');
  await openLink(linkOf(json.replace('7.50', '57.50')));
  await see(/^You have already paid this request/);
});

test.each([
  { end: 'saved', buttons: ['Save'] },
  { end: 'left', buttons: ['Back', 'Back', 'Yes'] },
])('a request that somebody else is to confirm is entered once when it is $end', async ({ buttons }) => {
  await openApp({ as: 'Rein', profile: 'Emajõe Sadam AS' });
  await openLink(linkOf(json));
  for (const button of ['Pay', ...buttons]) await press(button);
  await until(() => expect(currentRoute()?.name).not.toBe('NewPaymentForm'));
  await openLink(linkOf(json));
  await see(/^You have already paid this request, or the payment is waiting/);

  await navigate('paymentsTab');
  await press(/Marko Kivisild/);
  await press('Cancel');
  await press('Yes');
  await see('Payment cancelled');
  await openLink(linkOf(json));
  await control('Pay');
});

test('a request that is paid elsewhere while its form is open is not paid again', async () => {
  const { bank } = await openApp({ link: linkOf(json) });
  await control('Pay');
  await settled(rememberRequestedOrder(json, '1'));
  await settled(countAsPaid([{ ...createEmptyOrder(null), id: '1' }]));

  await press('Pay');

  await see(/^You have already paid this request/);
  expect(bank.sent('initiatePayment')).toEqual([]);
});

test("a fetched request can't choose the payer's account or replace a payment", async () => {
  const { bank } = await openApp();
  const remitterAccount = {
    accountNumber: bank.world.cast.kadri.customer.accounts[1]?.iban,
    currency: 'EUR',
  };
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

test('an unknown request gives the technical error and an empty form', async () => {
  await openApp();

  await openLink('NewPaymentForm?id=unknown');

  await see('Technical error');
  expect((await field('Beneficiary')).value).toBe('');
});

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
        beneficiaryAccount: { accountNumber: bank.world.cast.kadri.accounts.dollars.iban },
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
  expect(document.activeElement).toBe(await field('Description'));
  await type('Description', 'Lunch');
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
