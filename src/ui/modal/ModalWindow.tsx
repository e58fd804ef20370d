// A full-screen modal window that blocks the screen behind it.

import { useContext } from 'react';
import { Modal, StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { AboveWindowsOutlet } from '@/ui/layout/AboveWindows';
import { KeyboardRoom } from '@/ui/layout/keyboard';
import { useDecision } from '@/ui/navigation/decisions';
import { isPressPaused } from '@/ui/navigation/pressPause';
import { useDoubleTapGuard } from '@/ui/navigation/useDoubleTapGuard';
import { ShownTree } from './shownTree';
import type { ModalWindowProps } from './surfaces';

/**
 * While `leaving`, the children stay mounted for the closing animation, but the window ignores
 * pointers and drops the outlet for content above windows.
 */
const OpenWindow = ({ children, name, leaving = false, onRequestClose }: ModalWindowProps) => {
  useDoubleTapGuard();
  useDecision();
  const requestClose = () => {
    // A close request that comes while presses are paused is dropped, not kept for later.
    // Otherwise it only calls the parent, and the window stays until the parent stops rendering
    // it.
    if (!isPressPaused()) onRequestClose?.();
  };
  return (
    <Modal transparent statusBarTranslucent navigationBarTranslucent onRequestClose={requestClose}>
      <GestureHandlerRootView
        style={styles.window}
        pointerEvents={leaving ? 'none' : 'auto'}
        accessibilityViewIsModal
        accessibilityLabel={name}
      >
        <KeyboardRoom value={false}>{children}</KeyboardRoom>
        {leaving ? null : <AboveWindowsOutlet />}
      </GestureHandlerRootView>
    </Modal>
  );
};

/**
 * The check sits outside `OpenWindow` so that none of its hooks run in a tree that isn't shown.
 * When `ShownTree` turns falsy, the window unmounts and its children lose their state.
 */
export const ModalWindow = (props: ModalWindowProps) =>
  useContext(ShownTree) ? <OpenWindow {...props} /> : null;

const styles = StyleSheet.create({ window: { flex: 1 } });
