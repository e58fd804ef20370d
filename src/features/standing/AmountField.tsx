import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { FieldError } from '@/ui/form/FieldError';
import { FormInput } from '@/ui/form/FormInput';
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
  const message = isMistyped(value) ? t('eBillsAndRecurringPayments.invalidAmount') : error;
  return (
    <View>
      <FormInput
        label={label}
        value={value}
        onChange={onChange}
        onBlur={() => onChange(tidyAmount(value))}
        onSubmit={onSubmit}
        keyboardType="decimal-pad"
        suffix={<Text tone="secondary">{currency}</Text>}
        hasErrorBorder={Boolean(message)}
        automationId={automationId}
      />
      <FieldError message={message} />
    </View>
  );
};
