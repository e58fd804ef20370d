// What the Kotlin in modules/phone-services does.
import { generateKeyPairSync, sign, X509Certificate } from 'node:crypto';
import { describeKey } from '@bank/identity/attestation';
import { certify, createAuthority } from '@bank/identity/certificates';
import type { PhoneServices } from '@/platform/phoneServices';
import type { Native } from './device';

export const BANK = 'https://bank.example';

/** A maker certifies the phones' batches, and each phone its keys. */
const maker = createAuthority('Phone maker');
const batch = generateKeyPairSync('ec', { namedCurve: 'P-256' });
const batchName = 'Batch of phones';
const batchCertificate = certify(maker, {
  name: batchName,
  publicKey: batch.publicKey.export({ type: 'spki', format: 'der' }),
});
export const MAKERS_ROOT = new X509Certificate(maker.certificate).toString();

export const phoneServices = ({ device, error, host, now }: Native): PhoneServices => ({
  hasSensor: async () => true,
  keysExist: async (alias) => device.keys.has(alias),
  createKeys: async (alias, challenge) => {
    const pair = generateKeyPairSync('rsa', { modulusLength: 2048 });
    const publicKey = pair.publicKey.export({ type: 'spki', format: 'der' }).toString('base64');
    device.keys.set(alias, { privateKey: pair.privateKey, publicKey, challenge });
    return publicKey;
  },
  getCertificateChain: async (alias) => {
    const key = device.keys.get(alias);
    if (!key) return [];
    const certificate = certify(
      { name: batchName, privateKey: batch.privateKey },
      {
        name: 'Android Keystore Key',
        publicKey: Buffer.from(key.publicKey, 'base64'),
        extension: describeKey(key.challenge),
      },
    );
    return [certificate, batchCertificate, maker.certificate].map((bytes) => bytes.toString('base64'));
  },
  deleteKeys: async (alias) => device.keys.delete(alias),
  sign: async (alias, payload) => {
    const key = device.keys.get(alias);
    if (!key) throw error('KEY_INVALIDATED');
    if (device.isSensorUnavailable) throw error('SENSOR_BUSY');
    if (device.promptFailure) throw error(device.promptFailure);
    return sign('sha256', Buffer.from(payload), key.privateKey).toString('base64');
  },
  getPreference: async (key) => device.preferences.get(key) ?? null,
  setPreference: async (key, value) => void device.preferences.set(key, value),
  isStartUsed: async () => host.isStartUsed,
  markStartUsed: async () => {
    host.isStartUsed = true;
  },
  uptime: now,
  webViewEnabled: async () => true,
  clearWebStorage: async () => device.webStorage.clear(),
});
