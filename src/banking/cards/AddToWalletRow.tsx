/*
 * Offers to add a card to the wallet from inside a modal. The row renders nothing when the wallet
 * module isn't linked.
 */
import WalletIcon from 'lucide/dist/esm/icons/wallet.mjs';
import { useTranslation } from '@/i18n/useTranslation';
import { GooglePayModule } from '@/platform/wallet';
import { ModalActionRow } from '@/ui/modal/ModalActionRow';
import { useAddToGoogleWallet, walletPlatform } from './wallet';

/** Closes its modal, then hands the card to the wallet. */
export const AddToWalletRow = ({ cardNumber, onClose }: { cardNumber: string; onClose: () => void }) => {
  const { t } = useTranslation();
  const { run } = useAddToGoogleWallet();
  const addToWallet = () => {
    onClose();
    void run(cardNumber);
  };
  // Placed after the hooks, which React needs to be called in the same order on every render.
  if (!GooglePayModule.isLinked()) return null;
  return (
    <ModalActionRow
      title={t('cardsView.wallet.addToWallet.title', walletPlatform)}
      icon={WalletIcon}
      onPress={addToWallet}
    />
  );
};
