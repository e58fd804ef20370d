import CheckIcon from 'lucide-react-native/icons/check';
import FileTextIcon from 'lucide-react-native/icons/file-text';
import { useState } from 'react';
import { View } from 'react-native';
import { documentAddress } from '@/i18n/addresses';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { ErrorToast } from '@/ui/errors/ErrorToast';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { ToastStyle } from '@/ui/feedback/Toast';
import { Icon } from '@/ui/icons/Icon';
import { ModalHeaderType } from '@/ui/modal/ModalHeader';
import { ModalType, useModalProvider } from '@/ui/modal/ModalProvider';
import { QuestionDialog } from '@/ui/modal/QuestionDialog';
import { Text } from '@/ui/text/Text';
import { WebViewContent } from '@/ui/web/WebViewContent';
import { Specimen } from './Specimen';

const SampleText = () => {
  return <Text>The card will arrive by post within a week.</Text>;
};

export const Windows = () => {
  const modals = useModalProvider();
  const errors = useErrorMessages();
  const [isAsking, setIsAsking] = useState(false);
  const [ownError, setOwnError] = useState('');

  const openers = {
    'Regular modal': () =>
      modals.showRegularModal(() => <SampleText />, {
        title: 'The card is ordered',
        type: ModalHeaderType.SUCCESS,
      }),
    'Yes or no': () =>
      modals.showConfirmDismissModal(() => <SampleText />, {
        layoutType: ModalType.CONFIRMATION,
        confirmButtonTitle: 'Yes',
        declineButtonTitle: 'No',
        title: 'Order this card?',
        showCloseButton: false,
        type: ModalHeaderType.INFO,
      }),
    'Two buttons': () =>
      modals.showConfirmDismissModal(() => <SampleText />, {
        layoutType: ModalType.TWO_BUTTONS,
        confirmButtonTitle: 'Read the terms',
        declineButtonTitle: 'Back',
        title: 'Before you order',
        type: ModalHeaderType.WARNING,
      }),
    'Scrollable modal': () =>
      modals.showScrollableModal(
        ({ onClose }) => (
          <View style={{ paddingHorizontal: 24, gap: 16 }}>
            {Array.from({ length: 30 }, (_, index) => `Paragraph ${index + 1}`).map((name) => (
              <SampleText key={name} />
            ))}
            <PrimaryButton title="Close" handleClick={onClose} />
          </View>
        ),
        { title: 'Terms', icon: <Icon icon={FileTextIcon} /> },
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
    'Error over a window': () => setOwnError('The bank did not answer.'),
    Question: () => setIsAsking(true),
  };

  return (
    <Specimen name="ModalProvider, GlobalErrorViewProvider, QuestionDialog, ErrorToast">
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
      <ErrorToast message={ownError} onClose={() => setOwnError('')} />
    </Specimen>
  );
};
