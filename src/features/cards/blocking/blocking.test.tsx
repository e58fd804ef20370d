/*
 * Drives the whole application against a simulated bank to check blocking, opening and closing of
 * cards. The helpers open a card and go through the block dialog, and the tests then hold, lose,
 * refuse or alter the bank's answers. Results are checked on the screen, in the bank's own card
 * record and in the store. Arrangements on the bank have to be made before the press that sends
 * the request they are meant for.
 */
import { allCards, cardsOf, changeCard } from '@bank/features/cards/cards';
import { creditTermsOf } from '@bank/features/cards/creditLine';
import { screen } from '@testing-library/react';
import {
  control,
  field,
  navigate,
  notSee,
  openApp,
  press,
  pressBackKey,
  see,
  swipe,
  type,
  until,
  wait,
} from '@tests/app';
import { leave } from '@tests/changes/steps';
import { expect, test } from 'vitest';
import { CARD_CONTAINER_WIDTH } from '@/banking/cards/face/CardItemBaseLayout';
import { getState } from '@/core/store/store';

/**
 * Serves both as the operation to disturb and as the field of its answer, as in the empty answer {
 * [LIST]: null }.
 */
const LIST = 'getDebitCreditCardsV2';
const cardNumber = '9042001000008126';
const CREDIT = '9043002000001954';

const openCard = async () => {
  const app = await openApp({ route: ['cardsTab', { cardNumber }] });
  await see('Debit card *8126');
  // This is the bank's own record and not a copy: tests read card.state from it after a block, and
  // change it to play another phone.
  const card = cardsOf(app.bank.world.cast.kadri.customer).find(({ number }) => number === cardNumber);
  if (!card) throw new Error('Kadri has no such card');
  return { ...app, card };
};

/**
 * Goes through the dialog up to "Confirm". For a permanent closing that only leads to a second
 * question, which the test has to answer with "Yes" or "No" itself.
 */
const choose = async (option: RegExp) => {
  // Anchored at both ends, so that longer texts that merely begin with "Block" don't match.
  await press(/^Block\s*$/);
  await press(option);
  await press('Confirm');
};
const block = () => choose(/You can reopen the card/);

test('a card is blocked and opened again, and stays in focus', async () => {
  const { card } = await openCard();
  await block();
  await see('Card is blocked');
  await see('Debit card *8126');
  expect(card.state).toBe('CARD_BLOCKED');

  await press('Open card');
  await press('Yes');
  await see('Now you can use the card again!');
  await see('*8126/CVC');
  expect(card.state).toBe('CARD_ACTIVE');
});

test('a question is about the card that has passed the middle, and names it', async () => {
  await openApp({ route: ['cardsTab'] });
  await see('Debit card *4417');
  // A swipe of 0.6 of a card's width passes the middle, so the question has to be about *8126,
  // although *4417 was in focus at the start.
  swipe(screen.getByTestId('cards-carousel'), 0.6 * CARD_CONTAINER_WIDTH);
  await press(/^Block\s*$/);
  await press(/Card cannot be opened/);
  // The carousel names the card as well, so a further match is needed to show that the dialog
  // does.
  await see('Debit card *8126', { index: 1 });
  await press('Confirm');
  await see(/^Debit card \*8126\s+A closed card cannot be reopened/);
});

test('without a connection, the way to block a lost card is to call', async () => {
  const { setOnline } = await openCard();
  await press(/^Block\s*$/);
  await press(/You can reopen the card/);
  // The connection goes only after the dialog has opened, so it is the confirmed request that
  // meets the missing network.
  setOnline(false);
  await press('Confirm');
  await see(/No Internet connection\s+If the card is lost, call us at \+?[\d ]+/);
});

test('on a silent line, the way to block a lost card is said long before the request ends', async () => {
  const { bank } = await openCard();
  // The hold is never released, so the advice to call can't come from the end of the request.
  bank.hold('blockCard');
  await block();
  await see(/^The bank has not answered yet.*If the card is lost, call us at \+?[\d ]+/s, { within: 20 });
});

test('nothing holds back a block: neither limits without an answer nor what another phone has changed', async () => {
  const { bank, card } = await openCard();
  // The change of limits stays unanswered to the end of the test, so the block has to get through
  // while it is still open.
  bank.hold('modifyCard');
  await press('Settings');
  await press('Debit card limits');
  await type('Daily payment limit', '17');
  await press('Confirm');
  await see(/^The bank has not answered yet/, { within: 30 });
  await leave();
  await navigate('cardsTab', { cardNumber });
  await see('Debit card *8126');
  // Changed at the bank after the application has read the card, so the block starts from outdated
  // data.
  changeCard(card, { isContactless: false });
  await block();
  await see('Card is blocked', { within: 3 });
  // Both values count: the block must take effect without putting the contactless setting back to
  // what the application last knew.
  expect(card).toMatchObject({ state: 'CARD_BLOCKED', isContactless: false });
});

