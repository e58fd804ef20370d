// Shows one error at a time. Emits events when it closes.
import { Events, emit } from '@/core/events';
import { noop, replaceApolloError } from '@/core/values';
import { translateMessage } from '@/i18n/i18n';
import { ToastStyle } from '@/ui/feedback/Toast';
import { isLeftBehind, type ToastNotice, type ToastOptions } from '@/ui/feedback/toastService';
import { createPresentation, isDismissedByNavigation } from '@/ui/modal/presentation';

const TECHNICAL_ERROR = 'errors.technical';
const NO_CONNECTION = 'errors.noConnection';
const OUTCOME_UNKNOWN = 'errors.outcomeUnknown';

interface ErrorOptions extends ToastOptions {
  /** For what isn't an error, but as urgent. Without it, an unknown outcome is a warning. */
  style?: ToastStyle;
  /** What the user can do instead, on a line of its own. */
  advice?: string;
  /** Called when the toast has closed, unless a sign-out has removed it. */
  onClosed?: () => void;
}

interface ErrorNotice extends ToastNotice {
  /** What the caller passed: a text or a translation key. */
  cause: string;
}

export const createErrorService = () => {
  const toasts = createPresentation<ErrorNotice>();
  let toastOptions = { closeable: true, autoClose: false, autoCloseTimeout: 5 };

  /** Returns a function that withdraws the message, if it still shows. */
  const show = (cause: string, { advice, onClosed, style }: ErrorOptions = {}) => {
    const replaced = toasts.removeOpen();
    const text = translateMessage(replaceApolloError(cause));
    const isUnknown = text === translateMessage(OUTCOME_UNKNOWN);
    const id = toasts.present({
      ...toastOptions,
      cause,
      message: [text, advice].filter(Boolean).join('\n'),
      type: style ?? (isUnknown ? ToastStyle.WARNING : ToastStyle.ERROR),
      onGone: onClosed ?? replaced?.onGone ?? noop,
    });
    return () => toasts.dismiss((toast) => toast.id === id);
  };

  const showErrorMessage = (error?: unknown, options: ErrorOptions = {}) => {
    const { closeable = true, autoClose = false, autoCloseTimeout = 5 } = options;
    toastOptions = { closeable, autoClose, autoCloseTimeout };
    return show(typeof error === 'string' ? error : TECHNICAL_ERROR, options);
  };

  const showTechnicalError = (onClosed?: () => void) => show(TECHNICAL_ERROR, { onClosed });

  const remove = (id: number) => {
    const toast = toasts.remove(id);
    emit(Events.ERROR_CLOSED);
    emit(Events.RESET_ERROR_MESSAGE);
    toast?.onGone();
  };

  /** An error that explains a sign-out has to be shown after it. */
  const onSignOut = () => {
    for (const { id } of toasts.current()) toasts.remove(id);
  };

  return {
    ...toasts,
    remove,
    onSignOut,
    operations: { showErrorMessage, showTechnicalError },
    onScreenChanged: () => toasts.dismiss(isDismissedByNavigation),
    // Whoever closes one with a callback returns to what they have entered.
    onWentOn: () => toasts.dismiss((toast) => toast.onGone === noop && isLeftBehind(toast)),
    onReconnect: () => toasts.dismiss(({ cause }) => cause === NO_CONNECTION),
    dismissAll: () => toasts.dismiss(() => true),
  };
};
