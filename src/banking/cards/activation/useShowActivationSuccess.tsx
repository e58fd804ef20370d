/*
 * Builds the dialog that tells the user a card is ready, with optional rows for showing its PIN
 * and adding it to the wallet. An activation's answer is first merged into the card's permissions,
 * and the general dialog then derives its text and rows from that merged card. Other callers can
 * open the general dialog directly with their own title and details.
 */
import KeyRoundIcon from 'lucide/dist/esm/icons/key-round.mjs';
import { AddToWalletRow } from '@/banking/cards/AddToWalletRow';
import { Events, emit } from '@/core/events';
import type { PaymentCard } from '@/core/store/cardRecords';
import { useTranslation } from '@/i18n/useTranslation';
import { ModalActionRow } from '@/ui/modal/ModalActionRow';
import { useDialogs } from '@/ui/modal/useDialogs';

type CardReady = { title?: string; details?: string; offersWallet: boolean };
type Activation = { canAddToWallet: boolean | null; canViewPIN: boolean | null };

const TEXTS = 'cardsView.debitActivation.activationSuccess';

/** Announces that a card is ready, and offers its PIN and the wallet. */
export const useShowActivationSuccess = () => {
  const { t } = useTranslation();
  const { showResult } = useDialogs();

  const showCardReady = (card: PaymentCard, { title, details, offersWallet }: CardReady) => {
    // Virtual cards get neither the PIN row nor the text about it, even if the permission is
    // there.
    const hasPin = card.permissions.canViewPIN && !card.isVirtual;
    const aboutPin = hasPin ? `${t(`${TEXTS}.details.1`)} ${t(`${TEXTS}.details.2`)}` : undefined;
    const renderActions = (onClose: () => void) => {
      // Closes this dialog before asking for the PIN, so that the two don't overlap.
      const showPin = () => {
        onClose();
        emit(Events.SHOW_CARD_PIN, card);
      };
      return (
        <>
          {hasPin ? (
            <ModalActionRow title={t(`${TEXTS}.showPinButton`)} icon={KeyRoundIcon} onPress={showPin} />
          ) : null}
          {offersWallet ? <AddToWalletRow cardNumber={card.cardNumber} onClose={onClose} /> : null}
        </>
      );
    };
    // Empty details also give way to the PIN text. Without a row to show, no actions are passed at
    // all.
    void showResult({
      status: 'success',
      title,
      details: details || aboutPin,
      renderActions: hasPin || offersWallet ? renderActions : undefined,
    });
  };

  /** Offers the PIN and the wallet only as far as the activation's response allows them. */
  const showActivationSuccess = (card: PaymentCard, { canAddToWallet, canViewPIN }: Activation) => {
    // The answer wins over the card: false hides the PIN even if the card allowed it, while null
    // leaves the card's permission in force.
    const permissions = { ...card.permissions, canViewPIN: canViewPIN ?? card.permissions.canViewPIN };
    showCardReady(
      { ...card, permissions },
      {
        title: t(`${TEXTS}.${card.isVirtual ? 'virtualTitle' : 'title'}`),
        offersWallet: !card.isAddedToWallet && canAddToWallet === true,
      },
    );
  };

  return { showCardReady, showActivationSuccess };
};
