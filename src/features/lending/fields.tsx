// Parts that the application's and the offer's forms share.

import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { rangeValues } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import { useTranslation } from '@/i18n/useTranslation';
import { AmountField } from '@/ui/form/AmountField';
import { Sizing } from '@/ui/theme/sizing';
import type { Range } from './creditTerms';

type EuroFieldProps = Omit<ComponentProps<typeof AmountField>, 'currency'>;

/**
 * Callers can't pass a currency, since the props type leaves it out, so the spread can't replace
 * the system currency.
 */
export const EuroField = (props: EuroFieldProps) => <AmountField currency={systemCurrency} {...props} />;

/**
 * The order of the props matters: a caller may override hasNoCents, which comes before the spread,
 * but not the label or the helper text, which come after it. The helper text repeats the label,
 * followed by the allowed range.
 */
export const CreditLimitField = ({ range, ...props }: EuroFieldProps & { range: Range }) => {
  const { t } = useTranslation();
  const label = t('cardsView.ordering.creditLimit');
  const { min, max } = rangeValues(range.min, range.max, systemCurrency);
  return <EuroField hasNoCents {...props} label={label} helperText={`${label} ${min}–${max}.`} />;
};

export const formStyles = StyleSheet.create({ fields: { gap: Sizing.spacer.medium } });
