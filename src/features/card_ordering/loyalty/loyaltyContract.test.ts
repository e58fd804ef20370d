/*
 * Checks when a loyalty contract counts as in force and which card stands for the customer's own
 * agreement.
 */
import { debitCard, loyaltyCard } from '@tests/cards';
import { expect, test } from 'vitest';
import { isInForce, mainLoyaltyCardOf } from './loyaltyContract';

/**
 * The one contract in force. Each case below changes a single field of it, so a failure points to
 * the condition that broke.
 */
const signed = {
  hasContract: true,
  customerId: '7700017',
  status: 1,
  requiresDigitalSigning: false,
} as const;

test.each([
  ['that is signed', signed, true],
  ['that still has to be signed', { ...signed, requiresDigitalSigning: true }, false],
  ['that is a draft', { ...signed, status: 0 }, false],
  ['that the bank does not have', { ...signed, hasContract: false }, false],
] as const)('whether a loyalty contract %s is in force', (_, contract, expected) => {
  expect(isInForce(contract)).toBe(expected);
});

test('one more card is ordered on the agreement of the newest card of its own, not of an extra one', () => {
  const own = ['1', '2'].map((cardNumber) => loyaltyCard({ cardNumber }));
  // The extra card and the debit card come last on purpose: taking simply the last card, or the
  // last loyalty card, would give a wrong answer.
  const others = [loyaltyCard({ cardNumber: '3', isAdditionalCard: true }), debitCard()];
  expect(mainLoyaltyCardOf([...own, ...others])?.cardNumber).toBe('2');
});
