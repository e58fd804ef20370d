// The rules of a card's limits. An editor keeps a copy of the card whose limit values are the typed texts.
import { CardClass } from '@/core/enumerations';
import { type Amount, rangeValues } from '@/core/money/amount';
import { compareAmounts, divideAmount, isDecimal, parseAmount } from '@/core/money/decimal';
import type { Card, ContractLimit } from '@/core/store/cardRecords';
import type { Translate } from '@/i18n/keys';

export type Limits = Partial<Record<ContractLimit, Amount>>;

export interface CardWithLimits {
  cardClass: Card['cardClass'];
  contractLimits: Limits;
  minMaxLimits?: Partial<Record<`${ContractLimit}${'Min' | 'Max'}`, Amount>>;
}

export type CardLimitsValidationKeys =
  | 'MONTHLY_LIMIT'
  | 'DAILY_PAYMENT'
  | 'DAILY_CASH'
  | 'MONTHLY_CASH'
  | 'MONTHLY_CASH_HALF_LIMIT'
  | 'CARD_MONTHLY_LIMIT';

const OUT_OF_RANGE = 'cardsView.activation.limits.limitOutOfRange';
const TOO_SMALL = 'cardsView.activation.limits.monthlyLimitTooSmall';
const OVER_HALF = 'cardsView.activation.limits.halfLimitError';

type LimitError = typeof OUT_OF_RANGE | typeof TOO_SMALL | typeof OVER_HALF;
export type LimitErrors = Partial<Record<CardLimitsValidationKeys, LimitError>>;

/** A loyalty card's limits are in whole euros. */
export const hasWholeLimits = ({ cardClass }: Pick<CardWithLimits, 'cardClass'>) =>
  cardClass === CardClass.OV;

const limitOf = (card: CardWithLimits, name: ContractLimit) =>
  parseAmount(card.contractLimits[name]?.value ?? '', { maxDecimals: hasWholeLimits(card) ? 0 : 2 });

const boundOf = (amount: Amount | undefined) => (isDecimal(amount?.value) ? amount.value : undefined);

const isAbove = (value: string | undefined, bound: string | undefined) =>
  value !== undefined && bound !== undefined && compareAmounts(value, bound) > 0;

/** The larger daily limit, below which the monthly limit may not be. */
export const minimumMonthlyLimit = (card: CardWithLimits) => {
  const cash = limitOf(card, 'dailyCashLimit') ?? '0';
  const payment = card.cardClass === CardClass.CREDIT ? '0' : (limitOf(card, 'dailyPaymentLimit') ?? '0');
  return isAbove(payment, cash) ? payment : cash;
};

export const isWithinRange = (card: CardWithLimits, name: ContractLimit) => {
  const value = limitOf(card, name);
  const bounds = card.minMaxLimits;
  const [min, max] = [boundOf(bounds?.[`${name}Min`]), boundOf(bounds?.[`${name}Max`])];
  return value !== undefined && !isAbove(min, value) && !isAbove(value, max);
};

/** An empty value means "not assigned" and passes. */
const monthlyLimitError = (card: CardWithLimits) => {
  if (!card.contractLimits.monthlyLimit?.value) return undefined;
  const value = limitOf(card, 'monthlyLimit');
  const [min, max] = [minimumMonthlyLimit(card), boundOf(card.minMaxLimits?.monthlyLimitMax)];
  // A daily limit that is too large leaves no range to name.
  if (isAbove(min, value) || isAbove(min, max)) return TOO_SMALL;
  const isInvalid = value === undefined || isAbove(value, max);
  return isInvalid ? OUT_OF_RANGE : undefined;
};

const isCashWithinHalf = (card: CardWithLimits) => {
  const [cash, monthly] = [limitOf(card, 'monthlyCashLimit'), limitOf(card, 'monthlyLimit')];
  return cash !== undefined && !isAbove(cash, monthly && divideAmount(monthly, 2));
};

/** Empty when the limits may be sent. */
export const validateLimits = (card: CardWithLimits): LimitErrors => {
  const errors: LimitErrors = {};
  if (card.cardClass === CardClass.CREDIT) {
    if (!isWithinRange(card, 'monthlyLimit')) errors.CARD_MONTHLY_LIMIT = OUT_OF_RANGE;
    if (!isWithinRange(card, 'monthlyCashLimit')) errors.MONTHLY_CASH = OUT_OF_RANGE;
    if (!isCashWithinHalf(card)) errors.MONTHLY_CASH_HALF_LIMIT = OVER_HALF;
    return errors;
  }
  if (!isWithinRange(card, 'dailyPaymentLimit')) errors.DAILY_PAYMENT = OUT_OF_RANGE;
  if (!isWithinRange(card, 'dailyCashLimit')) errors.DAILY_CASH = OUT_OF_RANGE;
  const monthlyError = card.cardClass === CardClass.DEBIT && monthlyLimitError(card);
  if (monthlyError) errors.MONTHLY_LIMIT = monthlyError;
  return errors;
};

/** The first of these errors that the card's limits have. */
export const findLimitError = (card: CardWithLimits, keys: readonly (keyof LimitErrors)[]) => {
  const errors = validateLimits(card);
  return keys.map((key) => errors[key]).find(Boolean);
};

/** For the text that names it. Not every bank sends a range. */
export const limitRangeOf = (
  { minMaxLimits }: CardWithLimits,
  name: ContractLimit,
  min = minMaxLimits?.[`${name}Min`]?.value,
) => {
  const max = minMaxLimits?.[`${name}Max`];
  return max?.value ? rangeValues(min || 0, max.value, max.currency) : undefined;
};

/** Without a range, only a missing amount is outside it. */
export const explainLimitError = (
  error: LimitError | undefined,
  range: ReturnType<typeof limitRangeOf>,
  t: Translate,
) => {
  if (error !== OUT_OF_RANGE) return error && t(error);
  return range ? t(error, range) : t('missingField.required');
};

/** The card with the changed limits, and nothing else adjusted. */
export const withLimits = <Edited extends CardWithLimits>(card: Edited, changes: Limits): Edited => ({
  ...card,
  contractLimits: { ...card.contractLimits, ...changes },
});

/** Like `withLimits`, but with a changed daily limit, the monthly one is raised to the larger of them. */
export const updateCardLimits = <Edited extends CardWithLimits>(card: Edited, changes: Limits): Edited => {
  const changed = withLimits(card, changes);
  const { monthlyLimit } = card.contractLimits;
  const isDaily = changes.dailyPaymentLimit || changes.dailyCashLimit;
  const minimum = minimumMonthlyLimit(changed);
  if (!isDaily || !monthlyLimit || !isAbove(minimum, limitOf(card, 'monthlyLimit'))) return changed;
  return withLimits(changed, { monthlyLimit: { ...monthlyLimit, value: minimum } });
};

const editableLimits = [
  'dailyPaymentLimit',
  'dailyCashLimit',
  'monthlyLimit',
  'monthlyCashLimit',
  'contactlessLimit',
] as const;

/** The card as it is compared, signed and sent: typed limits ("1 500,50") in the bank's format ("1500.5"). */
export const withParsedLimits = <Edited extends CardWithLimits>(card: Edited): Edited => {
  const parsed: Limits = {};
  for (const name of editableLimits) {
    const limit = card.contractLimits[name];
    if (limit) parsed[name] = { value: limitOf(card, name) ?? limit.value, currency: limit.currency };
  }
  return withLimits(card, parsed);
};
