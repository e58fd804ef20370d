/*
 * Drives the ordering of cards through the whole app against a simulated bank. Tests open the
 * sheet as some customer, press their way through card, receiver, address and summary, then check
 * what is on screen and what the bank received or stored. Helpers open the sheet and fill in a
 * receiver or a virtual order; the ordered card is read from the bank's world, not from the app. A
 * failure, a delay or a changed world has to be set up before the press that meets it.
 */
import { cardsOf, changeCard, issueCard } from '@bank/features/cards/cards';
import { balanceOf } from '@bank/people/bookings';
import { boardMember } from '@bank/people/roles';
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
  pressKeys,
  see,
  type,
  until,
  wait,
} from '@tests/app';
import { expect, test, vi } from 'vitest';
import { Events, emit } from '@/core/events';
import * as analytics from '@/platform/analytics';
import * as messaging from '@/platform/customerMessaging';
import { hasOpenEntries } from '@/ui/flow/backSteps';

const ORDERED = /The card has been ordered/;
/**
 * 'Change' asks for confirmation first, as the new address becomes the customer's contact address,
 * and 'Yes' gives it.
 */
const CHANGE_ADDRESS = ['Change', 'Yes'];
/** The last button, after the summary, and the one below the kinds of card. */
const ORDER = 'Request card';

const pressAll = async (...names: (string | RegExp)[]) => {
  for (const name of names) await press(name);
};

/**
 * Options are spread last, so a test can replace the default customer or route; passing route:
 * undefined removes the default route, as the link test does.
 */
const openSheet = async (options: Parameters<typeof openApp>[0] = {}) => {
  const app = await openApp({
    as: 'Laura',
    route: ['cardsTab', { shouldStartDebitCardOrdering: true }],
    ...options,
  });
  await see('New card');
  // Read from the bank's world at the time of the call, so it has to be called after the order. It
  // takes the last card across all roles, and is undefined when there is none.
  const newestCard = () => app.person.roles.flatMap(({ customer }) => cardsOf(customer)).at(-1);
  return { ...app, newestCard };
};

/**
 * Starts from a receiver still set to 'For myself', since that label is what it presses to open
 * the choice.
 */
const nameHolder = async (firstName: string, code: string) => {
  await pressAll('For myself', 'For other person');
  await type('First name', firstName);
  await type('Last name', 'Šmidt');
  await type('Personal identification code', code);
};

/** From the open sheet to the settings of an ordered virtual card. */
const orderVirtualCard = async () => {
  // No form is chosen, because the virtual card is the one in view when the sheet opens.
  await pressAll('Request card', 'Next');
  await see('Card user');
  await press(ORDER);
  await see('Check your settings');
};

test('a link opens the sheet on the debit card, and the end of the order is reported', async () => {
  const report = vi.spyOn(messaging, 'logCustomEvent');
  const { bank, newestCard } = await openSheet({
    route: undefined,
    link: 'Cards?shouldStartDebitCardOrdering=true',
  });

  await pressAll('Plastic card', 'Request card', 'Next', ...CHANGE_ADDRESS);
  // Two letters start no address search, even after a second's wait; the longer text does, and its
  // suggestion can be pressed.
  await type('Contact address', 'Rü');
  await wait(1000);
  expect(bank.sent('findAddressWithPostalCode')).toEqual([]);
  await type('Contact address', 'Rüütli 7');
  // 'No' declines the wallet, so the order ends without signing.
  await pressAll('Rüütli 7', 'Next', 'No');
  await see('Rüütli 7, Kesklinn, Tartu, 51007');
  await press(ORDER);

  await see(ORDERED);
  expect(newestCard()).toMatchObject({
    state: 'CARD_ORDERED',
    holderName: 'Laura Kuusk',
    owner: { address: { place: 'Rüütli 7' } },
  });
  expect(bank.sent('addDebitCardV2')).toMatchObject([
    { addDebitCard: { status: 'ORDER', officeId: 999, isVirtual: false } },
  ]);
  expect(report).toHaveBeenCalledWith('debit_ordered');
  // The bank would refuse the unsigned card.
  expect(document.querySelector('[data-testid="modal-window"]')?.textContent).not.toMatch(/Google Wallet/);
  await press('Close');
  await see('Activate the card when you receive it.');
  await notSee('New card');
});

