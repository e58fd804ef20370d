import type { Feature } from '../../server/feature.ts';
import { paymentHooksOf } from '../payments/orders.ts';
import { bonusResolvers } from './bonus.ts';
import { coverDebt, creditLineRule, repaymentResolvers } from './credit.ts';
import { applyRepaymentDays, loyaltyResolvers } from './loyalty.ts';
import { seedCredit } from './seed.ts';

export const creditCards: Feature = {
  seed: (world) => {
    paymentHooksOf(world).rules.push(creditLineRule(world));
    world.ledger.onBooking(coverDebt);
    seedCredit(world);
  },
  catchUp: applyRepaymentDays,
  resolvers: [repaymentResolvers, loyaltyResolvers, bonusResolvers],
};
