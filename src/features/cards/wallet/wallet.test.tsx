/*
 * Runs the wallet features through the whole app: adding a card from its badge, the list of
 * wallets a card is in, and the offer on the home screen. Badge tests start from openCard and hold
 * or fail single requests at the test bank, or close the card there. The offer tests set the
 * biometric answer in the store and wait out the delay.
 */
import { cardsOf, changeCard } from '@bank/features/cards/cards';
import { act, screen } from '@testing-library/react';
import {
  control,
  currentRoute,
  navigate,
  notSee,
  openApp,
  press,
  pressBackKey,
  see,
  until,
  wait,
} from '@tests/app';
import { expect, test, vi } from 'vitest';
import { Events, emit } from '@/core/events';
import { setUserStartedBioRegistration } from '@/core/store/misc';
import { dispatch } from '@/core/store/store';
import * as errorReports from '@/platform/errorReports';

const BADGE = 'Add to Google Wallet';
const PASS_DATA = '/google/passdata/';
const cardNumber = '9042001000008126';

const openCard = async () => {
  const app = await openApp({ route: ['cardsTab', { cardNumber }] });
  await see('Debit card *8126');
  return app;
};

test('a card shows among its wallets only once the wallet has accepted it', async () => {
  const { bank } = await openCard();
  // Holding the pass data keeps the run going long enough to see the badge disabled. It is held
  // once, so the second try goes straight through.
  const release = bank.hold(PASS_DATA, { once: true });
  await press(BADGE);
  expect(await control(BADGE)).toBeDisabled();
  release();
  await see(/ends in 8126/);
  // Cancelling in the wallet must leave no trace, although the pass data had already been fetched.
  await press('Cancel');
  await navigate('DigitalizedServices', { cardNumber });
  await see('The card has not been added to any wallets.');
  await press('Back');

  await press(BADGE);
  await press('Add');
  await see(/You can now use card no\. \*\*\*\*8126/);
  await press('Close');
  await see('Debit card *8126');
  await notSee(BADGE);
  await navigate('DigitalizedServices', { cardNumber });
  await see('Phone • Browser phone');
});

test('an error body is not handed to the wallet, and the failure is reported', async () => {
  const report = vi.spyOn(errorReports, 'captureException');
  const { bank } = await openCard();
  bank.fail(PASS_DATA, { status: 409 });
  await press(BADGE);
  await see('Technical error');
  await notSee(/ends in 8126/);
  // Comparing the whole list also rules out a second report.
  expect(report.mock.calls.map(String)).toEqual(['Error: No data for the wallet. Status: 409']);
});

test('a card that another phone has closed is named as the reason', async () => {
  const { bank } = await openCard();
  // The card is closed only at the bank, so the app still shows the badge and the press is what
  // meets the closed card.
  const card = cardsOf(bank.world.cast.kadri.customer).find(({ number }) => number === cardNumber);
  if (card) changeCard(card, { state: 'CARD_CLOSED' });
  await press(BADGE);
  await see('This card has been closed.');
  await notSee(BADGE);
});

test('a card that is closed while the wallet asks is not added', async () => {
  const { bank } = await openCard();
  const card = cardsOf(bank.world.cast.kadri.customer).find(({ number }) => number === cardNumber);
  await press(BADGE);
  await see(/ends in 8126/);
  // The card closes after the pass data has been handed out but before the user agrees, so the
  // refusal has to come at this last step.
  if (card) changeCard(card, { state: 'CARD_CLOSED' });
  await press('Add');
  await see('Technical error');
  expect(card?.tokens).toEqual([]);
});

test('what has changed in the wallet meanwhile leaves the card in front', async () => {
  const { bank } = await openCard();
  // Opening the app has loaded the cards already, so the test counts from there and expects one
  // load more.
  const loads = bank.sent('getDebitCreditCardsV2').length;
  act(() => emit(Events.GOOGLE_WALLET_DATA_CHANGE));
  await until(() => expect(bank.sent('getDebitCreditCardsV2')).toHaveLength(loads + 1));
  // Gives the reloaded list time to arrive, as that is when the selection could jump to another
  // card.
  await wait(1000);
  expect(screen.getByTestId('selected-card').textContent).toBe('Debit card *8126');
});

test('a wallet that fails is reported', async () => {
  const { bank } = await openCard();
  // The pass data still arrives; it is the token request after "Add" that fails.
  bank.fail('/token-service/tokens');
  await press(BADGE);
  await press('Add');
  await see('Technical error');
});

test('tokens that fail to load are not shown as none, and ended ones are not listed', async () => {
  await openApp({
    route: ['DigitalizedServices', { cardNumber: '9042001000004417' }],
    prepare: ({ bank }) => bank.refuse('getCardWalletInfo', { once: true }),
  });
  await see('Try again');
  await notSee(/has not been added/);
  await press('Try again');
  // Finding these two first proves that the list has loaded, so the ended token is really left out
  // and not just late.
  await see('Apple Wallet');
  await see('Filmiriiul');
  await notSee(/Vana telefon/);
});

const OFFER = 'You can now use Google Pay!';
const declineBiometrics = () => act(() => void dispatch(setUserStartedBioRegistration(false)));

test('home offers the wallet once, after the biometric offer has been answered', async () => {
  await openApp();
  // 3000 is well past the offer's delay of 1000, so an offer made too early would be on the screen
  // by now.
  await wait(3000);
  await notSee(OFFER, { within: 0 });
  declineBiometrics();
  await see(OFFER);
  await press('Add');
  await until(() => expect(currentRoute()?.name).toBe('cardsTab'));
  // Coming home is a change of screen, which would start another attempt if the offer were still
  // due.
  await press('Home');
  await wait(3000);
  await notSee(OFFER, { within: 0 });
});

test('the offer waits until an open sheet has closed', async () => {
  await openApp();
  await press('Profile and settings');
  declineBiometrics();
  // The offer is due by now and its delay has passed; the open sheet alone holds it back, and
  // closing the sheet is enough to bring it up.
  await wait(3000);
  await notSee(OFFER, { within: 0 });
  await pressBackKey();
  await see(OFFER);
});

// Priit has given his only card to somebody else.
test.for(['Oskar', 'Liis', 'Marko', 'Priit'])('%s is not offered the wallet', async (as) => {
  await openApp({ as });
  // With the biometric question answered, that can no longer be what keeps the offer away; it has
  // to be something about the customer.
  declineBiometrics();
  await wait(3000);
  await notSee(OFFER, { within: 0 });
});
