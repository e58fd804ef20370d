/*
 * Shows what can be done with a card once it is active: read about its PIN, view the PIN or add
 * the card to a wallet. Both actions follow the same order, first closing the modal through
 * `onClose` and then passing the next step to `afterModalCloses`. The PIN itself isn't shown here;
 * an event carries the card to whoever listens.
 */
import KeyRoundIcon from 'lucide-react-native/icons/key-round';
import WalletIcon from 'lucide-react-native/icons/wallet';
import { StyleSheet, View } from 'react-native';
import { Events, emit } from '@/core/events';
import type { PaymentCard } from '@/core/store/cardRecords';
import { useTranslation } from '@/i18n/useTranslation';
import { afterModalCloses } from '@/ui/modal/afterModalCloses';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { ModalActionRow } from './ModalActionRow';
import { useAddToGoogleWallet, walletPlatform } from './wallet';

/** Closes its modal, then hands the card to the wallet. */
export const AddToWalletRow = ({ cardNumber, onClose }: { cardNumber: string; onClose: () => void }) => {
  const { t } = useTranslation();
  const { run } = useAddToGoogleWallet();
  const addToWallet = () => {
    onClose();
    afterModalCloses(() => void run(cardNumber));
  };
  return (
    <ModalActionRow
      title={t('cardsView.wallet.addToWallet.title', walletPlatform)}
      icon={WalletIcon}
      onPress={addToWallet}
    />
  );
};

interface Props {
  /** Its `canViewPIN` is the one of the activation's response. */
  card: PaymentCard;
  /**
   * The caller decides on the wallet row; nothing here checks whether the wallet is available.
   */
  showAddToWalletButton: boolean;
  details?: string;
  onClose: () => void;
}

export const ActivationSuccessModalContent = ({ card, showAddToWalletButton, details, onClose }: Props) => {
  const { t } = useTranslation();
  // A virtual card gets neither the PIN button nor the text about it, even when its permissions
  // include `canViewPIN`.
  const hasPin = card.permissions.canViewPIN && !card.isVirtual;
  const aboutPin = `${t('cardsView.debitActivation.activationSuccess.details.1')} ${t('cardsView.debitActivation.activationSuccess.details.2')}`;
  // The caller's `details` replace the PIN text. Undefined or empty `details` fall back to it, and
  // for a card without a PIN the result is false, so no text is rendered.
  const text = details || (hasPin && aboutPin);

  const showPin = () => {
    onClose();
    afterModalCloses(() => emit(Events.SHOW_CARD_PIN, card));
  };

  return (
    <View style={styles.content}>
      {text ? (
        <Text variant="L14" tone="secondary">
          {text}
        </Text>
      ) : null}
      {hasPin ? (
        <ModalActionRow
          title={t('cardsView.debitActivation.activationSuccess.showPinButton')}
          icon={KeyRoundIcon}
          onPress={showPin}
        />
      ) : null}
      {showAddToWalletButton ? <AddToWalletRow cardNumber={card.cardNumber} onClose={onClose} /> : null}
    </View>
  );
};

const styles = StyleSheet.create({ content: { gap: Sizing.spacer.medium } });