test('whoever has only one name can order a card', async () => {
  const { newestCard } = await openSheet({
    prepare: ({ person }) => void Object.assign(person, { lastName: '' }),
  });
  await orderVirtualCard();
  expect(newestCard()).toMatchObject({ holderName: 'Laura' });
});

test('Enter after the first name leads on to the last', async () => {
  await openSheet();
  await pressAll('Request card', 'For myself', 'For other person');
  await type('First name', 'Mari', { submit: true });
  await wait(100);
  // Keys go to whatever has the focus, so the text lands in the last name only if Enter has moved
  // it there.
  pressKeys('Maasikas');
  expect(await field('Last name')).toMatchObject({ value: 'Maasikas' });
});

test('a card is ordered for the account that the customer is looking at', async () => {
  await openSheet({
    as: 'Kadri',
    // Both flags change, so that just one of the two accounts is the default; the order is
    // expected to pick that one up without a choice.
    prepare: ({ bank }) => {
      const { everyday, rainyDay } = bank.world.cast.kadri.accounts;
      Object.assign(everyday, { isDefault: false });
      Object.assign(rainyDay, { isDefault: true });
    },
  });
  await pressAll('Plastic card', 'Request card');
  await see(/Tagavara/);
});

test('a card for another person goes to an address typed by hand, with its fee shown and charged', async () => {
  const { bank, person, newestCard } = await openSheet();
  // Address search and country list each fail once, which is why 'Try again' is pressed twice
  // below.
  bank.refuse('findAddressWithPostalCode', { once: true });
  bank.refuse('getCountries', { once: true });

  await pressAll('Plastic card', 'Request card');
  await nameHolder('Mari', '48001010010');
  await pressAll('Next', ...CHANGE_ADDRESS);
  await type('Contact address', 'Aleksi');
  await pressAll('Try again', 'Enter the address manually.', 'Country', 'Try again', 'Finland');
  await type('Village, street address', 'Aleksi 1');
  await type('City or county', 'Helsinki');
  // The postal code is still empty, so confirming is stopped at the required field.
  await press('Confirm');
  await see('This field is required.');
  await type('Postal code', '00100');
  await press('Confirm');
  await see('Aleksi 1, Helsinki, 00100, Finland');
  await see(/Card issuance fee 0,50\sEUR/);
  await press(ORDER);

  await see(ORDERED);
  expect(newestCard()).toMatchObject({ holderName: 'Mari Šmidt', isAdditional: true });
  const customer = person.roles[0]?.customer;
  expect(customer?.address.countryCode).toBe('FI');
  expect(customer?.accounts[0]?.bookings.at(-1)?.cents).toBe(-50);
});

test('the sheet opens for nobody who has gone on while the cards were loading', async () => {
  // The cards arrive after 14 seconds, when the customer has already moved to another screen. The
  // 20-second wait outlasts that, so a sheet opened late would be seen.
  await openApp({ as: 'Laura', prepare: ({ bank }) => bank.delay('getDebitCreditCardsV2', 14_000) });
  await openLink('Cards?shouldStartDebitCardOrdering=true');
  await until(() => expect(currentRoute()?.name).toBe('cardsTab'));
  await navigate('LastPayments');
  await wait(20_000);
  await notSee('New card');
  await press('Back');
  await notSee('New card', { within: 2 });
});

