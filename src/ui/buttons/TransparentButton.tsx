// The text-only button.
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { testID } from '@/core/testID';
import { Pressable } from '@/ui/buttons/Pressable';
import { useReadPress } from '@/ui/buttons/useReadPress';
import { CustomLoader } from '@/ui/feedback/CustomLoader';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';

interface Props {
  title?: string;
  /**
   * May be left out: `useReadPress` calls it with `?.`, so a press then does nothing.
   */
  handleClick?: () => void;
  /**
   * Independent of `loading`, which shows the loader and sets `aria-busy` but leaves presses on.
   */
  disabled?: boolean;
  /** Shows the loader beside the title. */
  loading?: boolean;
  /** As in `PrimaryButton`. */
  leadsOn?: boolean;
  /** Uses the link colour. */
  brandedButton?: boolean;
  icon?: ReactNode;
  /**
   * Merged after the pressed style, so an `opacity` given here replaces the pressed dimming.
   */
  style?: StyleProp<ViewStyle>;
  /**
   * Merged last, so it can also override the dimming of a disabled label.
   */
  titleStyle?: StyleProp<TextStyle>;
  automationId?: string;
  children?: ReactNode;
}

export const TransparentButton = (props: Props) => {
  const { title, disabled = false, loading = false, icon, children } = props;
  // Presses go through the hook and not straight to `handleClick`, since the hook may ignore one
  // that comes too early. `hasIgnored` therefore only dims the label below and is kept out of the
  // `disabled` prop.
  const { onPress, hasIgnored } = useReadPress(props.handleClick, props.leadsOn);
  return (
    <Pressable
      role="button"
      aria-busy={loading}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.button, pressed && styles.pressed, props.style]}
      {...testID(props.automationId)}
    >
      {icon ? <View style={styles.icon}>{icon}</View> : null}
      {loading ? <CustomLoader style={styles.loader} /> : null}
      <Text
        variant="P16Bold"
        tone={props.brandedButton ? 'interactive' : 'primary'}
        align="center"
        style={[styles.label, (disabled || hasIgnored) && styles.disabled, props.titleStyle]}
      >
        {title}
      </Text>
      {children}
    </Pressable>
  );
};

/**
 * The loader is as high as the button's minimum height, so that showing it does not make a
 * one-line button taller.
 */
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
  icon: { marginRight: Sizing.spacer.macro },
});
