/*
 * Combines the seeding, the daily catch-up and three sets of resolvers into one Feature;
 * guardCreditLines runs before seedCredit opens its credit lines.
 */
import type { Feature } from '../../server/feature.ts';
import { bonusResolvers } from './bonus.ts';
import { guardCreditLines, repaymentResolvers } from './credit.ts';
import { applyRepaymentDays, loyaltyResolvers } from './loyalty.ts';
import { seedCredit } from './seed.ts';

export const creditCards: Feature = {
  seed: (world) => {
    guardCreditLines(world);
    seedCredit(world);
  },
  catchUp: applyRepaymentDays,
  resolvers: [repaymentResolvers, loyaltyResolvers, bonusResolvers],
};