test('whoever looks back finds what they have entered, and is asked only before they leave the order', async () => {
  const { bank } = await openSheet({ as: 'Kadri' });
  await pressAll('Plastic card', 'Request card', /^Account linked to card/, /^Tagavara/);
  await nameHolder('Mari', '48001010010');
  await pressAll('Next', ...CHANGE_ADDRESS);
  await type('Contact address', 'Rüütli 7');
  await pressAll('Rüütli 7', 'Next', 'Back', 'Back');
  expect(await field('First name')).toMatchObject({ value: 'Mari' });
  expect(hasOpenEntries()).toBe(true);
  // Switching to 'For myself' and back must not clear the other person's details; the request at
  // the end still carries them without retyping.
  await pressAll('For other person', 'For myself', 'For myself', 'For other person');
  await pressBackKey();
  // Trying the virtual form and returning keeps the order; closing is what raises the question,
  // and 'No' stays in the sheet.
  await pressAll('Virtual card', 'Plastic card', 'Close');
  await see('Do you want to leave?');
  await pressAll('No', 'Request card', 'Next', 'Next', ORDER);

  await see(ORDERED);
  const { rainyDay } = bank.world.cast.kadri.accounts;
  expect(bank.sent('addDebitCardV2')).toMatchObject([
    {
      addDebitCard: {
        accountNumber: rainyDay.iban,
        cardHolder: { firstName: 'Mari', personalId: '48001010010' },
        postalAddress: { place: 'Rüütli 7' },
      },
    },
  ]);
});

test('the reason, the address and the wallet stay with an ordered card, and go with another holder', async () => {
  await openSheet({ as: 'Kadri' });
  await pressAll('Plastic card', 'Request card', 'Next', ...CHANGE_ADDRESS);
  await type('Contact address', 'Rüütli 7');
  // 'Yes' asks for the wallet, and a reason with its fee is chosen. Going back to the receiver and
  // forward again without a change keeps all of it, so neither is asked for a second time.
  await pressAll('Rüütli 7', 'Next', 'Yes', 'Reason for replacement of card?', 'Card lost or stolen');
  await pressAll('Back', 'Back', 'Next', 'Next');
  await see(/Card issuance fee 5,00\sEUR/);
  await see(/^Rüütli 7/);

  await pressAll('Back', 'Back');
  // Another holder starts afresh: the address on record returns, and the order finishes without a
  // reason or settings.
  await nameHolder('Mari', '48001010010');
  await press('Next');
  await see(/^Telliskivi 57-12/);
  await pressAll('Next', ORDER);
  await see(ORDERED);
});

test('a virtual card takes no address along that was entered for a plastic one', async () => {
  const { bank } = await openSheet();
  await pressAll('Plastic card', 'Request card', 'Next', ...CHANGE_ADDRESS);
  await type('Contact address', 'Rüütli 7');
  await pressAll('Rüütli 7', 'Back', 'Back', 'Virtual card');
  await orderVirtualCard();
  expect(bank.sent('addDebitCardV2')).toMatchObject([
    { addDebitCard: { isVirtual: true, postalAddress: { place: 'Telliskivi 57-12' } } },
  ]);
});

test('a card ordered in a child’s profile is the child’s, and nobody asks the parent about marketing', async () => {
  const { event } = await openSheet({ as: 'Rein', profile: 'Maarja Kaasik' });
  await pressAll('Plastic card', 'Request card');
  await see('For account holder');
  // Two presses lead from the receiver through the address straight to the summary, with no
  // question in between.
  await pressAll('Next', 'Next');
  await see('Maarja Kaasik', { index: -1 });
  await press(ORDER);
  await see(/Your card will be posted/);
  await press('Close');
  await event('card-delivery');
  await pressAll('Activate card', 'Next');
  await field('Enter CVC code');
});

