// The state of the error toast. Emits events when it closes.
import { Events, emit } from '@/core/events';
import { setAppWarningMessageOpen } from '@/core/store/misc';
import { dispatch, getState } from '@/core/store/store';
import { noop, replaceApolloError } from '@/core/values';
import { translateMessage } from '@/i18n/i18n';
import { ToastStyle } from '@/ui/feedback/Toast';
import type { ToastOptions } from '@/ui/feedback/toastService';
import { createPresentation, isDismissedByNavigation } from '@/ui/modal/presentation';

const TECHNICAL_ERROR = 'errors.technical';
const NO_CONNECTION = 'errors.noConnection';

interface ErrorOptions extends ToastOptions {
  /** For what isn't an error, but as urgent. */
  style?: ToastStyle;
  /** What the user can do instead, on a line of its own. */
  advice?: string;
  /** Called when the toast has closed, unless a sign-out has removed it. */
  onClosed?: () => void;
  /** The service warning that stands below every message while `appWarningMessageOpen` is set. */
  appWarningText?: string;
}

interface ErrorEntry {
  /** What the caller passed: a text or a translation key. */
  cause: string;
  message: string;
  style: ToastStyle;
  closeable: boolean;
  autoClose: boolean;
  autoCloseTimeout: number;
  onClosed: () => void;
}

export const createErrorService = () => {
  const toasts = createPresentation<ErrorEntry>();
  let warningText = '';
  let toastOptions = { closeable: true, autoClose: false, autoCloseTimeout: 5 };

  /** The bank's service warning stays until the user closes it: only the message above it goes. */
  const dismiss = (isDismissed: Parameters<typeof toasts.dismiss>[0]) => {
    if (!getState().misc.appWarningMessageOpen) toasts.dismiss(isDismissed);
    else if (toasts.current().some((toast) => toast.message && isDismissed(toast))) show('');
  };

  /** Returns a function that withdraws the message, if it still shows. */
  const show = (cause: string, { advice, onClosed, style = ToastStyle.ERROR }: ErrorOptions = {}) => {
    const replaced = toasts.removeOpen();
    const id = toasts.present({
      ...toastOptions,
      cause,
      message: [translateMessage(replaceApolloError(cause)), advice].filter(Boolean).join('\n'),
      style,
      onClosed: onClosed ?? replaced?.onClosed ?? noop,
    });
    // A toast without a message has held only the service warning.
    return () => dismiss((toast) => toast.id === id || !toast.message);
  };

  const showErrorMessage = (error?: unknown, options: ErrorOptions = {}) => {
    const { closeable = true, autoClose = false, autoCloseTimeout = 5, appWarningText } = options;
    warningText = appWarningText || warningText;
    toastOptions = { closeable, autoClose, autoCloseTimeout };
    return show(typeof error === 'string' ? error : TECHNICAL_ERROR, options);
  };

  const showTechnicalError = (onClosed?: () => void) => show(TECHNICAL_ERROR, { onClosed });

  const onRemoved = (id: number) => {
    const toast = toasts.remove(id);
    emit(Events.ERROR_CLOSED);
    emit(Events.RESET_ERROR_MESSAGE);
    if (warningText) dispatch(setAppWarningMessageOpen(false));
    toast?.onClosed();
  };

  /** An error that explains a sign-out has to be shown after it. */
  const onSignOut = () => {
    for (const { id } of toasts.current()) toasts.remove(id);
  };

  return {
    onSignOut,
    operations: { showErrorMessage, showTechnicalError },
    toasts,
    onRemoved,
    onScreenChanged: () => dismiss(isDismissedByNavigation),
    onReconnect: () => dismiss(({ cause }) => cause === NO_CONNECTION),
    dismissAll: () => dismiss(() => true),
    getWarningText: () => warningText,
  };
};
