// A choice among a few short values, three in a row. A press acts at once.
import CircleCheckIcon from 'lucide/dist/esm/icons/circle-check.mjs';
import { StyleSheet, View } from 'react-native';
import { Pressable } from '@/ui/buttons/Pressable';
import { Icon } from '@/ui/icons/Icon';
import { Text } from '@/ui/text/Text';
import { fw, Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';

/**
 * `value` is also the React key, so two options in one grid must not share it.
 */
interface Option {
  value: number;
  label: string;
  isSelected: boolean;
}

interface Props {
  /** The accessible name of the group. */
  label: string;
  options: readonly Option[];
  disabled?: boolean;
  /**
   * Called for the selected circle too. The whole option is passed so that the caller can read
   * isSelected and decide what such a press means.
   */
  onSelect: (option: Option) => void;
}

/**
 * Holds no selection of its own. The mark moves when the caller passes options with a different
 * isSelected, so a press whose change fails leaves the old mark in place.
 */
export const CircleGrid = ({ label, options, disabled = false, onSelect }: Props) => {
  const { backgroundWhiteDefault: backgroundColor, textIconInteractive } = useTheme().colorThemeTokens;
  // The border is drawn in both states, in the background colour when not selected, so selecting a
  // circle doesn't shift its content.
  return (
    <View role="radiogroup" aria-label={label} style={styles.grid}>
      {options.map((option) => (
        <Pressable
          key={option.value}
          role="radio"
          aria-checked={option.isSelected}
          disabled={disabled}
          onPress={() => onSelect(option)}
          style={({ pressed }) => [
            styles.circle,
            { backgroundColor, borderColor: option.isSelected ? textIconInteractive : backgroundColor },
            (pressed || disabled) && styles.dimmed,
          ]}
        >
          <Text variant="P20">{option.label}</Text>
          {option.isSelected ? (
            <View style={[styles.mark, { backgroundColor }]}>
              <Icon icon={CircleCheckIcon} color={textIconInteractive} />
            </View>
          ) : null}
        </Pressable>
      ))}
    </View>
  );
};

/**
 * Width and height share this, which keeps the shape round. Three in a row need 3 × DIAMETER plus
 * two gaps; with less room, flexWrap moves the third circle down.
 */
const DIAMETER = fw(92);

const styles = StyleSheet.create({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: Sizing.spacer.base,
    marginVertical: Sizing.spacer.base,
  },
  circle: {
    width: DIAMETER,
    height: DIAMETER,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: Sizing.borderRadius.max,
  },
  mark: { position: 'absolute', top: 0, right: 0, borderRadius: Sizing.borderRadius.max },
  dimmed: { opacity: 0.5 },
});
