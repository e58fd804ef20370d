// Hosts the signing dialogs. They open over other modals without closing them, so that a sheet can sign.
import { createContext, type PropsWithChildren, type ReactNode, use, useEffect, useState } from 'react';
import { useCustomerNumberSelector } from '@/core/store/selectors';
import { noop } from '@/core/values';
import { whenClosed } from '@/ui/modal/openModals';

export interface DialogControls<Result> {
  visible: boolean;
  /** Closes the dialog. The first call decides the result. */
  close: (result?: Result) => void;
  /** The dialog has slid out. */
  onHidden: () => void;
}

/** Resolves once the dialog has closed; with undefined when it was dismissed. */
type ShowDialog = <Result>(
  render: (controls: DialogControls<Result>) => ReactNode,
) => Promise<Result | undefined>;

interface Dialog {
  id: number;
  isClosed: boolean;
  render: (visible: boolean) => ReactNode;
}

const SigningContext = createContext<ShowDialog>(() => {
  throw new Error('Signing needs a SigningProvider');
});

export const useSigningDialog = () => use(SigningContext);

const createDialogHost = (setDialog: (dialog?: Dialog) => void) => {
  let lastId = 0;
  let isOpen = false;
  let dismiss = noop;

  const show: ShowDialog = <Result,>(renderDialog: (controls: DialogControls<Result>) => ReactNode) =>
    new Promise<Result | undefined>((resolve) => {
      if (isOpen) return resolve(undefined);
      isOpen = true;
      let ending: { result?: Result } | undefined;

      const close = (result?: Result) => {
        if (ending) return;
        ending = { result };
        setDialog({ ...dialog, isClosed: true });
      };
      const onHidden = () => {
        ending ??= {};
        isOpen = false;
        setDialog(undefined);
        resolve(ending.result);
      };
      dismiss = onHidden;
      const dialog: Dialog = {
        id: ++lastId,
        isClosed: false,
        render: (visible) => renderDialog({ visible, close, onHidden }),
      };
      // On Android, a window that opens while another closes can get lost.
      void whenClosed().then((isSignedIn) => (isSignedIn ? setDialog(dialog) : onHidden()));
    });

  return { show, dismiss: () => dismiss() };
};

/** A sign-out or a profile switch dismisses the dialog. */
const CustomerDialog = ({ dialog }: { dialog: Dialog }) => {
  const customerNumber = useCustomerNumberSelector();
  const [openedFor] = useState(customerNumber);
  return dialog.render(!dialog.isClosed && customerNumber === openedFor);
};

export const SigningProvider = ({ children }: PropsWithChildren) => {
  const [dialog, setDialog] = useState<Dialog>();
  const [host] = useState(() => createDialogHost(setDialog));
  // Android may open the application's window anew, as when the font size changes.
  useEffect(() => host.dismiss, [host]);
  return (
    <SigningContext value={host.show}>
      {children}
      {dialog && <CustomerDialog key={dialog.id} dialog={dialog} />}
    </SigningContext>
  );
};
