// Containers that keep fields and buttons in reach while the on-screen keyboard covers the lower screen.
import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import {
  KeyboardAvoidingView,
  ScrollView,
  type ScrollViewInstance,
  type StyleProp,
  StyleSheet,
  TextInput,
  type ViewStyle,
} from 'react-native';
import { testID } from '@/core/testID';
import { MotionView } from '@/ui/motion/motion';
import { useTransition } from '@/ui/motion/useTransition';
import { fh } from '@/ui/theme/sizing';
import { useKeyboard } from './useKeyboard';

interface ScrollViewProps {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  /** The room between the focused field and the keyboard. */
  extraScrollHeight?: number;
  /** More of that room, in points of the design. */
  extraHeight?: number;
  scrollEnabled?: boolean;
}

/** For long forms: scrolls the focused field above the keyboard. */
export const CustomKeyboardAwareScrollView = ({
  children,
  style,
  contentContainerStyle,
  extraScrollHeight = 32,
  extraHeight = 0,
  scrollEnabled = true,
}: ScrollViewProps) => {
  const { keyboardShown, keyboardHeight } = useKeyboard();
  const form = useRef<ScrollViewInstance>(null);

  const revealFocusedField = useEffectEvent(() => {
    const field = keyboardShown && TextInput.State.currentlyFocusedInput();
    if (!field) return;
    form.current?.scrollResponderScrollNativeHandleToKeyboard(
      field,
      extraScrollHeight + fh(extraHeight),
      true,
    );
  });
  useEffect(() => revealFocusedField(), [keyboardShown, keyboardHeight]);

  return (
    <ScrollView
      ref={form}
      scrollEnabled={scrollEnabled}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      style={style}
      contentContainerStyle={[contentContainerStyle, keyboardShown && { paddingBottom: keyboardHeight }]}
    >
      {children}
    </ScrollView>
  );
};

interface AvoidingViewProps {
  children?: ReactNode;
  extraLargeVerticalOffset?: boolean;
}

/** For short forms: gives up the height that the keyboard takes. */
export const CustomKeyboardAvoidingView = ({
  children,
  extraLargeVerticalOffset = false,
}: AvoidingViewProps) => (
  <KeyboardAvoidingView
    behavior="height"
    keyboardVerticalOffset={extraLargeVerticalOffset ? 64 : 32}
    style={styles.wholeScreen}
    {...testID('keyboard-avoiding-view')}
  >
    {children}
  </KeyboardAvoidingView>
);

interface ModalContainerProps {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** For the body of a modal with a field: stands on the keyboard. */
export const KeyboardAvoidingModalContainer = ({ children, style }: ModalContainerProps) => {
  const { keyboardShown, keyboardHeight } = useKeyboard();
  const rising = useTransition(['paddingBottom'], 100);
  return (
    <MotionView style={[{ paddingBottom: keyboardShown ? keyboardHeight : 0 }, rising, style]}>
      {children}
    </MotionView>
  );
};

/** Around bodies with fields. Android needs no help there. */
export const InputModalWrapper = ({ children }: { children?: ReactNode }) => children;

/** The bar over number keyboards, which have a key of their own for it on Android. */
export const IOSInputAccessory = (_: { id: string; onDismiss: () => void }) => null;

const styles = StyleSheet.create({ wholeScreen: { flex: 1 } });
