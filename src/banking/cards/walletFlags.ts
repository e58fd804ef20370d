// Whether the bank offers its cards for the phone's wallets, and this build can add them.

import { PUBLIC } from '@/core/network/endpoints';
import { getJson } from '@/core/network/restClient';
import { randomUUID } from '@/platform/cryptography';
import { GooglePayModule } from '@/platform/wallet';

type WalletFlags = { isAppleEnabled: boolean; isGoogleEnabled: boolean };

/** One request id for all wallet requests of the process. */
export const walletHeaders = { XRequestID: randomUUID() };

const isFlags = (response: unknown): response is Partial<WalletFlags> =>
  typeof response === 'object' && response !== null;

export const areWalletsEnabled = async (): Promise<WalletFlags> => {
  const response = await getJson(`${PUBLIC}/rest/wallet-flags`, walletHeaders);
  const { isAppleEnabled = false, isGoogleEnabled = false } = isFlags(response) ? response : {};
  return { isAppleEnabled, isGoogleEnabled: isGoogleEnabled && GooglePayModule.isLinked() };
};
