// A card's limits: their allowed ranges, what is left of them, and the check of a requested change.
import type { InputAmount, InputMaybe, ModifyCard } from '../../schema.generated.ts';
import { LocalizedError } from '../../server/language.ts';
import { amount, requireAmount } from '../../server/money.ts';
import { isoDate } from '../../server/values.ts';
import { type Card, type CardLimits, limitedByMonth } from './cards.ts';

/**
 * In cents, and the same for each card, unlike the limits kept on the card itself.
 */
const DAILY_CASH_IN = 100_000;
const MONTHLY_CASH_IN = 300_000;

const outOfRange = {
  et: 'Limiit ei ole lubatud vahemikus.',
  en: 'A limit is outside its allowed range.',
  ru: 'Лимит вне допустимого диапазона.',
};

const exceeded = {
  et: 'Summa ületab kaardi limiiti.',
  en: 'The amount exceeds the card’s limit.',
  ru: 'Сумма превышает лимит карты.',
};

/** Every range starts at zero. */
export const maximumLimitsOf = ({ kind, credit }: Card): Record<keyof CardLimits, number> => {
  // A card without a credit account counts as having a limit of zero. With 50_000 the month allows
  // 100_000 in all, of which 50_000 in cash.
  const creditLimit = credit?.overdraft ?? 0;
  const contactless = 5000;
  if (kind === 'DEBIT')
    return {
      dailyPayment: 1_000_000,
      dailyCash: 200_000,
      monthly: 2_000_000,
      monthlyCash: 500_000,
      contactless,
    };
  // A repayment frees the credit again, so a month's spending can exceed the credit limit.
  const byMonth = { monthly: 2 * creditLimit, monthlyCash: creditLimit, contactless };
  // An OV card has fixed daily maximums whatever its credit; a CREDIT card may use its whole month
  // in one day.
  return kind === 'OV'
    ? { ...byMonth, dailyPayment: 700_000, dailyCash: 20_000 }
    : { ...byMonth, dailyPayment: byMonth.monthly, dailyCash: byMonth.monthlyCash };
};

export const toLimitRanges = (card: Card) => {
  const maximum = maximumLimitsOf(card);
  return {
    dailyPaymentLimitMin: amount(0),
    dailyPaymentLimitMax: amount(maximum.dailyPayment),
    dailyCashLimitMin: amount(0),
    dailyCashLimitMax: amount(maximum.dailyCash),
    monthlyLimitMin: amount(0),
    monthlyLimitMax: amount(maximum.monthly),
    monthlyCashLimitMin: amount(0),
    monthlyCashLimitMax: amount(maximum.monthlyCash),
    contactlessLimitMin: amount(0),
    contactlessLimitMax: amount(maximum.contactless),
  };
};

/**
 * An undefined limit means that there is none, which must stay distinct from a limit of zero.
 */
const amountIfAny = (cents: number | undefined) => (cents === undefined ? undefined : amount(cents));

export const toContractLimits = ({ limits }: Card) => ({
  dailyPaymentLimit: amount(limits.dailyPayment),
  dailyCashLimit: amount(limits.dailyCash),
  monthlyCashLimit: amount(limits.monthlyCash),
  monthlyLimit: amountIfAny(limits.monthly),
  contactlessLimit: amount(limits.contactless),
  dailyCashInLimit: amount(DAILY_CASH_IN),
  monthlyCashInLimit: amount(MONTHLY_CASH_IN),
});

/** What the card has paid and withdrawn in a day ("YYYY-MM-DD") or a month ("YYYY-MM"). */
const spentIn = ({ number, credit, account }: Card, period: string) => {
  const spent = { paid: 0, cash: 0 };
  // A credit account comes before the current account, as when a payment is reserved. A card with
  // neither has spent nothing.
  for (const { card, time, cents, isReservation } of (credit ?? account)?.bookings ?? []) {
    // Several cards can share an account, so the bookings of the others are passed over. The
    // prefix test serves both days and months.
    if (card?.number !== number || !isoDate(time).startsWith(period)) continue;
    // A reservation holds a positive sum and a booked expense a negative one: 2500 reserved and
    // -2500 booked both count as 2500. Money coming in counts as zero, so a refund doesn't lower
    // what was spent.
    spent[card.subType.includes('CASH') ? 'cash' : 'paid'] += Math.max(isReservation ? cents : -cents, 0);
  }
  return spent;
};

