/*
 * Runs the app against a simulated bank and follows a saver from its registration through signing
 * and changes to its end. A test opens the app with `openApp` or `openSaver`, acts through visible
 * texts, and then compares the screen with the bank's records or with the requests counted by
 * `bank.sent`. Faults such as `refuse`, `lose`, `hold` or `edit` have to be set before the step
 * that should meet them, and `bank.restore()` comes before a step that should succeed again. The
 * order of presses matters, because each one relies on the screen that the one before has left.
 */
import { depositsOf } from '@bank/features/deposits/deposits';
import { saverOf, settingsOf } from '@bank/features/saver/savers';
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
  texts,
  type,
  until,
  wait,
} from '@tests/app';
import type { TestBank } from '@tests/connectBank';
import { openSaver } from '@tests/saver';
import { expect, test } from 'vitest';
import { Events, emit } from '@/core/events';

/**
 * Goes through both steps of `AgreementBar`, the button and the consent. It doesn't wait for the
 * signing, so the caller has to look for the outcome.
 */
const conclude = async () => {
  await press('Conclude the agreement');
  await press('Agree');
};

/**
 * Imitates a partial GraphQL answer: the data is changed in place so that `cards` is null, and the
 * returned error names that field in its path. Null therefore means "could not be read" here,
 * which is different from an empty list of linked cards.
 */
const withoutCards: Parameters<TestBank['edit']>[1] = (data) => {
  data.getDepositProfile.cards = null;
  return [{ message: 'Down', path: ['getDepositProfile', 'cards'] }];
};

/**
 * The list of rules must be open already. The amount is typed as text with a decimal comma, so
 * '0,50' is fifty cents and '2' is two euros.
 */
const chooseFixedAmount = async (amount: string) => {
  await press(/Fixed amount on each transaction/);
  await type('Amount', amount);
  await press('Ready');
};

test('a saver is registered with a goal and a rule, signed and opened', async () => {
  const { bank, event } = await openApp({ link: 'RegisterDigitalSaverView' });
  // The spaces and the symbol are typed on purpose: further down the name is looked for as plain
  // `Ratas`.
  await type('Name', ' Ratas✈ ', { submit: true });
  await press(/Igapäevane/);
  await press('Add goal');
  // Text that isn't a number keeps the dialog open with a hint, so the next amount goes into the
  // same field.
  await type('Goal', '12abc');
  await press('Confirm');
  await see('Enter a number, for example 25,50.');
  // A space groups the thousands and a comma starts the decimals: this is 1000.50 and is shown as
  // `1 000,50`.
  await type('Goal', '1 000,50');
  await press('Confirm');
  await press('Set');
  await chooseFixedAmount('0,50');
  await conclude();

  await see('Coinvale has been created.');
  await see('View transactions');
  await see('Ratas');
  await see('Goal 1 000,50 EUR');
  await see('0,50 EUR on each transaction');
  expect(await control('Withdraw')).toBeDisabled();

  // One event is followed by a look for 0,50, the fixed amount that the rule sets for a single
  // transaction. Visiting the settings and coming back must not lose it.
  await event('saver-purchase');
  await press('Settings');
  await pressBackKey();
  await see('0,50');
  await pressBackKey();
  // Going back from the finished saver leads to the tab, not into the registration steps again.
  await until(() => expect(currentRoute()?.name).toBe('moreTab'));
  await see('Ratas');
  expect(bank.sent('initiateDeposit')).toHaveLength(1);
});

