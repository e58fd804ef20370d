/*
 * Drives the whole app through opening a term deposit, by the labels that a user sees, against a
 * simulated bank whose records can be read and changed. A test usually opens the app on the first
 * step, enters terms, goes to the summary and concludes, and then compares the screen with the
 * bank's deposits, balances and received requests. Faults such as refused, delayed or lost
 * responses have to be set up before the press that sends the request. Amounts in the records are
 * in cents, so 1000_00 is 1000 euros. A deposit's state is 1 while a signature is missing, 2 once
 * it is in force and 3 after it has been cancelled.
 */
import { addDeposit, depositBalance, depositsOf } from '@bank/features/deposits/deposits';
import { campaignsOf } from '@bank/features/deposits/interest';
import { appendBooking, balanceOf } from '@bank/people/bookings';
import type { Person } from '@bank/people/types';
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
  pressBackKey,
  see,
  turnTo,
  type,
  wait,
} from '@tests/app';
import { expect, test, vi } from 'vitest';
import { Events, emit } from '@/core/events';
import * as analytics from '@/core/reporting/analytics';

/**
 * The operation's name, by which the bank's requests are refused, edited and counted.
 */
const CALCULATE = 'calculateDepositInterestData';
const UNKNOWN = /could not find out/;
const LEAVE = 'Do you want to leave?';

/**
 * Expects the code's row to be closed, since the first press opens it. "Implement" asks for the
 * calculation at once, without the pause that follows typing in the amount or the period.
 */
const applyCode = async (code: string) => {
  await press('I have a promotional code');
  await type('Promotional code', code);
  await press('Implement');
};

/**
 * Starts on the first step with valid, calculated terms. The renewal is the one choice made on the
 * second step; the account, the start date and the name stay as they are. If the second step
 * refuses to go on, the last press leaves the test there.
 */
const goToSummary = async () => {
  await press('Continue');
  await press('Automatic extension');
  await press('No extension');
  await press('Confirm');
  await press('Continue');
};

/**
 * Serves the summary as well as the details of an agreement that exists already, because both have
 * the same button and the same consent.
 */
const conclude = async () => {
  await press('Conclude the agreement');
  await press('Agree');
};

// 1000 euros for the initial 12 months give 24,00 at 2,40%, and 28,00 at the 2,80% of the code.
// The code is typed in small letters here and in capitals elsewhere, and is accepted both ways.
test('a term deposit is calculated, given a code, signed and opened, and takes its money', async () => {
  const { bank } = await openApp({ route: ['CreateDeposit'] });
  const { everyday } = bank.world.cast.kadri.accounts;
  const before = balanceOf(everyday).balance;

  await type('Amount', '1 000');
  await see('24,00 EUR');
  await applyCode('kevad');
  await see('28,00 EUR');
  await goToSummary();
  await see('20.03.2027');
  // Seen again on the summary, which shows that the code's rate has been carried over from the
  // first step.
  await see('28,00 EUR');
  await conclude();

  await see('The term deposit agreement has been entered into.');
  await see('2,80%');
  await see(/^1\s028,00 EUR$/);
  // Just the principal leaves the account. The interest of 28,00 is part of the sum at the end,
  // not of what is paid in.
  expect(before - balanceOf(everyday).balance).toBe(1000_00);
  // From the result, Back must leave the flow and not return to a summary that could be concluded
  // again.
  await pressBackKey();
  await see('Special offer');
  expect(currentRoute()?.name).toBe('moreTab');
});

test('a deposit that is to start later takes its money then, from the account that has been chosen', async () => {
  const { bank } = await openApp({ route: ['CreateDeposit'] });
  const { customer, accounts } = bank.world.cast.kadri;
  // Both accounts are compared, so a booking on the wrong one would be noticed too.
  const balances = () => [accounts.everyday, accounts.rainyDay].map((account) => balanceOf(account).balance);
  const before = balances();
  await type('Amount', '1000');
  await press('Continue');
  await press(/Igapäevane/);
  await press(/Tagavara/);
  await press('Start date');
  // Today is 20 March 2026 here, so the last day on offer is the ninth after it.
  expect(await control('29 March 2026')).not.toBeDisabled();
  expect(await control('30 March 2026')).toBeDisabled();
  await press('25 March 2026');
  await press('Automatic extension');
  await press('No extension');
  await press('Confirm');
  await press('Continue');
  await see(/Tagavara/);
  await conclude();
  await see('The term deposit agreement has been entered into.');
  // The end is twelve months after the chosen start, not after today. The deposit is found by its
  // amount, as the customer may have others.
  expect(depositsOf(customer).find(({ cents }) => cents === 1000_00)).toMatchObject({
    startDate: '2026-03-25',
    endDate: '2027-03-25',
    principalAccount: { iban: accounts.rainyDay.iban },
  });
  expect(balances()).toEqual(before);
});

