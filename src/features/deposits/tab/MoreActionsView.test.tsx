/*
 * Tests the saving tab through the whole app, against a simulated bank whose answers each test can
 * lose, edit, refuse or fail. The first group covers the deposit list in its empty, partial and
 * failed forms, and the offer. The second follows a pension pillar into the partner's frame and
 * back through its messages, and checks that a link acts once and in its own profile only. Tests
 * that expect nothing to happen wait first, since an absence proves little right away.
 */
import { act } from '@testing-library/react';
import {
  control,
  currentRoute,
  field,
  navigate,
  notSee,
  openApp,
  openLink,
  press,
  see,
  until,
  wait,
} from '@tests/app';
import { expect, test } from 'vitest';
import { Events, emit } from '@/core/events';
import { openNotification } from '@/core/push/pushIntake';

/**
 * Requests to this path show whether a pillar was really opened, and how often.
 */
const HANDOVER = '/ib/secure/rest/handover-token/v2/PENSARO';

/**
 * Throws while the frame is absent, so that until keeps trying; the frame appears only after the
 * handover.
 */
const partnerFrame = () =>
  until(() => {
    const frame = document.querySelector('iframe');
    if (!frame) throw new Error('The partner’s page is not open');
    return frame;
  });

/**
 * Imitates a message from the partner's page. The source and origin are taken from the open frame
 * itself, so the message matches the frame that the app is showing.
 */
const postFromPartner = async (type: string) => {
  const { contentWindow: source, src } = await partnerFrame();
  const data = JSON.stringify({
    type,
    data: {
      recipientName: 'AS Pensionikeskus',
      accountNumber: 'EE449100000020050300',
      description: 'Pillar',
    },
  });
  act(
    () =>
      void window.dispatchEvent(new MessageEvent('message', { data, source, origin: new URL(src).origin })),
  );
};

test('a list whose response is lost loads again by itself', async () => {
  await openApp({
    route: ['moreTab'],
    // Only the first response is lost, and the test presses nothing, so the list can appear only
    // if the app asks again.
    prepare: ({ bank }) => bank.lose('getDepositListV3', { once: true }),
  });
  await see('Uus köök');
});

// The bank can express "no deposits" as no list at all or as a list with null fields; both must
// lead to the comparison of kinds.
test.each([null, { deposits: null, depositsBalancesTotal: null }])(
  'a customer without deposits is offered one, where the bank answers with %j',
  async (getDepositListV3) => {
    await openApp({
      route: ['moreTab'],
      prepare: ({ bank }) => bank.answer('getDepositListV3', { getDepositListV3 }),
    });
    await control('Read more: Term deposit');
  },
);

test('what has come of the list is shown, also where a part of it has failed', async () => {
  const { bank } = await openApp({
    as: 'Maret',
    route: ['moreTab'],
    // Returning errors next to the edited data makes a partial answer: the names arrive, while the
    // total and the first deposit's sums don't.
    prepare: ({ bank }) =>
      bank.edit('getDepositListV3', (data) => {
        data.getDepositListV3.depositsBalancesTotal = null;
        Object.assign(data.getDepositListV3.deposits[0], { depositBalance: null, depositAmount: null });
        return [{ message: 'A back end is down.' }];
      }),
  });
  await see('Some information could not be loaded.');
  await see('Reis Islandile');
  // Unread sums must look neither like zero nor like an unset goal. After the retry the true goal
  // of 1500 appears.
  await notSee('0,00 EUR');
  await notSee('Add goal');
  bank.restore();
  await press('Try again');
  await see(/^Goal 1\s500,00 EUR$/);
});

test('a failed list shows an error with a retry, not the empty state', async () => {
  await openApp({
    route: ['moreTab'],
    // Refused once, so the retry succeeds. Until then "Read more" would wrongly tell a customer
    // with deposits that there are none.
    prepare: ({ bank }) => bank.refuse('getDepositListV3', { once: true }),
  });
  await see('Try again');
  await notSee('Read more');
  await press('Try again');
  await see('Uus köök');
});