test('a card goes to the contact address as it is now, not as the order began with it', async () => {
  const { person, newestCard } = await openSheet();
  await pressAll('Plastic card', 'Request card', 'Next');
  await see('Contact address');
  // Changed for every role, as the customer may appear in several, then reloaded: the address step
  // follows the profile while it is open.
  for (const { customer } of person.roles) customer.address = { ...customer.address, place: 'Lossi 9' };
  act(() => emit(Events.RELOAD_PROFILE));
  await see('Lossi 9');
  await pressAll('Next', 'No');
  // On another phone, just before the order.
  for (const { customer } of person.roles) customer.address = { ...customer.address, place: 'Jõe 3' };
  // No reload followed this change, so the app still holds the old address. The first press is
  // answered with a notice and the new address, and the second press places the order.
  await press(ORDER);
  await see('The contact address has changed in the meantime. Please check it.');
  await see(/^Jõe 3/);
  await press(ORDER);
  await see(ORDERED);
  expect(newestCard()?.owner.address.place).toBe('Jõe 3');
});

test('whoever orders a card for themselves on an account of somebody else reads whose address would change', async () => {
  await openApp({
    as: 'Rein',
    profile: 'Kadri Lepik',
    route: ['cardsTab', { shouldStartDebitCardOrdering: true }],
    // The representative gets a role for the account's owner, so the profile and the receiver are
    // two different people.
    prepare: ({ bank, person }) => void person.roles.push(boardMember(bank.world.cast.kadri.customer)),
  });
  await pressAll('Plastic card', 'Request card', 'For account holder', 'For myself', 'Next', 'Change');
  await see('Do you want to change the contact address of Kadri Lepik?');
});

test('without an account, the order leads to becoming a client', async () => {
  await openApp({ as: 'Marko', route: ['cardsTab'] });
  await press('Request');
  await see('To order a card, you need an account with us.');
  await press('Become a client');
  await until(() => expect(currentRoute()?.name).toBe('overviewTab'));
  await see("You don't yet have a Ruvo Pank account.");
});

test('without the right to order a card, the sheet says so', async () => {
  await openApp({
    as: 'Rein',
    profile: 'Emajõe Sadam AS',
    route: ['cardsTab', { shouldStartCardOrdering: true }],
  });
  await see('You don’t have the right to order this card.');
  await notSee('Request card');
});

test('without an address, the order goes no further than its address step', async () => {
  const { bank } = await openSheet({
    prepare: ({ person }) => {
      // An empty place counts as no address, so 'Next' on the address step stays there and asks
      // for one.
      for (const { customer } of person.roles) customer.address = { ...customer.address, place: '' };
    },
  });
  await pressAll('Plastic card', 'Request card', 'Next', 'Next');
  await see('Add the address where we can send the card.');
  await pressAll('Change', 'Yes');
  await type('Contact address', 'Rüütli 7');
  await notSee('Confirm');
  await pressAll('Rüütli 7', 'Next', 'No', ORDER);
  await see(ORDERED);
  expect(bank.sent('addDebitCardV2')).toMatchObject([
    { addDebitCard: { postalAddress: { place: 'Rüütli 7' } } },
  ]);
});

test('a representative orders for a company without a receiver or an address step', async () => {
  const { newestCard } = await openSheet({ profile: 'Kuuse Aiand OÜ' });

  // The wallet question comes directly after the card, and 'Back' leads to the choice of card
  // rather than to a receiver.
  await pressAll('Plastic card', 'Request card', 'No', 'Back');
  await control('Virtual card');
  // The same label twice: first the button below the kinds of card, then the one after the
  // summary. The wallet question is not repeated.
  await pressAll('Request card', ORDER);

  await see(ORDERED);
  expect(newestCard()).toMatchObject({ holderName: 'Laura Kuusk', owner: { name: 'Kuuse Aiand OÜ' } });
});

test('a replacement needs its reason, and is signed for the wallet before it arrives', async () => {
  const { newestCard } = await openSheet({ as: 'Kadri' });

  // 'Yes' wants the card in the wallet, which requires the agreement to be signed; ORDER therefore
  // leads to the settings instead of ending the order.
  await pressAll('Plastic card', 'Request card', 'Next', 'Next', 'Yes');
  await see('Your existing card will be closed');
  await press(ORDER);
  await see('This field is required.');
  await pressAll('Reason for replacement of card?', 'Card lost or stolen');
  await see(/Card issuance fee 5,00\sEUR/);
  await press(ORDER);
  await see('Check your settings');
  await pressAll('Next', 'Conclude the agreement');

  await see(/close your existing card/);
  await control('Add to Google Wallet');
  expect(newestCard()).toMatchObject({ state: 'CARD_ORDERED', isSigned: true, isReplacement: true });
});

