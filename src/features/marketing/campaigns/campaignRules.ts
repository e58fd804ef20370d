// When each campaign runs, and for how long its closed banner stays hidden. Bounds are on the bank's clock.
import {
  addDays,
  addMonths,
  type CalendarDay,
  endOfMonth,
  formatDateForModel,
  startOfMonth,
  toClockFace,
} from '@/core/dates';

export const PAYBACK_GOAL = 5;
const SHORT_HIDE_DAYS = 7;
const PAYBACK_ADVERTISEMENT_END = '2024-01-01 00:00:00';
const DEPOSIT_CAMPAIGN_START = '2024-05-01 00:00:00';
export const DEPOSIT_CAMPAIGN_ADVERTISEMENT_ENDDATE = '2024-06-30 23:59:59';
const COMPANY_BALANCE_OFFER_END = '2024-06-15 00:00:00';

const monthOf = (serverTime: string) => Number(formatDateForModel(serverTime).slice(5, 7)) - 1;

/** Earlier versions have stored a moment in place of a day. */
export const isHiddenUntil = (hideUntil: string | undefined, serverTime: string) =>
  hideUntil !== undefined && serverTime !== '' && toClockFace(serverTime) < toClockFace(hideUntil);

/** The month is 0 to 11, without a year. */
type PaybackHiding = { hideUntil?: string; hiddenMonth?: number };

/** Reaching the goal brings a closed banner back, unless it was closed in this month with the goal reached. */
export const isPaybackVisible = (
  count: number,
  serverTime: string,
  { hideUntil, hiddenMonth }: PaybackHiding,
) => {
  if (hideUntil === undefined) return true;
  if (count >= PAYBACK_GOAL) return hiddenMonth !== monthOf(serverTime);
  return !isHiddenUntil(hideUntil, serverTime);
};

export const getPaybackHiding = (count: number, serverTime: string) => {
  const today = formatDateForModel(serverTime);
  const nextMonth = addMonths(startOfMonth(today), 1);
  if (count >= PAYBACK_GOAL) return { hideUntil: nextMonth, hiddenMonth: monthOf(serverTime) };
  const inAWeek = addDays(today, SHORT_HIDE_DAYS);
  return { hideUntil: inAWeek <= endOfMonth(today) ? inAWeek : nextMonth };
};

type AdvertisementMarks = {
  paybackAdvertisementShown: boolean;
  nextPaybackAdvertisementCheckDate: Date | string;
};

/** Once a month. */
export const isPaybackAdvertisementDue = (marks: AdvertisementMarks, now: number) => {
  const time = toClockFace(now);
  const isNext = time > toClockFace(marks.nextPaybackAdvertisementCheckDate);
  return time < PAYBACK_ADVERTISEMENT_END && (!marks.paybackAdvertisementShown || isNext);
};

export const getNextAdvertisementCheck = (now: number): CalendarDay =>
  addMonths(startOfMonth(formatDateForModel(now)), 1);

export const depositCampaignHasTime = (serverTime: string) => {
  const time = toClockFace(serverTime);
  return time > DEPOSIT_CAMPAIGN_START && time < DEPOSIT_CAMPAIGN_ADVERTISEMENT_ENDDATE;
};

export const getDepositCampaignHideUntil = (lastDay: CalendarDay) => addDays(lastDay, 1);

/** Among equals, the last. */
export const getHighestDepositCampaign = <Campaign extends { percentage: string }>(
  campaigns: readonly Campaign[],
) => {
  const highest = Math.max(...campaigns.map(({ percentage }) => Number(percentage)));
  return campaigns.findLast(({ percentage }) => Number(percentage) === highest);
};

export const isCompanyBalanceOfferActive = (serverTime: string) =>
  serverTime !== '' && toClockFace(serverTime) < COMPANY_BALANCE_OFFER_END;
