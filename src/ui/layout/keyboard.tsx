// Keeps a modal's fields and buttons above the on-screen keyboard. `Screen` does that for screens.
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { MotionView } from '@/ui/motion/motion';
import { useTransition } from '@/ui/motion/useTransition';
import { useKeyboard } from './useKeyboard';

interface ModalContainerProps {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** For the body of a modal with a field: keeps it above the keyboard. */
export const KeyboardAvoidingModalContainer = ({ children, style }: ModalContainerProps) => {
  const { keyboardShown, keyboardHeight } = useKeyboard();
  const rising = useTransition(['paddingBottom'], 100);
  return (
    <MotionView style={[{ paddingBottom: keyboardShown ? keyboardHeight : 0 }, rising, style]}>
      {children}
    </MotionView>
  );
};