test('a company replaces a card without a reason', async () => {
  const { bank } = await openSheet({
    as: 'Rein',
    profile: 'Kaasik ja Pojad OÜ',
    prepare: (app) => {
      app.bank.world.cast.rein.companies.weavers.clientData = undefined;
    },
  });
  await pressAll('Plastic card', 'Request card', 'Next', 'No');
  await see('Your existing card will be closed');
  // No reasons are on offer here, so the summary neither shows the picker nor holds back the
  // confirmation.
  await notSee('Reason for replacement of card?');
  await press(ORDER);
  await see(ORDERED);
  const { weavers } = bank.world.cast.rein.companies;
  expect(cardsOf(weavers).at(-1)).toMatchObject({ state: 'CARD_ORDERED', isReplacement: true });
});

test('a virtual card is signed with the limits on the screen, and is usable at once', async () => {
  const { newestCard } = await openSheet();
  await orderVirtualCard();
  const ordered = newestCard();
  // The bank goes on working on a new card.
  if (ordered) changeCard(ordered, {});

  // 6000 exceeds the monthly limit, so 'Next' does not go on. With 150,5 the comma is read as a
  // decimal separator: 150.50 EUR is stored as 15 050 cents.
  await type('Daily payment limit', '6000');
  await press('Next');
  await see('Monthly limit cannot be smaller than daily limit.');
  await type('Daily payment limit', '150,5');
  // Cancelling the agreement returns to the settings with the entered values, which the second
  // 'Next' takes along. 'Online payments' is switched off, hence isECommerceAllowed: false.
  await pressAll('Online payments', 'Next', 'Cancel', 'Next', 'Conclude the agreement');

  await see('Virtual card is ready to use.');
  await control('Add to Google Wallet');
  expect(newestCard()).toMatchObject({
    state: 'CARD_ACTIVE',
    isECommerceAllowed: false,
    limits: { dailyPayment: 15_050 },
  });
});

test('an order that creates no card at once shows "Order received."', async () => {
  const { newestCard } = await openSheet();

  await press('Request card');
  await nameHolder('Oskar', '51203062652');
  await press('Next');
  await see('Oskar Šmidt');
  await press(ORDER);

  await see('Order received.');
  // The customer starts without cards, so undefined shows that none has been issued yet.
  expect(newestCard()).toBeUndefined();
});

test('a refused check says why until its customer goes back, and the order stays', async () => {
  const refusal = 'The card cannot be ordered. The account is under seizure, please contact the bank.';
  await openSheet({ as: 'Tiit' });
  await pressAll('Request card', 'Next');
  await see(refusal);
  await press('Close');
  await see('For whom would you like to request the card?');
  await press('Next');
  await see(refusal);
  await wait(2000);
  await press('Back');
  await see('New card');
  await notSee(refusal);
});

test('whoever lacks the money for a replacement corrects the order, and goes on', async () => {
  const { newestCard } = await openSheet({
    as: 'Kadri',
    prepare: ({ bank: { world } }) => {
      const { everyday } = world.cast.kadri.accounts;
      const { usable } = balanceOf(everyday);
      // Leaves 4,99 EUR, one cent short of the 5,00 EUR fee for a lost card: with 10 000 cents
      // usable, 9 501 are charged and 499 remain.
      world.ledger.charge({ from: everyday, cents: usable - 499, description: 'Üür' });
    },
  });
  await pressAll('Plastic card', 'Request card', 'Next', 'Next', 'No');
  await pressAll('Reason for replacement of card?', 'Card lost or stolen', ORDER);
  await see(/not enough money/);
  // The order is corrected in place: the other reason goes through with the same balance.
  await pressAll('Close', /^Reason for replacement of card/, 'Suspicious transaction', ORDER);
  await see(ORDERED);
  expect(newestCard()).toMatchObject({ isReplacement: true });
});

