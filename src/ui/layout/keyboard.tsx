// Keeps a modal's fields and buttons above the on-screen keyboard. `Screen` does that for screens.
import { createContext, type ReactNode, use } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { MotionView } from '@/ui/motion/motion';
import { useTransition } from '@/ui/motion/useTransition';
import { useKeyboard } from './useKeyboard';

/** Whether a `Screen` around has already made room for the keyboard. */
export const KeyboardRoom = createContext(false);

interface ModalContainerProps {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** For the body of a modal with a field: keeps it above the keyboard. */
export const KeyboardAvoidingModalContainer = ({ children, style }: ModalContainerProps) => {
  const hasRoom = use(KeyboardRoom);
  const { keyboardShown, keyboardHeight } = useKeyboard();
  const bottom = use(SafeAreaInsetsContext)?.bottom ?? 0;
  const rising = useTransition(['paddingBottom'], 100);
  // The keyboard's height is without the navigation bar, which lies over the window too.
  const paddingBottom = keyboardShown && !hasRoom ? keyboardHeight + bottom : 0;
  return <MotionView style={[{ paddingBottom }, rising, style]}>{children}</MotionView>;
};
