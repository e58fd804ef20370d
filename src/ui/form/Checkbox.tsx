// A radio button or a checkbox.
import CheckIcon from 'lucide/dist/esm/icons/check.mjs';
import { StyleSheet, View } from 'react-native';
import { testID } from '@/core/testID';
import { Pressable } from '@/ui/buttons/Pressable';
import { Icon } from '@/ui/icons/Icon';
import { fw, Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { MIN_TOUCH_SIZE } from '@/ui/theme/touchArea';

/**
 * The mark keeps no state: after a press it looks the same until the caller passes a new
 * `checked`.
 */
interface Props {
  checked: boolean;
  /**
   * Gets the opposite of `checked`, also from a radio button: pressing a selected one passes
   * false.
   */
  onToggle?: (checked: boolean) => void;
  /** "dot" and "circle" are round, "box" is a box. */
  theme?: 'dot' | 'circle' | 'box';
  /** The small variant, for rows and consents. */
  seablue?: boolean;
  onWhiteBackground?: boolean;
  disabled?: boolean;
  /** The accessible name. */
  label?: string;
  /** Hides the mark from the keyboard and screen readers, where the row itself is the control. */
  isPartOfRow?: boolean;
}

/**
 * `theme` sets both shape and role: "dot" is announced as a radio button, "circle" and "box" as
 * checkboxes.
 */
export const Checkbox = ({
  checked,
  onToggle,
  theme = 'dot',
  seablue = false,
  onWhiteBackground = false,
  disabled = false,
  label,
  isPartOfRow = false,
}: Props) => {
  const { colorThemeTokens } = useTheme();
  const { textIconSecondary, backgroundWhiteDefault, textIconInteractive } = colorThemeTokens;
  const isBox = theme === 'box';
  // Inside a row the mark gets no role, state or name, as the row has to provide them; otherwise
  // one choice would be announced twice. `as const` keeps the roles as literal types, which the
  // props need.
  const accessibility = isPartOfRow
    ? ({ 'aria-hidden': true, tabIndex: -1 } as const)
    : ({
        role: theme === 'dot' ? 'radio' : 'checkbox',
        'aria-checked': checked,
        'aria-label': label,
      } as const);

  // The order of the styles matters, as later ones win: the checked border and fill have to follow
  // the resting colours, or a selected mark would look unselected. A checked round mark is filled,
  // so its dot or tick is white, while a box stays unfilled and gets a coloured tick.
  return (
    <Pressable
      {...accessibility}
      disabled={disabled}
      onPress={() => onToggle?.(!checked)}
      style={[styles.touchArea, seablue && styles.smallTouchArea]}
      {...testID('checkbox')}
    >
      <View
        style={[
          styles.mark,
          { borderColor: textIconSecondary },
          isBox ? styles.box : [styles.round, { backgroundColor: backgroundWhiteDefault }],
          !isBox && seablue && styles.small,
          !isBox && onWhiteBackground && { backgroundColor: backgroundWhiteDefault },
          checked && { borderColor: textIconInteractive },
          checked && !isBox && { backgroundColor: textIconInteractive },
          disabled && styles.disabled,
        ]}
      >
        {checked && theme === 'dot' ? (
          <View style={[styles.dot, { backgroundColor: backgroundWhiteDefault }]} />
        ) : null}
        {checked && theme !== 'dot' ? (
          <Icon icon={CheckIcon} size={fw(14)} color={isBox ? textIconInteractive : backgroundWhiteDefault} />
        ) : null}
      </View>
    </Pressable>
  );
};

/**
 * Used for the small mark's size and for the margin that makes up for its touch area, so the two
 * have to change together.
 */
const SMALL = fw(24);

/**
 * Negative margins let the touch area reach beyond the space it takes in the layout. For the small
 * variant they cancel the difference in width: with a touch size of 44 and a mark of 24, each side
 * gets -(44 - 24) / 2 = -10, and the mark takes up 24. `marginHorizontal` overrides just the sides
 * of `margin`, so -3 still holds above and below. The dot's size is a percentage, so it follows
 * both round sizes.
 */
const styles = StyleSheet.create({
  touchArea: {
    minWidth: MIN_TOUCH_SIZE,
    minHeight: MIN_TOUCH_SIZE,
    margin: -3,
    alignItems: 'center',
    justifyContent: 'center',
  },
  smallTouchArea: { marginHorizontal: -(MIN_TOUCH_SIZE - SMALL) / 2 },
  mark: { alignItems: 'center', justifyContent: 'center' },
  round: { width: fw(38), height: fw(38), borderWidth: 1, borderRadius: Sizing.borderRadius.max },
  box: { width: fw(30), height: fw(30), borderWidth: 2, borderRadius: 5 },
  small: { width: SMALL, height: SMALL },
  disabled: { opacity: 0.5 },
  dot: { width: '36%', aspectRatio: 1, borderRadius: Sizing.borderRadius.max },
});
