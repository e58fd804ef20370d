import { useRef, useState } from 'react';
import { View } from 'react-native';
import { type Amount, formatAmountForUser, isPositiveAmount } from '@/core/money/amount';
import { FieldError } from '@/ui/form/FieldError';
import { FormInput } from '@/ui/form/FormInput';
import { Text } from '@/ui/text/Text';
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
    <View>
      <FormInput
        label={label}
        wrapsLabel
        value={shown}
        onChange={onType}
        onFocus={onFocus}
        onBlur={onBlur}
        keyboardType="decimal-pad"
        onDarkBackground={false}
        suffix={<Text tone="secondary">{amount.currency}</Text>}
        hasErrorBorder={Boolean(error)}
        helperText={hint}
        automationId={automationId}
      />
      <FieldError message={error} />
    </View>
  );
};
