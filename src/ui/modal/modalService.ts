// Opens modals, toasts and snack bars, and settles each caller's promise exactly once.
import type { ReactNode } from 'react';
import { noop } from '@/core/values';
import type { ToastStyle } from '@/ui/feedback/Toast';
import { withoutFollowUps } from './afterModalCloses';
import type { ConfirmDismissOptions } from './ConfirmDismissModal';
import { whenClosed } from './closing';
import { createPresentation, isDismissedByNavigation } from './presentation';
import type { RegularOptions } from './RegularModal';
import type { ScrollableOptions } from './ScrollableModal';
import { ModalKind } from './vocabulary';

type CreateContent = (controls: { onClose: () => void }) => ReactNode;

interface OverlayOptions {
  disableHardwareBackButton?: boolean;
  disableCloseOnDrag?: boolean;
}

export interface ToastOptions {
  closeable?: boolean;
  autoClose?: boolean;
  /** In seconds. */
  autoCloseTimeout?: number;
}

const cardDefaults = { showCloseButton: true, withoutHeader: false };

type ModalSpec =
  | { kind: typeof ModalKind.SHEET }
  | ({ kind: typeof ModalKind.FULL } & OverlayOptions)
  | ({ kind: typeof ModalKind.REGULAR } & RegularOptions)
  | ({ kind: typeof ModalKind.CONFIRM } & ConfirmDismissOptions)
  | ({ kind: typeof ModalKind.SCROLLABLE } & ScrollableOptions);

interface Caller {
  resolve: () => void;
  /** True: declined. False: dismissed. Undefined: closed in another way. */
  reject: (isDeclined?: boolean) => void;
}

type Ending = (caller: Caller) => void;
const resolved: Ending = ({ resolve }) => resolve();
const rejected =
  (isDeclined?: boolean): Ending =>
  ({ reject }) =>
    reject(isDeclined);

export const endings = {
  confirmed: resolved,
  declined: rejected(true),
  dismissed: rejected(false),
  closed: rejected(),
} as const;

/** How the promise settles when a modal closes without a button press. */
const defaultEnding: Record<ModalKind, Ending> = {
  [ModalKind.SHEET]: resolved,
  [ModalKind.FULL]: resolved,
  [ModalKind.REGULAR]: endings.closed,
  [ModalKind.CONFIRM]: endings.dismissed,
  [ModalKind.SCROLLABLE]: endings.closed,
};

const settlesOnContentClose: readonly ModalKind[] = [ModalKind.REGULAR, ModalKind.CONFIRM];

const SNACK_BAR_DURATION = 4000;

