import { ActivationSuccessModalContent } from '@/banking/cards/ActivationSuccessModalContent';
import type { PaymentCard } from '@/core/store/cardRecords';
import { useTranslation } from '@/i18n/useTranslation';
import { ModalHeaderType } from '@/ui/modal/ModalHeader';
import { useModalProvider } from '@/ui/modal/ModalProvider';

type Activation = { canAddToWallet: boolean | null; canViewPIN: boolean | null };

/** Tells that a card is ready, and offers its PIN and the wallet as far as the activation's response allows. */
export const useShowActivationSuccess = () => {
  const { t } = useTranslation();
  const { showRegularModal } = useModalProvider();

  return (card: PaymentCard, { canAddToWallet, canViewPIN }: Activation) => {
    const permissions = { ...card.permissions, canViewPIN: canViewPIN ?? card.permissions.canViewPIN };
    void showRegularModal(
      ({ onClose }) => (
        <ActivationSuccessModalContent
          card={{ ...card, permissions }}
          showAddToWalletButton={!card.isAddedToWallet && canAddToWallet === true}
          onClose={onClose}
        />
      ),
      {
        type: ModalHeaderType.SUCCESS,
        title: t(`cardsView.debitActivation.activationSuccess.${card.isVirtual ? 'virtualTitle' : 'title'}`),
      },
    );
  };
};
