/*
 * Shows a card's face, its number and its security code for a limited time, and copies either of
 * the two on a press. The code is fetched through useSecret, whose loading state holds the
 * countdown in SecretFrame. If fetching fails, the problem replaces the code's row while the
 * number can still be copied.
 */
import CopyIcon from 'lucide/dist/esm/icons/copy.mjs';
import { directBank } from '@/core/graphql/bank';
import type { Card } from '@/core/store/cardRecords';
import { ModalCardFace } from '@/features/cards/CardFace';
import { GetCardCvvDocument } from '@/features/cards/cardActions.generated';
import { useTranslation } from '@/i18n/useTranslation';
import { Announcement } from '@/ui/accessibility/Announcement';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { ToastStyle } from '@/ui/feedback/Toast';
import { ModalActionRow } from '@/ui/modal/ModalActionRow';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { Text } from '@/ui/text/Text';
import { copySecret } from './copySecret';
import { SecretFrame } from './SecretFrame';
import { useSecret } from './useSecret';

const CVC_SECONDS = 45;

interface Props {
  card: Card;
  onClose: () => void;
}

export const ShowCardCvcModalContent = ({ card, onClose }: Props) => {
  const { t } = useTranslation();
  const { showToast } = useModalProvider();
  const { showTechnicalError } = useErrorMessages();

  const cvc = useSecret(card, (signal) =>
    directBank.query(GetCardCvvDocument, {
      variables: { cardNumber: card.cardNumber },
      // An empty answer becomes undefined, so it is not shown as a code.
      select: (data) => data.getCardCvv || undefined,
      signal,
    }),
  );

  // Closes the modal first, so the toast or the error appears without it. Copying goes on after
  // that, because copySecret keeps its timer and listeners outside the component.
  const copyToClipboard = (value: string, message: string) => {
    onClose();
    copySecret(value).then(
      () => void showToast(message, ToastStyle.INFO),
      () => showTechnicalError(),
    );
  };

  // The number is shown in groups of four but copied without spaces. The pattern asks for one more
  // character after each group, so "12345678" becomes "1234 5678" with no space at the end.
  return (
    <SecretFrame seconds={CVC_SECONDS} isLoading={cvc.isLoading} onClose={onClose}>
      <ModalCardFace card={card} />
      <ModalActionRow
        title={t('cardsView.viewCvc.cardNumberTitle')}
        value={card.cardNumber.replace(/.{4}(?=.)/g, '$& ')}
        icon={CopyIcon}
        onPress={() => copyToClipboard(card.cardNumber, t('cardsView.viewCvc.cardNumberCopied'))}
      />
      {cvc.problem ? (
        <Announcement>
          <Text tone="error">{cvc.problem}</Text>
        </Announcement>
      ) : (
        <ModalActionRow
          title={t('cardsView.viewCvc.cardCvvTitle')}
          value={cvc.value ?? '...'}
          icon={CopyIcon}
          loading={!cvc.value}
          onPress={() => cvc.value && copyToClipboard(cvc.value, t('cardsView.viewCvc.cardCvvCopied'))}
        />
      )}
    </SecretFrame>
  );
};
