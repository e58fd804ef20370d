/*
 * Checks what useReturn brings about when the user comes back to the application or a new day
 * begins. The tests change the simulated bank directly, as if the customer had acted elsewhere,
 * then send the application to the background and bring it forward again. They expect fresh data
 * after a long enough absence, no reading while offline, and a page that otherwise stays as it was
 * left.
 */
import { cardsOf, changeCard } from '@bank/features/cards/cards';
import { authoritiesOf } from '@bank/features/rights/authorities';
import { act } from '@testing-library/react';
import { control, field, navigate, notSee, openApp, press, see, wait } from '@tests/app';
import { fillPayment } from '@tests/newPayment';
import { isBusy, textsInFront } from '@tests/page';
import { expect, test } from 'vitest';
import { getState } from '@/core/store/store';
import { goHome, openApplication } from '@/platform/browserPhone/lifecycle.web';

test("a parent who has a child's accounts open on the eve of the 18th birthday goes on in their own", async () => {
  // Three minutes before midnight, so the five minutes waited below end at 00:02 on the birthday.
  await openApp({ as: 'Rein', date: '2033-08-20T23:57:00+03:00', profile: 'Maarja Kaasik' });
  const actingFor = () => getState().profile.currentProfile.customerName;
  expect(actingFor()).toBe('Maarja Kaasik');
  // The day is compared once a minute, so the wait must run at least a minute past midnight for
  // the change to be noticed.
  await wait(5 * 60_000);
  expect(actingFor()).toBe('Rein Kaasik');
});

type App = Awaited<ReturnType<typeof openApp>>;

/**
 * Leaving and returning are wrapped in act so that React has applied their updates before the test
 * goes on.
 */
const beAway = async (seconds: number) => {
  act(goHome);
  await wait(seconds * 1000);
  act(openApplication);
};

const creditCard = { cardNumber: '9043002000001954' };

// In each row, meet runs into the refusal, mend removes its cause at the bank without touching the
// application, and goOn proves that the refusal is gone and the next step works. Options set up
// the customer where the default one won't do.
test.each<{
  cause: string;
  options?: Parameters<typeof openApp>[0];
  meet: (app: App) => Promise<unknown>;
  mend: (app: App) => unknown;
  goOn: () => Promise<unknown>;
}>([
  {
    cause: 'the money was lacking',
    meet: async () => {
      await fillPayment('20000');
      await press('Pay');
      await see('Insufficient funds in the account');
    },
    mend: ({ bank: { world } }) => {
      const { everyday } = world.cast.kadri.accounts;
      // Amounts here are in cents: 30_000_00 is 30 000.00, which alone covers the payment of 20
      // 000.
      world.ledger.receive({ to: everyday, from: { name: 'Teine pank' }, cents: 30_000_00 });
    },
    goOn: async () => {
      await notSee('Insufficient funds in the account');
      await press('Pay');
      await control('Confirm');
    },
  },
  {
    cause: 'the limit was too low',
    options: { as: 'Triinu', profile: 'Kadri Lepik' },
    meet: async () => {
      await fillPayment('150');
      await press('Pay');
      await see('The amount exceeds daily limit.');
      expect(await control('Confirm')).toBeDisabled();
    },
    mend: ({ bank: { world }, person }) => {
      const { customer, accounts } = world.cast.kadri;
      // Only the authority held by the signed-in person is changed. The new daily limit of 500_00
      // cents, or 500.00, leaves room for the payment of 150.
      for (const { holder, terms } of authoritiesOf(world, customer))
        if (holder.personalCode === person.personalCode)
          Object.assign(terms.special[accounts.everyday.iban]?.limits ?? {}, { adaily: 500_00 });
    },
    goOn: async () => {
      await notSee('The amount exceeds daily limit.');
      // Pay isn't pressed again: the payment is still at its confirmation step, and the button
      // that was disabled must now work.
      await press('Confirm');
      await see('Payment made');
    },
  },
  {
    cause: 'the customer’s data were out of date',
    options: { as: 'Rein', profile: 'Kaasik ja Pojad OÜ' },
    meet: () => see("Please update company's data"),
    mend: ({ bank: { world } }) => {
      const now = world.now();
      // Both later dates lie ahead of now, so the data are neither due nor to be asked for yet.
      const dates = { reviewedAt: now, askFrom: now + 1e11, dueAt: now + 2e11 };
      for (const { customer } of world.cast.rein.person.roles) customer.clientData = dates;
    },
    goOn: async () => {
      await notSee("Please update company's data");
      await control('Payment');
    },
  },
  {
    cause: 'the right was missing',
    options: {
      prepare: ({ bank, person: { roles } }) => {
        const { everyday } = bank.world.cast.kadri.accounts;
        // The account's own READ must win over the default WRITE, or there would be no refusal to
        // meet.
        Object.assign(roles[0] ?? {}, {
          accountRights: { [everyday.iban]: 'READ' },
          defaultAccountRight: 'WRITE',
        });
      },
    },
    meet: async () => {
      await navigate('CreditCardCreditSettings', creditCard);
      await press(/^Add money/);
      await press('Pay');
      await see('You have no right to pay from this account.');
    },
    // With the exception for the account gone, the default WRITE applies to it.
    mend: ({ person: { roles } }) => Object.assign(roles[0] ?? {}, { accountRights: {} }),
    goOn: async () => {
      await notSee('You have no right to pay from this account.');
      await press('Pay');
      await control('Confirm');
    },
  },
  {
    cause: 'the card was blocked',
    options: {
      // Blocks the card before the application opens, so its first view of the card is already the
      // blocked one.
      prepare: ({ bank }) => {
        for (const card of cardsOf(bank.world.cast.kadri.customer))
          if (card.number === creditCard.cardNumber) changeCard(card, { state: 'CARD_BLOCKED' });
      },
    },
    meet: async () => {
      await navigate('cardsTab', creditCard);
      await see('Card is blocked');
    },
    mend: ({ bank }) => {
      for (const card of cardsOf(bank.world.cast.kadri.customer))
        if (card.number === creditCard.cardNumber) changeCard(card, { state: 'CARD_ACTIVE' });
    },
    goOn: async () => {
      await press('From card to account');
      await field('Amount');
    },
  },
])('whoever was refused as $cause goes on at once after they have seen to it elsewhere', async (row) => {
  const app = await openApp(row.options);
  await row.meet(app);
  row.mend(app);
  // Twenty seconds is well over the 5 that useReturn asks for when no action is underway.
  await beAway(20);
  await wait(1000);
  await row.goOn();
});

