// Renders the modals, toasts and snack bars that are opened by a call, over the application.
import {
  type ComponentType,
  createContext,
  Fragment,
  type ReactNode,
  useContext,
  useEffect,
  useMemo,
  useState,
  useSyncExternalStore,
} from 'react';
import { onSignOut } from '@/core/store/onSignOut';
import { useTranslation } from '@/i18n/useTranslation';
import { SnackBar } from '@/ui/feedback/SnackBar';
import { Toasts } from '@/ui/feedback/Toasts';
import { createToastService } from '@/ui/feedback/toastService';
import { ModalPlace, noteDeparture } from '@/ui/navigation/place';
import { Dialog } from './Dialog';
import { FullScreenOverlay } from './FullScreenOverlay';
import { createModalService, type Ending, type ModalService } from './modalService';
import { useWaitingCallers, whenClosed } from './openModals';
import { createPresentation } from './presentation';
import { QuestionDialog } from './QuestionDialog';
import { Sheet } from './Sheet';

type ToastService = ReturnType<typeof createToastService>;

/** Of the window that was opened last: what somebody waited for in the one before is still said. */
let latestToasts: ToastService | undefined;

/**
 * Creates the three services of one provider and joins their operations into a single object. The
 * services do not know each other; what they share is the wait for closing modals in `notices` and
 * the common `removeAll`.
 */
const createServices = () => {
  const modals = createModalService();
  const toasts = createToastService();
  const snackBars = createPresentation<{ message: string; icon?: ReactNode }>();

  /** Notices lie over the open modals, and close none. */
  const notices = {
    /** Resolves when the toast has gone. */
    showToast: async (...toast: Parameters<typeof toasts.show>) => {
      // Waits until a closing modal has slid out, and drops the toast when the answer is falsy.
      // The toast service is chosen after that wait, so a call begun in an earlier window shows
      // its toast in the newest one.
      if (await whenClosed()) await (latestToasts ?? toasts).show(...toast);
    },

    showSnackBar: async (message: string, icon?: ReactNode) => {
      if (!(await whenClosed())) return;
      // Only one snack bar shows at a time. The old one is removed first, so the new one mounts
      // under its own id and runs its full time.
      snackBars.removeOpen();
      snackBars.present({ message, icon });
    },
  };

  // Without an argument these are the application's operations. With a modal's `end` they belong
  // to that modal, and closing all then affects that modal alone.
  const operationsIn = (...caller: Parameters<typeof modals.operationsIn>) => ({
    ...modals.operationsIn(...caller),
    ...notices,
  });

  // Removes without sliding out. It serves both sign-out and the unmounting of the provider.
  const removeAll = () => {
    modals.removeAll();
    toasts.removeAll();
    snackBars.removeOpen();
  };

  return { modals, toasts, snackBars, operationsIn, removeAll };
};

type Services = ReturnType<typeof createServices>;

export type ModalOperations = ReturnType<Services['operationsIn']>;

/**
 * Throws on the call itself, not through a rejected promise, so a `catch` on the returned promise
 * would not see it.
 */
const outsideProvider = () => {
  throw 'Error, modal called outside provider';
};

/**
 * The type requires every operation here, so one added to the services needs an entry too.
 */
export const ModalProviderContext = createContext<ModalOperations>({
  showSheet: outsideProvider,
  showDialog: outsideProvider,
  showQuestion: outsideProvider,
  showResultDialog: outsideProvider,
  showFullScreenOverlay: outsideProvider,
  showSnackBar: outsideProvider,
  showToast: outsideProvider,
  closeAllOpenModals: outsideProvider,
  whenClosed: outsideProvider,
  hasOpenModal: outsideProvider,
});

/**
 * Inside an open modal this gives that modal's own operations, because `OpenModal` provides the
 * context anew.
 */
export const useModalProvider = () => useContext(ModalProviderContext);

interface OpenModalProps {
  service: ModalService;
  modal: ReturnType<ModalService['current']>[number];
}

/**
 * Builds the name used both for `ModalPlace` and for `noteDeparture`; the two must match. Id 7
 * gives `modal 7`.
 */
