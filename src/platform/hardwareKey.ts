// Key pairs whose private half never leaves the phone's secure hardware: every signature passes the system's
// biometric prompt, and the phone's maker certifies where the key lives.
import { NativeModules } from 'react-native';
import { type KeyFailure, KeyFailures, KeyStoreError, type PromptTexts, type Sensor } from './keyStore';

type NativeKeyStore = {
  getSensor(): Promise<Sensor>;
  keysExist(alias: string): Promise<boolean>;
  createKeys(alias: string, challenge: string): Promise<string>;
  sign(alias: string, payload: string, promptMessage: string, cancelButtonText: string): Promise<string>;
  getCertificateChain(alias: string): Promise<string[]>;
  deleteKeys(alias: string): Promise<boolean>;
};

const installedStore: NativeKeyStore | undefined = NativeModules.BiometricKeyStore;

const getStore = () => {
  if (!installedStore) throw new Error('This build lacks the native module BiometricKeyStore');
  return installedStore;
};

const isKeyFailure = (code: unknown): code is KeyFailure =>
  Object.values<unknown>(KeyFailures).includes(code);

/** Whether the phone has a usable sensor, and of which kind. */
export const getSensor = async (): Promise<Sensor> => installedStore?.getSensor() ?? { available: false };

export const keysExist = async (alias: string) => installedStore?.keysExist(alias) ?? false;

/** Replaces the alias's pair by a new one made for the challenge; gives the public key, base64 of its DER form. */
export const createKeys = async (alias: string, challenge: string) => getStore().createKeys(alias, challenge);

/** Gives the signature over the text's UTF-8 bytes in base64; fails with a `KeyStoreError`. */
export const sign = async (
  alias: string,
  payload: string,
  { promptMessage, cancelButtonText }: PromptTexts,
) => {
  try {
    return await getStore().sign(alias, payload, promptMessage, cancelButtonText);
  } catch (error) {
    const code = error instanceof Error && 'code' in error ? error.code : undefined;
    throw new KeyStoreError(isKeyFailure(code) ? code : KeyFailures.FAILED);
  }
};

/** Base64 DER certificates, that of the key first and the maker's root last. */
export const getCertificateChain = async (alias: string) => getStore().getCertificateChain(alias);

/** Whether there was a pair to delete. */
export const deleteKeys = async (alias: string) => getStore().deleteKeys(alias);
