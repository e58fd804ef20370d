// Loans, leases and credit applications.
import type { Feature } from '../../server/feature.ts';
import { seedLoans } from './loanSeed.ts';
import { loanResolvers } from './loans.ts';
import { managerPhotoRoutes } from './managerPhoto.ts';
import { applicationPages } from './pages.ts';

export const lending: Feature = {
  seed: seedLoans,
  routes: managerPhotoRoutes,
  pages: applicationPages,
  resolvers: [
    loanResolvers,
    {
      Query: {
        getCreditCardOffer: () => null,
        getCompanyCreditCardOffer: () => null,
        getInitialJkkOfferV2: () => null,
      },
    },
  ],
};
