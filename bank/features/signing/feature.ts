// The status of a signing, and card contracts. Each feature starts its own signings through `world.signatures`.
import type { Feature } from '../../server/feature.ts';
import { cardContractResolvers } from './cardContracts.ts';

export const signing: Feature = {
  resolvers: [
    cardContractResolvers,
    {
      Query: {
        getSignStatus: (_, { sessionCode }, { world, person }) => ({
          status: world.signatures.status(sessionCode ?? '', person),
        }),
      },
    },
  ],
};