/** Refuses a purchase that the card's own limits don't cover. */
export const requireWithinLimits = (card: Card, cents: number, now: number) => {
  // Without a monthly limit the comparison below is made with infinity and refuses nothing.
  const { dailyPayment, monthly = Number.POSITIVE_INFINITY } = card.limits;
  const [day, month] = [spentIn(card, isoDate(now)), spentIn(card, isoDate(now).slice(0, 7))];
  // Cash counts towards the month but not towards the day's payments. Reaching a limit exactly is
  // allowed: with a daily limit of 10_000 and 7_500 paid, 2_500 passes and 2_501 is refused.
  if (day.paid + cents > dailyPayment || month.paid + month.cash + cents > monthly)
    throw new LocalizedError(exceeded);
};

export const toUsageLimits = (card: Card, now: number) => {
  const { limits } = card;
  const day = spentIn(card, isoDate(now));
  const month = spentIn(card, isoDate(now).slice(0, 7));
  // What is left stops at zero when a limit has been lowered below what was already spent: 5_000
  // less 6_000 gives 0. An undefined limit stays undefined.
  const left = (limit: number | undefined, spent: number) => amountIfAny(limit && Math.max(limit - spent, 0));
  // With a daily payment limit of 10_000, 3_000 paid and 2_000 withdrawn, availableDailyLimit is
  // 5_000 and availableDailyPmntLimit is 7_000, since the latter leaves cash out.
  return {
    contactlessLimit: amount(limits.contactless),
    dailyLimit: amount(limits.dailyPayment),
    availableDailyLimit: left(limits.dailyPayment, day.paid + day.cash),
    monthlyLimit: amountIfAny(limits.monthly),
    availableMonthlyLimit: left(limits.monthly, month.paid + month.cash),
    dailyCashOutLimit: amount(limits.dailyCash),
    availableDailyCashOutLimit: left(limits.dailyCash, day.cash),
    monthlyCashOutLimit: amount(limits.monthlyCash),
    availableMonthlyCashOutLimit: left(limits.monthlyCash, month.cash),
    dailyPmntLimit: amount(limits.dailyPayment),
    availableDailyPmntLimit: left(limits.dailyPayment, day.paid),
    monthlyPmntLimit: amountIfAny(limits.monthly),
    availableMonthlyPmntLimit: left(limits.monthly, month.paid),
    dailyCashInLimit: amount(DAILY_CASH_IN),
    availableDailyCashInLimit: amount(DAILY_CASH_IN),
    monthlyCashInLimit: amount(MONTHLY_CASH_IN),
    availableMonthlyCashInLimit: amount(MONTHLY_CASH_IN),
    ruvoCashInFree: amount(DAILY_CASH_IN),
    availableRuvoCashInFree: amount(DAILY_CASH_IN),
  };
};

/** The settings that a modification asks for. Throws unless the card may have them. */
export const readCardSettings = (card: Card, input: ModifyCard) => {
  const maximum = maximumLimitsOf(card);
  const read = <Name extends keyof CardLimits>(
    name: Name,
    requested: InputMaybe<InputAmount> | undefined,
  ) => {
    // A limit that the request leaves out keeps its present value and isn't compared with the
    // maximum.
    if (!requested) return card.limits[name];
    const cents = requireAmount(requested);
    if (cents > maximum[name]) throw new LocalizedError(outOfRange);
    return cents;
  };
  const isDebit = card.kind === 'DEBIT';
  // An empty monthly value removes a debit card's monthly limit. For the other kinds it is read as
  // an amount like any other.
  const asked: CardLimits = {
    dailyPayment: read('dailyPayment', input.dailyPaymentLimit),
    dailyCash: read('dailyCash', input.dailyCashLimit),
    monthlyCash: read('monthlyCash', input.monthlyCashLimit),
    monthly: isDebit && input.monthlyLimit?.value === '' ? undefined : read('monthly', input.monthlyLimit),
    contactless: read('contactless', input.contactlessLimit),
  };
  // This comes before the check below, which has to judge the limits that will be returned.
  const limits = card.kind === 'CREDIT' ? limitedByMonth(asked) : asked;
  // A debit card with daily limits of 30_000 for payments and 20_000 for cash needs at least
  // 30_000 a month. On the other kinds, 25_000 of monthly cash needs 50_000.
  const leastMonthly = isDebit ? Math.max(limits.dailyPayment, limits.dailyCash) : limits.monthlyCash * 2;
  if (limits.monthly !== undefined && limits.monthly < leastMonthly) throw new LocalizedError(outOfRange);
  // Nothing is written to the card here. An explicit false is kept, because only null and
  // undefined fall back to the present setting.
  return {
    limits,
    isContactless: input.isContactless ?? card.isContactless,
    isECommerceAllowed: input.isECommerceAllowed ?? card.isECommerceAllowed,
  };
};