test('credit that was repaid elsewhere is not offered for repayment again', async () => {
  const { bank } = await openApp({ route: ['CreditCardCreditSettings', creditCard] });
  await press('Add money');
  // The field is prefilled with the credit used, 56,40, the same sum that is repaid below as 56_40
  // cents.
  expect((await field('Amount')).value).toBe('56,40');
  const { customer } = bank.world.cast.kadri;
  for (const { number, credit } of cardsOf(customer))
    if (number === creditCard.cardNumber && credit)
      bank.world.ledger.receive({ to: credit, from: { name: customer.name }, cents: 56_40 });
  await beAway(20);
  await wait(1000);
  // Nothing is owed any more, so no sum is suggested.
  expect((await field('Amount')).value).toBe('');
});

test('whoever returns offline reads nothing of it, and sees what is new once the line is back', async () => {
  const { bank, setOnline } = await openApp();
  // Taken before leaving, to compare with the page after the offline return.
  const before = textsInFront();
  act(goHome);
  // The line is cut while the application is in the background, so the return itself happens
  // offline.
  setOnline(false);
  const { everyday } = bank.world.cast.kadri.accounts;
  bank.world.ledger.receive({ to: everyday, from: { name: 'Teine pank' }, cents: 100_00 });
  await wait(20_000);
  act(openApplication);
  // However long the user stays offline after the return, the reload has to wait, and the 100.00
  // received meanwhile must not show.
  await wait(30_000);
  expect(textsInFront()).toEqual(before);
  setOnline(true);
  // The return is remembered, so going online is enough to set off the reload, with no second
  // absence.
  await see('15 056,30');
});

// The pairs lie on either side of the two thresholds in useReturn: 4 and 6 around 5 seconds, 55
// and 65 around the 60 that apply while an action is underway.
test.each([
  { seconds: 4, isReloaded: false },
  { seconds: 6, isReloaded: true },
  { seconds: 55, isSigning: true, isReloaded: false },
  { seconds: 65, isSigning: true, isReloaded: true },
])('a look of $seconds s at another application, signing: $isSigning, reloads: $isReloaded', async (row) => {
  const { bank, phoneAnswers } = await openApp();
  await fillPayment('900');
  await press('Pay');
  await control('Confirm');
  if (row.isSigning) {
    // The phone gives no answer, so the signing is still going on when the user leaves.
    await phoneAnswers('silence');
    await press('Confirm');
    await see(/^\d{4}$/);
  }
  // Counted just before leaving, so requests made at sign-in don't pass for a reload.
  const { length } = bank.sent('getAppProfile');
  const before = [isBusy(), ...textsInFront()];
  // Keeps the status of the payment from arriving and changing the page while it is compared.
  bank.hold('getPaymentStatus');
  await beAway(row.seconds);
  await wait(1000);
  expect(bank.sent('getAppProfile').length > length).toBe(row.isReloaded);
  // Holds for all four rows: even a reload must not disturb the page or show it as busy.
  expect([isBusy(), ...textsInFront()]).toEqual(before);
});
