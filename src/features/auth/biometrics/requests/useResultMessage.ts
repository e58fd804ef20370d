import { noop } from '@/core/values';
import { whenActive } from '@/core/whenActive';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';

/**
 * Shows a pushed request's result once the user is back in the application. Resolves when the message has closed; by
 * default only a success closes by itself.
 */
export const useResultMessage = () => {
  const { showToast } = useModalProvider();
  return async (message: string, style: ToastStyle, closesAutomatically?: boolean) => {
    await whenActive();
    await showToast(message, style, { autoClose: closesAutomatically ?? style === ToastStyle.SUCCESS }).catch(
      noop,
    );
  };
};
