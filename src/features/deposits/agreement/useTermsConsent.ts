import { track } from '@/features/deposits/track';
import { useTranslation } from '@/i18n/useTranslation';
import { waitForModalToClose } from '@/ui/modal/afterModalCloses';
import { useDialogs } from '@/ui/modal/useDialogs';

/** Asks for consent to a term deposit's conditions. True once the user has agreed and the modal has slid out. */
export const useTermsConsent = () => {
  const { ask } = useDialogs();
  const { t } = useTranslation();
  return async () => {
    const answer = await ask({
      title: t('deposits.createDeposit.conditions'),
      body: t('deposits.createDeposit.contractConditions'),
      confirmButtonTitle: t('deposits.createDeposit.consentConfirm'),
      declineButtonTitle: t('deposits.createDeposit.consentDecline'),
    });
    track(`Term deposit terms and conditions ${answer === 'yes' ? 'Agree' : 'Disagree'} button clicked`);
    return answer === 'yes' && waitForModalToClose();
  };
};
