// The small outlined pill at the end of a row: order, add, change.
import { StyleSheet, View } from 'react-native';
import { testID } from '@/core/testID';
import { Pressable } from '@/ui/buttons/Pressable';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { touchArea } from '@/ui/theme/touchArea';

interface Props {
  title: string;
  /** The accessible name, where the title alone is ambiguous. */
  label?: string;
  onPress: () => void;
  disabled?: boolean;
  automationId?: string;
}

/**
 * Used for both the touch area and the pill's least height, so that the two agree.
 */
const HEIGHT = 40;

/**
 * The outline is on an inner view and not on the pressable, which keeps the touch area's style
 * apart from the pill's padding and border. Pressing dims the whole of it.
 */
export const SmallSideButton = ({ title, label, onPress, disabled = false, automationId }: Props) => {
  const { colorThemeTokens } = useTheme();
  return (
    <Pressable
      role="button"
      aria-label={label}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [touchArea(Sizing.spacer.xxlarge, HEIGHT), pressed && styles.pressed]}
      {...testID(automationId)}
    >
      <View style={[styles.pill, { borderColor: colorThemeTokens.borderChampToChamp }]}>
        <Text variant="L13Bold">{title}</Text>
      </View>
    </Pressable>
  );
};

/**
 * The radius is far above half of the height, 20 at the least height of 40, so the ends stay round
 * when larger text makes the pill grow. That growth is why the height is a minimum.
 */
const styles = StyleSheet.create({
  pressed: { opacity: 0.5 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: HEIGHT,
    paddingHorizontal: 20,
    paddingVertical: 9,
    borderRadius: 160,
    borderWidth: 1.2,
  },
});
