/*
 * Puts the conditions of a term deposit in a confirmation dialog, tracks the answer and passes it
 * on unchanged, which leaves it to the caller to stop after a refusal.
 */
import FileTextIcon from 'lucide/dist/esm/icons/file-text.mjs';
import { track } from '@/features/deposits/track';
import { useTranslation } from '@/i18n/useTranslation';
import { useDialogs } from '@/ui/modal/useDialogs';

/** Asks for consent to a term deposit's conditions. True once the user has agreed. */
export const useTermsConsent = () => {
  const { confirm } = useDialogs();
  const { t } = useTranslation();
  return async () => {
    const isConfirmed = await confirm({
      icon: FileTextIcon,
      title: t('deposits.createDeposit.conditions'),
      details: t('deposits.createDeposit.contractConditions'),
      confirmTitle: t('deposits.createDeposit.consentConfirm'),
      declineTitle: t('deposits.createDeposit.consentDecline'),
    });
    // Any answer that isn't truthy is tracked as Disagree.
    track(`Term deposit terms and conditions ${isConfirmed ? 'Agree' : 'Disagree'} button clicked`);
    return isConfirmed;
  };
};
