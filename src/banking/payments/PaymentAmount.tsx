// The amount in the large bubble, read-only or editable.
import { useState } from 'react';
import { StyleSheet, TextInput } from 'react-native';
import { formatNumberToSpecifiedDecimal } from '@/core/money/amount';
import { testID } from '@/core/testID';
import { useTranslation } from '@/i18n/useTranslation';
import { Text } from '@/ui/text/Text';
import { useTheme } from '@/ui/theme/theme';
import { Typography } from '@/ui/theme/typography';
import { calculateFontSizeForLargeBubble, LONGEST_AMOUNT, showTypedAmount } from './amountText';

interface Props {
  /** An editable field reads it once: change the `key` to replace its text. */
  initialAmount: string | number;
  editable?: boolean;
  onAmountChange?: (amount: string) => void;
  /** Receives the amount as it was typed. */
  onAmountFieldBlur?: (amount: string) => void;
  /** The Enter key. */
  onSubmit?: () => void;
  /** A sign before a read-only amount. */
  staticPrefix?: string;
  /** Off for texts that aren't amounts. */
  shouldFormatNumber?: boolean;
}

const AmountInput = ({
  initialAmount,
  onAmountChange,
  onAmountFieldBlur,
  onSubmit,
  shouldFormatNumber,
}: Props) => {
  const { t } = useTranslation();
  const { colorThemeTokens } = useTheme();
  const [text, setText] = useState(String(initialAmount));
  const [isFocused, setIsFocused] = useState(false);
  const shown = shouldFormatNumber ? showTypedAmount(text) : text;

  const onTyped = (typed: string) => {
    const amount = shouldFormatNumber ? showTypedAmount(typed) : typed;
    setText(amount);
    onAmountChange?.(amount);
  };

  const onEditingEnded = () => {
    setIsFocused(false);
    const amount = formatNumberToSpecifiedDecimal(text, 2);
    setText(amount);
    onAmountChange?.(amount);
    onAmountFieldBlur?.(text);
  };

  return (
    <TextInput
      value={shown}
      onChangeText={onTyped}
      onFocus={() => setIsFocused(true)}
      onBlur={onEditingEnded}
      onSubmitEditing={onSubmit}
      maxLength={LONGEST_AMOUNT}
      placeholder={isFocused ? '' : t('paymentForm.paymentAmount')}
      placeholderTextColor={colorThemeTokens.textFormPlaceholder}
      inputMode="decimal"
      returnKeyType="done"
      allowFontScaling={false}
      style={[
        styles.amount,
        styles.field,
        { color: colorThemeTokens.textIconPrimary, fontSize: calculateFontSizeForLargeBubble(shown) },
      ]}
      {...testID('sum')}
      aria-label={t('paymentForm.paymentAmount')}
    />
  );
};

export const PaymentAmount = ({ editable = false, shouldFormatNumber = true, ...props }: Props) => {
  if (editable) return <AmountInput {...props} shouldFormatNumber={shouldFormatNumber} />;

  const { initialAmount, staticPrefix = '' } = props;
  const amount = shouldFormatNumber ? formatNumberToSpecifiedDecimal(initialAmount, 2, true) : initialAmount;
  const text = amount === '' ? '' : `${staticPrefix}${amount}`;
  return (
    <Text
      numberOfLines={1}
      allowFontScaling={false}
      testID="sum"
      variant="h2"
      style={[styles.amount, { fontSize: calculateFontSizeForLargeBubble(text) }]}
    >
      {text}
    </Text>
  );
};

const styles = StyleSheet.create({
  amount: { ...Typography.heading.h2, textAlign: 'center', maxWidth: '100%' },
  field: { width: '88%', minHeight: 66, padding: 0, outlineWidth: 0, outlineStyle: 'solid' },
});
