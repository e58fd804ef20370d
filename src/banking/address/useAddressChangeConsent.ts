import CircleQuestionMarkIcon from 'lucide/dist/esm/icons/circle-question-mark.mjs';
import { useIsLoggedInUser, useProfileSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { useDialogs } from '@/ui/modal/useDialogs';

/** Says whose address changes: whoever acts for somebody else would take it for their own. */
export const useAddressWarning = () => {
  const { t } = useTranslation();
  const { customerName: name } = useProfileSelector();
  const whose = useIsLoggedInUser() ? 'own' : 'others';
  return {
    title: t(`cardsView.ordering.address.changeConsentTitle.${whose}`, { name }),
    details: t(`cardsView.ordering.address.changeConsentDetails.${whose}`, { name }),
  };
};

/** Asks before the bank's record of the customer's address is changed. */
export const useAddressChangeConsent = () => {
  const { confirm } = useDialogs();
  const warning = useAddressWarning();
  return () => confirm({ icon: CircleQuestionMarkIcon, ...warning });
};
