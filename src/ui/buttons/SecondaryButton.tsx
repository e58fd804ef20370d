// The pill-shaped button of a secondary action.
import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { testID } from '@/core/testID';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';

export const IconPosition = { left: 0, right: 1 } as const;
export type IconPosition = (typeof IconPosition)[keyof typeof IconPosition];

export const Version = { V1: 'original', V2: 'whiteButton' } as const;
export type Version = (typeof Version)[keyof typeof Version];

interface Props {
  /** A text, or an element rendered in its place. */
  title?: ReactNode;
  /** The accessible name, where the title alone is ambiguous. */
  label?: string;
  handleClick?: () => void;
  marginBottom?: boolean;
  style?: StyleProp<ViewStyle>;
  automationId?: string;
  disabled?: boolean;
  titleStyle?: StyleProp<TextStyle>;
  version?: Version;
  icon?: ReactNode;
  iconPosition?: IconPosition;
}

export const SecondaryButton = ({
  title,
  label,
  handleClick,
  marginBottom = false,
  style,
  automationId,
  disabled = false,
  titleStyle,
  icon,
  iconPosition = IconPosition.left,
}: Props) => {
  const { colorThemeTokens } = useTheme();
  return (
    <Pressable
      role="button"
      aria-label={label}
      disabled={disabled}
      onPress={handleClick}
      style={({ pressed }) => [
        styles.button,
        { backgroundColor: colorThemeTokens.backgroundChampToChamp },
        marginBottom && styles.marginBottom,
        (disabled || pressed) && styles.dimmed,
        style,
      ]}
      {...testID(automationId)}
    >
      {icon && iconPosition === IconPosition.left ? <View style={styles.iconBefore}>{icon}</View> : null}
      {typeof title === 'string' ? (
        <Text variant="P16Bold" align="center" style={[styles.title, titleStyle]}>
          {title}
        </Text>
      ) : (
        title
      )}
      {icon && iconPosition === IconPosition.right ? <View style={styles.iconAfter}>{icon}</View> : null}
    </Pressable>
  );
};

const styles = StyleSheet.create({
  button: {
    height: 46,
    borderRadius: 23,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: Sizing.spacer.medium,
  },
  title: { flexShrink: 1 },
  marginBottom: { marginBottom: Sizing.spacer.base },
  dimmed: { opacity: 0.5 },
  iconBefore: { marginRight: Sizing.spacer.macro },
  iconAfter: { marginLeft: Sizing.spacer.macro },
});
