// The limit fields of a debit, credit or loyalty card. The parent owns the edited card.

import { StyleSheet, View } from 'react-native';
import { CardClass } from '@/core/enumerations';
import { type Amount, moneyValues } from '@/core/money/amount';
import type { Card, ContractLimit } from '@/core/store/cardRecords';
import { useTranslation } from '@/i18n/useTranslation';
import { AmountField } from '@/ui/form/AmountField';
import { useMissing } from '@/ui/form/useMissing';
import { IS_TINY, Sizing } from '@/ui/theme/sizing';
import {
  type CardWithLimits,
  explainLimitError,
  findLimitError,
  hasWholeLimits,
  type Limits,
  limitRangeOf,
  minimumMonthlyLimit,
} from './limitRules';

/**
 * `name` is the limit that is edited, `available` the key of what is left of it in `usageLimits`,
 * and `errors` the keys of `validateLimits` that belong under this field. `as const` keeps them
 * literal, so they can index the typed records.
 */
const dailyPayment = {
  name: 'dailyPaymentLimit',
  label: 'cardsView.settings.readOnlyLimits.dailyPayment',
  available: 'availableDailyPmntLimit',
  errors: ['DAILY_PAYMENT'],
  automationId: 'daily-payment-limit-field',
} as const;

const dailyCash = {
  name: 'dailyCashLimit',
  label: 'cardsView.activation.limits.cashDailyLimit',
  available: 'availableDailyCashOutLimit',
  errors: ['DAILY_CASH'],
  automationId: 'daily-cash-limit-field',
} as const;

/**
 * Edits the same `monthlyLimit` as `cardMonthly`, but under another error key: here the limit may
 * be empty and must not be below the larger daily limit. `LimitField` recognises this object by
 * identity, so a copy of it would lose the special cases.
 */
const totalMonthly = {
  name: 'monthlyLimit',
  label: 'cardsView.activation.limits.monthlyLimit',
  available: 'availableMonthlyLimit',
  errors: ['MONTHLY_LIMIT'],
  automationId: 'total-monthly-limit-field',
} as const;

/**
 * A credit card needs this limit: left empty, it is out of range, not "not assigned".
 */
const cardMonthly = {
  name: 'monthlyLimit',
  label: 'cardsView.activation.limits.cardMonthlyLimit',
  available: 'availableMonthlyLimit',
  errors: ['CARD_MONTHLY_LIMIT'],
  automationId: 'card-monthly-limit-field',
} as const;

/**
 * The order matters, since the first error found is shown. An empty cash limit breaks both rules
 * and shows the range error; 751 of a monthly 1500 breaks only the half rule.
 */
const cashMonthly = {
  name: 'monthlyCashLimit',
  label: 'cardsView.activation.limits.cashMonthlyLimit',
  available: 'availableMonthlyCashOutLimit',
  errors: ['MONTHLY_CASH', 'MONTHLY_CASH_HALF_LIMIT'],
  automationId: 'cash-monthly-limit-field',
} as const;

/**
 * The order on screen. A `name` may occur once per class, because `useMissingLimits` uses it as
 * the key.
 */
const fieldsByClass = {
  DEBIT: [dailyPayment, dailyCash, totalMonthly],
  CREDIT: [cardMonthly, cashMonthly],
  OV: [dailyPayment, dailyCash],
} as const;

/** The invalid limits. Each field says by itself what is wrong; the form's button leads to the first. */
export const useMissingLimits = (card: Card) => {
  // Asks the same `findLimitError` as `LimitField`, so the form and its fields agree on what is
  // invalid.
  const reasons = fieldsByClass[card.cardClass].map(({ name, errors }) => [
    name,
    findLimitError(card, errors) !== undefined,
  ]);
  return useMissing<ContractLimit>(Object.fromEntries(reasons));
};

interface Props {
  /** With the edits made so far. */
  card: Card;
  /**
   * Comes from the parent's call of `useMissingLimits`; each field takes its `ref` from it.
   */
  missing: ReturnType<typeof useMissingLimits>;
  /** Called with the one limit that changed; its value is the typed text. */
  updateLimit: (change: Limits) => void;
  onLeave?: () => void;
  /** Shown as the monthly limit while a daily one is typed: see `useFollowingMonthlyLimit`. */
  shownMonthlyLimit?: Amount;
}

type FieldProps = Props & { field: (typeof fieldsByClass)[Card['cardClass']][number] };

const LimitField = ({ card, missing, field, updateLimit, onLeave, shownMonthlyLimit }: FieldProps) => {
  const { t } = useTranslation();
  // The wider type lets any field's name index the limits, whatever the card's class.
  const { contractLimits }: CardWithLimits = card;
  // Replaces only what is displayed: the error below still comes from the card itself. A given
  // amount with an empty value counts too, and shows an empty field.
  const shown = (field === totalMonthly && shownMonthlyLimit) || contractLimits[field.name];
  const { value = '', currency = '' } = shown ?? {};
  const available = card.cardClass === CardClass.OV ? undefined : card.usageLimits[field.available];
  // Validates the whole card, because one limit can make another invalid: a daily cash limit of
  // 1501 makes a monthly limit of 1500 too small.
  const error = findLimitError(card, field.errors);
  // A debit card's monthly range starts at the larger daily limit: with 1000 for payments and 300
  // for cash, at 1000. For the other fields, `undefined` leaves the bank's own minimum in force.
  // Without a maximum there is no range at all.
  const range = limitRangeOf(
    card,
    field.name,
    field === totalMonthly ? minimumMonthlyLimit(card) : undefined,
  );
  const { ref } = missing.at(field.name);

  return (
    <AmountField
      ref={ref}
      label={t(field.label)}
      wrapsLabel={IS_TINY}
      value={value}
      onChange={(text) => updateLimit({ [field.name]: { value: text, currency } })}
      onBlur={onLeave}
      currency={currency}
      hasNoCents={hasWholeLimits(card)}
      bottomLabel={
        available?.value ? t('cardsView.activation.limits.currentlyFree', moneyValues(available)) : undefined
      }
      hasDismissActive
      error={explainLimitError(error, range, t)}
      helperText={
        field === totalMonthly && value === ''
          ? t('cardsView.settings.readOnlyLimits.monthlyLimitNotAssigned')
          : range && t('cardsView.activation.limits.limitOutOfRange', range)
      }
      automationId={field.automationId}
    />
  );
};

export const CardLimitsSelectContainer = (props: Props) => (
  <View style={styles.fields}>
    {fieldsByClass[props.card.cardClass].map((field) => (
      <LimitField key={field.automationId} field={field} {...props} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  fields: { gap: Sizing.spacer.macro },
});