test('a new saver is not signed over what its owner has gone on to while it was loading', async () => {
  const { bank, person } = await openApp({ as: 'Jaanus' });
  // Takes the first saver among the customers that the person has a role for. The empty object
  // keeps the destructuring from throwing when there is none.
  const { id: agreementId } = person.roles.map(({ customer }) => saverOf(customer)).find(Boolean) ?? {};
  // The profile takes 9000 to arrive and the wait below lasts 15,000, so the answer comes in while
  // the account settings are on top. That is the moment at which an automatic signing would
  // disturb the user.
  bank.delay('getDepositProfile', 9000);
  await navigate('DigitalSaverOverview', { agreementId, shouldActivate: true });
  await navigate('AccountDetails');
  await see('Account settings');
  await wait(15_000);
  expect(texts()).not.toContain('Failed to conclude the agreement');
  await press('Back');
  // The button is still offered after going back, so the saver is left unsigned and can be
  // concluded by hand.
  await control('Conclude the agreement');
});

test('a saver is opened without the rule that nobody has set, and without the name that was emptied', async () => {
  const { bank } = await openApp({ route: ['RegisterDigitalSaverViewScreen'] });
  await type('Name', 'Ratas', { submit: true });
  await press(/Igapäevane/);
  await press('Add goal');
  // This is the name field of the goal dialog. Emptying it must override the name given in the
  // first step. No goal is typed, and the dialog still accepts `Confirm`.
  await type('Name', '');
  await press('Confirm');
  await conclude();
  await see('Coinvale has been created.');
  // The nulls have to be sent explicitly: `toMatchObject` would not match if the two fields were
  // absent from the request.
  const withoutRule = { digitalSaverRuleType: null, digitalSaverFixedAmount: null };
  expect(bank.sent('initiateDeposit')).toMatchObject([
    { initiateDeposit: { depositName: '', ...withoutRule } },
  ]);
});

test('goal and rule stay while the account is changed', async () => {
  await openApp({ route: ['RegisterDigitalSaverViewScreen'] });
  await type('Name', 'Ratas', { submit: true });
  await press(/Igapäevane/);
  await press('Add goal');
  await type('Goal', '1000');
  await press('Confirm');
  await press('Set');
  await chooseFixedAmount('0,50');
  await see('0,50 EUR on each transaction');
  // Back leads from the preview to the choice of account, where another account is picked. What
  // was entered on the preview has to outlive that step.
  await pressBackKey();
  await press(/Tagavara/);
  await see(/Tagavara/);
  await see('Goal 1 000,00 EUR');
  await see('0,50 EUR on each transaction');
});

test('a rule that was set for a saver without a name is not dropped without a question', async () => {
  await openApp({ route: ['RegisterDigitalSaverViewScreen'] });
  await press('Skip for now');
  await press(/Igapäevane/);
  await press('Set');
  await chooseFixedAmount('0,50');
  await see('0,50 EUR on each transaction');
  // The link would leave the registration, so the question has to come first; after `No` the user
  // is still on the preview.
  await openLink('Payments');
  await see(/Do you want to leave/);
  await press('No');
  // Back walks through the steps in reverse: from the preview to the account, then to the name.
  // Only the third press would leave the registration, and so only that one brings up the question
  // again.
  for (const screen of ['Which account', 'Add name to Coinvale', 'Do you want to leave']) {
    await pressBackKey();
    await see(new RegExp(screen));
  }
});

test("a pending saver's new rule isn't dropped without a question", async () => {
  await openSaver({ as: 'Liina' });
  await press(/Rounding up/);
  await chooseFixedAmount('2');
  await pressBackKey();
  await see('Confirm changes?');
  // `Yes` keeps the new rule on the screen instead of dropping it, which the next line checks.
  await press('Yes');
  await see('2,00 EUR on each transaction');
  await press(/2,00 EUR/);
  // Picks the rule that the saver had at the start. With nothing left to lose, the last press on
  // back goes to the tab without a question. The negative index takes the last match, as the same
  // words occur more than once.
  await press(/^Rounding up/, { index: -1 });
  await press('Ready');
  await pressBackKey();
  await until(() => expect(currentRoute()?.name).toBe('moreTab'));
});

