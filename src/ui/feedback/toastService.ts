// Shows one toast at a time.
import { createPresentation, isDismissedByNavigation } from '@/ui/modal/presentation';
import type { ToastStyle } from './Toast';

export interface ToastOptions {
  closeable?: boolean;
  autoClose?: boolean;
  /** In seconds. */
  autoCloseTimeout?: number;
}

export interface ToastNotice extends Required<ToastOptions> {
  message: string;
  type?: ToastStyle;
  /** Called when the toast has gone, also when another has taken its place. */
  onGone: () => void;
}

export const createToastService = () => {
  const toasts = createPresentation<ToastNotice>();

  const remove = (id: number) => toasts.remove(id)?.onGone();

  /** Resolves when the toast has gone. */
  const show = (
    message: string,
    type?: ToastStyle,
    { closeable = true, autoClose = true, autoCloseTimeout = 5 }: ToastOptions = {},
  ) =>
    new Promise<void>((onGone) => {
      toasts.removeOpen()?.onGone();
      toasts.present({ message, type, closeable, autoClose, autoCloseTimeout, onGone });
    });

  return {
    ...toasts,
    remove,
    show,
    onScreenChanged: () => toasts.dismiss((toast) => !toast.autoClose && isDismissedByNavigation(toast)),
    /** At once, without an exit animation. */
    removeAll: () => {
      for (const { id } of toasts.current()) remove(id);
    },
  };
};
