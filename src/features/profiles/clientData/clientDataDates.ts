// When a customer's data are due for their periodic update.
import { getDifferenceInDays, nowInModelFormat } from '@/core/dates';
import type { Profile } from '@/core/store/profileRecords';

type Dates = Pick<Profile['cdq'], 'startUpdateDate' | 'nextUpdateDate'>;

/** A missing date counts as not reached. */
const isReached = (date: string) => getDifferenceInDays(nowInModelFormat(), date) <= 0;

export const isOverdue = ({ nextUpdateDate }: Dates) => isReached(nextUpdateDate);

export const isUpdateAskedFor = (dates: Dates) => isReached(dates.startUpdateDate) || isOverdue(dates);

/** The update is requested, but can still be postponed. */
export const isPreventive = ({ startUpdateDate, nextUpdateDate }: Dates) =>
  isReached(startUpdateDate) && getDifferenceInDays(nowInModelFormat(), nextUpdateDate) > 0;
