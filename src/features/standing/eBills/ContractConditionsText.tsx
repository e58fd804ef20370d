/*
 * Builds the conditions from numbered translations: a plain string is running text, while a pair
 * made by link holds a label and its URL. Only English gets a joining word between links 3 and 4.
 */
import { useTranslation } from '@/i18n/useTranslation';
import { TermsText } from '@/ui/text/TermsText';

export const ContractConditionsText = () => {
  const { t, language } = useTranslation();
  const link = (number: 2 | 3 | 4 | 6): [string, string] => [
    t(`ebillContract.confirmation.details.${number}`),
    t(`ebillContract.confirmation.details.${number}URL`),
  ];
  return (
    <TermsText
      pieces={[
        t('ebillContract.confirmation.details.1'),
        link(2),
        link(3),
        language === 'en' ? 'and' : '',
        link(4),
        t('ebillContract.confirmation.details.5'),
        link(6),
        t('ebillContract.confirmation.details.7'),
      ]}
    />
  );
};
