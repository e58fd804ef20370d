// Parts that the application's and the offer's forms share.

import { StyleSheet } from 'react-native';
import { systemCurrency } from '@/core/money/basics';
import { useTranslation } from '@/i18n/useTranslation';
import { AmountField } from '@/ui/form/AmountField';
import type { FormFieldProps } from '@/ui/form/FormField';
import { Sizing } from '@/ui/theme/sizing';
import { type Range, toWholeEuros } from './creditTerms';

export const EuroField = (props: FormFieldProps) => (
  <AmountField keyboardType="number-pad" maxLength={20} currency={systemCurrency} {...props} />
);

export const CreditLimitField = ({ range, ...props }: FormFieldProps & { range: Range }) => {
  const { t } = useTranslation();
  const label = t('cardsView.ordering.creditLimit');
  const [min, max] = [range.min, range.max].map((limit) => toWholeEuros(String(limit)));
  return <EuroField {...props} label={label} helperText={`${label} ${min} - ${max} ${systemCurrency}.`} />;
};

export const formStyles = StyleSheet.create({ fields: { gap: Sizing.spacer.medium } });
