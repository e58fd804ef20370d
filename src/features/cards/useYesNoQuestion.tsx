/*
 * Gives components a function that asks a yes/no question in a modal and resolves to 'yes', 'no'
 * or 'dismissed'. The modal's rejection is turned into a value, so callers need no catch: a truthy
 * reason becomes 'no', a falsy one 'dismissed'.
 */
import { useTranslation } from '@/i18n/useTranslation';
import { ModalHeaderType } from '@/ui/modal/ModalHeader';
import { ModalType, useModalProvider } from '@/ui/modal/ModalProvider';
import { TextContent } from '@/ui/text/TextContent';

interface Question {
  title: string;
  details?: string;
  type?: ModalHeaderType;
  showCloseButton?: boolean;
}

export const useYesNoQuestion = () => {
  const { t } = useTranslation();
  const { showConfirmDismissModal } = useModalProvider();

  return ({ title, details, type = ModalHeaderType.WARNING, showCloseButton = false }: Question) =>
    showConfirmDismissModal(() => (details ? <TextContent text={details} /> : null), {
      layoutType: ModalType.CONFIRMATION,
      confirmButtonTitle: t('confirmation.yesno.yes'),
      declineButtonTitle: t('confirmation.yesno.no'),
      title,
      type,
      showCloseButton,
    }).then(
      () => 'yes' as const,
      (isDeclined: unknown) => (isDeclined ? 'no' : 'dismissed'),
    );
};
