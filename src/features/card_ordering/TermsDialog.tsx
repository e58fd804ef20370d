/*
 * Fills QuestionDialog with the title, icon and decline label of a consent question. The caller
 * controls visibility, the confirm label and both outcomes.
 */
import FileTextIcon from 'lucide-react-native/icons/file-text';
import type { ReactNode } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { QuestionDialog } from '@/ui/modal/QuestionDialog';
import { ModalType } from '@/ui/modal/vocabulary';

interface Props {
  visible: boolean;
  confirmTitle: string;
  onConfirm: () => void;
  onDecline: () => void;
  /**
   * Reaches QuestionDialog through the spread of props, like the handlers.
   */
  children: ReactNode;
}

/** Asks the user to accept terms, over the sheet of an order. */
export const TermsDialog = (props: Props) => {
  const { t } = useTranslation();
  return (
    <QuestionDialog
      title={t('ovCard.orderNew.form.consent.title')}
      icon={FileTextIcon}
      layoutType={ModalType.TWO_BUTTONS}
      declineTitle={t('cardsView.ordering.confirm.no')}
      {...props}
    />
  );
};
