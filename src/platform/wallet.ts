// The phone's wallet. What happens there is emitted on the process-wide bus.
import {
  type AndroidCardData,
  addCardToGoogleWallet,
  addListener,
  getCardStatusBySuffix,
  getSecureWalletInfo,
} from '@expensify/react-native-wallet';
import { emitter } from './emitter';

export const GooglePayModule = {
  getWalletId: async () => (await getSecureWalletInfo()).walletAccountID,

  /** From now on a change of the wallet's cards is emitted. */
  walletDataChanged: async () => {
    addListener('onCardActivated', () => emitter.emit('GOOGLE_WALLET_DATA_CHANGE'));
  },

  /** Hands a card, as the bank's wallet service describes it, to the wallet's own screens. */
  pushProvision: async (card: AndroidCardData & { cardNumber: string }) => {
    const outcome = await addCardToGoogleWallet(card);
    emitter.emit('GOOGLE_WALLET_ACTION', { success: outcome === 'success', cardNumber: card.cardNumber });
  },
};

const unavailable = async (): Promise<never> => {
  throw new Error('Not available on this phone');
};

export const CardEnrollmentModule = {
  isAlreadyAddedToWallet: async (cardNumber: string, _cardOwnerName: string) =>
    (await getCardStatusBySuffix(cardNumber.slice(-4))) === 'active',
  canAddPassToWallet: unavailable,
  getWaitingForVerificationData: unavailable,
};
