/*
 * Plugs savers into the bank as a feature: it seeds them, follows replaced cards when time is
 * caught up, and adds statistics and a purchase event.
 */
import type { Feature } from '../../server/feature.ts';
import { depositKindsOf, Type } from '../deposits/deposits.ts';
import { guardSaverAccounts, saverPurchaseEvent } from './feeding.ts';
import { saverKind } from './saverKind.ts';
import { followReplacedCards } from './savers.ts';
import { seedSavers } from './seed.ts';
import { statisticsResolvers } from './statistics.ts';

export const saver: Feature = {
  // The kind is registered before savers are seeded, and their accounts are guarded last.
  seed: (world) => {
    depositKindsOf(world).set(Type.SAVER, saverKind(world));
    seedSavers(world);
    guardSaverAccounts(world);
  },
  catchUp: followReplacedCards,
  resolvers: statisticsResolvers,
  events: { 'saver-purchase': saverPurchaseEvent },
  notes: [
    'A Coinvale pays out at once for 1,00 EUR, or the next day for free. Kadri has none yet, and can open one.',
  ],
};
