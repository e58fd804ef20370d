import FileTextIcon from 'lucide-react-native/icons/file-text';
import type { ReactNode } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { Dialog } from '@/ui/modal/Dialog';
import { ModalFooter } from '@/ui/modal/ModalFooter';
import { ModalType } from '@/ui/modal/vocabulary';

interface Props {
  visible: boolean;
  confirmTitle: string;
  onConfirm: () => void;
  onDecline: () => void;
  children: ReactNode;
}

/** Asks the user to accept terms, over the sheet of an order. */
export const TermsDialog = ({ visible, confirmTitle, onConfirm, onDecline, children }: Props) => {
  const { t } = useTranslation();
  return (
    <Dialog
      visible={visible}
      onClose={onDecline}
      title={t('ovCard.orderNew.form.consent.title')}
      icon={FileTextIcon}
      showCloseButton={false}
      footer={
        <ModalFooter
          layoutType={ModalType.TWO_BUTTONS}
          title={confirmTitle}
          secondaryTitle={t('cardsView.ordering.confirm.no')}
          onConfirm={onConfirm}
          onDecline={onDecline}
        />
      }
    >
      {children}
    </Dialog>
  );
};
