// Google Wallet. Outcomes and changes are emitted on the event bus.
import { type TurboModule, TurboModuleRegistry } from 'react-native';
import * as appState from './appState';
import { emitter } from './emitter';
import type { ProvisioningData } from './provisioningData';

/** Called directly: the package's own wrappers of the two reads open Google's set-up if there's no wallet. */
interface NativeWallet extends TurboModule {
  getSecureWalletInfo(): Promise<{ walletAccountID: string }>;
  listTokens(): Promise<unknown[]>;
  /** Opens Google's set-up if needed. False when the user leaves it. */
  ensureGoogleWalletInitialized(): Promise<boolean>;
}

const nativeWallet = () => {
  const wallet = TurboModuleRegistry.get<NativeWallet>('RNWallet');
  if (!wallet) throw new Error('This build has no wallet');
  return wallet;
};

/** Importing the package logs a warning in a build that doesn't link it. */
const loadPackage = () => {
  nativeWallet();
  return import('@expensify/react-native-wallet');
};

const readTokens = async () => JSON.stringify(await nativeWallet().listTokens());

let knownTokens: string | undefined;
let subscription: { remove: () => void } | undefined;

const emitIfChanged = async () => {
  const tokens = await readTokens();
  if (tokens === knownTokens) return;
  knownTokens = tokens;
  emitter.emit('GOOGLE_WALLET_DATA_CHANGE');
};

const TIME_TO_OPEN = 15_000;
const TIME_TO_ANSWER = 1000;

/** Rejects if the wallet's screens don't open, or close with an error: the package would never answer. */
const unlessSilent = async <Answer>(answer: Promise<Answer>) => {
  let end: () => void = () => undefined;
  const silence = new Promise<never>((_, reject) => {
    const wait = (time: number) => setTimeout(() => reject(new Error('The wallet doesn’t answer')), time);
    let timer = wait(TIME_TO_OPEN);
    const returns = appState.addListener((state) => {
      clearTimeout(timer);
      if (state === 'active') timer = wait(TIME_TO_ANSWER);
    });
    end = () => {
      clearTimeout(timer);
      returns.remove();
    };
  });
  return Promise.race([answer, silence]).finally(end);
};

export const GooglePayModule = {
  /** Google gives its library to card issuers only: a build without it has no wallet. */
  isLinked: () => {
    try {
      return Boolean(nativeWallet());
    } catch {
      return false;
    }
  },

  /** Rejects when the phone has no wallet yet. */
  getWalletId: async () => (await nativeWallet().getSecureWalletInfo()).walletAccountID,

  /** The package has no change event, so the wallet's cards are compared on each return to the foreground. */
  walletDataChanged: async () => {
    knownTokens = await readTokens();
    subscription?.remove();
    subscription = appState.addListener((state) => {
      if (state === 'active') emitIfChanged().catch(() => undefined);
    });
  },

  /** Hands the bank's provisioning data to the wallet's own screens. Rejects when they can't be opened. */
  pushProvision: async ({ cardNumber, ...card }: ProvisioningData & { cardNumber: string }) => {
    const { addCardToGoogleWallet } = await loadPackage();
    const hasWallet = await unlessSilent(nativeWallet().ensureGoogleWalletInitialized());
    const success = hasWallet && (await unlessSilent(addCardToGoogleWallet(card))) === 'success';
    emitter.emit('GOOGLE_WALLET_ACTION', { success, cardNumber });
  },
};
