// A blurred placeholder for a hidden amount.
import { StyleSheet, View } from 'react-native';
import { useSpokenText } from '@/ui/accessibility/spokenTexts';
import { useTheme } from '@/ui/theme/theme';

interface Props {
  width: number;
  height: number;
}

/**
 * Shares of the width, one for each smudge. At a width of 75 they come to 21, 27 and 15, which
 * with two gaps of 2 makes 67. They also serve as React keys, so they have to differ from each
 * other.
 */
const digits = [0.28, 0.36, 0.2];

export const HiddenAmount = ({ width, height }: Props) => {
  const { textIconPrimary } = useTheme().colorThemeTokens;
  // The smudges hold no text, so a screen reader gets this label instead.
  const spoken = useSpokenText();
  return (
    <View role="img" aria-label={spoken('hiddenAmount')} style={[styles.smudges, { width, height }]}>
      {digits.map((share) => (
        <View
          key={share}
          style={{
            width: width * share,
            height: height * 0.55,
            borderRadius: height,
            backgroundColor: textIconPrimary,
          }}
        />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  smudges: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    opacity: 0.35,
    filter: 'blur(6px)',
  },
});
