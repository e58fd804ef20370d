/*
 * Checks how a person's cards are sorted, related to an account and filtered by ownership. Small
 * builders make cards that are active and belong to Kadri unless a test says otherwise, so each
 * test spells out only the fields that decide its result. The card number doubles as a readable
 * label, which lets most expectations compare plain lists of numbers. The functions get plain
 * arrays and codes as arguments, and no app is opened for these tests.
 */
import { creditCard, debitCard, loyaltyCard } from '@tests/cards';
import { expect, test } from 'vitest';
import type { CreditCard, DebitCard, Orvandi } from '@/core/store/cardRecords';
import { sortAllCards } from '@/core/store/cardSorting';
import { getFilteredCards, isOnAnothersAgreement } from './cardRules';
import { getRelatedCards } from './relatedCards';

/**
 * The changes are spread last, so they win over the defaults: `cardAccountOwner: ''` really clears
 * the payer.
 */
const debit = (cardNumber: string, changes: Partial<DebitCard> = {}) =>
  debitCard({
    ...{ cardNumber, cardState: 'CARD_ACTIVE', cardOrderedDate: '2025-01-01', isAdditionalCard: false },
    ...{ cardOwner: 'Kadri', cardAccountOwner: 'Kadri', ...changes },
  });
const credit = (cardNumber: string, changes: Partial<CreditCard> = {}) =>
  creditCard({
    ...{ cardNumber, cardState: 'CARD_ACTIVE', cardOrderedDate: '2025-01-01', isAdditionalCard: false },
    ...{ cardOwner: 'Kadri', loanOwner: 'Kadri', ...changes },
  });
const loyalty = (cardNumber: string, changes: Partial<Orvandi> = {}) =>
  loyaltyCard({ cardNumber, cardState: 'CARD_ACTIVE', isAdditionalCard: false, ...changes });

// The array is written in the expected order, so moving a row changes what the test demands.
test('all of the user’s cards are listed, first those that they have to activate', () => {
  const waiting = { cardState: 'CARD_WAITING_ACTIVATION' } as const;
  const cards = [
    credit('to activate', { ...waiting, permissions: { canActivateNew: true } }),
    debit('older', { cardOrderedDate: '2024-01-01' }),
    debit('waiting for somebody else', { ...waiting, permissions: {}, cardOrderedDate: '2024-06-01' }),
    debit('of an unknown payer', { cardAccountOwner: '' }),
    debit('extra', { isAdditionalCard: true }),
    debit('extra, paid by Marko', { isAdditionalCard: true, cardAccountOwner: 'Marko' }),
    credit('credit', { cardState: 'CARD_CLOSED' }),
    credit('extra credit', { isAdditionalCard: true }),
    credit('extra credit, paid by Marko', { isAdditionalCard: true, loanOwner: 'Marko' }),
    loyalty('loyalty to activate', { ...waiting, isAdditionalCard: true }),
    loyalty('loyalty'),
    loyalty('extra loyalty', { isAdditionalCard: true }),
  ];
  // These two are missing from the expected list: sorting also drops a draft and a card held by
  // somebody else. Reversing the input shows that the order comes from the sorting, not from the
  // way the cards arrive.
  const unknown = [debit('a draft', { cardState: 'CARD_DRAFT' }), debit('Marko’s', { cardOwner: 'Marko' })];
  const sorted = sortAllCards([...unknown, ...cards].reverse());
  expect(sorted.map(({ cardNumber }) => cardNumber)).toEqual(cards.map(({ cardNumber }) => cardNumber));
});

test('a debit card is listed under its own account, and under none if that isn’t known', () => {
  const cards = [
    debit('own', { cardAccount: '5685' }),
    debit('of another account', { cardAccount: '5686' }),
    debit('of an unknown account', { cardAccount: '' }),
    credit('credit', { cardAccount: '5685' }),
  ];
  // The cards carry only the last four digits of an account, so 5685 has to match the end of the
  // full number. The same number in USD lists nothing, which makes the currency part of the match.
  const related = (currency: string) =>
    getRelatedCards({ accountNumber: 'EE382200221020145685', currency }, cards);
  expect(related('EUR')).toEqual(cards.slice(0, 1));
  expect(related('USD')).toEqual([]);
});

test('nobody manages the loyalty agreement of somebody else', () => {
  const cards = [
    loyalty('1', { cardAccountOwnerCode: 'own' }),
    loyalty('2', { cardAccountOwnerCode: 'other' }),
  ];
  // The debit card gives false because of its class, before any owner code is compared.
  expect([...cards, debit('3')].map((card) => isOnAnothersAgreement(card, 'own'))).toEqual([
    false,
    true,
    false,
  ]);
});

// A card stays when exactly one of "is additional" and "is held by this person" is true. For 'got'
// both are true, so it drops out.
test('a person donates with their own cards, and those that they have given to others', () => {
  const given = { isAdditionalCard: true, cardOwnerCode: 'other' };
  const cards = [
    debit('own', { cardOwnerCode: 'own' }),
    debit('given', given),
    debit('got', { isAdditionalCard: true, cardOwnerCode: 'own' }),
    debit('closed', { ...given, cardState: 'CARD_CANCELED' }),
    loyalty('loyalty', { cardOwnerCode: 'own' }),
  ];
  expect(getFilteredCards(cards, 'own').map(({ cardNumber }) => cardNumber)).toEqual(['own', 'given']);
});
