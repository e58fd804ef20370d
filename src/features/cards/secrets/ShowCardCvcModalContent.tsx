import CopyIcon from 'lucide-react-native/icons/copy';
import type { Card } from '@/core/store/cardRecords';
import { ModalCardFace } from '@/features/cards/CardFace';
import { useTranslation } from '@/i18n/useTranslation';
import { copyText } from '@/platform/clipboard';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { ToastStyle } from '@/ui/feedback/Toast';
import { ModalActionRow } from '@/ui/modal/ModalActionRow';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { SecretFrame } from './SecretFrame';

const CVC_SECONDS = 45;

interface Props {
  card: Card;
  cvv: string;
  onClose: () => void;
}

export const ShowCardCvcModalContent = ({ card, cvv, onClose }: Props) => {
  const { t } = useTranslation();
  const { showToast } = useModalProvider();
  const { showTechnicalError } = useErrorMessages();

  const copyToClipboard = (value: string, message: string) => {
    onClose();
    copyText(value).then(
      () => void showToast(message, ToastStyle.INFO),
      () => showTechnicalError(),
    );
  };

  return (
    <SecretFrame seconds={CVC_SECONDS} onClose={onClose}>
      <ModalCardFace card={card} />
      <ModalActionRow
        title={t('cardsView.viewCvc.cardNumberTitle')}
        value={card.cardNumber}
        icon={CopyIcon}
        onPress={() => copyToClipboard(card.cardNumber, t('cardsView.viewCvc.cardNumberCopied'))}
      />
      <ModalActionRow
        title={t('cardsView.viewCvc.cardCvvTitle')}
        value={cvv}
        icon={CopyIcon}
        onPress={() => copyToClipboard(cvv, t('cardsView.viewCvc.cardCvvCopied'))}
      />
    </SecretFrame>
  );
};
