import { expect, test } from 'vitest';
import { isInForce } from './loyaltyContract';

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
