// Key attestation: a biometric key is accepted only if the manufacturer certifies that it is in secure
// hardware.

import { createExpiring } from '../server/expiring.ts';
import { type Call, HttpError, type Routes } from '../server/http.ts';
import { MINUTE, newNumber, secretText, textOf } from '../server/values.ts';
import type { World } from '../server/world.ts';
import { issueChain, readChain, readRoots } from './attestation.ts';
import { authenticate, type Caller } from './caller.ts';

const PATH = '/ib/secure/rest/attestation';

export const createKeyAttestation = (world: World, longSessionOr401: (call: Call) => Caller) => {
  const challenges = createExpiring<string>(world.now, 5 * MINUTE);
  const assertions = createExpiring<string>(world.now, 5 * MINUTE);
  /** The attested key of each phone. */
  const attested = new Map<string, string>();
  const furtherRoots = readRoots(world.attestationRoots);

  const deviceOf = (call: Call) => {
    const { deviceId } = authenticate(world, call);
    if (deviceId !== call.param('deviceId')) throw new HttpError(403, 'Another phone');
    return deviceId;
  };

  const routes: Routes = {
    [`POST ${PATH}/start/device-id/:deviceId/device/google`]: (call) => {
      const challenge = secretText();
      challenges.set(deviceOf(call), challenge);
      return { result: challenge };
    },

    /** The pre-check of whether the phone could hold a key. The phone picks the challenge. */
    [`POST ${PATH}/finish-google/device-id/preCheck`]: async (call) => {
      longSessionOr401(call);
      const proof = await readChain(call.body().result, furtherRoots);
      return { result: world.conditions.acceptsPhones && proof !== undefined };
    },

    [`POST ${PATH}/finish-google/device-id/:deviceId`]: async (call) => {
      const deviceId = deviceOf(call);
      const challenge = challenges.take(deviceId);
      const proof = await readChain(call.body().result, furtherRoots);
      const isProved = world.conditions.acceptsPhones && proof !== undefined && proof.challenge === challenge;
      if (!isProved) return { result: false };
      attested.set(deviceId, proof.publicKey);
      return { result: true };
    },

    [`GET ${PATH}/assertion-challenge/device-id/:deviceId`]: (call) => {
      const id = newNumber();
      assertions.set(String(id), deviceOf(call));
      return { id, challenge: secretText() };
    },

    /** The phone's user has changed. */
    [`POST ${PATH}/invalidate/device-id/:deviceId`]: (call) => {
      const deviceId = deviceOf(call);
      attested.delete(deviceId);
      world.biometricKeys.remove(deviceId);
      return { result: true };
    },

    /** Stands in for a real phone's secure hardware. */
    'POST /demo/attestation': (call) => {
      const body = call.body();
      try {
        return { chain: issueChain(textOf(body, 'publicKey'), textOf(body, 'challenge')) };
      } catch {
        throw new HttpError(400, 'The public key is not valid');
      }
    },
  };

  return {
    routes,
    /** Whether the phone has just attested this key for registration. */
    isAttested: (deviceId: string, publicKey: string, assertionId: string) =>
      assertions.take(assertionId) === deviceId && attested.get(deviceId) === publicKey,
  };
};

export type KeyAttestation = ReturnType<typeof createKeyAttestation>;
