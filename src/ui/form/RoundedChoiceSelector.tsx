/*
 * Lays out a row of equally wide segments of which one is marked as chosen. The choice belongs to
 * the parent: a press passes the segment's value to onClick, and the mark moves only when a new
 * selected value comes back.
 */
import { StyleSheet, View } from 'react-native';
import { Pressable } from '@/ui/buttons/Pressable';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { MIN_TOUCH_SIZE } from '@/ui/theme/touchArea';

interface Props<Value> {
  /** The accessible name of the choice. */
  label: string;
  /**
   * The titles serve as React keys, so they must differ within one control. Values are compared
   * with ===, so an object must be the same reference as the selected one.
   */
  options: readonly { value: Value; title: string }[];
  selected: Value;
  /**
   * Also called when the segment already selected is pressed.
   */
  onClick: (value: Value) => void;
  disabled?: boolean;
}

/** A segmented control. */
export const RoundedChoiceSelector = <Value,>({
  label,
  options,
  selected,
  onClick,
  disabled = false,
}: Props<Value>) => {
  const { backgroundWhiteDefault, backgroundInteractiveBlue } = useTheme().colorThemeTokens;
  // Only unselected segments fade when disabled; the selected one keeps its inverse text and blue
  // fill, so the choice stays readable.
  const idleTone = disabled ? 'disabled' : 'primary';
  return (
    <View
      role="radiogroup"
      aria-label={label}
      style={[styles.track, { backgroundColor: backgroundWhiteDefault }]}
    >
      {options.map(({ value, title }) => (
        <Pressable
          key={title}
          role="radio"
          aria-checked={value === selected}
          disabled={disabled}
          onPress={() => onClick(value)}
          style={[styles.segment, value === selected && { backgroundColor: backgroundInteractiveBlue }]}
        >
          <Text variant="P14Bold" align="center" tone={value === selected ? 'inverse' : idleTone}>
            {title}
          </Text>
        </Pressable>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  track: { flexDirection: 'row', padding: Sizing.spacer.micro, borderRadius: Sizing.borderRadius.max },
  segment: {
    flex: 1,
    justifyContent: 'center',
    minHeight: MIN_TOUCH_SIZE,
    paddingHorizontal: Sizing.spacer.small,
    borderRadius: Sizing.borderRadius.max,
  },
});
