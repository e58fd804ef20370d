/*
 * Asks a yes-or-no question about the phone's wallet and passes the answer to its parent, keeping
 * no state of its own.
 */
import WalletIcon from 'lucide/dist/esm/icons/wallet.mjs';
import { useTranslation } from '@/i18n/useTranslation';
import { QuestionDialog } from '@/ui/modal/QuestionDialog';
import { Text } from '@/ui/text/Text';

interface Props {
  visible: boolean;
  /**
   * Called for both buttons, with false for a refusal. The dialog stays until the parent changes
   * visible.
   */
  onAnswer: (isAccepted: boolean) => void;
}

/** Offers to use a plastic card from the phone's wallet before it arrives. */
export const DebitWalletPopup = ({ visible, onAnswer }: Props) => {
  const { t } = useTranslation();
  return (
    <QuestionDialog
      visible={visible}
      title={t('cardsView.ordering.wallet.addToWalletTitle', { type: 'Google' })}
      icon={WalletIcon}
      onConfirm={() => onAnswer(true)}
      onDecline={() => onAnswer(false)}
    >
      <Text variant="L14">{t('cardsView.ordering.wallet.addToWalletDescription')}</Text>
    </QuestionDialog>
  );
};