test('the saving tab opens the registration for a link, once, and for a banner', async () => {
  // The flag in the link must work once. After going back the tab is shown again with the flag
  // still in its link, and the registration must not reopen.
  await openApp({ link: 'DigitalSaverOverview?shouldOpenDigitalSaverFlow=true' });
  await see('Add name to Coinvale');
  await pressBackKey();
  await see('All deposits');
  await notSee('Add name to Coinvale');
  // `act` is needed because the event is emitted from outside React, and the updates it causes
  // have to be applied before the next check. The event must work although the link has been used
  // up.
  act(() => emit(Events.OPEN_DIGITAL_SAVER));
  await see('Add name to Coinvale');
});

test.each([
  ['somebody who has a saver to it', { as: 'Maret' }, 'Reis Islandile', 'DigitalSaverOverview'],
  ['a company to its deposits', { as: 'Rein', profile: 'Emajõe Sadam AS' }, 'Kai remont', 'moreTab'],
])('the registration sends %s before the first step', async (_, open, deposit, screen) => {
  await openApp({
    ...open,
    prepare: ({ person }) => {
      // Each role gets the right to conclude deposits, so that a missing right can't be what turns
      // the user away. What remains is the saver that exists already, or the company profile.
      for (const { rights } of person.roles) rights.depositAgreement = 'WRITE';
    },
  });
  await openLink('RegisterDigitalSaverView');
  await see(deposit);
  await until(() => expect(currentRoute()?.name).toBe(screen));
});

test('a creation without an id stays on the preview; after a refused signing the same saver is concluded', async () => {
  const { bank, phoneAnswers } = await openApp({ as: 'Helmi', route: ['RegisterDigitalSaverViewScreen'] });
  await press('Skip for now');
  // The request itself succeeds here, but its answer holds no id, so there is nothing to sign. The
  // user has to stay on the preview with what they have entered.
  bank.answer('initiateDeposit', { initiateDeposit: '' });
  await conclude();
  await see('Failed to conclude the agreement');
  expect(currentRoute()?.name).toBe('RegisterDigitalSaverViewScreen');

  bank.restore();
  // This time the creation works and the phone refuses the signature. The saver then exists at the
  // bank and waits, which is why it can be found in the list below.
  await phoneAnswers('refuse');
  await conclude();
  await see('Signing cancelled by user.');
  await press('Back');
  await press(/^Coinvale.*Waiting for signature/);
  await phoneAnswers('confirm');
  await conclude();
  await see('Coinvale has been created.');
  // Three attempts, but two creations: the one without an id and the one whose signing was
  // refused. The last attempt reuses that saver. Signing also counts two, the refused one and the
  // confirmed one, because the first attempt never got that far.
  expect(bank.sent('initiateDeposit')).toHaveLength(2);
  expect(bank.sent('signDepositAgreement')).toHaveLength(2);
});

test.each(['Jaanus', 'Liina'])(
  "%s's pending saver is cancelled without a signature, once the bank confirms it",
  async (as) => {
    const { bank, person } = await openSaver({ as });
    // A refused termination must be reported and must leave the saver in place, so that `Cancel`
    // can be pressed again.
    bank.refuse('terminateDeposit');
    await press('Cancel');
    await press('Yes');
    await see('Termination of the Coinvale failed.');

    bank.restore();
    await press('Cancel');
    // Declining the question changes nothing; the button is there for the next press.
    await press('No');
    await press('Cancel');
    await press('Yes');
    await see('The Coinvale agreement has been terminated.');
    expect(currentRoute()?.name).toBe('moreTab');
    // Looks at the customer of the first role only, whose saver must be gone from the bank's
    // records. The slice gives a list of one, hence the list on the right.
    expect(person.roles.slice(0, 1).map(({ customer }) => saverOf(customer))).toEqual([undefined]);
    expect(bank.sent('signDepositTerminationAgreement')).toEqual([]);
  },
);

