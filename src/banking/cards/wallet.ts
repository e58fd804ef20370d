// Adding a card to Google Wallet.
import { useAction } from '@/banking/requests/useAction';
import type { Bank } from '@/core/graphql/bank';
import { failure, type Outcome, selectCustomerNumber, selectUsername } from '@/core/graphql/request';
import { WALLET } from '@/core/network/endpoints';
import { get } from '@/core/network/restClient';
import { bearer } from '@/core/network/sessionToken';
import { getState } from '@/core/store/store';
import { captureException } from '@/platform/errorReports';
import type { ProvisioningData } from '@/platform/provisioningData';
import { GooglePayModule } from '@/platform/wallet';
import { explainCardRefusal } from './findStateChange';
import { walletHeaders } from './walletFlags';

/** Fills the `platform` placeholder of the wallet texts. */
export const walletPlatform = { platform: 'Google' };

const isProvisioningData = (body: unknown): body is ProvisioningData =>
  typeof body === 'object' && body !== null;

const getGoogleOPC = async (cardNumber: string) => {
  const state = getState();
  const path = [
    cardNumber,
    'username',
    selectUsername(state),
    'profileCustomerNumber',
    selectCustomerNumber(state),
  ];
  const response = await get(`${WALLET}/google/passdata/${path.map(encodeURIComponent).join('/')}`, {
    ...bearer(state.tokens.accessToken ?? ''),
    ...walletHeaders,
  });
  const body: unknown = response?.ok ? await response.json().catch(() => undefined) : undefined;
  if (isProvisioningData(body)) return body;
  captureException(new Error(`No data for the wallet. Status: ${response?.status ?? 'none'}`));
  return undefined;
};

/** Resolves once the wallet's own screens have closed. What the user did there arrives as GOOGLE_WALLET_ACTION. */
const startAddToGoogleWalletFlow = async (bank: Bank, cardNumber: string): Promise<Outcome<true>> => {
  const card = getState().cards.allCards.find((listed) => listed.cardNumber === cardNumber);
  const data = await bank.waitFor(() => getGoogleOPC(cardNumber));
  if (bank.wait?.hasBeenLeft()) return failure('dropped');
  // Not for a card that was activated just now: the store still has its old state, and the user would hear
  // that it has been changed elsewhere.
  if (!data && card?.cardState === 'CARD_ACTIVE') return explainCardRefusal(card, failure('refused'));
  if (!data) return failure('refused');
  return GooglePayModule.pushProvision({ ...data, cardNumber }).then(
    () => ({ ok: true, data: true }),
    () => failure('refused'),
  );
};

/** `run(cardNumber)` shows the technical error on a failure, and continues after its modal has closed. */
export const useAddToGoogleWallet = () => useAction(startAddToGoogleWalletFlow);