test('a block that its customer has left is made although another phone changes the card before it', async () => {
  const { bank, card } = await openCard();
  const release = bank.hold('blockCard');
  await block();
  await see(/^The bank has not answered yet/, { within: 20 });
  await leave();
  // The order matters: the customer has left and the card has changed before the held request is
  // let through.
  changeCard(card, { isContactless: false });
  release();
  await see('Blocking Debit card *8126: done');
  expect(card).toMatchObject({ state: 'CARD_BLOCKED', isContactless: false });
});

test('whoever goes on to another profile still hears what has become of the card', async () => {
  const { bank } = await openApp({ as: 'Rein', route: ['cardsTab'] });
  bank.on('blockCard', async (request, forward) => {
    // The bank carries out the block first, and only its response is lost, 25 seconds later. The
    // application therefore has to find out by itself that the block is done.
    await forward(request);
    await new Promise((resolve) => setTimeout(resolve, 25_000));
    throw new TypeError('Failed to fetch');
  });
  await see('Debit card *6612');
  await block();
  await see(/^The bank has not answered yet/, { within: 20 });
  await leave();
  await press('Rein Kaasik');
  await press('Maarja Kaasik');
  // The notice has to name the profile that the block belongs to, as another one is selected by
  // now.
  await see(/^Rein Kaasik\s+Blocking Debit card \*6612: done/, { within: 20 });
});

test('whoever has lost a credit card sees its debt, and can still repay', async () => {
  await openApp({
    route: ['cardsTab', { cardNumber: CREDIT }],
    prepare: ({ bank }) => {
      const card = cardsOf(bank.world.cast.kadri.customer).find(({ number }) => number === CREDIT);
      if (!card?.credit) throw new Error('Kadri has no such card');
      // The debt is in cents: 4260 is shown as 42,60 EUR.
      creditTermsOf(card.credit).debt = 4260;
      changeCard(card, { state: 'CARD_BLOCKED' });
    },
  });
  await see('Card is blocked');
  await see('42,60 EUR');
  await press('Agreement');
  await press('Add money to your card');
  // Checks only that an amount is filled in beforehand, not which one.
  expect((await field('Amount')).value).not.toBe('');
});

test('the notice that covers the application without a connection has the number for a lost card', async () => {
  const { setOnline } = await openCard();
  // Here the connection is gone before the dialog is asked for, so the notice over the application
  // has to give the number.
  setOnline(false);
  await press(/^Block\s*$/);
  await see(/^Lost your card\? Call \+?[\d ]+/);
});

type App = Awaited<ReturnType<typeof openCard>>;

// Each case spoils only the first request, by a refusal or by a loss, so the retry reaches a bank
// that answers normally.
test.for([
  [
    'false',
    ({ bank }: App) => bank.answer('blockCard', { blockCard: false }, { once: true }),
    /Blocking the card failed/,
  ],
  ['a lost request', ({ bank }: App) => bank.lose('blockCard', { once: true }), /could not find out/],
] as const)('after %s an error shows, and a retry blocks the card', async ([, arrange, message]) => {
  const app = await openCard();
  arrange(app);
  await block();
  await see(message);
  expect(app.card.state).toBe('CARD_ACTIVE');
  // The dialog is still open after the failure, so a single press repeats the block without
  // choosing the option again.
  await press('Confirm');
  await see('Card is blocked');
  await notSee(message);
});

test('the number to call after a failed block outlives its dialog', async () => {
  const { bank } = await openCard();
  bank.answer('blockCard', { blockCard: false });
  await block();
  await see(/or call us at/);
  // The pauses let the dialog settle before the back key and disappear after it. The number must
  // still be there once "Confirm" is gone.
  await wait(2000);
  await pressBackKey();
  await wait(1000);
  await notSee('Confirm');
  await see(/or call us at/);
});

test('whoever blocks a card anew no longer reads that nobody knows what has become of it', async () => {
  const { bank } = await openCard();
  // Only the first block is lost. The second one succeeds, and its result has to replace the
  // earlier message about the unknown outcome.
  bank.lose('blockCard', { once: true });
  await block();
  await see(/could not find out/);
  await pressBackKey();
  await wait(2000);
  await block();
  await see('Card is blocked');
  await notSee(/could not find out/);
});

test.each([
  ['Priit', true],
  ['Helen', false],
])('who has given the card reads that its user can open it again, too: %s', async (as, isTold) => {
  const given = '9042001000001112';
  await openApp({
    as,
    route: ['cardsTab', { cardNumber: given }],
    prepare: ({ bank: { world, people } }) => {
      const card = allCards(world).find(({ number }) => number === given);
      const blockedBy = people.find(({ firstName }) => firstName === 'Helen');
      // The same person has blocked the card in both cases. Only the viewer differs: the one who
      // blocked it reads no warning about the card's user.
      if (card) changeCard(card, { state: 'CARD_BLOCKED', blockedBy });
    },
  });
  await see('Debit card *1112');
  await see('Card is blocked');
  const warning = /^If the card’s user has blocked it/;
  await (isTold ? see(warning) : notSee(warning));
});

