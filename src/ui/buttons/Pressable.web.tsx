import type { ComponentProps } from 'react';
// biome-ignore lint/style/noRestrictedImports: this is the one wrapper of the native Pressable.
import { Pressable as PlainPressable, StyleSheet } from 'react-native';

type Props = ComponentProps<typeof PlainPressable>;

/** Whatever can be pressed. A disabled one keeps the presses in its middle from what is behind it. */
export const Pressable = ({ style, ...props }: Props) => (
  <PlainPressable
    {...props}
    style={(state) => [typeof style === 'function' ? style(state) : style, props.disabled && styles.inTheWay]}
  />
);

const styles = StyleSheet.create({ inTheWay: { pointerEvents: 'auto' } });
