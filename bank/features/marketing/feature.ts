// Content cards, campaigns, partners and programmes.

import type { Customer } from '../../people/types.ts';
import type { CharityAgreement } from '../../schema.generated.ts';
import type { Feature } from '../../server/feature.ts';
import { defineState } from '../../server/state.ts';
import { DAY, isoDate } from '../../server/values.ts';
import { contentCardRoutes, messagingId } from './contentCards.ts';

const charityAgreementsOf = defineState((_: Customer): CharityAgreement[] => []);

const cardPaymentsThisMonth = ({ accounts }: Customer, now: number) => {
  const month = isoDate(now).slice(0, 7);
  return accounts
    .flatMap(({ bookings }) => bookings)
    .filter(
      ({ card, time }) => card?.subType === 'CARDPAYMENT_SUBTYPE_PMNT' && isoDate(time).startsWith(month),
    ).length;
};

export const marketing: Feature = {
  seed: ({ cast: { kadri }, now }) => {
    charityAgreementsOf(kadri.customer).push({
      partnerCode: 'APM01',
      agreementNumber: `K-${kadri.customer.number}`,
      agreementDate: isoDate(now() - 400 * DAY),
    });
  },

  routes: contentCardRoutes,

  resolvers: {
    Profile: { brazeExternalId: ({ customer }) => messagingId(customer) },
    AdditionalProfileData: {
      currentMonthTransactionsCount: ({ customer }, _, { world }) =>
        cardPaymentsThisMonth(customer, world.now()),
      charityAgreements: ({ customer }) => charityAgreementsOf(customer),
    },
  },
};