test('an open form keeps the account that it began with when another one becomes the default', async () => {
  const { bank } = await openApp();
  const { everyday, rainyDay } = bank.world.cast.kadri.accounts;
  await turnTo('USD');
  await navigate('CreateDeposit');
  await press('Continue');
  await see('Igapäevane');
  // The change is made in the bank's records, and the app learns of it when the event makes it
  // fetch the accounts again.
  Object.assign(everyday, { isDefault: false });
  Object.assign(rainyDay, { isDefault: true });
  act(() => emit(Events.REFETCH_AGREEMENTS));
  // Gives the new default time to arrive. Without the wait the last check could pass on the screen
  // as it was before.
  await wait(2000);
  await see('Igapäevane');
});

// Going back within the flow keeps the entries and asks nothing, whereas a link that leads out of
// it asks first.
test('whoever goes back to correct the amount finds the rest as they left it, and is asked before it is lost', async () => {
  await openApp({ route: ['CreateDeposit'] });
  await press('Continue');
  await press(/Igapäevane/);
  await press(/Tagavara/);
  await press('Start date');
  await press('25 March 2026');
  await press('Automatic extension');
  await press('The deposit amount is extended with interest');
  await press('Confirm');
  await type('Deposit name (optional)', 'Suvila');
  await openLink('Payments');
  await see(LEAVE);
  await press('No');
  await pressBackKey();
  await type('Amount', '1500');
  await press('Continue');
  // The second step is passed without touching it, so whatever the summary shows must have been
  // kept from before.
  await press('Continue');
  for (const text of [/^1\s500,00 EUR$/, /Tagavara/, '25.03.2026', /extended with interest/, 'Suvila'])
    await see(text);

  await pressBackKey();
  await pressBackKey();
  // Interest that is paid out monthly can't be added to the renewed deposit. The earlier choice of
  // renewal is therefore dropped, and the second step demands a new one.
  await press('Payment of interest');
  await press('Monthly');
  await press('Continue');
  await press('Continue');
  await see('This field is required.');
  await pressBackKey();
  await pressBackKey();
  await see(LEAVE);
});

test('a first day that passes while the amount is corrected becomes today', async () => {
  await openApp({ route: ['CreateDeposit'] });
  await press('Continue');
  await press('Start date');
  await press('21 March 2026');
  await pressBackKey();
  // The clock moves on while the first step is open. The chosen 21 March is then in the past, and
  // getStartDates puts 22 March in its place.
  vi.setSystemTime(new Date('2026-03-22T12:00'));
  await press('Continue');
  await see('22.03.2026');
});

test('a deposit takes all that is in the account, but more only on a later day', async () => {
  await openApp({
    route: ['CreateDeposit'],
    // Books the difference, so that exactly 9000,00 can be used: with 12 000,00 usable before, the
    // booking would be -3000,00.
    prepare: ({ bank: { world } }) => {
      const { everyday } = world.cast.kadri.accounts;
      appendBooking(everyday, { time: world.now(), cents: 9000_00 - balanceOf(everyday).usable });
    },
  });
  await type('Amount', '9001');
  // This stops on the second step, because 9001 is one euro more than the account can pay today.
  // With a later start the same amount is let through.
  await goToSummary();
  await see('Insufficient funds in the account');
  await press('Start date');
  await press('25 March 2026');
  await press('Continue');
  await control('Conclude the agreement');

  await press('Back');
  await press('Back');
  // The boundary itself: 9000 of 9000,00 is accepted with a start today.
  await type('Amount', '9000');
  await press('Continue');
  await press('Start date');
  await press('20 March 2026');
  await press('Continue');
  await control('Conclude the agreement');
  await see('20.03.2026');
});

