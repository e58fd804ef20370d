import type { ComponentProps } from 'react';
// biome-ignore lint/style/noRestrictedImports: this is the one wrapper of the native Pressable.
import { Pressable as PlainPressable } from 'react-native';

type Props = ComponentProps<typeof PlainPressable>;

const resting = { pressed: false, hovered: false };

/**
 * Whatever can be pressed. React Native gives a press on a disabled control to what is around it, such as a dialog that
 * then closes; this one keeps it.
 */
export const Pressable = ({ disabled, onPress, style, ...props }: Props) => (
  <PlainPressable
    {...props}
    aria-disabled={props['aria-disabled'] ?? disabled}
    onPress={disabled ? undefined : onPress}
    style={disabled && typeof style === 'function' ? style(resting) : style}
  />
);
