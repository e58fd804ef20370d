// Personal offers of additional interest. A campaign's type ends in its term in months: "TH_EUR_06".
import type { DepositAgreement } from '@/banking/deposits/depositRecords';
import { addDays, minTwoDigits, nowInModelFormat, toCalendarDay } from '@/core/dates';

export type DepositCampaign = { campaignType: string; dateFrom: string; dateTo: string; percentage: string };

/** Among equals, the first. */
export const getHighestCampaign = (campaigns: readonly DepositCampaign[]) =>
  campaigns.reduce<DepositCampaign | undefined>(
    (best, campaign) => (best && Number(best.percentage) >= Number(campaign.percentage) ? best : campaign),
    undefined,
  );

export const getCampaignPeriod = ({ campaignType }: DepositCampaign) => {
  const months = /_(\d+)$/.exec(campaignType)?.[1];
  return months && String(Number(months));
};

/** The campaign for the deposit's term, during which the deposit ends. */
export const findRenewalCampaign = (
  campaigns: readonly DepositCampaign[],
  { lengthenPeriod, endDate }: Pick<DepositAgreement, 'lengthenPeriod' | 'endDate'>,
) => {
  const end = toCalendarDay(endDate) ?? '';
  return campaigns.find(
    ({ campaignType, dateFrom, dateTo }) =>
      campaignType === `TH_EUR_${minTwoDigits(lengthenPeriod || 1)}` &&
      end > (toCalendarDay(dateFrom) ?? end) &&
      end < (toCalendarDay(dateTo) ?? end),
  );
};

/** A deposit is paid out as its last day begins. A bank that does so later still extends it on that day. */
export const getLastDayToRenew = (
  { endDate }: Pick<DepositAgreement, 'endDate'>,
  today = nowInModelFormat(),
) => {
  const end = toCalendarDay(endDate);
  return end && end > today ? addDays(end, -1) : end;
};
