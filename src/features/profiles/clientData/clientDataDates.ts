// When a customer's data are due for their periodic update.
import { getDifferenceInDays } from '@/core/dates';
import type { Profile } from '@/core/store/profileRecords';

type Dates = Pick<Profile['cdq'], 'startUpdateDate' | 'nextUpdateDate'>;

/** A missing date counts as not reached. */
const hasCome = (date: string) => getDifferenceInDays(new Date(), date) <= 0;

export const isOverdue = ({ nextUpdateDate }: Dates) => hasCome(nextUpdateDate);

export const isUpdateAskedFor = (dates: Dates) => hasCome(dates.startUpdateDate) || isOverdue(dates);

/** The update is requested, but can still be postponed. */
export const isPreventive = ({ startUpdateDate, nextUpdateDate }: Dates) =>
  hasCome(startUpdateDate) && getDifferenceInDays(new Date(), nextUpdateDate) > 0;
