import { TermsText } from '@/features/standing/TermsText';
import { useTranslation } from '@/i18n/useTranslation';

const texts = 'recurringPaymentAgreementDetails.consent';

export const RecurringConsentModalContent = () => {
  const { t } = useTranslation();
  const link = (number: 1 | 2 | 3 | 4): [string, string] => [
    t(`${texts}.detailsLink${number}`),
    t(`${texts}.detailsLink${number}Link`),
  ];
  return (
    <TermsText
      pieces={[
        t(`${texts}.detailsStart`),
        link(1),
        ', ',
        link(2),
        ', ',
        link(3),
        t(`${texts}.and`),
        link(4),
        '. ',
        t(`${texts}.detailsEnd`),
      ]}
    />
  );
};
