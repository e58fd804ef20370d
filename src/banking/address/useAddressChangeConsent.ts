import CircleQuestionMarkIcon from 'lucide-react-native/icons/circle-question-mark';
import { useTranslation } from '@/i18n/useTranslation';
import { useDialogs } from '@/ui/modal/useDialogs';

/** Asks before the bank's record of the customer's address is changed. */
export const useAddressChangeConsent = () => {
  const { t } = useTranslation();
  const { confirm } = useDialogs();
  return () =>
    confirm({
      icon: CircleQuestionMarkIcon,
      title: t('cardsView.ordering.address.changeConsentTitle'),
      details: t('cardsView.ordering.address.changeConsentDetails'),
    });
};
