/*
 * Lays out a card as one row: an optional icon, a column of texts that takes the free width, then
 * the caller's content and an optional arrow. It keeps no state and handles no press, so the arrow
 * is just a sign and the pressing is up to what is around the row. Parts that are not given take
 * no room.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { testID } from '@/core/testID';
import { CustomLoader } from '@/ui/feedback/CustomLoader';
import { RightArrowIcon } from '@/ui/icons/RightArrowIcon';
import { Paper } from '@/ui/layout/Paper';
import { SmallBubble, SmallBubbleWithStars } from '@/ui/shapes/Bubble';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';

interface Props {
  /**
   * Without one the row gets a fixed height of 64, which longer texts don't stretch. A `height` in
   * `style` overrides it.
   */
  icon?: ReactNode;
  /** False for an icon with a shape of its own. */
  hasBubble?: boolean;
  /**
   * Like the colour, it goes to the bubble and does nothing when `hasBubble` is false.
   */
  bubbleDiameter?: number;
  bubbleColor?: string;
  /**
   * Puts the icon in the bubble with stars; without an icon or a bubble it changes nothing.
   */
  isNew?: boolean;
  title: string;
  titleStyle?: StyleProp<TextStyle>;
  numberOfTitleLines?: number;
  /**
   * An empty text counts as missing, here and in `extraDetails`, so no blank line is left.
   */
  details?: string;
  extraDetails?: string;
  right?: ReactNode;
  /** The row opens something. */
  hasArrow?: boolean;
  /** Shows a loader in place of the arrow. */
  loading?: boolean;
  style?: StyleProp<ViewStyle>;
  automationId?: string;
  titleAutomationId?: string;
  extraDetailsAutomationId?: string;
}

/** A card with an icon in a bubble, a title with details, and content on the right. */
export const IconRow = ({
  icon,
  hasBubble = true,
  bubbleDiameter,
  bubbleColor,
  isNew = false,
  title,
  titleStyle,
  numberOfTitleLines,
  details,
  extraDetails,
  right,
  hasArrow = false,
  loading = false,
  style,
  automationId,
  titleAutomationId,
  extraDetailsAutomationId,
}: Props) => {
  // The two bubbles are different components, so a change of `isNew` mounts the icon anew.
  const IconBubble = isNew ? SmallBubbleWithStars : SmallBubble;
  return (
    <Paper automationId={automationId} style={[styles.row, !icon && styles.withoutIcon, style]}>
      {icon ? (
        <View style={styles.icon}>
          {hasBubble ? (
            <IconBubble diameter={bubbleDiameter} color={bubbleColor}>
              {icon}
            </IconBubble>
          ) : (
            icon
          )}
        </View>
      ) : null}
      <View style={styles.texts}>
        <Text
          numberOfLines={numberOfTitleLines}
          variant="P16Bold"
          style={titleStyle}
          {...testID(titleAutomationId)}
        >
          {title}
        </Text>
        {details ? (
          <Text variant="P12" tone="secondary">
            {details}
          </Text>
        ) : null}
        {extraDetails ? (
          <Text variant="P12" tone="secondary" {...testID(extraDetailsAutomationId)}>
            {extraDetails}
          </Text>
        ) : null}
      </View>
      {right}
      {hasArrow && (loading ? <CustomLoader style={styles.loader} /> : <RightArrowIcon />)}
    </Paper>
  );
};

/**
 * The transparent border already takes its point of width, so a `style` that colours it doesn't
 * shift the content.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: Sizing.spacer.medium,
    paddingHorizontal: 13,
    borderWidth: 1,
    borderColor: 'transparent',
  },
  withoutIcon: { height: 64 },
  icon: { flexGrow: 0, flexShrink: 0, paddingRight: Sizing.spacer.medium },
  texts: { flex: 1, paddingRight: Sizing.spacer.small },
  loader: { width: 46, height: 46 },
});
