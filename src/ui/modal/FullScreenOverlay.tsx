// A window whose content keeps the presses on it: only what lies outside the content closes it.
import { Pressable, StyleSheet } from 'react-native';
import { noop } from '../../core/values';
import { AnimatedModal, type AnimatedModalProps } from './AnimatedModal';

type Props = Omit<AnimatedModalProps, 'customPanChangeLimit'>;

export const FullScreenOverlay = ({ children, ...window }: Props) => (
  <AnimatedModal {...window}>
    <Pressable accessible={false} focusable={false} onPress={noop} style={styles.content}>
      {children}
    </Pressable>
  </AnimatedModal>
);

const styles = StyleSheet.create({ content: { flex: 1, pointerEvents: 'box-none', cursor: 'auto' } });
