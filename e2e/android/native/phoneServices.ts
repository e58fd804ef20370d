// What the Kotlin in modules/phone-services does.
import { generateKeyPairSync, sign } from 'node:crypto';
import type { PhoneServices } from '@/platform/phoneServices';
import type { Native } from './device';

export const BANK = 'https://bank.example';

export const phoneServices = ({ device, fetch, error, host }: Native): PhoneServices => ({
  hasSensor: async () => true,
  keysExist: async (alias) => device.keys.has(alias),
  createKeys: async (alias, challenge) => {
    const pair = generateKeyPairSync('rsa', { modulusLength: 2048 });
    const publicKey = pair.publicKey.export({ type: 'spki', format: 'der' }).toString('base64');
    device.keys.set(alias, { privateKey: pair.privateKey, publicKey, challenge });
    return publicKey;
  },
  // The demonstration bank stands in for the manufacturer.
  getCertificateChain: async (alias) => {
    const key = device.keys.get(alias);
    if (!key) return [];
    const body = JSON.stringify({ publicKey: key.publicKey, challenge: key.challenge });
    const headers = { 'Content-Type': 'application/json' };
    const response = await fetch(new Request(`${BANK}/demo/attestation`, { method: 'POST', headers, body }));
    return (await response.json()).chain;
  },
  deleteKeys: async (alias) => device.keys.delete(alias),
  sign: async (alias, payload) => {
    const key = device.keys.get(alias);
    if (!key) throw error('KEY_INVALIDATED');
    if (device.promptFailure) throw error(device.promptFailure);
    return sign('sha256', Buffer.from(payload), key.privateKey).toString('base64');
  },
  getPreference: async (key) => device.preferences.get(key) ?? null,
  setPreference: async (key, value) => void device.preferences.set(key, value),
  isStartUsed: async () => host.isStartUsed,
  markStartUsed: async () => {
    host.isStartUsed = true;
  },
  webViewEnabled: async () => true,
});
