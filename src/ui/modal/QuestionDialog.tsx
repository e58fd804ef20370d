import type { ComponentProps, ReactNode } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import type { IconSource } from '@/ui/icons/Icon';
import { Dialog } from './Dialog';
import { ModalFooter } from './ModalFooter';
import { ModalType } from './vocabulary';

interface Props extends Pick<ComponentProps<typeof ModalFooter>, 'layoutType' | 'disabled'> {
  visible: boolean;
  title?: string;
  icon: IconSource;
  /** Yes and No, unless given. */
  confirmTitle?: string;
  declineTitle?: string;
  showCloseButton?: boolean;
  onConfirm: () => void;
  onDecline: () => void;
  /** Closed without an answer. Defaults to `onDecline`. */
  onDismiss?: () => void;
  children: ReactNode;
}

/** Asks for as long as its parent says, for instance while a request runs. Otherwise, `useConfirmation` does. */
export const QuestionDialog = ({
  visible,
  title,
  icon,
  confirmTitle,
  declineTitle,
  showCloseButton = false,
  onDecline,
  onDismiss = onDecline,
  children,
  ...footer
}: Props) => {
  const { t } = useTranslation();
  return (
    <Dialog
      visible={visible}
      onClose={onDismiss}
      title={title}
      icon={icon}
      showCloseButton={showCloseButton}
      footer={
        <ModalFooter
          layoutType={ModalType.CONFIRMATION}
          title={confirmTitle ?? t('confirmation.yesno.yes')}
          secondaryTitle={declineTitle ?? t('confirmation.yesno.no')}
          onDecline={onDecline}
          {...footer}
        />
      }
    >
      {children}
    </Dialog>
  );
};