test('a block whose response was lost ends as blocked, without the failure', async () => {
  const { bank } = await openCard();
  // With afterEffect the block is made and only the response is lost, so neither a failure nor the
  // open dialog may remain.
  bank.lose('blockCard', { afterEffect: true });
  await block();
  await see('Card is blocked');
  await notSee('Confirm');
  await notSee(/Blocking the card failed/);
});

test('a blocked card shows as blocked when the reload fails', async () => {
  const { bank } = await openCard();
  // The list is refused only after the card has been opened, so it is the reload following the
  // block that fails. The card must not fall back to its earlier state.
  bank.refuse(LIST);
  await block();
  await see('Try again');
  await control('Open card');
});

// The third case never gets an answer at all, so the loader has to end even without a response
// from the list.
test.for([
  ['is refused', ({ bank }: App) => bank.refuse(LIST)],
  ['is empty', ({ bank }: App) => bank.answer(LIST, { [LIST]: null })],
  ['gets no response', ({ bank }: App) => bank.hold(LIST)],
] as const)('the loader ends when the reload after a block %s', async ([, arrange]) => {
  const app = await openCard();
  arrange(app);
  await block();
  await see(/Try again|Request new card/, { within: 20 });
  expect(getState().cards).toMatchObject({ cardBlockingActive: false, loading: false });
});

test('the loader stays until the reload has ended', async () => {
  const { bank } = await openCard();
  const release = bank.hold(LIST);
  await block();
  await notSee('You can reopen the card.');
  // The block itself is through, but the flag has to stay set while the list is held, and is
  // cleared only after the release.
  expect(getState().cards).toMatchObject({ cardBlockingActive: true });
  release();
  await until(() => expect(getState().cards).toMatchObject({ cardBlockingActive: false }));
});

test('a card is closed only after confirmation, and a new one is offered', async () => {
  const { bank, card } = await openCard();
  await choose(/Card cannot be opened/);
  // After a refusal no request may have been sent, which the empty list of sent closings proves.
  await press('No');
  await notSee('A closed card cannot be reopened.');
  expect(bank.sent('closeCard')).toEqual([]);

  // Applies to a single request: this closing is answered with false, while the next one is held
  // and then succeeds.
  bank.answer('closeCard', { closeCard: false }, { once: true });
  await choose(/Card cannot be opened/);
  await press('Yes');
  await see(/Closing the card failed/);
  await notSee('Card is closed!');

  const release = bank.hold('closeCard');
  await choose(/Card cannot be opened/);
  await press('Yes');
  await until(() => expect(getState().cards).toMatchObject({ cardBlockingActive: true }));
  release();
  await see('Card is closed!');
  expect(card.state).toBe('CARD_CLOSED');
  await press('Request new card');
  await see('New card');
});

test('a closing that never reached the bank isn’t made up for by what the customer does later', async () => {
  const { bank, card } = await openCard();
  // Lost without a limit, so repeated attempts fail too until the bank is restored.
  bank.lose('closeCard');
  await choose(/Card cannot be opened/);
  await press('Yes');
  await see(/could not find out/);
  bank.restore();
  await press('Close');
  changeCard(card, { isContactless: false });
  await press('Settings');
  await press('Debit card limits');
  await type('Daily payment limit', '17');
  await press('Confirm');
  // Leaves time for a late repetition of the closing. The changes made in between alter the same
  // card, and must not be taken for a sign that it was closed.
  await wait(5000);
  expect(card.state).toBe('CARD_ACTIVE');
});

test('whoever may close a card, but order none, is offered no new one', async () => {
  await openApp({
    route: ['cardsTab', { cardNumber }],
    prepare: ({ person }) => {
      // Taken from every role, so that the result doesn't depend on which one is selected.
      for (const { rights } of person.roles)
        Object.assign(rights, { canAddNewDebitCard: false, canAddNewCreditCard: false });
    },
  });
  await choose(/Card cannot be opened/);
  await press('Yes');
  await see('Card is closed!');
  // No waiting is needed, as the result is already on the screen and would have the button with
  // it.
  await notSee('Request new card', { within: 0 });
});

test('a loyalty-only profile unblocks with its own operation, once', async () => {
  const { bank } = await openApp({
    as: 'Liis',
    route: ['cardsTab'],
    prepare: ({ bank }) => {
      for (const card of cardsOf(bank.world.cast.liis.customer)) changeCard(card, { state: 'CARD_BLOCKED' });
    },
  });
  const release = bank.hold('unblockOVCard');
  await press('Open card');
  await press('Yes');
  await notSee('Would you like to open the card?');
  // The first request is still held, so a second press must not bring the question up again.
  await press('Open card');
  await notSee('Would you like to open the card?', { within: 0 });
  release();
  await see('Now you can use the card again!');
  await notSee('Card is blocked');
  // The whole list is compared, so a second request would fail the test as surely as a wrong card
  // number.
  expect(bank.sent('unblockOVCard')).toEqual([{ cardNumber: '9080003000002290' }]);
});
