/*
 * Plugs deposits into the bank as one feature, with its kinds, seeded data, resolvers and routes.
 * Seeding fills the world's map of kinds, which requireKind reads, so a type that no feature has
 * entered there is refused as not possible. Settling both ends the seed and serves as the
 * catch-up.
 */
import type { Feature } from '../../server/feature.ts';
import { agreementResolvers } from './agreements.ts';
import { childDeposit } from './childDeposit.ts';
import { depositKindsOf, Type } from './deposits.ts';
import { settleDeposits } from './lifecycle.ts';
import { operatingDeposit } from './operatingDeposit.ts';
import { guardDepositAccounts } from './payments.ts';
import { handoverRoutes, partnerRoutes } from './pension.ts';
import { recordResolvers } from './records.ts';
import { seedDeposits } from './seed.ts';
import { calculatorResolvers, termDeposit } from './termDeposit.ts';

export const deposits: Feature = {
  seed: (world) => {
    depositKindsOf(world)
      .set(Type.TERM, termDeposit)
      .set(Type.CHILD, childDeposit)
      .set(Type.OPERATING, operatingDeposit);
    guardDepositAccounts(world);
    seedDeposits(world);
    // Comes after the seeding, so that it finds the seeded deposits.
    settleDeposits(world);
  },
  catchUp: settleDeposits,
  resolvers: [recordResolvers, calculatorResolvers, agreementResolvers],
  routes: handoverRoutes,
  outsideRoutes: partnerRoutes,
  notes: [
    'Promotional codes of a term deposit: KEVAD adds 0.40% and sets the period to 12 months, TERE adds 0.10% to any period. Kadri gets 0.50% more for 6 months without a code.',
  ],
};
