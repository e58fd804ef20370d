/*
 * Drives card activation through the whole app against a simulated bank. The tests enter from a
 * card's own button or straight by route, press through the steps, and then check what the
 * customer sees, the card in the bank's world or the requests sent. The last four digits pick the
 * card, and with it the case.
 */
import { consentsOf } from '@bank/features/card_ordering/activation';
import { allCards } from '@bank/features/cards/cards';
import { currentRoute, openApp, press, see, type, until } from '@tests/app';
import { expect, test } from 'vitest';

const ACTIVATED = 'Card has been activated!';

/**
 * Sets the owner's consent to false before the press and returns once the settings step shows. The
 * returned card is the bank's own object, so a test can read its later state from it.
 */
const openActivation = async (suffix: string, button = 'Activate card') => {
  const cardNumber = `904300200000${suffix}`;
  const { bank } = await openApp({ as: 'Joosep', route: ['cardsTab', { cardNumber }] });
  const card = allCards(bank.world).find(({ number }) => number === cardNumber);
  if (!card) throw new Error('Joosep has no such card');
  consentsOf(card.owner).consentRuvo = false;
  await press(button);
  await see('Review settings');
  return { bank, card };
};

test('a card whose settings were changed back is activated without a signature or a modification', async () => {
  const { bank, card } = await openActivation('1602');
  // The second press puts the switch back, which leaves nothing to sign.
  await press('Online payments');
  await press('Online payments');
  await press('Next');
  await type('Enter CVC code', '527');
  await press('Activate');

  await see(ACTIVATED);
  expect(card.state).toBe('CARD_ACTIVE');
  expect([...bank.sent('signCreditCardContract'), ...bank.sent('modifyCard')]).toEqual([]);
});

test('a change is signed with the repayment terms; after a failed activation the retry carries the new hash', async () => {
  const { bank, card } = await openActivation('1602');
  // Refuses the first activation alone. The signature before it stands, so the button reads
  // "Activate" on the retry and one contract is expected in all.
  bank.refuse('activateCardV2', { once: true });
  await type('Cash monthly limit (EUR)', '100');
  await press('Next');
  await type('Enter CVC code', '527');
  await press('Conclude the agreement');
  await see('Technical error');
  await press('Close');
  await press('Activate');

  await see(ACTIVATED);
  // The 100 euros typed are held as 10,000 cents.
  expect(card).toMatchObject({ state: 'CARD_ACTIVE', limits: { monthlyCash: 10_000 } });
  expect(bank.sent('signCreditCardContract')).toMatchObject([
    { creditCardContract: { loanRepaymentMode: 'USEDLIMIT' } },
  ]);
});

test('a virtual card is activated without a code', async () => {
  await openActivation('1603');
  await press('Next');
  await see('Virtual card is ready to use.');
});

test('an unsigned card is signed on its way to the wallet, and not activated', async () => {
  const { card } = await openActivation('1604', 'Add to Google Wallet');
  await press('Next');
  await press('Add');

  await until(() => expect(currentRoute()?.name).toBe('cardsTab'));
  expect(card).toMatchObject({ isSigned: true, state: 'CARD_ORDERED' });
});

test('an unknown card opens the cards tab', async () => {
  await openApp({ as: 'Joosep', route: ['CreditCardActivation', { cardNumber: '0000' }] });
  await until(() => expect(currentRoute()?.name).toBe('cardsTab'));
});
