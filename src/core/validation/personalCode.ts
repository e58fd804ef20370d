// Estonian personal identification codes.
import { nowInModelFormat } from '@/core/dates';

export const PERSONAL_CODE_LENGTH = 11;

const firstWeights = [1, 2, 3, 4, 5, 6, 7, 8, 9, 1];
const secondWeights = [3, 4, 5, 6, 7, 8, 9, 1, 2, 3];

const remainder = (digits: readonly number[], weights: readonly number[]) =>
  weights.reduce((sum, weight, index) => sum + weight * (digits[index] ?? 0), 0) % 11;

/** Tests the check digit, and nothing else. */
export const checkIdentityCode = (code: string | null | undefined) => {
  if (!code || !/^\d{11}$/.test(code)) return false;
  const digits = [...code].map(Number);
  const first = remainder(digits, firstWeights);
  const checkDigit = first < 10 ? first : remainder(digits, secondWeights) % 10;
  return digits[10] === checkDigit;
};

const centuries = [1800, 1800, 1800, 1900, 1900, 2000, 2000, 2100, 2100, 2100];

/** The person's age in whole years; NaN when the code's date is invalid. */
export const getAgeFromIdentityCode = (code: string) => {
  const century = centuries[Number(code.slice(0, 1))] ?? Number.NaN;
  const [year, month, day] = [
    century + Number(code.slice(1, 3)),
    Number(code.slice(3, 5)),
    Number(code.slice(5, 7)),
  ];
  // In UTC: a phone's own time zone may have skipped the day.
  const birthday = new Date(Date.UTC(year, month - 1, day));
  if (birthday.getUTCMonth() !== month - 1) return Number.NaN;

  const [thisYear = 0, ...date] = nowInModelFormat().split('-').map(Number);
  const [thisMonth = 0, today = 0] = date;
  const isBirthdayAhead = thisMonth < month || (thisMonth === month && today < day);
  return thisYear - year - (isBirthdayAhead ? 1 : 0);
};