test("a pending saver's new rule reaches the bank in the signed document", async () => {
  const { bank, saver } = await openSaver({ as: 'Liina' });
  await press(/Rounding up/);
  await chooseFixedAmount('2');
  await conclude();
  await see('View transactions');
  // The typed '2' arrives as 200 cents. The rule is expected in the bank's settings without any
  // `modifyDeposit`, so it must have travelled with the conclusion itself.
  expect(settingsOf(saver)).toMatchObject({ rule: 2, fixedCents: 200 });
  expect(bank.sent('modifyDeposit')).toEqual([]);
});

test("a pending saver's new rule isn't called agreed to when the bank refuses it", async () => {
  const { bank, saver } = await openSaver({ as: 'Liina' });
  await press(/Rounding up/);
  await chooseFixedAmount('2');
  // The refusal hits the activation, the step that would carry the new rule. The screen must give
  // the bank's own message, and the record must keep the old rule.
  bank.refuse('initiateDepositActivation', { localizedMessage: 'Not today' });
  await conclude();
  await see('Not today');
  // The refusal is on the screen by now, so the success text is looked for without waiting any
  // longer.
  await notSee('Coinvale has been created.', { within: 0 });
  expect(settingsOf(saver)).toMatchObject({ rule: 1 });
});

test("a pending saver's goal is saved while its new rule waits for the signature", async () => {
  const { saver } = await openSaver({ as: 'Liina' });
  await press(/Rounding up/);
  await chooseFixedAmount('2');
  await press(/^Goal/);
  await type('Goal', '700', { submit: true });
  await see(/700,00/);
  await see('2,00 EUR on each transaction');
  // The two changes go separate ways: the goal of 700 is stored at once as 70,000 cents, while the
  // rule is new on the screen and still the old one at the bank.
  expect(saver.cents).toBe(700_00);
  expect(settingsOf(saver)).toMatchObject({ rule: 1 });
});

test('a saver that fails to load is neither shown nor signed until a retry', async () => {
  const { bank, person } = await openApp({ as: 'Jaanus' });
  const [saver] = person.roles.map(({ customer }) => saverOf(customer));
  bank.refuse('getDepositProfile');
  // `shouldActivate` asks for the signing to start by itself, which must not happen while the
  // saver's data is unknown.
  await navigate('DigitalSaverOverview', { agreementId: saver?.id ?? '', shouldActivate: true });
  await control('Try again');
  expect(texts()).not.toContain('Conclude the agreement');
  expect(bank.sent('signDepositAgreement')).toEqual([]);

  bank.restore();
  await press('Try again');
  // Nobody has pressed the button to conclude: the wish to activate survives the failed load and
  // is carried out after the retry, exactly once.
  await see('Coinvale has been created.');
  expect(bank.sent('signDepositAgreement')).toHaveLength(1);
});

test('a refused name stays in its dialog, and the next change does not send it', async () => {
  const { bank, saver } = await openSaver();
  await press('Settings');
  // Only one request is refused, so the change of the goal further down gets through without a
  // `restore`.
  bank.refuse('modifyDeposit', { localizedMessage: 'Not today', once: true });
  await press(/Change: The name/);
  await type('Name', 'Keeldutud', { submit: true });
  await see('Not today');
  // The refused text stays in the field for another try. Once the dialog is closed, the saver
  // shows its old name again.
  expect((await field('Name')).value).toBe('Keeldutud');
  await pressBackKey();
  await see('Reis Islandile');

  await press('Change: Goal');
  await type('Goal', '2000', { submit: true });
  await see('The goal of the Coinvale has been changed.');
  await see('Goal 2 000,00 EUR');
  // The message names the goal alone, and the record keeps the old name: the refused one must not
  // slip in with the next change.
  expect(saver.name).toBe('Reis Islandile');

  // Pressing the goal opens the dialog that asks for name and goal together, so its message
  // mentions both although just the name is new. The goal of 2000 stays as it was, and neither
  // change needs a signature.
  await press(/Goal 2/);
  await type('Name', 'Norra', { submit: true });
  await see('The name/goal of the Coinvale has been changed.');
  expect(saver).toMatchObject({ name: 'Norra', cents: 2000_00 });
  expect(bank.sent('signDepositAgreement')).toEqual([]);
});

