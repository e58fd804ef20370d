import { useRef, useState } from 'react';
import { type Amount, formatAmountForUser, isPositiveAmount } from '@/core/money/amount';
import { AmountField } from '@/ui/form/AmountField';
import { readTypedLimit } from './editorRules';

interface Props {
  label: string;
  amount: Amount;
  /** Called with the amount in the bank's format at every keystroke, and once more on leaving a changed field. */
  onChange: (value: string, isTyping: boolean) => void;
  error?: string;
  hint?: string;
  automationId?: string;
}

export const LimitField = ({ label, amount, onChange, error, hint, automationId }: Props) => {
  const [typed, setTyped] = useState<string>();
  const hasTyped = useRef(false);
  const shown = typed ?? formatAmountForUser(amount.value);

  const onType = (text: string) => {
    const limit = text === shown ? undefined : readTypedLimit(text);
    if (!limit) return;
    hasTyped.current = true;
    setTyped(limit.text);
    onChange(limit.value, true);
  };

  // "0,00" would have to be deleted before anything could be typed.
  const onFocus = () => setTyped(isPositiveAmount(amount.value) ? undefined : '');

  const onBlur = () => {
    if (hasTyped.current) onChange(amount.value, false);
    hasTyped.current = false;
    setTyped(undefined);
  };

  return (
    <AmountField
      label={label}
      wrapsLabel
      value={shown}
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
