// Loans, leases and credit applications.
import type { Feature } from '../../server/feature.ts';

export const lending: Feature = {
  resolvers: {
    Query: {
      getCreditCardOffer: () => null,
      getCompanyCreditCardOffer: () => null,
      getInitialJkkOfferV2: () => null,
    },
  },
};
