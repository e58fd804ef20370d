// How long an agreement still runs, in calendar days.

import { addMonths, type CalendarDay, getDifferenceInDays, toCalendarDay } from '@/core/dates';
import type { Translate } from '@/i18n/keys';
import { getCountedWord } from '@/i18n/languages';

type Unit = 'day' | 'month' | 'year';

type Translation = { t: Translate; language: string };

/**
 * The word depends on the count and the language, since languages differ in their plural forms.
 */
export const formatCount = (count: number, unit: Unit, { t, language }: Translation) =>
  `${count} ${t(getCountedWord(unit, count, language))}`;

/** The end day counts and today doesn't, except on the end day itself. */
const getTimeLeft = (endDate: CalendarDay, today: CalendarDay) => {
  // On the end day itself one day is left; after it, none.
  if (endDate <= today) return { months: 0, days: endDate === today ? 1 : 0 };
  let months = 0;
  // Counts from today each time, not from the previous result. From 10 January to 25 March it
  // stops at 2 months, and 15 days remain.
  while (addMonths(today, months + 1) <= endDate) months++;
  return { months, days: getDifferenceInDays(addMonths(today, months), endDate) };
};

type Term = { endDate: string | null; today: CalendarDay; inYears?: boolean };

export const formatTimeLeft = ({ endDate, today, inYears }: Term, translation: Translation) => {
  const end = toCalendarDay(endDate);
  if (!end) return translation.t('deposits.noEndDate');
  const { months, days } = getTimeLeft(end, today);
  // With `inYears`, 27 months become 2 years and 3 months, and leftover days are dropped. Below 12
  // months the finer split applies.
  const parts: [number, Unit][] =
    inYears && months >= 12
      ? [
          [Math.floor(months / 12), 'year'],
          [months % 12, 'month'],
        ]
      : [
          [months, 'month'],
          [days, 'day'],
        ];
  // Zero parts are left out, so 24 months read as 2 years. Zero days stay when there are no months
  // either, which keeps the text from being empty.
  return parts
    .filter(([count, unit]) => count > 0 || (unit === 'day' && months === 0))
    .map(([count, unit]) => formatCount(count, unit, translation))
    .join(' ');
};

/** Today and the activation date both count. */
export const getDaysToSign = (activationDate: string, today: CalendarDay) =>
  Math.max(getDifferenceInDays(today, toCalendarDay(activationDate)) + 1 || 0, 0);

/** In percent. */
export const getElapsedShare = (activationDate: string, endDate: string | null, today: CalendarDay) => {
  const start = toCalendarDay(activationDate);
  // Equal dates divide by zero; the result isn't finite and counts as 0 below.
  const share = getDifferenceInDays(start, today) / getDifferenceInDays(start, toCalendarDay(endDate));
  return Number.isFinite(share) ? Math.min(Math.max(share * 100, 0), 100) : 0;
};
