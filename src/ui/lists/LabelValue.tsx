import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { toOneLine } from '@/core/oneLine';
import { testID } from '@/core/testID';
import { Text } from '@/ui/text/Text';
import { IS_TINY, Sizing } from '@/ui/theme/sizing';
import type { Tone } from '@/ui/theme/tones';

interface Props {
  label: string;
  value: ReactNode;
  valueTone?: Tone;
  /** Rendered right after the label, such as a button that explains it. */
  labelIcon?: ReactNode;
  /** Rendered before the value. */
  icon?: ReactNode;
  /** Whether the value moves under a label that it leaves no room for. By default, one with a long word does. */
  wraps?: boolean;
  /** A smaller line under the value. */
  valueDetail?: string;
  style?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
  valueStyle?: StyleProp<TextStyle>;
  automationId?: string;
  valueAutomationId?: string;
}

/** An account number, for example: it moves under its label rather than break in the middle. */
const hasLongWord = (value: ReactNode) => typeof value === 'string' && /[A-Z\d]{15,}|\S{18,}/.test(value);

/** One row of `Facts`: the label on the left, the whole value on the right. */
export const LabelValue = ({
  label,
  value,
  valueTone,
  labelIcon,
  icon,
  wraps = IS_TINY || hasLongWord(value),
  valueDetail,
  style,
  labelStyle,
  valueStyle,
  automationId,
  valueAutomationId,
}: Props) => (
  <View style={[styles.row, wraps && styles.wrapping, style]}>
    <View style={[styles.label, wraps && styles.wholeLabel, Boolean(valueDetail) && styles.labelAtTop]}>
      <Text variant="L14" style={[styles.labelText, labelStyle]} {...testID(automationId)}>
        {toOneLine(label)}
      </Text>
      {labelIcon}
    </View>
    <View style={[styles.value, wraps && styles.unbroken]}>
      {icon}
      <View style={styles.valueTexts}>
        {typeof value === 'string' ? (
          <Text
            variant="L14Bold"
            tone={valueTone}
            align="right"
            style={[styles.wholeValue, valueStyle]}
            {...testID(valueAutomationId)}
          >
            {toOneLine(value)}
          </Text>
        ) : (
          value
        )}
        {valueDetail ? (
          <Text variant="L12Tight" tone="secondary" align="right">
            {valueDetail}
          </Text>
        ) : null}
      </View>
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: Sizing.spacer.small,
    paddingVertical: Sizing.spacer.medium,
  },
  label: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizing.spacer.small,
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: 0,
    // A browser would otherwise make it narrower than its longest word.
    minWidth: 'auto',
  },
  labelText: { flexShrink: 1 },
  wrapping: { flexWrap: 'wrap' },
  wholeLabel: { flexBasis: 'auto' },
  labelAtTop: { alignSelf: 'flex-start' },
  value: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizing.spacer.small,
    flexShrink: 1,
    maxWidth: '70%',
  },
  unbroken: { maxWidth: '100%', marginLeft: 'auto' },
  // A word that is longer than the row breaks.
  wholeValue: { maxWidth: '100%' },
  valueTexts: { flexShrink: 1, alignItems: 'flex-end', gap: Sizing.spacer.small },
});
