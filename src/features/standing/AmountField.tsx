/*
 * Shows a money input whose text is kept by the parent: edits go up through `onChange`, and
 * leaving the field sends the tidied text the same way.
 */
import { useTranslation } from '@/i18n/useTranslation';
import { FormField } from '@/ui/form/FormField';
import { Text } from '@/ui/text/Text';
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

export const AmountField = ({ label, value, currency, onChange, onSubmit, error, automationId }: Props) => {
  const { t } = useTranslation();
  // A mistyped amount takes precedence, so the caller's own `error` shows only when `isMistyped`
  // finds nothing wrong.
  const message = isMistyped(value) ? t('eBillsAndRecurringPayments.invalidAmount') : error;
  return (
    <FormField
      label={label}
      value={value}
      onChange={onChange}
      onBlur={() => onChange(tidyAmount(value))}
      onSubmit={onSubmit}
      keyboardType="decimal-pad"
      suffix={<Text tone="secondary">{currency}</Text>}
      error={message}
      automationId={automationId}
    />
  );
};
