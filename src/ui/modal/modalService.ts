// Opens modals, and tells each caller how theirs has ended.

import type { ReactNode } from 'react';
import type { LocalizedText } from '@/core/localizedText';
import type { DialogOptions } from './Dialog';
import type { FooterOptions } from './ModalFooter';
import { whenClosed } from './openModals';
import { createPresentation, type Presented } from './presentation';

type CreateContent = (controls: { onClose: () => void }) => ReactNode;

interface OverlayOptions {
  disableHardwareBackButton?: boolean;
  disableCloseOnDrag?: boolean;
}

interface SheetOptions {
  /** The accessible name, where that of the control which opens the sheet won't do: there may be none, or not for long. */
  name?: string | LocalizedText;
}

type ModalSpec =
  | ({ kind: 'sheet' } & SheetOptions)
  | ({ kind: 'dialog' } & DialogOptions)
  | ({ kind: 'question' } & DialogOptions & FooterOptions)
  | ({ kind: 'overlay' } & OverlayOptions);

/** How a modal ended. Everything but its buttons dismisses it. */
export type Ending = 'confirmed' | 'declined' | 'dismissed';

type Modal = ModalSpec & { content: ReactNode; end: (ending: Ending) => void };

export const createModalService = () => {
  const modals = createPresentation<Modal>();

  /** Only the first ending counts. */
  const close = (id: number, ending: Ending = 'dismissed') => {
    modals
      .current()
      .find((modal) => modal.id === id)
      ?.end(ending);
    modals.dismiss((modal) => modal.id === id);
  };

  const closeAll = (isClosed: (spec: ModalSpec) => boolean) => {
    for (const modal of modals.current()) if (isClosed(modal)) close(modal.id);
  };

  /** With `replaced`, it takes that modal's place, and both end together. */
  const open = (
    spec: ModalSpec,
    createContent: CreateContent,
    resolve: (ending: Ending) => void,
    replaced?: Modal & Presented,
  ) => {
    const content = createContent({ onClose: () => close(id) });
    const end = (ending: Ending) => {
      resolve(ending);
      replaced?.end('dismissed');
    };
    const id = modals.present({ ...spec, content, end }, replaced?.id);
  };

  /** Resolves as soon as the modal begins to close. */
  const show = async (
    spec: ModalSpec,
    createContent: CreateContent,
    findReplaced?: () => (Modal & Presented) | undefined,
  ): Promise<Ending> => {
    // On Android, a window that opens while another closes can get lost.
    if (!(await whenClosed())) return 'dismissed';
    return new Promise((resolve) => open(spec, createContent, resolve, findReplaced?.()));
  };

  /**
   * `caller` is the modal in which they are called, told by its `end`. Once that has gone they close no other: the user
   * has opened it since.
   */
  const operationsIn = (caller?: Modal['end']) => {
    const hasGone = () => caller !== undefined && !modals.current().some(({ end }) => end === caller);

    const closeOthers = (isClosed: (spec: ModalSpec) => boolean) => {
      if (!hasGone()) closeAll(isClosed);
    };

    const showInPlace = (spec: ModalSpec, createContent: CreateContent) =>
      show(spec, createContent, () =>
        hasGone()
          ? undefined
          : modals.current().find(({ kind, isLeaving }) => kind === spec.kind && !isLeaving),
      );

    const showAlone = (spec: ModalSpec, createContent: CreateContent) => {
      closeOthers(({ kind }) => kind !== spec.kind);
      return showInPlace(spec, createContent);
    };

    return {
      /** For a flow. Closes the other modals. */
      showSheet: (createContent: CreateContent, options: SheetOptions = {}) =>
        showAlone({ kind: 'sheet', ...options }, createContent),

      /** For anything smaller. Closes the other modals. */
      showDialog: (createContent: CreateContent, options: DialogOptions = {}) =>
        showAlone({ kind: 'dialog', ...options }, createContent),

      /** For `useDialogs`. It takes the place of no modal but the question that asks it. */
      showQuestion: (createContent: CreateContent, options: DialogOptions & FooterOptions = {}) =>
        show({ kind: 'question', ...options }, createContent, () =>
          modals
            .current()
            .find(({ kind, end, isLeaving }) => kind === 'question' && end === caller && !isLeaving),
        ),

      /** For `useDialogs`. It opens over the others: the user may have gone on to them while the result was on its way. */
      showResultDialog: (createContent: CreateContent, options: DialogOptions = {}) =>
        show({ kind: 'dialog', ...options }, createContent),

      showFullScreenOverlay: (createContent: CreateContent, options: OverlayOptions = {}) =>
        showAlone({ kind: 'overlay', ...options }, createContent),

      closeAllOpenModals: () => closeOthers(() => true),

      whenClosed,

      /** For modals that open without a user action, and must not cover another. */
      hasOpenModal: () => modals.current().length > 0,
    };
  };

  /** At once, without an exit animation. */
  const removeAll = () => {
    for (const { id, end } of modals.current()) {
      modals.remove(id);
      end('dismissed');
    }
  };

  return { ...modals, operationsIn, close, removeAll };
};

export type ModalService = ReturnType<typeof createModalService>;
