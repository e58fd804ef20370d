import type { ReactNode } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import type { IconSource } from '@/ui/icons/Icon';
import { IconMark } from '@/ui/shapes/StatusMark';
import { TextContent } from '@/ui/text/TextContent';
import type { ConfirmDismissOptions } from './ConfirmDismissModal';
import { ModalHeaderType } from './ModalHeader';
import { ModalType, useModalProvider } from './ModalProvider';

interface Question
  extends Partial<
    Pick<ConfirmDismissOptions, 'layoutType' | 'confirmButtonTitle' | 'declineButtonTitle' | 'withoutHeader'>
  > {
  title: string;
  /** A text, whose links can be pressed, or an element. */
  details?: ReactNode;
  type?: ModalHeaderType;
  /** Takes the place of the type's icon. */
  icon?: IconSource;
  showCloseButton?: boolean;
  /** Called only by the No button, not when the modal is dismissed. */
  onDecline?: () => void;
}

/** Asks a yes/no question. Resolves with true only for Yes. */
export const useConfirmation = () => {
  const { t } = useTranslation();
  const { showConfirmDismissModal } = useModalProvider();

  return async ({
    title,
    details,
    type,
    icon,
    showCloseButton = false,
    onDecline,
    ...buttons
  }: Question): Promise<boolean> => {
    const ending = await showConfirmDismissModal(() => <TextContent text={details} />, {
      layoutType: ModalType.CONFIRMATION,
      confirmButtonTitle: t('confirmation.yesno.yes'),
      declineButtonTitle: t('confirmation.yesno.no'),
      ...buttons,
      title,
      showCloseButton,
      type: icon ? ModalHeaderType.CUSTOM_ICON : type,
      icon: icon && <IconMark icon={icon} />,
    });
    if (ending === 'declined') onDecline?.();
    return ending === 'confirmed';
  };
};
