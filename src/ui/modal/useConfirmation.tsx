import type { ReactNode } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { Icon, type IconSource } from '@/ui/icons/Icon';
import { SmallBubble } from '@/ui/shapes/Bubble';
import { TextContent } from '@/ui/text/TextContent';
import type { ConfirmDismissOptions } from './ConfirmDismissModal';
import { ModalHeaderType } from './ModalHeader';
import { ModalType, useModalProvider } from './ModalProvider';

interface Question
  extends Pick<ConfirmDismissOptions, 'layoutType' | 'confirmButtonTitle' | 'declineButtonTitle'> {
  title: string;
  /** A text, whose links can be pressed, or an element. */
  details?: ReactNode;
  type?: ModalHeaderType;
  /** Takes the place of the type's icon. */
  icon?: IconSource;
  showCloseButton?: boolean;
}

export type Answer = 'yes' | 'no' | 'dismissed';

/** Asks a yes/no question. The promise never rejects. */
export const useConfirmation = () => {
  const { t } = useTranslation();
  const { showConfirmDismissModal } = useModalProvider();

  return ({ title, details, type, icon, showCloseButton = false, ...buttons }: Question): Promise<Answer> =>
    showConfirmDismissModal(() => <TextContent text={details} />, {
      layoutType: ModalType.CONFIRMATION,
      confirmButtonTitle: t('confirmation.yesno.yes'),
      declineButtonTitle: t('confirmation.yesno.no'),
      ...buttons,
      title,
      showCloseButton,
      type: icon ? ModalHeaderType.CUSTOM_ICON : type,
      icon: icon && (
        <SmallBubble diameter={56}>
          <Icon icon={icon} tone="interactive" />
        </SmallBubble>
      ),
    }).then(
      () => 'yes',
      (isDeclined: unknown) => (isDeclined ? 'no' : 'dismissed'),
    );
};
