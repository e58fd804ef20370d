// The amount in the large bubble, read-only or editable.
import { type Ref, useState } from 'react';
import { StyleSheet, type TextInputChangeEvent, type TextInputInstance } from 'react-native';
import { formatDecimal } from '@/core/money/amount';
import { groupTyped } from '@/core/money/typedAmount';
import { testID } from '@/core/testID';
import { useTranslation } from '@/i18n/useTranslation';
import { isCursorAtEnd } from '@/ui/form/cursor';
import { ReplaceableInput } from '@/ui/form/ReplaceableInput';
import { useAmountText } from '@/ui/form/useAmountText';
import { Text } from '@/ui/text/Text';
import { useTheme } from '@/ui/theme/theme';
import { Typography } from '@/ui/theme/typography';
import { calculateFontSizeForLargeBubble } from './amountText';

/**
 * `editable` tells the two shapes of props apart: leaving it out means read-only, while an input
 * field has to say `true`.
 */
interface ReadOnlyProps {
  editable?: false;
  amount: string | number;
  /** A sign before the amount. */
  staticPrefix?: string;
  /** Off for texts that aren't amounts. */
  shouldFormatNumber?: boolean;
}

interface EditableProps {
  editable: true;
  /** As typed, or in the bank's format. The caller shows what is wrong with it: see `useAmountMistake`. */
  amount: string;
  currency: string;
  onChange: (text: string) => void;
  /** The Enter key. */
  onSubmit?: () => void;
  ref?: Ref<TextInputInstance>;
}

/**
 * The text comes from `useAmountText` and is grouped for display only. As the field holds the
 * grouped text, what an edit reports can contain separators too, and it goes to `change` with
 * them.
 */
const AmountInput = ({ amount, currency, onChange, onSubmit, ref }: Omit<EditableProps, 'editable'>) => {
  const { t } = useTranslation();
  const { colorThemeTokens } = useTheme();
  const [isFocused, setIsFocused] = useState(false);
  const { text, change, leave } = useAmountText({ value: amount, onChange, currency });
  /** Grouping a text whose middle is typed in ("1 234") would move the cursor, and the next digit land elsewhere. */
  const [isGrouped, setGrouped] = useState(true);
  // The field's value and its font size both come from this text, so separators count when the
  // size is chosen.
  const shown = isGrouped ? groupTyped(text) : text;

  const onTyped = (event: TextInputChangeEvent) => {
    // Decided anew on every edit: one in the middle turns grouping off, and the next one that ends
    // with the cursor at the end turns it on again.
    setGrouped(isCursorAtEnd(event));
    change(event.nativeEvent.text);
  };

  // With the field left, there is no cursor to disturb, so a text that was edited in the middle
  // gets its grouping back.
  const onLeft = () => {
    setIsFocused(false);
    setGrouped(true);
    leave();
  };

  return (
    <ReplaceableInput
      ref={ref}
      value={shown}
      onChange={onTyped}
      onFocus={() => setIsFocused(true)}
      onBlur={onLeft}
      onSubmitEditing={onSubmit}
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

export const PaymentAmount = (props: ReadOnlyProps | EditableProps) => {
  // Narrows the union, so that below only the read-only props remain. The field's hooks live in
  // `AmountInput`, so this early return skips none.
  if (props.editable) return <AmountInput {...props} />;

  const { amount, staticPrefix = '', shouldFormatNumber = true } = props;
  // An empty text gets no prefix, or a lone sign would be shown. The strict comparison lets the
  // number 0 through: unformatted and with the prefix "-", 0 gives "-0", while an empty text stays
  // empty.
  const number = shouldFormatNumber ? formatDecimal(amount) : amount;
  const text = number === '' ? '' : `${staticPrefix}${number}`;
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
