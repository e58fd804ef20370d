// Content cards, campaigns, partners and programmes.

import type { Customer } from '../../people/types.ts';
import type { Feature } from '../../server/feature.ts';
import { isoDate } from '../../server/values.ts';
import { contentCardRoutes, messagingOf, republishEvent } from './contentCards.ts';
import { donationResolvers, isCardPayment, seedDonations } from './donations.ts';
import { depositsPage, outsideRoutes } from './pages.ts';
import { partnerResolvers } from './partners.ts';
import { wageReferralResolvers } from './wageReferrals.ts';

/**
 * Joins the parts of marketing into one feature and adds two values of its own to the profile: the
 * role's messaging id and the number of card payments this month. The count keeps the first seven
 * characters of today's ISO date, the year and month, and matches each booking's day against them.
 * It looks at the bookings of the customer's accounts alone, not at those of a credit that a card
 * draws on.
 */
const cardPaymentsThisMonth = ({ accounts }: Customer, now: number) => {
  const month = isoDate(now).slice(0, 7);
  return accounts
    .flatMap(({ bookings }) => bookings)
    .filter((booking) => isCardPayment(booking) && isoDate(booking.time).startsWith(month)).length;
};

export const marketing: Feature = {
  seed: seedDonations,
  routes: contentCardRoutes,
  outsideRoutes: () => outsideRoutes,
  pages: { deposits: depositsPage },
  events: { 'republish-offers': republishEvent },

  resolvers: [
    partnerResolvers,
    donationResolvers,
    wageReferralResolvers,
    {
      Profile: { brazeExternalId: ({ role }) => messagingOf(role).id },
      AdditionalProfileData: {
        currentMonthTransactionsCount: ({ customer }, _, { world }) =>
          cardPaymentsThisMonth(customer, world.now()),
      },
    },
  ],
};
