/*
 * Offers the two dialogs that the changes of rights share, both built on `confirm`. One asks for
 * consent before signing and logs the answer, the other shows what the bank has to say about a
 * saved record.
 */
import ClockIcon from 'lucide/dist/esm/icons/clock.mjs';
import type { Authority } from '@/core/store/limitsAndRights';
import { track } from '@/features/rights/track';
import { useTranslation } from '@/i18n/useTranslation';
import { useDialogs } from '@/ui/modal/useDialogs';
import { ChangesConfirmationContent } from './ChangesConfirmationContent';

export type ChangeKind = 'add' | 'modify' | 'revoke' | 'withdraw' | 'withdrawNew';

/** Each dialog resolves with whether its main button was pressed. */
export const useChangeDialogs = () => {
  const { t } = useTranslation();
  const { confirm } = useDialogs();

  // Without `before`, as in a revocation, the dialog leaves out the terms. Both answers are logged
  // before the result goes back to the caller.
  const showConfirmation = async (authority: Authority, kind: ChangeKind, before?: Authority) => {
    const isConfirmed = await confirm({
      title: t('settings.limitsAndRights.confirmationTitle'),
      details: <ChangesConfirmationContent {...{ authority, kind, before }} />,
      confirmTitle: t('settings.limitsAndRights.sign'),
      declineTitle: t('settings.limitsAndRights.cancelSign'),
    });
    const button = isConfirmed ? 'Confirm' : 'Cancel';
    track(`${kind === 'add' ? 'Add' : ''}Internet bank agreement ${button} button clicked`);
    return isConfirmed;
  };

  // A record from the bank can be passed as it is, since just its `title` and `text` are read. A
  // missing title becomes an empty string. There is one button, so false means that the dialog was
  // closed in another way, and callers then skip their success toast.
  const showBankMessage = ({ title, text }: { title?: string | null; text?: string | null }) =>
    confirm({
      icon: ClockIcon,
      title: title ?? '',
      details: text,
      buttons: 'confirmOnly',
      confirmTitle: t('settings.limitsAndRights.acknowledge'),
    });

  return { showConfirmation, showBankMessage };
};
