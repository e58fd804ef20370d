// Opens every modal surface and tells each caller, exactly once, how its modal ended.
import type { ReactNode } from 'react';
import { noop } from '@/core/values';
import type { ToastStyle } from '@/ui/feedback/Toast';
import { withoutFollowUps } from './afterModalCloses';
import type { ConfirmDismissLook } from './ConfirmDismissModal';
import { createPresentation, isOutlived } from './presentation';
import type { RegularLook } from './RegularModal';
import type { ScrollableLook } from './ScrollableModal';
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

type Look =
  | { kind: typeof ModalKind.SHEET }
  | ({ kind: typeof ModalKind.FULL } & OverlayOptions)
  | ({ kind: typeof ModalKind.REGULAR } & RegularLook)
  | ({ kind: typeof ModalKind.CONFIRM } & ConfirmDismissLook)
  | ({ kind: typeof ModalKind.SCROLLABLE } & ScrollableLook);

interface Caller {
  resolve: () => void;
  /** True: the user said no. False: the user turned away. Nothing: closed otherwise. */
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

/** How a modal ends for its caller when it has gone without an answer. */
const endingWhenGone: Record<ModalKind, Ending> = {
  [ModalKind.SHEET]: resolved,
  [ModalKind.FULL]: resolved,
  [ModalKind.REGULAR]: endings.closed,
  [ModalKind.CONFIRM]: endings.dismissed,
  [ModalKind.SCROLLABLE]: endings.closed,
};

const endsAtOnceByItsContent: readonly ModalKind[] = [ModalKind.REGULAR, ModalKind.CONFIRM];

const SNACK_BAR_DURATION = 4000;

export const createModalService = () => {
  const modals = createPresentation<Look & { content: ReactNode; callers: readonly Caller[] }>();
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

  /** Ends the modal for its caller now, when an ending is given, or when it has slid out. */
  const close = (id: number, ending?: Ending) => {
    const modal = modals.current().find((other) => other.id === id);
    const caller = modal?.callers.at(-1);
    if (caller) ending?.(caller);
    modals.dismiss((other) => other.id === id);
  };

  const onGone = (id: number) => {
    const modal = modals.current().find((other) => other.id === id);
    if (!modal) return;
    modals.remove(id);
    // A caller that has had its answer hears nothing more: a promise settles once.
    for (const caller of modal.callers) endingWhenGone[modal.kind](caller);
  };

  const closeAllOpenModals = () => modals.dismiss(() => true);

  const show = (look: Look, createContent: CreateContent) => {
    const ending = new Promise<void>((resolve, reject) => {
      modals.present(
        (modal) => modal.kind === look.kind,
        (id, replaced) => {
          const onClose = () =>
            close(id, endsAtOnceByItsContent.includes(look.kind) ? endings.closed : undefined);
          const callers = [...(replaced?.callers ?? []), { resolve, reject }];
          return { ...look, content: createContent({ onClose }), callers };
        },
      );
    });
    // Many callers don't care how their modal ends.
    ending.catch(noop);
    return ending;
  };

  const showAlone = (look: Look, createContent: CreateContent) => {
    modals.dismiss(({ kind }) => kind !== look.kind);
    return show(look, createContent);
  };

  const hideSnackBar = () => {
    clearTimeout(snackBarTimer);
    for (const { id, caller } of snackBars.current()) {
      snackBars.remove(id);
      caller.reject();
    }
  };

  const onToastGone = (id: number) => {
    const toast = toasts.current().find((other) => other.id === id);
    toasts.remove(id);
    toast?.caller.reject();
  };

  const onScreenChanged = () => toasts.dismiss((toast) => !toast.autoClose && isOutlived(toast));

  /** Removes everything at once, without an exit animation. Callers get the ending of an unanswered modal. */
  const onSignOut = () => {
    if (modals.current().length + toasts.current().length + snackBars.current().length === 0) return;
    withoutFollowUps(() => {
      for (const { id } of modals.current()) onGone(id);
      for (const { id } of toasts.current()) onToastGone(id);
      hideSnackBar();
    });
  };

  const operations = {
    showScrollableModal: (createContent: CreateContent, options: Partial<ScrollableLook> = {}) =>
      show({ kind: ModalKind.SCROLLABLE, withoutCircle: false, ...options }, createContent),

    /** Closes the other modals. Rejects when it closes. */
    showRegularModal: (createContent: CreateContent, options: Partial<RegularLook> = {}) =>
      showAlone({ kind: ModalKind.REGULAR, ...cardDefaults, ...options }, createContent),

    /** Resolves on confirm; rejects with `true` on decline and with `false` on dismissal. */
    showConfirmDismissModal: (createContent: CreateContent, options: Partial<ConfirmDismissLook> = {}) =>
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
  };

  return {
    operations,
    modals,
    toasts,
    snackBars,
    close,
    onGone,
    hideSnackBar,
    onToastGone,
    onScreenChanged,
    onSignOut,
  };
};

export type ModalService = ReturnType<typeof createModalService>;
export type ModalOperations = ModalService['operations'];
