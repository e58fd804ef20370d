// The loyalty programme's bonus money and levels.
import type { Person } from '../../people/types.ts';
import type { Resolvers } from '../../schema.generated.ts';
import { defineState } from '../../server/state.ts';
import { DAY, isoDate } from '../../server/values.ts';
import type { World } from '../../server/world.ts';

const POINTS_PER_CENT = 10;

/** The month's purchases at which each level begins, in cents. */
const levelThresholds = [0, 10_000, 30_000, 50_000];

/** In cents. */
export const bonusOf = defineState((_: Person) => ({ balance: 1785, expiring: 240, purchases: 23_580 }));

/**
 * Fixed once for each world. Counted anew on every call, the day would stay forty days ahead and
 * never come.
 */
const expiryOf = defineState(({ now }: World) => ({ lastDay: isoDate(now() + 40 * DAY) }));

const toBonusPoints = (person: Person, world: World) => {
  if (!person.loyaltyId) return null;
  const { lastDay } = expiryOf(world);
  const { purchases, ...bonus } = bonusOf(person);
  // Both are ISO strings in one format, so comparing them as text compares the dates. The
  // comparison is strict, and the money is still there on the last day.
  const hasExpired = lastDay < isoDate(world.now());
  // Expiry is worked out at each reading, and the stored balance stays as it is.
  const balance = bonus.balance - (hasExpired ? bonus.expiring : 0);
  const expiring = hasExpired ? 0 : bonus.expiring;
  // Counts the thresholds reached, which also makes it the index of the next one. Purchases of
  // 23,580 cents pass 0 and 10,000, so the level is 2, and 30,000 − 23,580 leaves 64.20 euros to
  // go. At the highest level there is no next threshold, and the sum comes to 0.
  const achievedLevel = levelThresholds.filter((threshold) => threshold <= purchases).length;
  return {
    personalCode: person.personalCode,
    expiringAmount: expiring / 100,
    expiringAmountPoints: expiring * POINTS_PER_CENT,
    bonusBalance: balance / 100,
    bonusBalancePoints: balance * POINTS_PER_CENT,
    expireDate: lastDay,
    achievedLevel,
    sumToNextLevel: ((levelThresholds[achievedLevel] ?? purchases) - purchases) / 100,
  };
};

export const bonusResolvers: Resolvers = {
  Query: {
    getBonusPoints: (_, __, { world, person }) => toBonusPoints(person, world),
    // The bonus belongs to the person, so it is null while they act for any customer but
    // themselves.
    getBonusPointsForSelectedProfile: (_, __, { world, person, customer }) =>
      customer.number === person.customerNumber ? toBonusPoints(person, world) : null,
  },
};
