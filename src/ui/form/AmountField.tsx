import { Text } from '@/ui/text/Text';
import { FormField, type FormFieldProps } from './FormField';
import { type AmountText, useAmountText } from './useAmountText';

type Props = Omit<FormFieldProps, keyof AmountText | 'keyboardType' | 'maxLength' | 'isReplaceable'> &
  AmountText;

/** A form field for an amount of money, which also says when its text isn't one. The caller checks the amount. */
export const AmountField = ({
  value,
  onChange,
  currency,
  hasNoCents = false,
  onBlur,
  error,
  ...field
}: Props) => {
  const amount = useAmountText({ value, onChange, currency, hasNoCents });

  const leave = () => {
    amount.leave();
    onBlur?.();
  };

  return (
    <FormField
      suffixVisible
      suffix={<Text tone="secondary">{currency}</Text>}
      {...field}
      isReplaceable
      keyboardType={hasNoCents ? 'number-pad' : 'decimal-pad'}
      value={amount.text}
      onChange={amount.change}
      onBlur={leave}
      error={amount.mistake ?? error}
    />
  );
};