test('a rate that ends before the agreement is concluded is not signed, and the new one stands beside the message', async () => {
  const { bank } = await openApp({ route: ['CreateDeposit', { periodInMonths: '6' }] });
  const { customer, accounts } = bank.world.cast.kadri;
  const before = balanceOf(accounts.everyday).balance;
  await type('Amount', '1 000');
  // 1000 euros at 2,60% for half a year. This period has a campaign that needs no code.
  await see('13,00 EUR');
  await goToSummary();
  await see('2,60%');
  // The form below the summary shows it, too.
  await wait(2000);
  // Empties the bank's own list in place. The app still holds the calculation with 2,60%, while
  // the bank now gives 2,10%.
  campaignsOf(customer).length = 0;
  await conclude();

  await see(/terms of the agreement have changed/);
  await see('2,10%');
  // The change has to be noticed before signing, so neither a request to sign nor a booking may
  // exist yet.
  expect(bank.sent('signTermDepositAgreement')).toEqual([]);
  expect(balanceOf(accounts.everyday).balance).toBe(before);

  // The user first gets to see the terms with the new rate, and has to agree to them anew before
  // anything is signed.
  await press('Conclude the agreement');
  await see('2,10%');
  await conclude();
  await see('The term deposit agreement has been entered into.');
  expect(before - balanceOf(accounts.everyday).balance).toBe(1000_00);
});

test('an agreement is concluded whose rate the bank names only once it is in force', async () => {
  const { bank } = await openApp({ route: ['CreateDeposit'] });
  await type('Amount', '1 000');
  await see('24,00 EUR');
  await goToSummary();
  // Only the next reading of the agreement lacks the rate. A rate that isn't known yet must not be
  // taken for one that has changed, which would stop the conclusion.
  bank.edit(
    'getDepositProfile',
    (data) => {
      data.getDepositProfile.depositAgreementV2.interestRate = null;
    },
    { once: true },
  );
  await conclude();
  await see('The term deposit agreement has been entered into.');
});

test('Continue waits for the calculation of the present terms, and a failed one offers a retry', async () => {
  const { bank } = await openApp({ route: ['CreateDeposit', { periodInMonths: '24' }] });
  // 100 euros, the initial amount, at 2,50% for two years.
  await see('5,00 EUR');

  bank.refuse(CALCULATE, { localizedMessage: 'No rates today.', once: true });
  // 20 is below the minimum of 100 and asks for nothing. 200 starts the typing pause and 2000
  // starts it again, so a single request goes out, and that one is refused.
  await type('Amount', '20');
  await type('Amount', '200');
  await type('Amount', '2000');
  expect(await control('Continue')).toBeDisabled();
  await see('No rates today.');
  expect(await control('Continue')).toBeDisabled();
  // One request for the initial terms and one for 2000.
  expect(bank.sent(CALCULATE)).toHaveLength(2);

  await press('Try again');
  await see('100,00 EUR');
  expect(await control('Continue')).not.toBeDisabled();
});

test('a code locks the period that it requires, and removing the code removes its rate', async () => {
  const { bank } = await openApp({ route: ['CreateDeposit', { periodInMonths: '24' }] });
  await applyCode('KEVAD');
  await see('2,80%');
  // The code holds for 12 months, so the bank's period has replaced the 24 in the form.
  expect((await field('Period')).value).toBe('12');

  await type('Period', '24');
  // Longer than the typing pause of one second, so that the new calculation has been answered and
  // has set the period back to 12.
  await wait(3000);
  expect((await field('Period')).value).toBe('12');
  await see(/^This promotional code is for 12\smonths\.$/);
  // The initial calculation, the one with the code, and the one after 24 was typed again.
  expect(bank.sent(CALCULATE)).toHaveLength(3);

  await press('Remove');
  // The form remembers the typed period apart from the campaign's, and returns to it when the code
  // goes.
  expect((await field('Period')).value).toBe('24');
  await goToSummary();
  await see('2,50%');
});

test('a campaign without a code that sets the period is not called a code', async () => {
  const { bank } = await openApp({ route: ['CreateDeposit', { periodInMonths: '6' }] });
  await see('2,60%');
  // Both fields are needed: the bank's period counts only where hasCampaign finds an amount
  // without the campaign. The edit stays in force, so 24 months are answered with 6 as well.
  bank.edit(CALCULATE, ({ calculateDepositInterestData: data }) => {
    Object.assign(data, { depositPeriod: 6, interestAmountWithoutCampaign: data.interestAmount });
  });
  await type('Period', '24');
  await see(/^This campaign is for 6\smonths\.$/);
  expect((await field('Period')).value).toBe('6');
});

