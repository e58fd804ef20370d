// Draws whatever the modal service has open, over the application.
import {
  type ComponentType,
  createContext,
  Fragment,
  type ReactNode,
  useContext,
  useEffect,
  useState,
  useSyncExternalStore,
} from 'react';
import { Events, useEventListener } from '@/core/events';
import { onSignOut } from '@/core/store/onSignOut';
import { SnackBar } from '@/ui/feedback/SnackBar';
import { Toast } from '@/ui/feedback/Toast';
import { ConfirmDismissModal } from './ConfirmDismissModal';
import { FullScreenOverlay } from './FullScreenOverlay';
import { createModalService, endings, type ModalOperations, type ModalService } from './modalService';
import { RegularModal } from './RegularModal';
import { ScrollableModal } from './ScrollableModal';
import { StyledSheet, useSheetLook } from './Sheet';
import { ModalKind } from './vocabulary';

export { ModalKind, ModalType } from './vocabulary';

const outsideProvider = () => {
  throw 'Error, modal called outside provider';
};

export const ModalProviderContext = createContext<ModalOperations>({
  showScrollableModal: outsideProvider,
  showRegularModal: outsideProvider,
  showConfirmDismissModal: outsideProvider,
  showSheet: outsideProvider,
  showFullScreenOverlay: outsideProvider,
  showSnackBar: outsideProvider,
  showToast: outsideProvider,
  closeAllOpenModals: outsideProvider,
});

export const useModalProvider = () => useContext(ModalProviderContext);

interface OpenModalProps {
  service: ModalService;
  modal: ReturnType<ModalService['modals']['current']>[number];
  sheetLook: ReturnType<typeof useSheetLook>;
  snackBar: ReactNode;
}

const OpenModal = ({ service, modal, sheetLook, snackBar }: OpenModalProps) => {
  const { id, isLeaving, content, callers: _, ...look } = modal;
  const life = { visible: !isLeaving, onLeaving: () => service.close(id) };
  const onGone = () => service.onGone(id);

  switch (look.kind) {
    case ModalKind.SHEET:
      return (
        <StyledSheet {...life} {...sheetLook} onHidden={onGone}>
          {content}
        </StyledSheet>
      );
    case ModalKind.FULL:
      return (
        <FullScreenOverlay {...life} {...look} onHidden={onGone}>
          {content}
        </FullScreenOverlay>
      );
    case ModalKind.REGULAR:
      return (
        <RegularModal
          {...life}
          {...look}
          snackBar={snackBar}
          onCloseRequested={() => service.close(id, endings.closed)}
          onClosed={onGone}
        >
          {content}
        </RegularModal>
      );
    case ModalKind.CONFIRM:
      return (
        <ConfirmDismissModal
          {...life}
          {...look}
          snackBar={snackBar}
          onConfirm={() => service.close(id, endings.confirmed)}
          onDecline={() => service.close(id, endings.declined)}
          onDismiss={() => service.close(id, endings.dismissed)}
          onClosed={onGone}
        >
          {content}
        </ConfirmDismissModal>
      );
    case ModalKind.SCROLLABLE:
      return (
        <ScrollableModal
          {...look}
          visible={life.visible}
          onDismiss={() => service.close(id, endings.declined)}
          onClosed={onGone}
        >
          {content}
        </ScrollableModal>
      );
  }
};

interface Props {
  children: ReactNode;
  /** Wraps the application together with everything that opens over it. */
  wrapper?: ComponentType<{ children: ReactNode }> | typeof Fragment;
}

export const ModalProvider = ({ children, wrapper: Wrapper = Fragment }: Props) => {
  const [service] = useState(createModalService);
  const modals = useSyncExternalStore(service.modals.subscribe, service.modals.current);
  const toasts = useSyncExternalStore(service.toasts.subscribe, service.toasts.current);
  const [snackBarShown] = useSyncExternalStore(service.snackBars.subscribe, service.snackBars.current);
  const sheetLook = useSheetLook();
  useEventListener(Events.SCREEN_CHANGED, service.onScreenChanged);
  useEffect(() => onSignOut(service.onSignOut), [service]);

  const snackBar = snackBarShown && (
    <SnackBar
      visible
      message={snackBarShown.message}
      icon={snackBarShown.icon}
      onHidden={service.hideSnackBar}
    />
  );
  return (
    <ModalProviderContext value={service.operations}>
      <Wrapper>
        {children}
        {snackBar}
        {modals.map((modal) => (
          <OpenModal
            key={modal.id}
            service={service}
            modal={modal}
            sheetLook={sheetLook}
            snackBar={snackBar}
          />
        ))}
        {toasts.map(({ id, isLeaving, caller: _, ...toast }) => (
          <Toast
            key={id}
            {...toast}
            visible={!isLeaving}
            onLeaving={() => service.toasts.dismiss((other) => other.id === id)}
            onHidden={() => service.onToastGone(id)}
          />
        ))}
      </Wrapper>
    </ModalProviderContext>
  );
};
