/*
 * An amount field that shows the user's own text while it is being typed and the record's value
 * otherwise. Every keystroke is read and reported upwards, and leaving the field reports the
 * stored value once more as final.
 */
import { type Ref, useState } from 'react';
import type { Amount } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import { AmountField } from '@/ui/form/AmountField';
import type { FormInputHandle } from '@/ui/form/FormInput';
import { useOnceRendered } from '@/ui/form/useOnceRendered';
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
  // Undefined means that nothing has been typed, and the field shows `amount.value`. An emptied
  // field holds an empty string, which `??` lets through, so the old amount doesn't come back
  // while the user is typing.
  const [typed, setTyped] = useState<string>();

  const onType = (text: string) => {
    setTyped(text);
    onChange(readTypedLimit(text), true);
  };

  const onBlur = useOnceRendered(() => {
    if (typed === undefined) return;
    // The value sent is the record's, already read from the last keystroke, with `isTyping` now
    // false. If that value is empty, the typed text stays in the field, so the user can see and
    // correct it.
    onChange(amount.value, false);
    // The record doesn't keep a mistyped text.
    if (amount.value !== '') setTyped(undefined);
  });

  return (
    <AmountField
      ref={ref}
      label={label}
      wrapsLabel
      value={typed ?? amount.value}
      onChange={onType}
      onBlur={onBlur}
      onDarkBackground={false}
      currency={amount.currency || systemCurrency}
      error={error}
      keepsHelperText
      helperText={hint}
      automationId={automationId}
    />
  );
};
