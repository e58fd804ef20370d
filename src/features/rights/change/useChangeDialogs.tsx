import ClockIcon from 'lucide-react-native/icons/clock';
import FilePenLineIcon from 'lucide-react-native/icons/file-pen-line';
import type { Authority } from '@/core/store/limitsAndRights';
import { track } from '@/features/rights/track';
import { useTranslation } from '@/i18n/useTranslation';
import { Icon, type IconSource } from '@/ui/icons/Icon';
import { ModalHeaderType } from '@/ui/modal/ModalHeader';
import { ModalType, useModalProvider } from '@/ui/modal/ModalProvider';
import { SmallBubble } from '@/ui/shapes/Bubble';
import { TextContent } from '@/ui/text/TextContent';
import { ChangesConfirmationContent } from './ChangesConfirmationContent';

export type ChangeKind = 'add' | 'modify' | 'revoke';

const headerWith = (icon: IconSource) => ({
  showCloseButton: false,
  type: ModalHeaderType.CUSTOM_ICON,
  icon: (
    <SmallBubble diameter={56}>
      <Icon icon={icon} tone="interactive" />
    </SmallBubble>
  ),
});

const isConfirmed = (modal: Promise<void>) =>
  modal.then(
    () => true,
    () => false,
  );

/** Each dialog resolves with whether its main button was pressed. */
export const useChangeDialogs = () => {
  const { t } = useTranslation();
  const { showConfirmDismissModal } = useModalProvider();

  const showConfirmation = async (authority: Authority, kind: ChangeKind) => {
    const hasConfirmed = await isConfirmed(
      showConfirmDismissModal(
        () => <ChangesConfirmationContent authority={authority} isRevoke={kind === 'revoke'} />,
        {
          ...headerWith(FilePenLineIcon),
          title: t('settings.limitsAndRights.confirmationTitle'),
          layoutType: ModalType.CONFIRMATION,
          confirmButtonTitle: t('settings.limitsAndRights.sign'),
          declineButtonTitle: t('settings.limitsAndRights.cancelSign'),
        },
      ),
    );
    track(
      `${kind === 'add' ? 'Add' : ''}Internet bank agreement ${hasConfirmed ? 'Confirm' : 'Cancel'} button clicked`,
    );
    return hasConfirmed;
  };

  const showBankMessage = ({ title, text }: { title?: string | null; text?: string | null }) =>
    isConfirmed(
      showConfirmDismissModal(() => <TextContent text={text ?? ''} />, {
        ...headerWith(ClockIcon),
        title,
        layoutType: ModalType.CONFIRM,
        confirmButtonTitle: t('settings.limitsAndRights.acknowledge'),
      }),
    );

  return { showConfirmation, showBankMessage };
};
