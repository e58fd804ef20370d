// Stops presses on its children from reaching the backdrop.
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { noop } from '@/core/values';
import { Pressable } from '@/ui/buttons/Pressable';

interface Props {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/**
 * The press ends at this innermost pressable, so an empty handler is enough. The shield itself is
 * neither focusable nor an accessibility element, while its children stay reachable for both.
 */
export const PressShield = ({ children, style }: Props) => (
  <Pressable accessible={false} tabIndex={-1} onPress={noop} style={[styles.shield, style]}>
    {children}
  </Pressable>
);

const styles = StyleSheet.create({ shield: { cursor: 'auto' } });
