import ClockIcon from 'lucide-react-native/icons/clock';
import FilePenLineIcon from 'lucide-react-native/icons/file-pen-line';
import type { Authority } from '@/core/store/limitsAndRights';
import { track } from '@/features/rights/track';
import { useTranslation } from '@/i18n/useTranslation';
import { ModalType } from '@/ui/modal/ModalProvider';
import { useConfirmation } from '@/ui/modal/useConfirmation';
import { ChangesConfirmationContent } from './ChangesConfirmationContent';

export type ChangeKind = 'add' | 'modify' | 'revoke' | 'withdraw';

/** Each dialog resolves with whether its main button was pressed. */
export const useChangeDialogs = () => {
  const { t } = useTranslation();
  const confirm = useConfirmation();

  const showConfirmation = async (authority: Authority, kind: ChangeKind) => {
    const isConfirmed = await confirm({
      icon: FilePenLineIcon,
      title: t('settings.limitsAndRights.confirmationTitle'),
      details: <ChangesConfirmationContent authority={authority} kind={kind} />,
      confirmButtonTitle: t('settings.limitsAndRights.sign'),
      declineButtonTitle: t('settings.limitsAndRights.cancelSign'),
    });
    const button = isConfirmed ? 'Confirm' : 'Cancel';
    track(`${kind === 'add' ? 'Add' : ''}Internet bank agreement ${button} button clicked`);
    return isConfirmed;
  };

  const showBankMessage = ({ title, text }: { title?: string | null; text?: string | null }) =>
    confirm({
      icon: ClockIcon,
      title: title ?? '',
      details: text,
      layoutType: ModalType.CONFIRM,
      confirmButtonTitle: t('settings.limitsAndRights.acknowledge'),
    });

  return { showConfirmation, showBankMessage };
};
