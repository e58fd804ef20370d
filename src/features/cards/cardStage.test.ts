/*
 * Checks which activation notice a card gets and whether it can be added to a wallet. Tables of
 * cards, built from shared defaults and a few changes, are run through the two functions.
 */
import { debitCard, loyaltyCard } from '@tests/cards';
import { expect, test } from 'vitest';
import { activationNoticeOf, isWalletAddable } from './cardStage';

const waiting = { cardState: 'CARD_WAITING_ACTIVATION', permissions: { canActivateNew: true } } as const;
/**
 * The spread is shallow, so the empty object replaces the permissions as a whole and the right to
 * activate is gone.
 */
const notMine = { ...waiting, permissions: {} };
const additional = { ...waiting, isAdditionalCard: true };

test.for([
  ['a virtual card', debitCard({ ...waiting, isVirtual: true }), undefined],
  [
    'a virtual card that is being made',
    debitCard({ ...waiting, cardState: 'CARD_IN_PRODUCTION', isVirtual: true }),
    'details',
  ],
  ["another's virtual card", debitCard({ ...notMine, isVirtual: true }), 'notOwner.details'],
  ['a posted card', debitCard(waiting), 'details'],
  ["another's posted card", debitCard(notMine), 'notOwner.details'],
  [
    'a card at an office',
    debitCard({ ...notMine, isSentByPost: false, deliveryOfficeData: 'Tartu' }),
    'ready.details',
  ],
  [
    'a card on its way to an office',
    debitCard({ cardState: 'CARD_IN_PRODUCTION', isSentByPost: false, deliveryOfficeData: 'Tartu' }),
    'details',
  ],
  ['a card without an office', debitCard({ ...notMine, isSentByPost: false }), 'details'],
  ['an extra loyalty card that I have given', loyaltyCard(additional), 'details'],
  [
    "an extra loyalty card on my namesake's agreement",
    loyaltyCard({ ...additional, cardAccountOwnerCode: '48002290000' }),
    'notOwner.details',
  ],
] as const)('the activation notice of %s', ([, card, notice]) => {
  // The loyalty card's own holder is the viewer, so only a differing account owner makes it
  // another's. An undefined notice has to stay undefined, as the template would otherwise make a
  // key ending in "undefined".
  expect(activationNoticeOf(card, loyaltyCard().cardOwnerCode)).toBe(
    notice && `cardsView.activate.${notice}`,
  );
});

test.each([
  [{ cardState: 'CARD_ORDERED' }, true],
  [{ cardState: 'CARD_IN_PRODUCTION' }, true],
  [{ cardState: 'CARD_READY_FOR_USE' }, true],
  [{ cardState: 'CARD_WAITING_ACTIVATION' }, true],
  [{ cardState: 'CARD_ACTIVE' }, true],
  [{ cardState: 'CARD_BLOCKED' }, false],
  [{ cardState: 'CARD_EXPIRED' }, false],
  [{ cardState: 'CARD_ACTIVE', isAddedToWallet: true }, false],
  [{ cardState: 'CARD_ACTIVE', canAddToWallet: false }, false],
] as const)('a card with %o can be added to a wallet: %s', (changes, isAddable) => {
  // The changes come last and override the two favourable defaults. The rows that expect true also
  // need Google Pay to be linked.
  expect(isWalletAddable(debitCard({ canAddToWallet: true, isAddedToWallet: false, ...changes }))).toBe(
    isAddable,
  );
});
