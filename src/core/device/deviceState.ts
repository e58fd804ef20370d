// Persisted device and installation state.

import { byteArrayToBase64Url } from '@/core/base64';
import { blankPushRecord, type PushHandOffRecord } from '@/core/push/pushRecords';
import {
  CERTIFICATES_VALID,
  getItemData,
  INSTALLED_NATIVE_VERSION_KEY,
  LONG_SESSION_ENABLED,
  LONG_SESSION_KEY,
  PUSH_NOTIFICATION_CONFIG,
  removeItemData,
  SECURE_STORE_OPTIONS_GET,
  setItemData,
} from '@/core/storage';
import { booleanToString } from '@/core/values';
import { nativeVersion } from '@/platform/application';
import { sha256 } from '@/platform/cryptography';
import { HelperModule } from '@/platform/helperModule';
import { getItem } from '@/platform/keyValueStore';
import { deleteItemAsync } from '@/platform/secureStore';
import { GooglePayModule } from '@/platform/wallet';
import { getDeviceId } from './device';

/** Clears the long session after an install or a native update. */
export const dumpStorageAfterNativeInstall = async () => {
  const installedVersion = nativeVersion ?? '';
  const knownVersion = (await getItem(INSTALLED_NATIVE_VERSION_KEY)) ?? '';
  if (knownVersion === installedVersion) return;
  await removeItemData(LONG_SESSION_ENABLED);
  await deleteItemAsync(LONG_SESSION_KEY, SECURE_STORE_OPTIONS_GET);
  await deleteItemAsync(INSTALLED_NATIVE_VERSION_KEY, SECURE_STORE_OPTIONS_GET);
  await setItemData(INSTALLED_NATIVE_VERSION_KEY, installedVersion);
};

/** Whether this person starts the application on this phone for the first time. */
export const isInitialStartup = async (personalCode: string | null | undefined) => {
  if (!personalCode) return true;
  // The flag outlasts the sign-out, so its key is a digest. Earlier versions used the personal code itself.
  const key = `first-start:${byteArrayToBase64Url(await sha256(personalCode))}`;
  const marks = await Promise.all([key, personalCode].map(getItemData));
  await setItemData(key, await getDeviceId());
  await removeItemData(personalCode);
  return !marks.some(Boolean);
};

export const getPushNotificationConfig = async (): Promise<PushHandOffRecord | null> => {
  const text = await getItemData(PUSH_NOTIFICATION_CONFIG);
  return text === null ? null : JSON.parse(text);
};

export const resetPushNotificationDataInStorage = () =>
  setItemData(PUSH_NOTIFICATION_CONFIG, blankPushRecord);

/** Forgets a message once it has been followed. If the user has tapped another one since, that one stays. */
export const forgetFollowedMessage = async () => {
  const record = await getPushNotificationConfig();
  if (!record?.pushNotificationFlow) await resetPushNotificationDataInStorage();
};

export const setAndroidCertificatesValidationStateToStorage = (isValid: boolean) => {
  void setItemData(CERTIFICATES_VALID, booleanToString(isValid));
};

export const removeAndroidCertificatesValidationStateToStorage = () => {
  void removeItemData(CERTIFICATES_VALID);
};

const orUndefined = async <Result>(read: () => Promise<Result>): Promise<Result | undefined> => {
  try {
    return await read();
  } catch {
    return undefined;
  }
};

export const isAndroidWebViewEnabled = async () =>
  (await orUndefined(() => HelperModule.webViewEnabled())) === true;

export const getGoogleNativeWalletId = () => orUndefined(() => GooglePayModule.getWalletId());
