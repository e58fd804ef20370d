/*
 * Offers one button for each kind of window, from dialogs and sheets to toasts and the technical
 * error. Most windows belong to providers further up the tree: a press calls a method of a hook,
 * and the provider draws the result. QuestionDialog is the exception, being drawn here and shown
 * by a flag in local state. Windows must therefore be rendered below the providers that its hooks
 * read.
 */
import CheckIcon from 'lucide/dist/esm/icons/check.mjs';
import FileTextIcon from 'lucide/dist/esm/icons/file-text.mjs';
import { useState } from 'react';
import { View } from 'react-native';
import { documentAddress } from '@/i18n/addresses';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { ToastStyle } from '@/ui/feedback/Toast';
import { Icon } from '@/ui/icons/Icon';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { QuestionDialog } from '@/ui/modal/QuestionDialog';
import { useDialogs } from '@/ui/modal/useDialogs';
import { Text } from '@/ui/text/Text';
import { WebViewContent } from '@/ui/web/WebViewContent';
import { Specimen } from './Specimen';

/**
 * A filler for the windows' content, used once or, in the long dialog, thirty times.
 */
const SampleText = () => {
  return <Text>The card will arrive by post within a week.</Text>;
};

/**
 * What the windows answer is not used: confirm is called for its looks, and no sample acts on a
 * yes or a no.
 */
export const Windows = () => {
  const modals = useModalProvider();
  const dialogs = useDialogs();
  const errors = useErrorMessages();
  // Only for QuestionDialog, which has no opener in a provider and follows its `visible` prop.
  const [isAsking, setIsAsking] = useState(false);

  // Each key is both the title of a button and its React key, and the buttons appear in the order
  // written here. The sheet and the overlay close themselves with the onClose they are given. The
  // long dialog's footer is built outside the content function and gets no onClose, so it calls
  // closeAllOpenModals. Its thirty paragraphs make the content taller than a phone screen, and
  // their keys run from "0" to "29".
  const openers = {
    Result: () => dialogs.showResult({ status: 'success', title: 'The card is ordered' }),
    'Yes or no': () =>
      dialogs.confirm({ title: 'Order this card?', details: <SampleText />, status: 'info' }),
    'Two buttons': () =>
      dialogs.confirm({
        title: 'Before you order',
        details: <SampleText />,
        status: 'warning',
        buttons: 'stacked',
        confirmTitle: 'Read the terms',
        declineTitle: 'Back',
        showCloseButton: true,
      }),
    'Long dialog': () =>
      modals.showDialog(
        () => Array.from({ length: 30 }, (_, index) => `${index}`).map((name) => <SampleText key={name} />),
        {
          title: 'Terms',
          icon: FileTextIcon,
          footer: <PrimaryButton title="Accept" handleClick={modals.closeAllOpenModals} />,
        },
      ),
    'Bottom sheet': () =>
      modals.showSheet(({ onClose }) => (
        <View style={{ padding: 16, gap: 16 }}>
          <SampleText />
          <PrimaryButton title="Close" handleClick={onClose} />
        </View>
      )),
    'Web page': () =>
      modals.showSheet(() => <WebViewContent uri={documentAddress('en', 'price-list-cards')} token="" />),
    'Full-screen overlay': () =>
      modals.showFullScreenOverlay(({ onClose }) => (
        <View style={{ marginTop: 'auto', padding: 16 }}>
          <PrimaryButton title="Close" handleClick={onClose} />
        </View>
      )),
    'Snack bar': () => modals.showSnackBar('Copied', <Icon icon={CheckIcon} color="#FFFFFF" />),
    'Success toast': () => modals.showToast('The payment is on its way.'),
    'Information toast': () => modals.showToast('A new version is ready.', ToastStyle.INFO),
    'Warning toast': () => modals.showToast('The limit is nearly used up.', ToastStyle.WARNING),
    Error: () => errors.showTechnicalError(),
    // Only raises the flag. Both answers of the dialog lower it again; if either did not, the
    // dialog would stay open after that answer.
    Question: () => setIsAsking(true),
  };

  return (
    <Specimen name="ModalProvider, GlobalErrorViewProvider, QuestionDialog">
      {Object.entries(openers).map(([name, open]) => (
        <SecondaryButton key={name} title={name} handleClick={open} />
      ))}
      <QuestionDialog
        visible={isAsking}
        icon={FileTextIcon}
        title="Delete this payment?"
        onConfirm={() => setIsAsking(false)}
        onDecline={() => setIsAsking(false)}
      >
        <SampleText />
      </QuestionDialog>
    </Specimen>
  );
};