test('a late answer to a new name leaves the user on the screen that they have gone on to', async () => {
  const { bank } = await openSaver();
  await press('Settings');
  const release = bank.hold('modifyDeposit');
  await press(/Change: The name/);
  await type('Name', 'Norra', { submit: true });
  // Makes sure that the request is on its way before the user leaves. Otherwise the answer would
  // not be late and the test would prove nothing.
  await until(() => expect(bank.sent('modifyDeposit')).toHaveLength(1));
  await navigate('AccountDetails');
  release();
  await see('The name of the Coinvale has been changed.');
  // The message may appear on any screen, but the answer must not navigate.
  expect(currentRoute()).toMatchObject({ name: 'AccountDetails' });
});

test('after a lost response the saver says what has been done, and no failure is reported', async () => {
  const { bank } = await openSaver();
  await press('Settings');
  // The bank carries out the change and only its answer is lost. To the app this looks like a
  // failed request, so the truth has to come from the record.
  bank.lose('modifyDeposit', { afterEffect: true });
  await press(/Change: The name/);
  await type('Name', 'Norra', { submit: true });
  await see('The name of the Coinvale has been changed.');
  await see('Norra');

  await press('Settings');
  bank.lose('terminateDeposit', { afterEffect: true });
  await press('Closing the Coinvale');
  await press('Yes');
  await press(/Immediately/);
  await until(() => expect(currentRoute()?.name).toBe('moreTab'));
  // Gives a late failure message time to show up before its absence is checked.
  await wait(1000);
  expect(texts()).not.toContain('Termination of the Coinvale failed.');
});

test('a link that names another kind of deposit opens the saving tab', async () => {
  const { person } = await openApp({ as: 'Helmi' });
  const [deposit] = person.roles.flatMap(({ customer }) => depositsOf(customer));
  // The id belongs to a deposit that is no saver, so the saver screen has nothing to show and
  // gives way to the list.
  await navigate('DigitalSaverOverview', { agreementId: deposit?.id ?? 'none' });
  await see('All deposits');
});

test('settings that are no saver’s lead there too, although the deposit’s interest can’t be read', async () => {
  const { bank, person } = await openApp({ as: 'Helmi' });
  // The profile lacks one field on top of being of the wrong kind. The redirect must not depend on
  // that field being readable.
  bank.lack('getDepositProfile', 'accruedInterestAmount');
  const [deposit] = person.roles.flatMap(({ customer }) => depositsOf(customer));
  await navigate('DigitalSaverSettingsView', { id: deposit?.id ?? 'none' });
  await see('All deposits');
});

test('the rule and its links are changed with a signature, and the amount survives switching off and on', async () => {
  const { bank, saver } = await openSaver();
  await press(/Rounding up/);
  // Nothing has been changed yet, so there is nothing to confirm.
  expect(await control('Confirm')).toBeDisabled();
  await press(/Rounding up/);
  await chooseFixedAmount('1,5');
  // After the rule come the lists of accounts and of cards, one after the other, each closed with
  // `Ready`. Pressing an entry flips its tick: this account is added, and the card below is
  // removed.
  await press(/Majapidamine/);
  await press('Ready');
  await press(/Debit card \*1919/);
  await press('Ready');
  await press('Confirm');
  await see('Savings method settings have been changed.');
  expect(bank.sent('signDepositAgreement')).toHaveLength(1);
  // 1,5 becomes 150 cents, the added account makes two, and no card is left.
  expect(settingsOf(saver)).toMatchObject({ fixedCents: 150, accounts: { length: 2 }, cards: [] });

  await press(/1,50 EUR on each/);
  const toggle = () => press('Savings method on transactions', { index: -1 });
  // Switching off hides the links, and going back then asks about the unsaved change. Switching on
  // again offers the amount used before, 1,50, instead of an empty field. The state then equals
  // the saved one, so `Confirm` is disabled.
  await toggle();
  await notSee('Linked accounts');
  await pressBackKey();
  await press('Yes');
  await toggle();
  await control('Ready');
  await pressBackKey();
  await see('1,50 EUR on each transaction');
  expect(await control('Confirm')).toBeDisabled();

  await toggle();
  await pressBackKey();
  // `No` drops the change and leaves for the overview. The count of one below shows that nothing
  // since the first confirmation was sent.
  await press('No');
  await until(() => expect(currentRoute()?.name).toBe('DigitalSaverOverview'));
  expect(bank.sent('modifyDeposit')).toHaveLength(1);
});

