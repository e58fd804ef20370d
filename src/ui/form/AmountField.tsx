import { useImperativeHandle, useRef, useState } from 'react';
import { Text } from '@/ui/text/Text';
import { FormField, type FormFieldProps } from './FormField';
import type { FormInputHandle } from './FormInput';
import { type AmountText, useAmountText } from './useAmountText';

type Props = Omit<FormFieldProps, keyof AmountText | 'keyboardType' | 'maxLength' | 'isReplaceable'> &
  AmountText & {
    /** While somebody types, "0" may become "0,50": the error comes when the field is left, or with the form's button. */
    waitsWithError?: boolean;
  };

/** A form field for an amount of money, which also says when its text isn't one. The caller checks the amount. */
export const AmountField = ({
  value,
  onChange,
  currency,
  hasNoCents = false,
  onBlur,
  error,
  waitsWithError = false,
  ref,
  ...field
}: Props) => {
  const [isTyping, setTyping] = useState(false);
  const input = useRef<FormInputHandle>(null);

  const type = (text: string) => {
    setTyping(true);
    onChange(text);
  };

  const amount = useAmountText({ value, onChange: type, currency, hasNoCents });

  const leave = () => {
    setTyping(false);
    amount.leave();
    onBlur?.();
  };

  /** The form's button leads to a field that it finds wrong. */
  const lead = () => {
    setTyping(false);
    input.current?.focus();
  };
  useImperativeHandle(ref, () => ({ focus: lead }));

  return (
    <FormField
      suffixVisible
      suffix={<Text tone="secondary">{currency}</Text>}
      {...field}
      ref={input}
      isReplaceable="always"
      keyboardType={hasNoCents ? 'number-pad' : 'decimal-pad'}
      value={amount.text}
      onChange={amount.change}
      onBlur={leave}
      error={amount.mistake ?? (!(waitsWithError && isTyping) && error)}
    />
  );
};
