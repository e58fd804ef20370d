// Stops presses on its children from reaching the backdrop.
import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { noop } from '@/core/values';

interface Props {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

export const PressShield = ({ children, style }: Props) => (
  <Pressable accessible={false} tabIndex={-1} onPress={noop} style={[styles.shield, style]}>
    {children}
  </Pressable>
);

const styles = StyleSheet.create({ shield: { cursor: 'auto' } });