// Closing the list of accounts brings up the list of cards, which needs a `Close` of its own. The
// list of cards is the last one, so nothing follows it.
test.each([
  { list: 'Linked accounts', entry: 'Majapidamine', next: ['Close'] },
  { list: 'Linked cards', entry: 'Debit card *1920', next: [] },
])('"$list" names what would be sent, and opens with it', async ({ list, entry, next }) => {
  // The asterisk is part of the card's label. Unescaped, it would repeat the space before it and
  // the pattern would not match the label.
  const named = new RegExp(entry.replace('*', '\\*'));
  const closeLists = async () => {
    for (const button of next) await press(button);
  };
  await openSaver();
  await press(/Rounding up/);
  await press(list);
  await press(named);
  // `Close` throws the tick away, so the entry is neither named on the screen nor ticked when the
  // list opens again. `Ready`, further down, keeps it in both places.
  await press('Close');
  await closeLists();
  await notSee(named);
  await press(list);
  expect(await control(named)).not.toBeChecked();

  await press(named);
  await press('Ready');
  await closeLists();
  await see(named);
  await press(list);
  expect(await control(named)).toBeChecked();
});

test('a saver that waits for its signature names the account that it will collect from', async () => {
  const { saver } = await openSaver({
    prepare: ({ person }) => {
      for (const { customer } of person.roles) {
        const own = saverOf(customer);
        if (!own) continue;
        own.state = 1;
        // Leaves out the principal account, so that the two differ. If the screen named the
        // principal account instead of the linked ones, the last check would notice.
        const accounts = customer.accounts.filter((account) => account !== own.principalAccount);
        Object.assign(settingsOf(own), { accounts, cards: [] });
      }
    },
  });
  await see('Linked account');
  await see('Majapidamine');
  await notSee(saver.principalAccount.name);
});

test('a rule can be switched off although no account or card feeds the saver any more', async () => {
  const { bank, saver } = await openSaver();
  await press(/Rounding up/);
  await press('Linked accounts');
  // Goes through the entries that are linked now, so each press removes a tick. The cards are
  // found by the last four digits of their number.
  for (const { name } of settingsOf(saver).accounts) await press(new RegExp(name));
  await press('Ready');
  for (const { number } of settingsOf(saver).cards)
    await press(new RegExp(`Debit card \\*${number.slice(-4)}`));
  await press('Ready');
  await wait(1000);
  // A rule that is on needs something to feed it, so this state can't be confirmed. Switching the
  // rule off makes the empty lists acceptable.
  expect(await control('Confirm')).toBeDisabled();
  await press('Savings method on transactions', { index: -1 });
  await press('Confirm');
  await see('Savings method settings have been changed.');
  expect(settingsOf(saver)).toMatchObject({ rule: 0 });
  expect(bank.sent('modifyDeposit')).toHaveLength(1);
});

