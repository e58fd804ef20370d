import { type Ref, useRef, useState } from 'react';
import { type Amount, isPositive } from '@/core/money/amount';
import { AmountField } from '@/ui/form/AmountField';
import type { FormInputHandle } from '@/ui/form/FormInput';
import { readTypedLimit } from './editorRules';

interface Props {
  label: string;
  amount: Amount;
  /** Called with `readTypedLimit` at every keystroke, and once more on leaving a changed field. */
  onChange: (value: string, isTyping: boolean) => void;
  error?: string;
  hint?: string;
  automationId?: string;
  ref: Ref<FormInputHandle>;
}

export const LimitField = ({ label, amount, onChange, error, hint, automationId, ref }: Props) => {
  const [typed, setTyped] = useState<string>();
  const hasTyped = useRef(false);
  const isMistyped = amount.value === '';

  const onType = (text: string) => {
    hasTyped.current = true;
    setTyped(text);
    onChange(readTypedLimit(text), true);
  };

  // "0,00" would have to be deleted before anything could be typed.
  const onFocus = () => {
    if (!isMistyped && !isPositive(amount)) setTyped('');
  };

  const onBlur = () => {
    if (hasTyped.current) onChange(amount.value, false);
    hasTyped.current = false;
    if (!isMistyped) setTyped(undefined);
  };

  return (
    <AmountField
      ref={ref}
      label={label}
      wrapsLabel
      value={typed ?? amount.value}
      onChange={onType}
      onFocus={onFocus}
      onBlur={onBlur}
      onDarkBackground={false}
      currency={amount.currency}
      error={error}
      keepsHelperText
      helperText={hint}
      automationId={automationId}
    />
  );
};
