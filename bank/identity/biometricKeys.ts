// The biometric keys that people have registered: one for each phone.

import { createPublicKey, verify } from 'node:crypto';
import { LocalizedError } from '../server/language.ts';
import { DAY, isoTime } from '../server/values.ts';
import type { SigningMethod } from './tokens.ts';

/** In euro cents: what a person who registers a key agrees that it may confirm. */
export const LARGEST_BIOMETRIC_PAYMENT = 10_000;

const LISTING_DELAY = 1000;

type RegisteredKey = {
  personalCode: string;
  publicKey: string;
  /** What its holder signed the registration with. */
  signer: SigningMethod;
  registeredAt: number;
};

const noBiometricKey = {
  et: 'Selles telefonis ei ole biomeetria kasutusel.',
  en: 'Biometrics are not registered on this phone.',
  ru: 'Биометрия на этом телефоне не зарегистрирована.',
};

const JWS_HEADER = Buffer.from('{"alg":"RS256"}').toString('base64url');

/** Verifies a base64 signature of the text. */
export const isSignedWith = (publicKey: string, payload: string, signature: string) => {
  try {
    const key = createPublicKey({ key: Buffer.from(publicKey, 'base64'), format: 'der', type: 'spki' });
    return verify('sha256', Buffer.from(payload), key, Buffer.from(signature, 'base64'));
  } catch {
    return false;
  }
};

export const createBiometricKeys = (now: () => number) => {
  const keys = new Map<string, RegisteredKey>();

  const keyOf = (personalCode: string, deviceId: string) => {
    const key = keys.get(deviceId);
    return key?.personalCode === personalCode ? key : undefined;
  };

  const isSignature = (personalCode: string, deviceId: string, payload: string, signature: string) => {
    const key = keyOf(personalCode, deviceId);
    return key !== undefined && isSignedWith(key.publicKey, payload, signature);
  };

  return {
    register: (deviceId: string, key: Omit<RegisteredKey, 'registeredAt'>) =>
      keys.set(deviceId, { ...key, registeredAt: now() }),
    remove: (deviceId: string) => keys.delete(deviceId),
    has: (personalCode: string, deviceId: string) => Boolean(keyOf(personalCode, deviceId)),
    /** Picks the phones that can sign for the person: on any other, a request could only be lost. */
    isOnPhoneOf:
      ({ personalCode }: Pick<RegisteredKey, 'personalCode'>) =>
      (deviceId: string) =>
        Boolean(keyOf(personalCode, deviceId)),
    signerOf: (personalCode: string, deviceId: string) => keyOf(personalCode, deviceId)?.signer,
    /** Like `has`, but refuses the request. */
    require: (personalCode: string, deviceId: string) => {
      if (!keyOf(personalCode, deviceId)) throw new LocalizedError(noBiometricKey, 'NO_BIO_REGISTRATION');
    },

    /** A phone's keys, each with the expiry of its identity document. A new one is listed only after a while. */
    list: (personalCode: string, deviceId: string) => {
      const key = keyOf(personalCode, deviceId);
      return key && now() - key.registeredAt >= LISTING_DELAY
        ? [{ documentNumberValidTo: isoTime(key.registeredAt + 720 * DAY) }]
        : [];
    },

    isSignature,

    /** The text of a JWS by the phone's key. The signature covers that text alone, not the header. */
    readSigned: (personalCode: string, deviceId: string, jws: unknown) => {
      const [header, payload = '', signature = ''] = typeof jws === 'string' ? jws.split('.') : [];
      const text = Buffer.from(payload, 'base64url').toString();
      return header === JWS_HEADER && isSignature(personalCode, deviceId, text, signature) ? text : undefined;
    },
  };
};
