// Renders the modal service's modals, toasts and snack bar over the application.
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
import { useWaitingCallers } from './closing';
import { FullScreenOverlay } from './FullScreenOverlay';
import { createModalService, endings, type ModalOperations, type ModalService } from './modalService';
import { RegularModal } from './RegularModal';
import { ScrollableModal } from './ScrollableModal';
import { Sheet } from './Sheet';
import { ModalKind } from './vocabulary';

export { ModalType } from './vocabulary';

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
  whenClosed: outsideProvider,
  hasOpenModal: outsideProvider,
});

export const useModalProvider = () => useContext(ModalProviderContext);

interface OpenModalProps {
  service: ModalService;
  modal: ReturnType<ModalService['modals']['current']>[number];
  snackBar: ReactNode;
}

const OpenModal = ({ service, modal, snackBar }: OpenModalProps) => {
  const { id, isLeaving, content, callers: _, ...spec } = modal;
  const lifecycle = { visible: !isLeaving, onLeaving: () => service.close(id) };
  const onRemoved = () => service.onRemoved(id);

  switch (spec.kind) {
    case ModalKind.SHEET:
      return (
        <Sheet {...lifecycle} onHidden={onRemoved}>
          {content}
        </Sheet>
      );
    case ModalKind.FULL:
      return (
        <FullScreenOverlay {...lifecycle} {...spec} onHidden={onRemoved}>
          {content}
        </FullScreenOverlay>
      );
    case ModalKind.REGULAR:
      return (
        <RegularModal
          {...lifecycle}
          {...spec}
          snackBar={snackBar}
          onCloseRequested={() => service.close(id, endings.closed)}
          onClosed={onRemoved}
        >
          {content}
        </RegularModal>
      );
    case ModalKind.CONFIRM:
      return (
        <ConfirmDismissModal
          {...lifecycle}
          {...spec}
          snackBar={snackBar}
          onConfirm={() => service.close(id, endings.confirmed)}
          onDecline={() => service.close(id, endings.declined)}
          onDismiss={() => service.close(id, endings.dismissed)}
          onClosed={onRemoved}
        >
          {content}
        </ConfirmDismissModal>
      );
    case ModalKind.SCROLLABLE:
      return (
        <ScrollableModal
          {...spec}
          visible={lifecycle.visible}
          onDismiss={() => service.close(id, endings.declined)}
          onClosed={onRemoved}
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
  useEventListener(Events.SCREEN_CHANGED, service.onScreenChanged);
  useEffect(() => onSignOut(service.onSignOut), [service]);
  useWaitingCallers();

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
          <OpenModal key={modal.id} service={service} modal={modal} snackBar={snackBar} />
        ))}
        {toasts.map(({ id, isLeaving, caller: _, ...toast }) => (
          <Toast
            key={id}
            {...toast}
            visible={!isLeaving}
            onLeaving={() => service.toasts.dismiss((other) => other.id === id)}
            onHidden={() => service.onToastRemoved(id)}
          />
        ))}
      </Wrapper>
    </ModalProviderContext>
  );
};
