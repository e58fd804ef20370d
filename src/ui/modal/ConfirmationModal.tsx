// A yes/no dialog that a screen renders itself, without the modal service.
import CircleQuestionMarkIcon from 'lucide-react-native/icons/circle-question-mark';
import type { ReactNode } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { Text } from '@/ui/text/Text';
import { Dialog } from './Dialog';
import { ModalFooter } from './ModalFooter';
import { ModalType } from './vocabulary';

interface Props {
  /** A translation key or a literal text, like `details`. */
  message: string;
  details?: string;
  detailsAsElement?: ReactNode;
  onConfirm: () => void;
  onDecline: () => void;
  /** Closed without an answer. Defaults to `onDecline`. */
  onDismiss?: () => void;
}

export const ConfirmationModal = ({
  message,
  details,
  detailsAsElement,
  onConfirm,
  onDecline,
  onDismiss = onDecline,
}: Props) => {
  const { t, translateMessage } = useTranslation();
  return (
    <Dialog
      visible
      onClose={onDismiss}
      title={translateMessage(message)}
      icon={CircleQuestionMarkIcon}
      showCloseButton={false}
      footer={
        <ModalFooter
          layoutType={ModalType.CONFIRMATION}
          title={t('confirmation.yesno.yes')}
          secondaryTitle={t('confirmation.yesno.no')}
          onConfirm={onConfirm}
          onDecline={onDecline}
          automationIds={AutomationIds.modal.buttons}
        />
      }
    >
      {details ? <Text variant="L14">{translateMessage(details)}</Text> : detailsAsElement}
    </Dialog>
  );
};
