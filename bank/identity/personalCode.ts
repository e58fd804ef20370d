const weigh = (code: string, weights: readonly number[]) =>
  weights.reduce((sum, weight, index) => sum + weight * Number(code[index]), 0) % 11;

/** Completes the first ten digits of an Estonian personal code with their check digit. */
export const withCheckDigit = (digits: string) => {
  const first = weigh(digits, [1, 2, 3, 4, 5, 6, 7, 8, 9, 1]);
  return digits + (first < 10 ? first : weigh(digits, [3, 4, 5, 6, 7, 8, 9, 1, 2, 3]) % 10);
};

export const isPersonalCode = (code: string) =>
  /^\d{11}$/.test(code) && withCheckDigit(code.slice(0, 10)) === code;

/** In whole years. */
export const ageOf = (code: string, now: number) => {
  const century = 1800 + Math.floor((Number(code[0]) - 1) / 2) * 100;
  const [year, month, day] = [code.slice(1, 3), code.slice(3, 5), code.slice(5, 7)].map(Number);
  const today = new Date(now);
  const birthday = new Date(today.getFullYear(), (month ?? 1) - 1, day);
  return today.getFullYear() - century - (year ?? 0) - (today < birthday ? 1 : 0);
};
