import { useState } from 'react';
import { parseAmount } from '@/core/money/decimal';
import { tidyAmount, withoutCurrency } from '@/core/money/typedAmount';
import { useTranslation } from '@/i18n/useTranslation';

/** Says what is wrong with a typed amount. An empty one is fine here, and so is a comma that awaits its cents. */
export const useAmountMistake = () => {
  const { t } = useTranslation();
  return (text: string, { hasNoCents = false } = {}) => {
    if (text.trim() === '' || (!hasNoCents && /^[.,]$/.test(text))) return undefined;
    const amount = parseAmount(text);
    if (hasNoCents) return amount?.includes('.') === false ? undefined : t('typedAmount.notWhole');
    return amount === undefined ? t('typedAmount.invalid') : undefined;
  };
};

export interface AmountText {
  /** As typed, or in the bank's format. `parseAmount` reads it. */
  value: string;
  onChange: (text: string) => void;
  currency: string;
  /** Cents are a mistake. */
  hasNoCents?: boolean;
}

/** The text of an amount field: as typed while somebody types, and in the display format otherwise. */
export const useAmountText = ({ value, onChange, currency, hasNoCents }: AmountText) => {
  const getMistake = useAmountMistake();
  const [typed, setTyped] = useState<string>();
  const text = value === typed ? typed : tidyAmount(value, { hasNoCents });

  const change = (next: string) => {
    const amount = withoutCurrency(next, currency);
    setTyped(amount);
    onChange(amount);
  };

  return { text, change, leave: () => setTyped(undefined), mistake: getMistake(value, { hasNoCents }) };
};
