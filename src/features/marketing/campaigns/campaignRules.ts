// When each campaign runs, and for how long its closed banner stays hidden. Bounds are in the phone's local time.
import dayjs from 'dayjs';
import {
  addDays,
  addMonths,
  type CalendarDay,
  endOfMonth,
  formatDateForModel,
  startOfMonth,
} from '@/core/dates';

export const PAYBACK_GOAL = 5;
const SHORT_HIDE_DAYS = 7;
const PAYBACK_ADVERTISEMENT_END = '2024-01-01 00:00:00';
const DEPOSIT_CAMPAIGN_START = '2024-05-01 00:00:00';
export const DEPOSIT_CAMPAIGN_ADVERTISEMENT_ENDDATE = '2024-06-30 23:59:59';
const COMPANY_BALANCE_OFFER_END = '2024-06-15 00:00:00';

const startOfDay = (day: CalendarDay) => dayjs(day).format();

export const isHiddenUntil = (hideUntil: string | undefined, serverTime: string) =>
  hideUntil !== undefined && dayjs(serverTime).isBefore(hideUntil);

/** The month is 0 to 11, without a year. */
type PaybackHiding = { hideUntil?: string; hiddenMonth?: number };

/** Reaching the goal brings a closed banner back, unless it was closed in this month with the goal reached. */
export const isPaybackVisible = (
  count: number,
  serverTime: string,
  { hideUntil, hiddenMonth }: PaybackHiding,
) => {
  if (hideUntil === undefined) return true;
  if (count >= PAYBACK_GOAL) return hiddenMonth !== dayjs(serverTime).month();
  return !isHiddenUntil(hideUntil, serverTime);
};

export const getPaybackHiding = (count: number, serverTime: string) => {
  const today = formatDateForModel(serverTime);
  const nextMonth = addMonths(startOfMonth(today), 1);
  if (count >= PAYBACK_GOAL)
    return { hideUntil: startOfDay(nextMonth), hiddenMonth: dayjs(serverTime).month() };
  const inAWeek = addDays(today, SHORT_HIDE_DAYS);
  return { hideUntil: startOfDay(inAWeek <= endOfMonth(today) ? inAWeek : nextMonth) };
};

type AdvertisementMarks = {
  paybackAdvertisementShown: boolean;
  nextPaybackAdvertisementCheckDate: Date | string;
};

/** Once a month, by the phone's clock. */
export const isPaybackAdvertisementDue = (marks: AdvertisementMarks, now: Date) =>
  dayjs(now).isBefore(PAYBACK_ADVERTISEMENT_END) &&
  (!marks.paybackAdvertisementShown || dayjs(now).isAfter(marks.nextPaybackAdvertisementCheckDate));

export const getNextAdvertisementCheck = (now: Date) =>
  new Date(Date.UTC(now.getFullYear(), now.getMonth() + 1));

export const depositCampaignHasTime = (serverTime: string) =>
  dayjs(serverTime).isAfter(DEPOSIT_CAMPAIGN_START) &&
  dayjs(serverTime).isBefore(DEPOSIT_CAMPAIGN_ADVERTISEMENT_ENDDATE);

export const getDepositCampaignHideUntil = (lastDay: CalendarDay) => startOfDay(addDays(lastDay, 1));

/** Among equals, the last. */
export const getHighestDepositCampaign = <Campaign extends { percentage: string }>(
  campaigns: readonly Campaign[],
) => {
  const highest = Math.max(...campaigns.map(({ percentage }) => Number(percentage)));
  return campaigns.findLast(({ percentage }) => Number(percentage) === highest);
};

export const isCompanyBalanceOfferActive = (serverTime: string) =>
  dayjs(serverTime).isValid() && dayjs(serverTime).isBefore(COMPANY_BALANCE_OFFER_END);
