// Deposits and pension.

import { authenticate } from '../../identity/caller.ts';
import type { Feature } from '../../server/feature.ts';
import { DAY, isoDate } from '../../server/values.ts';

const winterCampaign = (now: number) => ({
  campaignType: 'TH_EUR_06',
  name: 'Talvehoius',
  code: 'TALV',
  dateFrom: isoDate(now - 20 * DAY),
  dateTo: isoDate(now + 40 * DAY),
  percentage: '2.75',
});

export const deposits: Feature = {
  routes: (world) => ({
    /** The address of the pension partner's page. */
    'GET /ib/secure/rest/handover-token/v2/PENSARO': (call) => {
      authenticate(world, call);
      return new Response(`${call.url.origin}/documents/${call.header('language') || 'et'}/pensaro-privacy`);
    },
  }),

  resolvers: {
    AdditionalProfileData: {
      customerDepositCampaigns: ({ customer }, _, { world }) =>
        customer.kind === 'PRIVATE_PERSON' ? [winterCampaign(world.now())] : [],
    },
  },
};
