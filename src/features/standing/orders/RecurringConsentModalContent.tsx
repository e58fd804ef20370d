/*
 * Assembles the consent sentence for a recurring payment from translated fragments and four link
 * pairs, handed to `TermsText` in reading order.
 */
import { useTranslation } from '@/i18n/useTranslation';
import { TermsText } from '@/ui/text/TermsText';

export const RecurringConsentModalContent = () => {
  const { t } = useTranslation();
  // Reads two texts for one link: `link(2)` pairs those under `detailsLink2` and
  // `detailsLink2Link`.
  const link = (number: 1 | 2 | 3 | 4): [string, string] => [
    t(`recurringPaymentAgreementDetails.consent.detailsLink${number}`),
    t(`recurringPaymentAgreementDetails.consent.detailsLink${number}Link`),
  ];
  return (
    <TermsText
      pieces={[
        t('recurringPaymentAgreementDetails.consent.detailsStart'),
        link(1),
        ', ',
        link(2),
        ', ',
        link(3),
        t('recurringPaymentAgreementDetails.consent.and'),
        link(4),
        '. ',
        t('recurringPaymentAgreementDetails.consent.detailsEnd'),
      ]}
    />
  );
};