test('another period bracket clears the code and its rate; unknown and redundant codes show a message', async () => {
  await openApp({ route: ['CreateDeposit'] });
  await applyCode('NOPE');
  await see('This code does not exist.');
  // The row stays open after a refusal, so applyCode, which would press its opener again, isn't
  // used here.
  await type('Promotional code', 'TERE');
  await press('Implement');
  await see('2,50%');

  // 12 months are in the fourth bracket and 36 in the seventh, so the code is cleared and the
  // ordinary 2,60% is calculated. 2,70% would mean that the code still counted.
  await type('Period', '36');
  await see('I have a promotional code');
  await see('2,60%');
  await notSee('2,70%');

  await type('Period', '6');
  await see('2,10%');
  // Six months already have a campaign of their own, and the bank ignores a code beside it.
  await applyCode('TERE');
  await see('The additional rate has already been implemented.');
});

test('Continue applies a code that has only been typed, and shows what it gives', async () => {
  await openApp({ route: ['CreateDeposit'] });
  await press('I have a promotional code');
  await type('Promotional code', 'NOPE');
  // The second press closes the row, but the text remains. "Continue" must still apply it, and
  // opens the row again to show the refusal.
  await press('I have a promotional code');
  await press('Continue');
  await see('This code does not exist.');
  await type('Promotional code', 'KEVAD');
  // This press applies the code and stays on the step, so that the new rate is seen. The first
  // press in goToSummary then moves on.
  await press('Continue');
  await see('2,80%');
  await goToSummary();
  await see('2,80%');
});

test('a code that is being typed while another period is calculated stays', async () => {
  await openApp({ route: ['CreateDeposit'] });
  // The new period is in another bracket. Its answer clears a code that was sent along with it,
  // but this one has merely been typed, and must survive until "Continue" applies it.
  await type('Period', '24');
  await press('I have a promotional code');
  await type('Promotional code', 'TERE');
  await see('2,50%');
  await press('Continue');
  await see('2,60%');
});

// Where the bank ignores codes, a typed one doesn't count as pending, so the first "Continue" goes
// on.
test('a typed code holds nobody back where the additional rate has been implemented', async () => {
  await openApp({ route: ['CreateDeposit', { periodInMonths: '6' }] });
  await press('I have a promotional code');
  await type('Promotional code', 'TERE');
  await goToSummary();
  await see('2,60%');
});

// In both cases the agreement has been created already and waits for its signature. The wrong code
// fails before the activation, while in the other case the bank answers the activation with false.
test.each([
  ['signing', 'You have selected the wrong verification code.'],
  ['activation', 'Entry into the term deposit agreement failed.'],
])('after a failed %s the one agreement is concluded from its details', async (step, message) => {
  const { bank, phoneAnswers } = await openApp({ route: ['CreateDeposit'] });
  const report = vi.spyOn(analytics, 'registerMatomoEvent');
  if (step === 'signing') await phoneAnswers('wrongCode');
  else bank.answer('initiateDepositActivation', { initiateDepositActivation: false }, { once: true });
  await goToSummary();
  await conclude();
  await see(message);
  await see('Sign within');
  const hasFailed = report.mock.calls.some(([, event]) => event === 'New Term deposit agreement failed');
  // A failed signing isn't reported as a failed agreement, since the user can still sign it.
  expect(hasFailed).toBe(step === 'activation');

  // Needed after the wrong code; the other case goes on with the same answer.
  await phoneAnswers('confirm');
  await press('Conclude the agreement');
  await see('Deposit details');
  await conclude();
  await see('Active');
  // The second attempt continues the existing agreement. Another creation would leave two
  // deposits.
  expect(bank.sent('initiateDepositV2')).toHaveLength(1);
});

test.each(['Kadri', 'Anu'])(
  'whom the bank refuses once they have signed is told why, and can conclude the agreement: %s',
  async (as) => {
    const { bank } = await openApp({ as, route: ['CreateDeposit'] });
    // It keeps the signature all the same.
    bank.edit('getDepositProfile', (data) => {
      // Applies to whatever reading follows, so the app finds an agreement that is signed but not
      // in force.
      data.getDepositProfile.depositAgreementV2.signatureContainerId = 'signed';
    });
    bank.refuse('initiateDepositActivation', { localizedMessage: 'Not enough money.', once: true });
    await goToSummary();
    await conclude();
    await see('Not enough money.');
    await press('Conclude the agreement');
    await see('Deposit details');
    await conclude();
    // The company's deposit still lacks its second signature, so its signatory must not hear that
    // it has been entered into.
    await see(
      as === 'Anu' ? 'You have signed the agreement.' : 'The term deposit agreement has been entered into.',
    );
  },
);