const placeOf = (id: number) => `modal ${id}`;

/**
 * Closing takes two steps. `close` settles the ending and marks the modal as leaving, which turns
 * `visible` to false; when the surface has slid out, `onHidden` calls `remove` and the modal
 * leaves the list. Removing it earlier would cut off the slide.
 */
const ModalSurface = ({ service, modal }: OpenModalProps) => {
  // `end` is taken out so that it is not spread into the surfaces with the rest of `spec`.
  const { id, isLeaving, content, end: _, ...spec } = modal;
  const { language } = useTranslation();
  const close = (ending?: Ending) => service.close(id, ending);
  const frame = { visible: !isLeaving, onHidden: () => service.remove(id), children: content };
  const onDismiss = () => close();
  // Used for dialogs alone. The departure is noted before the close, while the other kinds just
  // close.
  const onClosedByUser = () => {
    noteDeparture(placeOf(id));
    close();
  };

  switch (spec.kind) {
    case 'sheet': {
      // A name given per language is picked at render, so it follows a change of language while
      // the sheet is open.
      const name = typeof spec.name === 'object' ? spec.name[language] : spec.name;
      return <Sheet {...frame} name={name} onLeaving={onDismiss} />;
    }
    case 'overlay':
      return <FullScreenOverlay {...frame} {...spec} onLeaving={onDismiss} />;
    case 'dialog':
      return <Dialog {...frame} {...spec} onClose={onClosedByUser} />;
    case 'question':
      return (
        <QuestionDialog
          {...frame}
          {...spec}
          onConfirm={() => close('confirmed')}
          onDecline={() => close('declined')}
          onDismiss={onDismiss}
        />
      );
  }
};

/** Gives what is in the modal operations of its own. */
const OpenModal = ({ operationsIn, ...props }: OpenModalProps & Pick<Services, 'operationsIn'>) => {
  const { end } = props.modal;
  const place = placeOf(props.modal.id);
  // Keeps the same object while the modal re-renders, for example when it starts leaving, so the
  // content reading this context is not rendered again for that.
  const operations = useMemo(() => operationsIn(end), [operationsIn, end]);
  return (
    <ModalProviderContext value={operations}>
      <ModalPlace value={place}>
        <ModalSurface {...props} />
      </ModalPlace>
    </ModalProviderContext>
  );
};

interface Props {
  children: ReactNode;
  /** Wraps the application together with everything that opens over it. */
  wrapper?: ComponentType<{ children: ReactNode }> | typeof Fragment;
}

export const ModalProvider = ({ children, wrapper: Wrapper = Fragment }: Props) => {
  // Passed as a function, so the services are created once and kept for the provider's life. The
  // application's operations below are equally stable, and opening a modal does not re-render
  // their users through the context.
  const [{ modals, toasts, snackBars, operationsIn, removeAll }] = useState(createServices);
  const [operations] = useState(() => operationsIn());
  const openModals = useSyncExternalStore(modals.subscribe, modals.current);
  const openSnackBars = useSyncExternalStore(snackBars.subscribe, snackBars.current);
  useEffect(() => onSignOut(removeAll), [removeAll]);
  // Set after mounting and not cleared on unmount, so toasts keep going to this service until
  // another provider takes over.
  useEffect(() => {
    latestToasts = toasts;
  }, [toasts]);
  // Android may open the application's window anew. Nobody waits any longer for what was open in the last one.
  useEffect(() => removeAll, [removeAll]);
  useWaitingCallers();

  // Modals come after the children and notices after the modals, so later ones lie on top. The ids
  // as keys keep a leaving modal's instance intact while another one opens.
  return (
    <ModalProviderContext value={operations}>
      <Wrapper>
        {children}
        {openModals.map((modal) => (
          <OpenModal key={modal.id} service={modals} modal={modal} operationsIn={operationsIn} />
        ))}
        {openSnackBars.map(({ id, message, icon }) => (
          <SnackBar key={id} message={message} icon={icon} onHidden={() => snackBars.remove(id)} />
        ))}
        <Toasts service={toasts} />
      </Wrapper>
    </ModalProviderContext>
  );
};
