// The status of a signing. Each feature starts its own through `world.signatures`.
import type { Feature } from '../../server/feature.ts';

export const signing: Feature = {
  resolvers: {
    Query: {
      getSignStatus: (_, { sessionCode }, { world, person }) => ({
        status: world.signatures.status(sessionCode ?? '', person),
      }),
    },
  },
};
