import { formatDecimal } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import type { OvBonusPoints } from '@/core/store/profileRecords';
import type { Translate } from '@/i18n/keys';

/** `points` are earned per euro; `from` is the month's purchases, in euros, at which the level begins. */
export const levels = [
  { level: 1, points: 5, from: 0 },
  { level: 2, points: 10, from: 100 },
  { level: 3, points: 15, from: 300 },
  { level: 4, points: 20, from: 500 },
] as const;

export type Level = (typeof levels)[number];

type Standing = Pick<OvBonusPoints, 'achievedLevel' | 'sumToNextLevel'>;

export const findLevel = (number: number) => levels.find(({ level }) => level === number);

/**
 * How full a level's ring is, in per cent. It stays empty at the top level, which has nothing left to reach, and where
 * the bank doesn't say how much is left.
 */
export const progressOf = (level: number, { achievedLevel, sumToNextLevel }: Standing) => {
  const next = findLevel(level + 1);
  if (level < achievedLevel) return 100;
  if (level > achievedLevel || !next || sumToNextLevel === undefined) return 0;
  return Math.max(((next.from - sumToNextLevel) * 100) / next.from, 0);
};

/** Missing at the top level, and where the bank doesn't say how much is left. */
export const nextLevelText = ({ achievedLevel, sumToNextLevel }: Standing, t: Translate) =>
  findLevel(achievedLevel + 1) && sumToNextLevel !== undefined
    ? t('bonusPoints.amountToReachLevel', {
        sumToNextLevel: formatDecimal(sumToNextLevel),
        currency: systemCurrency,
        nextLevel: achievedLevel + 1,
      })
    : undefined;
