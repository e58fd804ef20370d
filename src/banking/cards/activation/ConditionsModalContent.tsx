import { openExternalLink } from '@/core/links/links';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useTimeout } from '@/core/useTimeout';
import { useTranslation } from '@/i18n/useTranslation';
import { ModalHeaderType } from '@/ui/modal/ModalHeader';
import { ModalType, useModalProvider } from '@/ui/modal/ModalProvider';
import { Text } from '@/ui/text/Text';

const SIGNING_DELAY = 400;

/** The terms of the debit card agreement, with links to their documents. */
export const ConditionsModalContent = () => {
  const { t } = useTranslation();
  const link = (piece: 2 | 3 | 4 | 6) => (
    <Text
      role="link"
      tone="interactive"
      onPress={() => openExternalLink(t(`consents.debitCard.details.${piece}URL`))}
    >
      {t(`consents.debitCard.details.${piece}`)}
    </Text>
  );
  return (
    <Text variant="L14">
      {t('consents.debitCard.details.1')}
      {link(2)}
      {link(3)}
      {link(4)}
      {t('consents.debitCard.details.5')}
      {link(6)}
      {t('consents.debitCard.details.7')}
    </Text>
  );
};

/** Shows the terms, and continues once they are accepted and their modal has closed, unless the screen has too. */
export const useConditionsDialog = () => {
  const { t } = useTranslation();
  const { showConfirmDismissModal } = useModalProvider();
  const timeout = useTimeout();

  return (onAccepted: () => void) => {
    const accept = () => {
      registerMatomoEvent('Card activation', 'Sign contract button click', t('consents.debitCard.sign'));
      timeout.start(onAccepted, SIGNING_DELAY);
    };
    showConfirmDismissModal(() => <ConditionsModalContent />, {
      layoutType: ModalType.TWO_BUTTONS,
      type: ModalHeaderType.WARNING,
      title: t('consents.debitCard.title'),
      confirmButtonTitle: t('consents.debitCard.sign'),
      declineButtonTitle: t('button.cancel'),
      showCloseButton: false,
    }).then(accept, timeout.cancel);
  };
};