export const createModalService = () => {
  const modals = createPresentation<ModalSpec & { content: ReactNode; callers: readonly Caller[] }>();
  const toasts = createPresentation<{
    caller: Caller;
    message: string;
    type?: ToastStyle;
    closeable: boolean;
    autoClose: boolean;
    autoCloseTimeout: number;
  }>();
  const snackBars = createPresentation<{ caller: Caller; message: string; icon?: ReactNode }>();
  let snackBarTimer: ReturnType<typeof setTimeout>;

  /** Settles the promise now when an ending is given, otherwise after the exit animation. */
  const close = (id: number, ending?: Ending) => {
    const modal = modals.current().find((other) => other.id === id);
    const caller = modal?.callers.at(-1);
    if (caller) ending?.(caller);
    modals.dismiss((other) => other.id === id);
  };

  const onRemoved = (id: number) => {
    const modal = modals.current().find((other) => other.id === id);
    if (!modal) return;
    modals.remove(id);
    // No effect on promises that have already settled.
    for (const caller of modal.callers) defaultEnding[modal.kind](caller);
  };

  const closeAllOpenModals = () => modals.dismiss(() => true);

  const show = (spec: ModalSpec, createContent: CreateContent) => {
    const ending = new Promise<void>((resolve, reject) => {
      modals.present(
        (modal) => modal.kind === spec.kind,
        (id, replaced) => {
          const onClose = () =>
            close(id, settlesOnContentClose.includes(spec.kind) ? endings.closed : undefined);
          const callers = [...(replaced?.callers ?? []), { resolve, reject }];
          return { ...spec, content: createContent({ onClose }), callers };
        },
      );
    });
    // Avoids an unhandled rejection when the caller ignores the result.
    ending.catch(noop);
    return ending;
  };

  const showAlone = (spec: ModalSpec, createContent: CreateContent) => {
    modals.dismiss(({ kind }) => kind !== spec.kind);
    return show(spec, createContent);
  };

  const hideSnackBar = () => {
    clearTimeout(snackBarTimer);
    for (const { id, caller } of snackBars.current()) {
      snackBars.remove(id);
      caller.reject();
    }
  };

  const onToastRemoved = (id: number) => {
    const toast = toasts.current().find((other) => other.id === id);
    toasts.remove(id);
    toast?.caller.reject();
  };

  const onScreenChanged = () => toasts.dismiss((toast) => !toast.autoClose && isDismissedByNavigation(toast));

  /** Removes everything at once, without an exit animation. Callers get the ending of an unanswered modal. */
  const onSignOut = () => {
    if (modals.current().length + toasts.current().length + snackBars.current().length === 0) return;
    withoutFollowUps(() => {
      for (const { id } of modals.current()) onRemoved(id);
      for (const { id } of toasts.current()) onToastRemoved(id);
      hideSnackBar();
    });
  };

  const operations = {
    showScrollableModal: (createContent: CreateContent, options: Partial<ScrollableOptions> = {}) =>
      show({ kind: ModalKind.SCROLLABLE, ...options }, createContent),

    /** Closes the other modals. Rejects when it closes. */
    showRegularModal: (createContent: CreateContent, options: Partial<RegularOptions> = {}) =>
      showAlone({ kind: ModalKind.REGULAR, ...cardDefaults, ...options }, createContent),

    /** Resolves on confirm; rejects with `true` on decline and with `false` on dismissal. */
    showConfirmDismissModal: (createContent: CreateContent, options: Partial<ConfirmDismissOptions> = {}) =>
      show({ kind: ModalKind.CONFIRM, ...cardDefaults, ...options }, createContent),

    /** Closes the other modals. Resolves when it has slid out. */
    showSheet: (createContent: CreateContent) => showAlone({ kind: ModalKind.SHEET }, createContent),

    showFullScreenOverlay: (createContent: CreateContent, options: OverlayOptions = {}) =>
      showAlone({ kind: ModalKind.FULL, ...options }, createContent),

    showSnackBar: (message: string, icon?: ReactNode) => {
      closeAllOpenModals();
      hideSnackBar();
      const ending = new Promise<void>((resolve, reject) => {
        snackBars.present(
          () => true,
          () => ({ message, icon, caller: { resolve, reject } }),
        );
      });
      ending.catch(noop);
      snackBarTimer = setTimeout(hideSnackBar, SNACK_BAR_DURATION);
      return ending;
    },

    showToast: (
      message: string,
      type?: ToastStyle,
      { closeable = true, autoClose = true, autoCloseTimeout = 5 }: ToastOptions = {},
    ) => {
      closeAllOpenModals();
      const ending = new Promise<void>((resolve, reject) => {
        toasts.present(
          () => true,
          (_, replaced) => {
            replaced?.caller.reject();
            return { message, type, closeable, autoClose, autoCloseTimeout, caller: { resolve, reject } };
          },
        );
      });
      ending.catch(noop);
      return ending;
    },

    closeAllOpenModals,

    whenClosed,

    /** For modals that open without a user action, and must not cover another. */
    hasOpenModal: () => modals.current().length > 0,
  };

  return {
    operations,
    modals,
    toasts,
    snackBars,
    close,
    onRemoved,
    hideSnackBar,
    onToastRemoved,
    onScreenChanged,
    onSignOut,
  };
};

export type ModalService = ReturnType<typeof createModalService>;
export type ModalOperations = ModalService['operations'];
