import { useLanguageSelector } from '@/core/store/selectors';
import { TermsText } from '@/features/standing/TermsText';
import { useTranslation } from '@/i18n/useTranslation';

const texts = 'ebillContract.confirmation.details';

export const ContractConditionsText = () => {
  const { t } = useTranslation();
  const language = useLanguageSelector();
  const link = (number: 2 | 3 | 4 | 6): [string, string] => [
    t(`${texts}.${number}`),
    t(`${texts}.${number}URL`),
  ];
  return (
    <TermsText
      pieces={[
        t(`${texts}.1`),
        link(2),
        link(3),
        language === 'en' ? 'and' : '',
        link(4),
        t(`${texts}.5`),
        link(6),
        t(`${texts}.7`),
      ]}
    />
  );
};
