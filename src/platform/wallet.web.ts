// A simulated wallet. The bank keeps its tokens.
import { ask } from './browserPhone/surface';
import { emitter } from './emitter';
import { manifest } from './manifest';
import type { ProvisioningData } from './provisioningData';

const WALLET_ID = 'browser-phone-wallet';

/** Redeems the provisioning data for a token, as a real wallet does at the card network. */
const requestToken = async (opaquePaymentCard: string) => {
  const response = await fetch(`${manifest.extra.apiUri}/token-service/tokens`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ opaquePaymentCard, walletId: WALLET_ID, deviceName: 'Browser phone' }),
  });
  if (!response.ok) throw new Error('The token service refused the card');
};

export const GooglePayModule = {
  isLinked: () => true,

  getWalletId: async () => WALLET_ID,

  /** The wallet's cards change only through `pushProvision`, which emits the event itself. */
  walletDataChanged: async () => undefined,

  pushProvision: async ({ cardNumber, opaquePaymentCard }: ProvisioningData & { cardNumber: string }) => {
    const suffix = cardNumber.slice(-4);
    const success = await ask({
      title: 'Wallet',
      message: `Add the card that ends in ${suffix} to this phone’s wallet?`,
      confirm: 'Add',
      cancel: 'Cancel',
    });
    if (success) await requestToken(opaquePaymentCard);
    emitter.emit('GOOGLE_WALLET_ACTION', { success, cardNumber });
    if (success) emitter.emit('GOOGLE_WALLET_DATA_CHANGE');
  },
};
