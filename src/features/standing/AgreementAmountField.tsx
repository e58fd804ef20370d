/*
 * Wraps the amount field for agreement forms, with the text held by the parent: `onChange` gets
 * the raw text during typing and the tidied text on leaving the field.
 */
import { useTranslation } from '@/i18n/useTranslation';
import { AmountField } from '@/ui/form/AmountField';
import { isMistyped, tidyAmount } from './typedAmount';

interface Props {
  label: string;
  value: string;
  currency: string;
  onChange: (text: string) => void;
  onSubmit: () => void;
  error?: string | false;
  automationId: string;
}

export const AgreementAmountField = ({
  label,
  value,
  currency,
  onChange,
  onSubmit,
  error,
  automationId,
}: Props) => {
  const { t } = useTranslation();
  // A mistyped amount hides the caller's `error`, which shows only when `isMistyped` finds nothing
  // wrong.
  const message = isMistyped(value) ? t('eBillsAndRecurringPayments.invalidAmount') : error;
  return (
    <AmountField
      label={label}
      value={value}
      onChange={onChange}
      onBlur={() => onChange(tidyAmount(value))}
      onSubmit={onSubmit}
      currency={currency}
      error={message}
      automationId={automationId}
    />
  );
};