test('an order whose terms have changed at the bank is refused once, and then shows the new ones', async () => {
  const { bank, person, newestCard } = await openSheet();
  await pressAll('Plastic card', 'Request card', 'Next', 'Next', 'No');
  // A card issued after the check turns the new order into a replacement, so the terms the app
  // holds are out of date when ORDER is pressed.
  for (const { customer } of person.roles.slice(0, 1)) {
    const [account] = customer.accounts;
    issueCard(bank.world, customer, { kind: 'DEBIT', account, state: 'CARD_ACTIVE' });
  }
  await press(ORDER);
  await see(/changed in the meantime/);
  await see('Your existing card will be closed');
  await pressAll('Close', 'Reason for replacement of card?', 'Suspicious transaction', ORDER);
  await see(ORDERED);
  expect(newestCard()).toMatchObject({ isReplacement: true });
});

test('Next leads to what the receiver lacks, until the receiver changes', async () => {
  const { bank } = await openSheet();
  await pressAll('Request card', 'For myself', 'For other person', 'Next');
  await see('This field is required.');
  // The first lacking field gets the focus itself, compared as the same element.
  expect(await field('First name')).toBe(document.activeElement);

  await pressAll('For other person', 'For myself');
  await nameHolder('Mari', '48704152711');
  await see('Invalid personal identification code.');
  await press('Next');
  expect(await field('Personal identification code')).toBe(document.activeElement);
  // An invalid code is caught in the app, before any check is sent to the bank.
  expect(bank.sent('checkAddDebitCard')).toEqual([]);
  await pressAll('For other person', 'For myself', 'Next');

  await see('Card user');
});

test('only a refusal counts as an unsuccessful order', async () => {
  const track = vi.spyOn(analytics, 'trackEvent');
  const countRefusals = () =>
    track.mock.calls.filter(([{ action }]) => action === 'Order unsuccessful').length;
  const { bank } = await openSheet();
  // A lost response leaves the result open and must not be counted, whereas a refusal is the
  // bank's answer and adds one.
  bank.lose('checkAddDebitCard');
  await pressAll('Request card', 'Next');
  await see(/^The bank is not responding/);
  expect(countRefusals()).toBe(0);
  bank.refuse('checkAddDebitCard', { once: true });
  await pressAll('Close', 'Next');
  await see('Technical error');
  expect(countRefusals()).toBe(1);
});

test('a check or an order without a usable response is a technical error, and can be repeated', async () => {
  const { bank } = await openSheet();
  // Both failures happen once: the check comes back without data, and the order is refused with
  // the text 'null', which must surface as a technical error rather than be shown literally.
  bank.answer('checkAddDebitCard', { checkAddDebitCard: null }, { once: true });
  bank.refuse('addDebitCardV2', { message: 'null', once: true });

  await pressAll('Request card', 'Next');
  await see('Technical error');
  await pressAll('Close', 'Next');
  await see('Card user');
  await press(ORDER);
  await see('Technical error');
  await pressAll('Close', ORDER);

  await see('Check your settings');
});

// In each row a check is under way when its option is replaced, by another form or another
// account; 'again' repeats the step, and leadsTo is what it should then reach. The second pattern
// matches the owner's name and the account label across the line break between them.
test.each([
  {
    as: 'Karl',
    ask: ['Request card', 'Request card'],
    another: ['Plastic card'],
    again: 'Request card',
    leadsTo: 'To which address do we send your new card?',
  },
  {
    as: 'Kadri',
    ask: ['Request card', 'Next'],
    another: [/^Account linked to card/, /^Tagavara/],
    again: 'Next',
    leadsTo: /^KADRI LEPIK\sTagavara$/,
  },
])('a check result for a deselected option is ignored: $another', async (row) => {
  const { bank } = await openSheet({ as: row.as });
  // Held back until after the change, so that the late response belongs to an option no longer
  // chosen.
  const release = bank.hold('checkAddDebitCard', { once: true });

  await pressAll(...row.ask, ...row.another);
  release();
  await wait(2000);
  // Still one request: the late result has started no further check, and going on takes a new
  // press.
  expect(bank.sent('checkAddDebitCard')).toHaveLength(1);
  await press(row.again);

  await see(row.leadsTo);
});