test('whoever may not pay from the accounts is told so before they choose another rule, and can end it', async () => {
  const { bank, saver } = await openSaver({ as: 'Jaanus', profile: 'Maret Ilves' });
  await press(/^Savings method/);
  await press(/Rounding up/, { index: -1 });
  await see('You have no right to pay from this account.');
  // The notice takes the place of the choice of rules, so the user doesn't pick one in vain.
  await notSee('Fixed amount on each transaction', { within: 0.1 });
  await press('Linked accounts');
  await press('Majapidamine');
  await press('Ready');
  await press('Ready');
  // The links can be edited up to this point, but confirming ends in the same notice and nothing
  // is signed. Ending the rule, below, has to work without the right to pay.
  await press('Confirm');
  await see('You have no right to pay from this account.');
  expect(bank.sent('signDepositAgreement')).toEqual([]);

  await press('Savings method on transactions', { index: -1 });
  await press('Confirm');
  await until(() => expect(settingsOf(saver)).toMatchObject({ rule: 0 }));
});

test('while the cards can’t be read, a saver is shown, and nothing that feeds it is lost', async () => {
  const { bank } = await openSaver({
    prepare: ({ bank }) => bank.edit('getDepositProfile', withoutCards),
  });
  await see('Reis Islandile');
  await press(/^Goal 1/);
  await type('Goal', '2000');
  await press('Confirm');
  await see('The bank is not responding. Please try again in a moment.');
  // The cards are unknown, so even a change of the goal is held back: a request without them could
  // unlink them.
  expect(bank.sent('modifyDeposit')).toEqual([]);
  await press('Close');
  await press(/Rounding up/);
  // The saver's own screen works without the cards, but the settings of the rule need them and
  // offer a retry instead.
  await control('Try again');
  bank.restore();
  await press('Try again');
  await see('Linked cards');
});

test('while the cards can’t be read, a new saver is not signed without them', async () => {
  const { bank } = await openSaver({
    as: 'Liina',
    prepare: ({ bank }) => bank.edit('getDepositProfile', withoutCards),
  });
  await conclude();
  await see('The bank is not responding. Please try again in a moment.');
  // Signing would settle the links for good while the cards are unknown, so it must not even
  // begin.
  expect(bank.sent('signDepositAgreement')).toEqual([]);
});

test('what a refused or a lost change of the rule has come to is said as the record has it', async () => {
  const { bank } = await openSaver();
  await press(/Rounding up/);
  await press('Linked cards');
  await press(/Debit card \*1919/);
  await press('Ready');
  bank.refuse('modifyDeposit', { localizedMessage: 'Not today' });
  // Card 1919 is the only one linked, and the change removes it. With `cards` read as null the
  // record could pass for the wanted result, so the refusal must win over that resemblance.
  bank.edit('getDepositProfile', withoutCards);
  await press('Confirm');
  await see('Not today');
  await notSee('Savings method settings have been changed.');

  bank.restore();
  await press(/Rounding up/);
  await chooseFixedAmount('1,5');
  await press('Ready');
  await press('Ready');
  // The opposite case: the answer is lost but the change was made, and the record can be read
  // again, so success is reported.
  bank.lose('modifyDeposit', { afterEffect: true });
  await press('Confirm');
  await see('Savings method settings have been changed.');
});

test('the rule of an unsigned saver is switched off without a signature', async () => {
  const { bank } = await openSaver({ as: 'Jaanus' });
  await press(/Rounding up/);
  await control('Confirm');
  await press('Savings method on transactions', { index: -1 });
  await press('Confirm');
  // `Set` is what a saver without a rule offers, so the rule is gone. No signature was asked for,
  // because the agreement itself is still unsigned.
  await control('Set');
  expect(bank.sent('signDepositAgreement')).toEqual([]);
});

test('without the full deposit right a saver is read-only', async () => {
  await openSaver({ as: 'Liina', profile: 'Maret Ilves' });
  expect(await control('Add money')).toBeDisabled();
  expect(await control('Withdraw')).toBeDisabled();
  await press('Settings');
  await see('2,00% per annum');
  // The interest rate shows that the settings have loaded. The wait gives buttons that come later
  // a chance to appear before their absence is checked.
  await wait(500);
  expect(texts()).not.toContain('Change');
  expect(texts()).not.toContain('Closing the Coinvale');
});
