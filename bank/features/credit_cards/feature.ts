import type { Feature } from '../../server/feature.ts';
import { bonusResolvers } from './bonus.ts';
import { collectDebt, coverDebt, guardCreditLines, repaymentResolvers, returnSurplus } from './credit.ts';
import { applyRepaymentDays, loyaltyResolvers } from './loyalty.ts';
import { repayCredits } from './repayments.ts';
import { seedCredit } from './seed.ts';

export const creditCards: Feature = {
  seed: (world) => {
    guardCreditLines(world);
    world.ledger.onBooking(coverDebt);
    world.ledger.onBooking(collectDebt(world));
    seedCredit(world);
  },
  beginDay: repayCredits,
  catchUp: (world) => {
    applyRepaymentDays(world);
    returnSurplus(world);
  },
  resolvers: [repaymentResolvers, loyaltyResolvers, bonusResolvers],
};
