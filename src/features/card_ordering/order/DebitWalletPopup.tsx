import WalletIcon from 'lucide-react-native/icons/wallet';
import { useTranslation } from '@/i18n/useTranslation';
import { Dialog } from '@/ui/modal/Dialog';
import { ModalFooter } from '@/ui/modal/ModalFooter';
import { ModalType } from '@/ui/modal/vocabulary';
import { Text } from '@/ui/text/Text';

interface Props {
  visible: boolean;
  onAnswer: (isAccepted: boolean) => void;
}

/** Offers to use a plastic card from the phone's wallet before it arrives. */
export const DebitWalletPopup = ({ visible, onAnswer }: Props) => {
  const { t } = useTranslation();
  return (
    <Dialog
      visible={visible}
      onClose={() => onAnswer(false)}
      title={t('cardsView.ordering.wallet.addToWalletTitle', { type: 'Google' })}
      icon={WalletIcon}
      showCloseButton={false}
      footer={
        <ModalFooter
          layoutType={ModalType.CONFIRMATION}
          title={t('confirmation.yesno.yes')}
          secondaryTitle={t('confirmation.yesno.no')}
          onConfirm={() => onAnswer(true)}
          onDecline={() => onAnswer(false)}
        />
      }
    >
      <Text variant="L14">{t('cardsView.ordering.wallet.addToWalletDescription')}</Text>
    </Dialog>
  );
};
