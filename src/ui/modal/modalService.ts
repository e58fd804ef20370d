// Opens modals, and settles each caller's promise exactly once.
import type { ReactNode } from 'react';
import { noop } from '@/core/values';
import type { ConfirmDismissOptions } from './ConfirmDismissModal';
import { whenClosed } from './openModals';
import { createPresentation } from './presentation';
import type { RegularOptions } from './RegularModal';
import type { ScrollableOptions } from './ScrollableModal';
import { ModalKind } from './vocabulary';

type CreateContent = (controls: { onClose: () => void }) => ReactNode;

interface OverlayOptions {
  disableHardwareBackButton?: boolean;
  disableCloseOnDrag?: boolean;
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

export const createModalService = () => {
  const modals = createPresentation<ModalSpec & { content: ReactNode; callers: readonly Caller[] }>();

  /** Settles the promise now when an ending is given, otherwise after the exit animation. */
  const close = (id: number, ending?: Ending) => {
    const modal = modals.current().find((other) => other.id === id);
    const caller = modal?.callers.at(-1);
    if (caller) ending?.(caller);
    modals.dismiss((other) => other.id === id);
  };

  const onRemoved = (id: number) => {
    const modal = modals.remove(id);
    if (!modal) return;
    // No effect on promises that have already settled.
    for (const caller of modal.callers) defaultEnding[modal.kind](caller);
  };

  const open = (spec: ModalSpec, createContent: CreateContent, caller: Caller) => {
    const replaced = modals.current().find(({ kind, isLeaving }) => kind === spec.kind && !isLeaving);
    const ending = settlesOnContentClose.includes(spec.kind) ? endings.closed : undefined;
    const content = createContent({ onClose: () => close(id, ending) });
    const callers = [...(replaced?.callers ?? []), caller];
    const id = modals.present({ ...spec, content, callers }, replaced?.id);
  };

  /** Waits for others to close first: on Android, a window that opens meanwhile can get lost. */
  const show = (spec: ModalSpec, createContent: CreateContent) => {
    const ending = whenClosed().then(
      (isSignedIn) =>
        new Promise<void>((resolve, reject) => {
          if (isSignedIn) open(spec, createContent, { resolve, reject });
          else defaultEnding[spec.kind]({ resolve, reject });
        }),
    );
    // Avoids an unhandled rejection when the caller ignores the result.
    ending.catch(noop);
    return ending;
  };

  const showAlone = (spec: ModalSpec, createContent: CreateContent) => {
    modals.dismiss(({ kind }) => kind !== spec.kind);
    return show(spec, createContent);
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

    closeAllOpenModals: () => modals.dismiss(() => true),

    whenClosed,

    /** For modals that open without a user action, and must not cover another. */
    hasOpenModal: () => modals.current().length > 0,
  };

  /** At once, without an exit animation. Callers get the ending of an unanswered modal. */
  const removeAll = () => {
    for (const { id } of modals.current()) onRemoved(id);
  };

  return { ...modals, operations, close, onRemoved, removeAll };
};

export type ModalService = ReturnType<typeof createModalService>;