test('an agreement that is cancelled while its conclusion has no answer doesn’t come into force', async () => {
  const { bank, person } = await openApp({ as: 'Helmi', route: ['moreTab'] });
  await press('Suvereis');
  await press('Conclude the agreement');
  await see('Deposit details');
  // Longer than the app waits before it says that there is no answer, which leaves time to cancel
  // the agreement meanwhile.
  bank.delay('initiateDepositActivation', 25_000);
  await conclude();
  await see(/has not answered yet/, { within: 30 });
  await navigate('moreTab');
  await press('Suvereis');
  await press('Cancel');
  await press('Yes');
  await see('The term deposit agreement has been terminated.');
  // The late answer arrives after the cancellation and must be reported as not done.
  await see(/Suvereis: not done/, { within: 30 });
  const deposits = person.roles.flatMap(({ customer }) => depositsOf(customer));
  expect(deposits.find(({ name }) => name === 'Suvereis')).toMatchObject({ state: 3 });
});

test('what was cancelled while its conclusion had no answer is entered anew at once', async () => {
  const { bank } = await openApp({ route: ['CreateDeposit'] });
  const deposits = depositsOf(bank.world.cast.kadri.customer);
  const count = deposits.length;
  // Only the first activation is slow. The second deposit has the same terms as the cancelled one,
  // and must be neither mistaken for it nor held up by it.
  bank.delay('initiateDepositActivation', 38_000, { once: true });
  await goToSummary();
  await conclude();
  await see(/has not answered yet/, { within: 30 });
  await navigate('moreTab');
  await press(/^Term deposit 100,00/);
  await press('Cancel');
  await press('Yes');
  await see('The term deposit agreement has been terminated.');
  await navigate('CreateDeposit');
  await goToSummary();
  await conclude();
  await see('The term deposit agreement has been entered into.');
  // The list is the bank's own and grows during the test, so what follows the old count are the
  // deposits made here, in order.
  expect(deposits.slice(count)).toMatchObject([{ state: 3 }, { state: 2 }]);
});

test('when the responses to the creation and the activation are lost, there is one deposit', async () => {
  const { bank } = await openApp({ route: ['CreateDeposit'] });
  const deposits = depositsOf(bank.world.cast.kadri.customer);
  const count = deposits.length;
  // With afterEffect the bank carries out the request and just the response is lost. The deposit
  // exists although the app can't know it yet.
  bank.lose('initiateDepositV2', { afterEffect: true, once: true });
  // No activation is ever answered in this test, so the success has to be learned from the
  // agreement itself.
  bank.lose('initiateDepositActivation', { afterEffect: true });
  await goToSummary();
  await conclude();
  await see(UNKNOWN);

  // The repeated conclusion must find the deposit that was created before, and not create a second
  // one.
  await conclude();
  await see('The term deposit agreement has been entered into.');
  expect(deposits.slice(count)).toMatchObject([{ state: 2 }]);
});

test('after a lost creation other terms can be agreed to, and the first agreement takes no money', async () => {
  const { bank } = await openApp({ route: ['CreateDeposit'] });
  const deposits = depositsOf(bank.world.cast.kadri.customer);
  const count = deposits.length;
  bank.lose('initiateDepositV2', { afterEffect: true, once: true });
  await goToSummary();
  await conclude();
  await see(UNKNOWN);
  await press('Back', { index: -1 });
  // A new name makes these other terms, so the agreement that was left behind may not be taken for
  // this one. It stays unsigned in state 1.
  await type('Deposit name (optional)', 'Suvila');
  await press('Continue');
  await conclude();
  await see('The term deposit agreement has been entered into.');
  expect(deposits.slice(count)).toMatchObject([{ state: 1 }, { name: 'Suvila', state: 2 }]);
});

test('without a euro account the form shows a notice and cannot continue', async () => {
  await openApp({
    route: ['CreateDeposit'],
    prepare: ({ bank }) => {
      const { customer, accounts } = bank.world.cast.kadri;
      customer.accounts = [accounts.dollars];
    },
  });
  await press('Continue');
  // The renewal is chosen so that the missing account is all that can keep "Continue" disabled.
  await press('Automatic extension');
  await press('No extension');
  await press('Confirm');
  await see('A euro account is needed for a deposit.');
  expect(await control('Continue')).toBeDisabled();
});

/**
 * Throws where there is no company, so that wrong test data fails here and not in a later
 * comparison.
 */
const companyOf = (person: Person | undefined) => {
  const company = person?.roles.find(({ customer }) => customer.kind === 'COMPANY')?.customer;
  if (!company) throw new Error('The person signs for no company');
  return company;
};

