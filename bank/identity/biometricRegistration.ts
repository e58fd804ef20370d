// Biometric key registration: the phone attests the key and signs with it, and the person signs for it with
// Smart-ID or Mobile-ID.

import { createHash } from 'node:crypto';
import type { Person } from '../people/types.ts';
import { createExpiring } from '../server/expiring.ts';
import { type Call, HttpError, type Routes } from '../server/http.ts';
import { MINUTE, newNumber, secretText, textOf } from '../server/values.ts';
import type { World } from '../server/world.ts';
import { isSignedWith } from './biometricKeys.ts';
import { authenticate } from './caller.ts';
import type { KeyAttestation } from './keyAttestation.ts';
import type { SigningMethod } from './tokens.ts';

const PATH = '/ib/secure/rest/bio/registration';

type Registration = {
  personalCode: string;
  deviceId: string;
  publicKey: string;
  payload: string;
  /** Known once the signing has started. */
  signer?: SigningMethod;
};

type Thumbprint = {
  biometricSignature?: string | null;
  payload?: string | null;
  publicKey?: string | null;
  signRequest?: { channel?: string | null } | null;
};

/**
 * The complete route redeems the person's signature under the same text that `signThumbprint`
 * started it with, so both must build it here. The payload carries the challenge of one start
 * request, which keeps a signature for one registration from completing another.
 */
const subjectOf = ({ payload }: Registration) => `biometric key ${payload}`;

/**
 * A registration passes through three steps that share `registrations`. The start route stores an
 * attested key, `signThumbprint` checks the phone's signature and starts the person's, and the
 * complete route redeems that signature and registers the key. All of it has to fit into 15
 * minutes, counted from the start.
 */
export const createBiometricRegistration = (world: World, attestation: KeyAttestation) => {
  const { signatures } = world;
  const registrations = createExpiring<Registration>(world.now, 15 * MINUTE);

  // The phone in the path has to be the one that `authenticate` reports, so nobody lists, starts
  // or deletes for another phone by changing the address.
  const owner = (call: Call) => {
    const caller = authenticate(world, call);
    if (call.param('deviceId') !== caller.deviceId) throw new HttpError(403, 'Another phone');
    return { ...caller, personalCode: caller.person.personalCode };
  };

  const routes: Routes = {
    [`GET ${PATH}/v2/:deviceId`]: (call) => {
      const { personalCode, deviceId } = owner(call);
      return world.biometricKeys.list(personalCode, deviceId);
    },

    [`POST ${PATH}/v2/start/:deviceId`]: (call) => {
      const { personalCode, deviceId } = owner(call);
      const body = call.body();
      const publicKey = textOf(body, 'key');
      if (!attestation.isAttested(deviceId, publicKey, textOf(body, 'assertionId')))
        throw new HttpError(403, 'This key was not attested');
      // The hash covers the key's text as it was sent, not the decoded bytes, so the same key in
      // another encoding has another thumbprint. It is 43 characters long, and the phone signs it
      // together with the challenge, joined by a dot.
      const thumbprint = createHash('sha256').update(publicKey).digest('base64url');
      const challenge = secretText();
      const registrationId = newNumber();
      const payload = `${thumbprint}.${challenge}`;
      registrations.set(String(registrationId), { personalCode, deviceId, publicKey, payload });
      return { thumbprint, challenge, registrationId };
    },

    [`POST ${PATH}/:registrationId/complete`]: (call) => {
      const { person } = authenticate(world, call);
      const body = call.body();
      const registration = registrations.get(call.param('registrationId'));
      // Ownership is checked first: with an unknown registration, or somebody else's, `redeem` is
      // not called at all.
      const isSigned =
        registration?.personalCode === person.personalCode &&
        signatures.redeem(textOf(body, 'containerId'), person, subjectOf(registration));
      if (!isSigned) throw new HttpError(403, 'The registration is not signed');
      // Once this is deleted, a repeated request finds no registration and gets a 403.
      registrations.delete(call.param('registrationId'));
      const { deviceId, publicKey, personalCode, signer = 'SMART_ID' } = registration;
      world.biometricKeys.register(deviceId, { publicKey, personalCode, signer });
      const codeChallenge = textOf(body, 'codeChallenge');
      // Completing the registration also counts as an identification by the new key. As no
      // `secret` is given, `codes.issue` records it for this phone too.
      const identified = { person, method: 'BIO_KEY', codeChallenge, purpose: 'tokens', deviceId } as const;
      const code = world.codes.issue(identified);
      return { authenticationResponse: { code } };
    },

    [`DELETE ${PATH}/:deviceId`]: (call) => {
      const { personalCode, deviceId } = owner(call);
      // `remove` goes by the phone alone, so `has` first makes sure that the key there is the
      // caller's. The answer is the same either way.
      if (world.biometricKeys.has(personalCode, deviceId)) world.biometricKeys.remove(deviceId);
      return {};
    },
  };

  /** Starts the person's signing of a key, once the phone has proved possession of the private key. */
  const signThumbprint = (
    person: Person,
    { payload, publicKey, biometricSignature, signRequest }: Thumbprint,
  ) => {
    const [, registration] =
      registrations.find((candidate) => candidate.payload === payload && candidate.publicKey === publicKey) ??
      [];
    const isSigned =
      registration?.personalCode === person.personalCode &&
      isSignedWith(registration.publicKey, registration.payload, biometricSignature ?? '');
    if (!isSigned || signRequest?.channel === 'BIO') return { status: 'ERROR' };
    // The complete route stores this with the key as its signer. `MOBILEID` gives `MOBILE_ID`; a
    // missing or other channel gives `SMART_ID`.
    registration.signer = signRequest?.channel === 'MOBILEID' ? 'MOBILE_ID' : 'SMART_ID';
    return signatures.start(person, subjectOf(registration));
  };

  return { routes, signThumbprint };
};
