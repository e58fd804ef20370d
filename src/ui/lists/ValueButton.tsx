/*
 * Shows a value and an icon as one button, or a loader in place of both. While loading there is no
 * button at all, so nothing can be pressed twice. The accessible name joins the action and the
 * value as `action: value`, with the value passed through `toShownText`, while the visible text
 * gets the raw value.
 */
import { StyleSheet } from 'react-native';
import { Pressable } from '@/ui/buttons/Pressable';
import { CustomLoader } from '@/ui/feedback/CustomLoader';
import { Icon, type IconSource } from '@/ui/icons/Icon';
import { toShownText } from '@/ui/text/shownText';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { MIN_TOUCH_SIZE } from '@/ui/theme/touchArea';

interface Props {
  value: string;
  icon: IconSource;
  /** What a press does. */
  action: string;
  loading?: boolean;
  onPress: () => void;
}

/** A fact's value that can be changed or copied. */
export const ValueButton = ({ value, icon, action, loading = false, onPress }: Props) =>
  loading ? (
    <CustomLoader style={styles.loader} />
  ) : (
    <Pressable
      role="button"
      // As it is shown: whoever speaks to their phone reads it there.
      aria-label={`${action}: ${toShownText(value)}`}
      onPress={onPress}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <Text variant="L14Bold" align="right" style={styles.value}>
        {value}
      </Text>
      <Icon icon={icon} size={20} />
    </Pressable>
  );

/**
 * The negative margin lets the button keep its minimum touch height while taking 20 points less in
 * the layout, so it doesn't stretch the line it stands in.
 */
const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizing.spacer.small,
    minHeight: MIN_TOUCH_SIZE,
    marginVertical: -10,
  },
  value: { flexShrink: 1 },
  pressed: { opacity: 0.5 },
  loader: { width: 32, height: 32 },
});
