// The device and version information sent to the bank.
import { phoneZoneOffset } from '@/core/clock';
import { buildNumber, nativeVersion } from '@/platform/application';
import { getUniqueId, model } from '@/platform/device';
import { manifest } from '@/platform/manifest';

/** UTC minus local time in minutes, at start-up. */
export const timeZoneOffset = String(phoneZoneOffset());

/** The Android version code of the build, where the build's configuration has one. */
export const getVersion = () => manifest.android.versionCode || undefined;

/** The version reported to the bank. */
export const expoVersion = String(getVersion() ?? buildNumber ?? '');

export const getDeviceId = () => getUniqueId();

/** The user agent of in-app web pages and of the registration of a long session. */
export const userAgent = () => `RUVO Pank Internet bank app NATIVE ${nativeVersion}(${buildNumber}) Android`;

/** The headers of every REST request. */
export const restDefaultHeader = {
  Accept: 'application/json',
  // Android would keep the answers on the phone, past the sign-out.
  'Cache-Control': 'no-store',
  'Content-Type': 'application/json',
  timeZoneOffset,
  expoversion: expoVersion,
  nativeVersion: manifest.runtimeVersion,
  device: model,
};

/** Not cryptographically secure: never use it for secrets. */
export const generateRandomString = (length: number) => {
  const characters = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789';
  return Array.from({ length }, () => characters.charAt(Math.floor(Math.random() * characters.length))).join(
    '',
  );
};
