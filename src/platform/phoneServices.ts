// The application's own native module, in modules/phone-services. Android only.
import { requireNativeModule } from 'expo';

export type PhoneServices = {
  hasSensor(): Promise<boolean>;
  keysExist(alias: string): Promise<boolean>;
  createKeys(alias: string, challenge: string): Promise<string>;
  getCertificateChain(alias: string): Promise<string[]>;
  deleteKeys(alias: string): Promise<boolean>;
  sign(alias: string, payload: string, title: string, cancel: string): Promise<string>;
  getPreference(key: string): Promise<string | null>;
  setPreference(key: string, value: string): Promise<void>;
  /** Whether the link or notification that has started the application has been opened before. */
  isStartUsed(): Promise<boolean>;
  markStartUsed(): Promise<void>;
  /** Milliseconds since the phone was switched on, also while it slept. Nobody can set it. */
  uptime(): number;
  webViewEnabled(): Promise<boolean>;
  /** What web pages have stored, but for their cookies. */
  clearWebStorage(): Promise<void>;
};

export const phoneServices = requireNativeModule<PhoneServices>('PhoneServices');
