// One row of a details list: the label on the left, the value on the right.

import ChevronDownIcon from 'lucide-react-native/icons/chevron-down';
import ChevronUpIcon from 'lucide-react-native/icons/chevron-up';
import { type ReactNode, useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { testID } from '@/core/testID';
import { Icon } from '@/ui/icons/Icon';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import type { Tone } from '@/ui/theme/tones';

interface Props {
  label: string;
  value: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Rendered before the value. */
  icon?: ReactNode;
  noIconPadding?: boolean;
  /** The maximum number of lines of a value that isn't collapsible. */
  lines?: number;
  /** The value starts on one line, and a press shows up to ten. */
  isCollapsable?: boolean;
  labelStyle?: StyleProp<TextStyle>;
  valueStyle?: StyleProp<TextStyle>;
  valueTone?: Tone;
  /** A smaller line under the value. */
  valueDetail?: string;
  automationId?: string;
  valueAutomationId?: string;
}

const EXPANDED_LINES = 10;

/** An account number, for example: it moves under its label rather than break in the middle. */
const isLongWord = (value: ReactNode) => typeof value === 'string' && /^\S{18,}$/.test(value);

export const LabelValue = ({
  label,
  value,
  style,
  icon,
  noIconPadding = false,
  lines = 5,
  isCollapsable = false,
  labelStyle,
  valueStyle,
  valueTone,
  valueDetail,
  automationId,
  valueAutomationId,
}: Props) => {
  const [isExpanded, setIsExpanded] = useState(false);
  const isCollapsed = isCollapsable && !isExpanded;
  const wraps = !isCollapsable && isLongWord(value);
  const openLines = isCollapsable ? EXPANDED_LINES : lines;

  const content = (
    <>
      <View style={styles.valueTexts}>
        {typeof value === 'string' ? (
          <Text
            numberOfLines={isCollapsed ? 1 : openLines}
            variant="L14Bold"
            tone={valueTone}
            align="right"
            style={[
              styles.valueText,
              noIconPadding && styles.noPadding,
              isCollapsable && styles.collapsable,
              isCollapsed && styles.collapsed,
              valueStyle,
            ]}
            {...testID(valueAutomationId)}
          >
            {value}
          </Text>
        ) : (
          value
        )}
        {valueDetail ? (
          <Text variant="L12Tight" tone="secondary" align="right" style={styles.valueDetail}>
            {valueDetail}
          </Text>
        ) : null}
      </View>
      {isCollapsable ? (
        <View style={styles.arrow}>
          <Icon icon={isExpanded ? ChevronUpIcon : ChevronDownIcon} size={15} />
        </View>
      ) : null}
    </>
  );

  return (
    <View style={[styles.row, wraps && styles.wrapping, style]}>
      <Text
        numberOfLines={4}
        variant="L14"
        style={[
          styles.label,
          wraps && styles.wholeLabel,
          Boolean(valueDetail) && styles.labelAtTop,
          labelStyle,
        ]}
        {...testID(automationId)}
      >
        {label}
      </Text>
      <View style={[styles.value, wraps && styles.unbroken]}>
        {icon ? <View style={!noIconPadding && styles.icon}>{icon}</View> : null}
        {isCollapsable ? (
          <Pressable
            role="button"
            aria-expanded={isExpanded}
            onPress={() => setIsExpanded(!isExpanded)}
            style={[styles.content, styles.touchArea]}
          >
            {content}
          </Pressable>
        ) : (
          <View style={styles.content}>{content}</View>
        )}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: Sizing.spacer.medium,
  },
  label: { flexGrow: 1, flexShrink: 1, flexBasis: 0, paddingRight: Sizing.spacer.small },
  wrapping: { flexWrap: 'wrap' },
  wholeLabel: { flexBasis: 'auto' },
  unbroken: { maxWidth: '100%', marginLeft: 'auto' },
  labelAtTop: { alignSelf: 'flex-start' },
  value: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, maxWidth: '70%' },
  icon: { marginRight: Sizing.spacer.small },
  content: {
    flexDirection: 'row',
    alignItems: 'center',
    flexShrink: 1,
    marginLeft: Sizing.spacer.small,
  },
  touchArea: { paddingVertical: 11, marginVertical: -11 },
  valueTexts: { flexShrink: 1, alignItems: 'flex-end' },
  valueText: { paddingLeft: Sizing.spacer.medium },
  noPadding: { paddingLeft: 0 },
  collapsable: { maxWidth: '100%' },
  collapsed: { textAlign: 'left' },
  valueDetail: { marginTop: Sizing.spacer.small, paddingLeft: Sizing.spacer.medium },
  arrow: { marginLeft: Sizing.spacer.extraSmall },
});
