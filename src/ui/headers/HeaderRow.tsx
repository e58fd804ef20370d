// The header of a step inside a modal or a sheet: a centred title with left and right slots.
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { testID } from '@/core/testID';
import { titleRef } from '@/platform/focus';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { Pressable } from '@/ui/buttons/Pressable';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { MIN_TOUCH_SIZE } from '@/ui/theme/touchArea';

/**
 * All parts are optional. An empty title leaves out the whole title layer, and the row then holds
 * only the left content.
 */
interface HeaderRowProps {
  leftContent?: ReactNode;
  title?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/**
 * The title lies in a layer over the whole row, so it is centred on the row however wide the left
 * content is. The layer comes before the left content, which is therefore drawn on top of it. Only
 * a text gets the heading role, titleRef and the automation id; an element passed as title has to
 * bring its own.
 */
export const HeaderRow = ({ leftContent, title, style }: HeaderRowProps) => {
  return (
    <View style={[styles.row, style]} {...testID(AutomationIds.subScreen.screen)}>
      {title ? (
        <View style={styles.titleLayer}>
          {typeof title === 'string' ? (
            <Text
              ref={titleRef}
              role="heading"
              variant="P18Bold"
              align="center"
              style={styles.title}
              {...testID(AutomationIds.subScreen.title)}
            >
              {title}
            </Text>
          ) : (
            title
          )}
        </View>
      ) : null}
      {leftContent}
    </View>
  );
};

interface HeaderIconButtonProps {
  /** The accessible name. */
  label: string;
  onPress: () => void;
  children: ReactNode;
  disabled?: boolean;
  automationId?: string;
}

/**
 * The label is required because the child is often an icon, which Icon hides from screen readers.
 * The disabled style comes last, so its opacity of 0.4 wins over the 0.5 of a press.
 */
export const HeaderIconButton = ({
  label,
  onPress,
  children,
  disabled = false,
  automationId,
}: HeaderIconButtonProps) => (
  <Pressable
    role="button"
    aria-label={label}
    disabled={disabled}
    onPress={onPress}
    style={({ pressed }) => [styles.button, pressed && styles.pressed, disabled && styles.disabled]}
    {...testID(automationId)}
  >
    {children}
  </Pressable>
);

/**
 * `box-none` lets touches pass through the title layer to what lies beneath, while its children
 * can still be touched. The side padding keeps a long title clear of a button of the minimum size
 * at either end. Two title lines take 42 points.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  titleLayer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: MIN_TOUCH_SIZE + Sizing.spacer.small,
    pointerEvents: 'box-none',
  },
  /** Two lines fit the row. */
  title: { lineHeight: 21 },
  button: {
    minWidth: MIN_TOUCH_SIZE,
    minHeight: MIN_TOUCH_SIZE,
    padding: Sizing.spacer.small,
    alignItems: 'center',
    justifyContent: 'center',
  },
  pressed: { opacity: 0.5 },
  disabled: { opacity: 0.4 },
});