test('a company’s deposit waits for the second signatory', async () => {
  const { bank, person } = await openApp({ as: 'Anu', route: ['CreateDeposit'] });
  await type('Amount', '40 000');
  await goToSummary();
  await see(companyOf(person).name);
  await conclude();
  await see('You have signed the agreement.');
  await see(/a second signatory must sign it, too/);
  await see('Sign within');
  await notSee(/has been entered into/);
  await press('Conclude the agreement');
  await see('Deposit details');
  // Concluding again from the details doesn't add a second signature of the same person or send
  // another activation.
  await conclude();
  await see('You have signed the agreement. It waits for the second signatory.');
  expect(bank.sent('initiateDepositActivation')).toHaveLength(1);
  expect(depositsOf(companyOf(person))).toMatchObject([{ state: 1, signers: [{ firstName: 'Anu' }] }]);
});

test('a company’s second deposit is not taken for the first one, which waits for its signatory', async () => {
  const { bank, person } = await openApp({ as: 'Anu', route: ['CreateDeposit'] });
  const enterDeposit = async () => {
    await type('Amount', '40 000');
    await goToSummary();
    await conclude();
  };
  await enterDeposit();
  await see(/a second signatory must sign it, too/);
  await navigate('CreateDeposit');
  // Without afterEffect the creation never takes place. The one deposit with these terms is then
  // the earlier one, and the app must say that it doesn't know instead of going on with that.
  bank.lose('initiateDepositV2', { once: true });
  await enterDeposit();
  await see(UNKNOWN, { within: 50 });
  await conclude();
  await see(/a second signatory must sign it, too/);
  expect(depositsOf(companyOf(person))).toHaveLength(2);
});

test('a company hears that it has signed, also when the agreement can’t be read just afterwards', async () => {
  const { bank } = await openApp({ as: 'Anu', route: ['CreateDeposit'] });
  await type('Amount', '40 000');
  await goToSummary();
  // The readings begin to fail at the moment of the activation, which itself goes through. Failing
  // them earlier would also affect the steps before it.
  bank.on('initiateDepositActivation', (request, forward) => {
    bank.fail('getDepositProfile');
    return forward(request);
  });
  await conclude();
  await see('You have signed the agreement. We could not find out whether it is in force yet.', {
    within: 60,
  });
  // The readings work again, so "Try again" can find out that a signature is still missing.
  bank.restore();
  await press('Try again');
  await see(/a second signatory must sign it, too/);
});

test('the first signatory, gone before the answer, doesn’t hear that the money has moved', async () => {
  const { bank } = await openApp({ as: 'Anu', route: ['CreateDeposit'] });
  await type('Amount', '40 000');
  await goToSummary();
  bank.delay('initiateDepositActivation', 20_000);
  await conclude();
  await see(/has not answered yet/, { within: 30 });
  await navigate('paymentsTab');
  // The notice outside the flow may name the amount, but not claim a transfer, since the second
  // signature is outstanding.
  await see(/^40\s000,00 EUR.*: /);
  await notSee(/moved to/);
});

test('the second signatory concludes a deposit from its details', async () => {
  const { person } = await openApp({
    as: 'Peeter',
    profile: 'Kase Mööbel OÜ',
    route: ['moreTab'],
    // Prepares a deposit that the first signatory has signed already, so the person who opens the
    // app is the second one.
    prepare: ({ bank }) => {
      const anu = bank.people.find(({ firstName }) => firstName === 'Anu');
      const [principalAccount] = companyOf(anu).accounts;
      if (!anu || !principalAccount) throw new Error('The company has no account');
      const terms = { cents: 40_000_00, months: 12, rate: 240, signers: [anu], containerId: 'hers' };
      addDeposit(bank.world, companyOf(anu), { ...terms, type: 2, name: 'Reserv', principalAccount });
    },
  });
  await press('Reserv');
  await press('Conclude the agreement');
  await see('Deposit details');
  await conclude();
  await see('The term deposit agreement has been entered into.');
  await see('Active');
  // The balance shows that the money has been paid in, and the single entry that no further
  // deposit was created.
  expect(depositsOf(companyOf(person)).map(depositBalance)).toEqual([40_000_00]);
});

test('who may not pay from the customer’s accounts learns it before the first step', async () => {
  await openApp({ as: 'Jaanus', profile: 'Maret Ilves', route: ['CreateDeposit'] });
  await see('You have no right to open a term deposit.');
  // The form must not appear at all, not merely refuse at its end.
  await notSee('Amount');
});