test.each([
  ['getDebitCard', { getDebitCard: null }],
  ['checkModifyDebitCreditCard', { checkModifyDebitCreditCard: false }],
])('a failed %s is shown, and the settings stay', async (operation, data) => {
  const { bank } = await openSheet();
  // Fails once, so the second 'Next' succeeds from the same settings.
  bank.answer(operation, data, { once: true });
  await orderVirtualCard();

  await press('Next');
  await see('Technical error');
  await press('Next');

  await see('Terms and Conditions');
});

test('settings that the bank refuses stay, to be corrected', async () => {
  const { bank, newestCard } = await openSheet();
  bank.refuse('modifyCard', { message: 'The limit is too high.', once: true });
  await orderVirtualCard();
  await type('Daily payment limit', '3000');
  await pressAll('Next', 'Conclude the agreement');

  await see('The limit is too high.');
  // The amount stays as entered, now shown with a space between the thousands.
  expect((await field('Daily payment limit')).value).toMatch(/^3\s000/);
  await type('Daily payment limit', '2500');
  await pressAll('Next', 'Conclude the agreement');
  await see('Virtual card is ready to use.');
  // The corrected limit of 2500 EUR is stored as 250 000 cents.
  expect(newestCard()).toMatchObject({ limits: { dailyPayment: 250_000 } });
});

test('a failed activation after signing is shown once the sheet has closed, and the card awaits it', async () => {
  const { bank } = await openSheet();
  // Answers every activation with activated: false, so the order and the signature succeed and
  // only the last step fails.
  bank.answer('activateCardV2', {
    activateCardV2: { activated: false, canAddToWallet: null, canViewPIN: null },
  });
  await orderVirtualCard();

  await pressAll('Next', 'Conclude the agreement');

  await see('Technical error');
  // The sheet has to be gone although the activation failed; the card then offers it again.
  await notSee('New card');
  await control('Activate card');
});

test('a refused signature returns to the settings', async () => {
  const { bank, phoneAnswers } = await openSheet();
  await phoneAnswers('refuse');
  await orderVirtualCard();

  await pressAll('Next', 'Conclude the agreement');

  await see('Signing cancelled by user.');
  await see('Check your settings');
  // The settings are sent only after a signature, so a refusal leaves the card unchanged at the
  // bank.
  expect(bank.sent('modifyCard')).toEqual([]);
});

test('the credit card opens its application in the sheet, whose arrow leads back to that card', async () => {
  await openSheet({ route: ['cardsTab', { orderNew: 'CREDIT' }] });

  await press('Request card');
  await see('How big of a credit limit would you like?');
  await press('Back');

  await see('Interest-free period');
});

test('a pre-approved offer is in no debit card’s way, and opens only after its acceptance has succeeded', async () => {
  const { bank } = await openSheet({ as: 'Maarika', profile: 'Orukivi OÜ' });
  // A false in the response counts as a failure; the second press gets the bank's usual answer.
  bank.answer('acceptJkkOffer', { acceptJkkOffer: false }, { once: true });
  await control('Request card');
  await press('Close');
  await navigate('cardsTab', { orderNew: 'CREDIT' });

  await see(/Credit card with a limit of/);
  await press('Accept offer');
  await see('Technical error');
  await press('Accept offer');

  await notSee('New card');
  expect(currentRoute()?.name).toBe('CCOfferView');
});
