import FileTextIcon from 'lucide/dist/esm/icons/file-text.mjs';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useTranslation } from '@/i18n/useTranslation';
import { useDialogs } from '@/ui/modal/useDialogs';
import { TermsText } from '@/ui/text/TermsText';

/** The terms of the debit card agreement, with links to their documents. */
const ConditionsModalContent = () => {
  const { t } = useTranslation();
  const text = (piece: 1 | 2 | 3 | 4 | 5 | 6 | 7) => t(`consents.debitCard.details.${piece}`);
  const link = (piece: 2 | 3 | 4 | 6): [string, string] => [
    text(piece),
    t(`consents.debitCard.details.${piece}URL`),
  ];
  return <TermsText pieces={[text(1), link(2), link(3), link(4), text(5), link(6), text(7)]} />;
};

/** Shows the terms. Resolves to whether they are accepted. */
export const useDebitCardTerms = () => {
  const { t } = useTranslation();
  const { confirm } = useDialogs();
  return () =>
    confirm({
      details: <ConditionsModalContent />,
      buttons: 'stacked',
      icon: FileTextIcon,
      title: t('consents.debitCard.title'),
      confirmTitle: t('consents.debitCard.sign'),
      declineTitle: t('button.cancel'),
    });
};

/** Continues an activation once the terms are accepted. */
export const useConditionsDialog = () => {
  const { t } = useTranslation();
  const askToAccept = useDebitCardTerms();

  return async (onAccepted: () => void) => {
    if (!(await askToAccept())) return;
    registerMatomoEvent('Card activation', 'Sign contract button click', t('consents.debitCard.sign'));
    onAccepted();
  };
};