test('the offer of additional interest opens a deposit for its term', async () => {
  await openApp({ route: ['moreTab'] });
  await press('Open deposit');
  // The period comes from the campaign and is filled in without any typing.
  expect((await field('Period')).value).toBe('6');
  await see('2,60%');
});

test.each([
  ['newPayment', 'NewPaymentForm'],
  ['newRecurringPayment', 'RecurringPaymentAgreementDetails'],
])("the partner's %s message opens a prefilled form", async (type, route) => {
  const { bank } = await openApp({ as: 'Rein', route: ['moreTab'] });
  await press('Start: III pillar');
  await press('your data being forwarded to Pensaro');
  await press('OK, understood');
  await see('Start saving in the III pillar');
  // Index -1 picks the last of the buttons that match.
  await press('Start', { index: -1 });
  expect(new URL((await partnerFrame()).src).origin).toBe(bank.world.outsideOrigin);

  await postFromPartner(type);
  expect((await field(/Description|Details/)).value).toBe('Pillar');
  expect(currentRoute()?.name).toBe(route);
});

test('a pillar in a link acts once, and a standing order needs its right', async () => {
  const { bank } = await openApp({
    link: 'Pensaro?pillar=2',
    // Standing orders are reduced to reading in each of the person's roles, while the pillar
    // itself can still be opened.
    prepare: ({ person }) => {
      for (const { rights } of person.roles) rights.regularPayment = 'READ';
    },
  });
  expect((await partnerFrame()).src).toContain('procedure=partner-2nd-pillar-flow');
  await postFromPartner('newRecurringPayment');
  await see('You have no right to set up standing orders.');

  // The event must not make the pillar from the link act again: after the wait there is still
  // exactly one handover.
  act(() => emit(Events.RETECH_DEPOSITS));
  await wait(3000);
  expect(bank.sent(HANDOVER)).toHaveLength(1);
  expect(currentRoute()?.name).toBe('moreTab');
});

test.each([
  {
    way: 'picked',
    // The two ways of changing profile differ in whether the saving tab is in view when the change
    // happens.
    open: async () => {
      await press('Emajõe Sadam AS');
      await press('Rein Kaasik');
    },
  },
  {
    way: 'opened by a message over another screen',
    open: async () => {
      await navigate('LastPayments');
      await see('New payment');
      await openNotification({ messageId: 'm', data: { personid: '311880', page: 'payments' } });
      // The message has to finish switching the profile before the saving tab is pressed.
      await until(() => expect(currentRoute()?.name).toBe('paymentsTab'));
      await wait(3000);
      await press('Saving');
    },
  },
])(
  'a pillar that a company can’t open doesn’t open by itself in the next profile, $way',
  async ({ open }) => {
    const { bank } = await openApp({ as: 'Rein', profile: 'Emajõe Sadam AS' });
    // The company sees its deposits, but the pillar in the link stays unused. It must not be left
    // waiting for the personal profile, where it could be opened.
    await openLink('Pensaro?pillar=2');
    await see('All deposits');
    await open();
    await see('II pillar');
    await wait(3000);
    expect(bank.sent(HANDOVER)).toEqual([]);
  },
);

test('a failed handover opens nothing and shows an error', async () => {
  await openApp({
    route: ['moreTab', { pillar: '3' }],
    prepare: ({ bank }) => bank.fail(HANDOVER, { status: 500 }),
  });
  await see('Technical error');
  expect(document.querySelector('iframe')).toBeNull();
});

// Two visits are needed because on the second one the tab may already be mounted, and the redirect
// has to work again on a mere return of focus.
test('for a loyalty-only customer every link opens the home tab, never an empty tab', async () => {
  await openApp({ as: 'Liis' });
  for (const visit of ['first', 'second']) {
    await openLink('Deposits');
    await wait(1000);
    expect(currentRoute()?.name, visit).toBe('overviewTab');
  }
});
