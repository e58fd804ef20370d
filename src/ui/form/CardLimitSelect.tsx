// A whole amount that can be typed or set on a ruler. The caller owns and validates it.
import { StyleSheet, TextInput, View } from 'react-native';
import { formatNumberToSpecifiedDecimal, parseWithDefault } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import { testID } from '@/core/testID';
import { Paper } from '@/ui/layout/Paper';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { MIN_TOUCH_SIZE } from '@/ui/theme/touchArea';
import { forInput, Typography } from '@/ui/theme/typography';
import { RulerSlider } from './RulerSlider';

interface Props {
  label: string;
  /** Shows the label to screen readers only. */
  hideLabel?: boolean;
  labelDetails?: string;
  /** The placeholder. */
  isNotSelectedLabel: string;
  /** Whole-number text; empty when no amount is chosen. */
  value: string;
  minValue: number;
  maxValue: number;
  step?: number;
  hasError?: boolean;
  onChange: (value: string) => void;
  automationId?: string;
}

const withCurrency = (amount: number) =>
  `${formatNumberToSpecifiedDecimal(amount, 0, true)} ${systemCurrency}`;

export const CardLimitSelect = ({
  label,
  hideLabel = false,
  labelDetails,
  isNotSelectedLabel,
  value,
  minValue,
  maxValue,
  step = 100,
  hasError = false,
  onChange,
  automationId,
}: Props) => {
  const { textIconInteractive, errorStatusText, textFormPlaceholder } = useTheme().colorThemeTokens;
  const amount = parseWithDefault(value);
  const isNear = (distance: number) => value === '' || distance < (maxValue - minValue) / 10;

  return (
    <Paper style={styles.card}>
      {hideLabel ? null : <Text variant="P14Bold">{label}</Text>}
      {labelDetails ? (
        <Text variant="P12" tone="secondary">
          {labelDetails}
        </Text>
      ) : null}
      <TextInput
        aria-label={label}
        value={value}
        onChangeText={(text) => onChange(formatNumberToSpecifiedDecimal(text, 0))}
        placeholder={isNotSelectedLabel}
        placeholderTextColor={hasError ? errorStatusText : textFormPlaceholder}
        keyboardType="numeric"
        returnKeyType="done"
        maxLength={String(maxValue).length}
        maxFontSizeMultiplier={1}
        style={[
          styles.input,
          value === '' && styles.empty,
          { color: hasError ? errorStatusText : textIconInteractive },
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
  );
};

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
