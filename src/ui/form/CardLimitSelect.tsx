// A whole amount that can be typed or set on a ruler. The caller owns it, and checks its range.
import type { Ref } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';
import { formatMoney } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import { toWholeAmount } from '@/core/money/typedAmount';
import { testID } from '@/core/testID';
import { Paper } from '@/ui/layout/Paper';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { MIN_TOUCH_SIZE } from '@/ui/theme/touchArea';
import { forInput, Typography } from '@/ui/theme/typography';
import { WithFieldError } from './FieldError';
import { ReplaceableInput } from './ReplaceableInput';
import { RulerSlider } from './RulerSlider';
import { useAmountText } from './useAmountText';

/**
 * `value` is the single state behind both controls: typing and sliding end in the same `onChange`,
 * and both displays are derived from it again.
 */
interface Props {
  label: string;
  /** Shows the label to screen readers only. */
  hideLabel?: boolean;
  /** The placeholder. */
  isNotSelectedLabel: string;
  /** As typed, or in the bank's format; empty when no amount is chosen. `toWholeAmount` reads it. */
  value: string;
  /**
   * The two bounds set the ruler's ends and the labels below it. A typed amount isn't clamped to
   * them here.
   */
  minValue: number;
  maxValue: number;
  step?: number;
  error?: string | false;
  /**
   * Gets text from the ruler too: sliding to 1500 passes "1500".
   */
  onChange: (value: string) => void;
  automationId?: string;
  ref?: Ref<TextInputInstance>;
}

/**
 * Formats the ruler's spoken value and its two end labels alike, so they can't drift apart.
 */
const withCurrency = (value: number) => formatMoney({ value, currency: systemCurrency });

export const CardLimitSelect = ({
  label,
  hideLabel = false,
  isNotSelectedLabel,
  value,
  minValue,
  maxValue,
  step = 100,
  error,
  onChange,
  automationId,
  ref,
}: Props) => {
  const { textIconInteractive, errorStatusText, textFormPlaceholder } = useTheme().colorThemeTokens;
  // The field shows `text`, not `value` itself, and has to pass typing and blur through `change`
  // and `leave` for the hook to follow what happens. `hasNoCents` goes with the whole amount read
  // below.
  const { text, change, leave, mistake } = useAmountText({
    value,
    onChange,
    currency: systemCurrency,
    hasNoCents: true,
  });
  // The ruler needs a number, whichever form the text in `value` has.
  const amount = Number(toWholeAmount(value));
  // The hook's own complaint about the text comes first. The caller's error gets through only
  // while `mistake` is null or undefined. Besides the message, this decides the colour of the
  // amount and its placeholder.
  const message = mistake ?? error;
  // An end label shows when the amount is within a tenth of the range from that end. With 0 to
  // 5000 the limit is 500: at 400 the lower label shows (400 < 500) and the upper one doesn't
  // (4600). An amount beyond an end gives a negative distance, so that end's label stays. With
  // nothing chosen, both show.
  const isNear = (distance: number) => value === '' || distance < (maxValue - minValue) / 10;

  return (
    <View>
      <WithFieldError error={message}>
        <Paper style={styles.card}>
          {hideLabel ? null : <Text variant="P14Bold">{label}</Text>}
          <ReplaceableInput
            ref={ref}
            aria-label={label}
            value={text}
            onChangeText={change}
            onBlur={leave}
            placeholder={isNotSelectedLabel}
            placeholderTextColor={message ? errorStatusText : textFormPlaceholder}
            keyboardType="numeric"
            returnKeyType="done"
            maxFontSizeMultiplier={1}
            style={[
              styles.input,
              value === '' && styles.empty,
              { color: message ? errorStatusText : textIconInteractive },
            ]}
            {...testID(automationId)}
          />
          <RulerSlider
            label={label}
            value={amount}
            valueText={withCurrency(amount)}
            min={minValue}
            max={maxValue}
            step={step}
            onChange={(slid) => onChange(String(slid))}
          />
          <View style={styles.range}>
            <Text variant="P12" tone="secondary">
              {isNear(amount - minValue) ? withCurrency(minValue) : ''}
            </Text>
            <Text variant="P12" tone="secondary">
              {isNear(maxValue - amount) ? withCurrency(maxValue) : ''}
            </Text>
          </View>
        </Paper>
      </WithFieldError>
    </View>
  );
};

/**
 * `empty` comes after `input` in the style list, so the placeholder gets the smaller type. `range`
 * has a fixed height because both its labels are blank in the middle of the ruler, and the card
 * would otherwise change height while somebody slides. A blank label is still rendered, which
 * keeps the other one at its own end under `space-between`.
 */
const styles = StyleSheet.create({
  card: { padding: Sizing.spacer.base, paddingBottom: Sizing.spacer.medium },
  input: {
    ...forInput(Typography.paragraphText.P26Bold),
    minHeight: MIN_TOUCH_SIZE,
    marginTop: Sizing.spacer.macro,
    padding: 0,
    // The caret shows the focus.
    outlineWidth: 0,
    outlineStyle: 'solid',
    textAlign: 'center',
  },
  empty: forInput(Typography.paragraphText.P18),
  range: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    height: Typography.paragraphText.P12.lineHeight,
  },
});
