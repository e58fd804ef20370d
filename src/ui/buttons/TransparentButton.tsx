// The text-only button.
import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { testID } from '@/core/testID';
import { CustomLoader } from '@/ui/feedback/CustomLoader';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { type ColorTokens, useTheme } from '@/ui/theme/theme';
import { IconPosition } from './SecondaryButton';

interface Props {
  title?: string;
  handleClick?: () => void;
  disabled?: boolean;
  /** Shows the loader beside the title. */
  loading?: boolean;
  inverted?: boolean;
  /** Uses the link colour. Takes precedence over `inverted`. */
  brandedButton?: boolean;
  icon?: ReactNode;
  iconPosition?: IconPosition;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  automationId?: string;
  children?: ReactNode;
}

const labelColour = (tokens: ColorTokens, { brandedButton, inverted }: Props) => {
  if (brandedButton) return tokens.textIconInteractive;
  return inverted ? tokens.textIconInverse : tokens.textIconPrimary;
};

export const TransparentButton = (props: Props) => {
  const {
    title,
    handleClick,
    disabled = false,
    loading = false,
    icon,
    iconPosition = IconPosition.left,
    children,
  } = props;
  const { colorThemeTokens } = useTheme();
  return (
    <Pressable
      role="button"
      aria-busy={loading}
      disabled={disabled}
      onPress={handleClick}
      style={({ pressed }) => [styles.button, pressed && styles.pressed, props.style]}
      {...testID(props.automationId)}
    >
      {icon && iconPosition === IconPosition.left ? <View style={styles.iconBefore}>{icon}</View> : null}
      {loading ? <CustomLoader style={styles.loader} /> : null}
      <Text
        variant="P16Bold"
        align="center"
        style={[
          styles.label,
          { color: labelColour(colorThemeTokens, props) },
          disabled && styles.disabled,
          props.titleStyle,
        ]}
      >
        {title}
      </Text>
      {icon && iconPosition === IconPosition.right ? <View style={styles.iconAfter}>{icon}</View> : null}
      {children}
    </Pressable>
  );
};

const styles = StyleSheet.create({
  button: {
    minHeight: 46,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'stretch',
    justifyContent: 'center',
  },
  pressed: { opacity: 0.5 },
  label: { lineHeight: 32 },
  disabled: { opacity: 0.6 },
  loader: { width: 46, height: 46 },
  iconBefore: { marginRight: Sizing.spacer.macro },
  iconAfter: { marginLeft: Sizing.spacer.macro },
});
