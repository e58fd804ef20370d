// Whether the bank offers its cards for the phone's wallets.

import { PUBLIC } from '@/core/network/endpoints';
import { getJson } from '@/core/network/restClient';
import { randomUUID } from '@/platform/cryptography';

type WalletFlags = { isAppleEnabled: boolean; isGoogleEnabled: boolean };

/** One request id for all wallet requests of the process. */
export const walletHeaders = { XRequestID: randomUUID() };

const isFlags = (answer: unknown): answer is Partial<WalletFlags> =>
  typeof answer === 'object' && answer !== null;

export const areWalletsEnabled = async (): Promise<WalletFlags> => {
  const answer = await getJson(`${PUBLIC}/rest/wallet-flags`, walletHeaders);
  const { isAppleEnabled = false, isGoogleEnabled = false } = isFlags(answer) ? answer : {};
  return { isAppleEnabled, isGoogleEnabled };
};
