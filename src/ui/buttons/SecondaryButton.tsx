// The pill-shaped button of a secondary action.
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { testID } from '@/core/testID';
import { Pressable } from '@/ui/buttons/Pressable';
import { useReadPress } from '@/ui/buttons/useReadPress';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';

interface Props {
  /** A text, or an element rendered in its place. */
  title?: ReactNode;
  /** The accessible name, where the title alone is ambiguous. */
  label?: string;
  handleClick?: () => void;
  style?: StyleProp<ViewStyle>;
  automationId?: string;
  disabled?: boolean;
  /**
   * Applies to a text title only; an element brings its own style.
   */
  titleStyle?: StyleProp<TextStyle>;
  icon?: ReactNode;
}

export const SecondaryButton = ({
  title,
  label,
  handleClick,
  style,
  automationId,
  disabled = false,
  titleStyle,
  icon,
}: Props) => {
  const { colorThemeTokens } = useTheme();
  // Presses pass through useReadPress, which may ignore one. hasIgnored then dims the button just
  // as a touch does, so the user sees some response. The hook's second argument, with which a
  // button can say that it only leads on, isn't given here.
  const { onPress, hasIgnored } = useReadPress(handleClick);
  // The caller's style stands last and can override the size, the background and even the dimming.
  // The icon's wrapper is left out when there is no icon, because its margin would push the title
  // off centre.
  return (
    <Pressable
      role="button"
      aria-label={label}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        { backgroundColor: colorThemeTokens.backgroundChampToChamp },
        (disabled || hasIgnored || pressed) && styles.dimmed,
        style,
      ]}
      {...testID(automationId)}
    >
      {icon ? <View style={styles.icon}>{icon}</View> : null}
      {typeof title === 'string' ? (
        <Text variant="P16Bold" align="center" style={[styles.title, titleStyle]}>
          {title}
        </Text>
      ) : (
        title
      )}
    </Pressable>
  );
};

/**
 * The radius is half of the height, which makes the ends round; a style that changes one should
 * change the other. Two title lines of 20 take 40 of the 46.
 */
const styles = StyleSheet.create({
  button: {
    height: 46,
    borderRadius: 23,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: Sizing.spacer.medium,
  },
  /** Two lines have room in the button. */
  title: { flexShrink: 1, lineHeight: 20 },
  dimmed: { opacity: 0.5 },
  icon: { marginRight: Sizing.spacer.macro },
});
