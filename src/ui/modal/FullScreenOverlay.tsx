// A full-screen modal that closes only on presses outside its content.
import { StyleSheet } from 'react-native';
import { AnimatedModal, type AnimatedModalProps } from './AnimatedModal';
import { PressShield } from './PressShield';

export const FullScreenOverlay = ({ children, ...window }: AnimatedModalProps) => (
  <AnimatedModal {...window}>
    <PressShield style={styles.content}>{children}</PressShield>
  </AnimatedModal>
);

const styles = StyleSheet.create({ content: { flex: 1, pointerEvents: 'box-none' } });
