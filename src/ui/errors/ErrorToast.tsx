// An error toast above every modal; a press anywhere dismisses it.
import { useRef } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { Toast, type ToastHandle, ToastStyle } from '@/ui/feedback/Toast';
import { ModalWindow } from '@/ui/modal/ModalWindow';

interface Props {
  /** Shown while it isn't empty. */
  message?: string;
  /** The toast has closed. The parent then clears the message. */
  onClose: () => void;
}

export const ErrorToast = ({ message, onClose }: Props) => {
  const toast = useRef<ToastHandle>(null);
  const hide = () => toast.current?.hide();
  if (!message) return null;
  return (
    <ModalWindow name={message} onRequestClose={hide}>
      <Pressable accessible={false} tabIndex={-1} onPress={hide} style={styles.area}>
        <Toast
          ref={toast}
          visible
          message={message}
          type={ToastStyle.ERROR}
          autoClose={false}
          onHidden={onClose}
        />
      </Pressable>
    </ModalWindow>
  );
};

const styles = StyleSheet.create({ area: { flex: 1, cursor: 'auto' } });
