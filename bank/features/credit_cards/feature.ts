// Credit and loyalty cards.
import type { Person } from '../../people/types.ts';
import type { Feature } from '../../server/feature.ts';
import { DAY, isoDate } from '../../server/values.ts';

const ENFORCED = 1;
const DRAFT = 0;

const toLoyaltyContract = ({ loyaltyId }: Person) => ({
  hasContract: loyaltyId !== undefined,
  customerId: loyaltyId ?? '',
  status: loyaltyId ? ENFORCED : DRAFT,
  requiresDigitalSigning: false,
});

/** Bonus money is counted in points of a cent each. */
const toBonusPoints = ({ personalCode, loyaltyId }: Person, now: number) =>
  loyaltyId
    ? {
        personalCode,
        expiringAmount: 2.4,
        expiringAmountPoints: 240,
        bonusBalance: 17.85,
        bonusBalancePoints: 1785,
        expireDate: isoDate(now + 40 * DAY),
        achievedLevel: 2,
        sumToNextLevel: 64.2,
      }
    : null;

export const creditCards: Feature = {
  resolvers: {
    Query: {
      getBonusPoints: (_, __, { world, person }) => toBonusPoints(person, world.now()),
      getBonusPointsForSelectedProfile: (_, __, { world, person, customer }) =>
        customer.number === person.customerNumber ? toBonusPoints(person, world.now()) : null,
    },
    AppProfile: { ovContract: (_, __, { person }) => toLoyaltyContract(person) },
  },
};
