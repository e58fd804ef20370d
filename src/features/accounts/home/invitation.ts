// How a person without an account is invited to open one.
import { getDifferenceInDays } from '@/core/dates';

const CAMPAIGN_END = '2025-01-01';

/** An unknown time counts as during the campaign. */
export const getInvitation = (isUnderage: boolean, serverTime: string) => {
  if (isUnderage) return 'openAccountUnderAge';
  return getDifferenceInDays(CAMPAIGN_END, serverTime) > 0 ? 'openAccount' : 'openAccountCampaign';
};
