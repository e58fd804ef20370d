// Shows one toast at a time.
import { createPresentation, isDismissedByNavigation, type Presented } from '@/ui/modal/presentation';
import { ToastStyle } from './Toast';

export interface ToastOptions {
  closeable?: boolean;
  autoClose?: boolean;
  /** In seconds. */
  autoCloseTimeout?: number;
  /** It is said nowhere else, so the next toast waits until this one has gone. */
  mustBeRead?: boolean;
}

export interface ToastNotice extends Required<Omit<ToastOptions, 'mustBeRead'>> {
  message: string;
  type?: ToastStyle;
  /** Called when the toast has gone, also when another has taken its place. */
  onGone: () => void;
}

/** An error that the user has left behind would seem to be about what they do next. */
export const isLeftBehind = (toast: ToastNotice & Presented) =>
  toast.type === ToastStyle.ERROR && !toast.autoClose && isDismissedByNavigation(toast);

export const createToastService = () => {
  const toasts = createPresentation<ToastNotice>();

  /** Resolves when the toast that must be read has gone. */
  let reading: Promise<void> | undefined;
  let removals = 0;

  const remove = (id: number) => toasts.remove(id)?.onGone();

  /** Resolves when the toast has gone. */
  const show = async (
    message: string,
    type?: ToastStyle,
    { closeable = true, autoClose = true, autoCloseTimeout = 5, mustBeRead = false }: ToastOptions = {},
  ) => {
    const before = removals;
    while (reading) await reading;
    if (removals !== before) return;
    const shown = new Promise<void>((onGone) => {
      toasts.removeOpen()?.onGone();
      toasts.present({ message, type, closeable, autoClose, autoCloseTimeout, onGone });
    });
    if (mustBeRead)
      reading = shown.then(() => {
        reading = undefined;
      });
    await shown;
  };

  return {
    ...toasts,
    remove,
    show,
    onScreenChanged: () => toasts.dismiss((toast) => !toast.autoClose && isDismissedByNavigation(toast)),
    onWentOn: () => toasts.dismiss(isLeftBehind),
    /** At once, without an exit animation. */
    removeAll: () => {
      removals += 1;
      for (const { id } of toasts.current()) remove(id);
    },
  };
};
