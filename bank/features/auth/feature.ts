// Sign-in, tokens and biometric keys: the endpoints of bank/identity.

import { createAuthentication } from '../../identity/authentication.ts';
import { createBiometricRegistration } from '../../identity/biometricRegistration.ts';
import { createIdentification } from '../../identity/identification.ts';
import { createKeyAttestation } from '../../identity/keyAttestation.ts';
import type { Feature } from '../../server/feature.ts';
import { defineState } from '../../server/state.ts';
import type { World } from '../../server/world.ts';

/**
 * The four parts are built together because later ones need earlier ones: attestation checks
 * sessions through authentication, and registration relies on attestation. Routes, resolvers and
 * the event all fetch them through identityOf, so they work on the same sign-ins and keys of a
 * world.
 */
const identityOf = defineState((world: World) => {
  const identification = createIdentification(world);
  const authentication = createAuthentication(world);
  const attestation = createKeyAttestation(world, authentication.longSessionOr401);
  const registration = createBiometricRegistration(world, attestation);
  return { identification, authentication, attestation, registration };
});

const confirmSignIn = { et: 'Kinnita sisselogimine', en: 'Confirm your sign-in', ru: 'Подтвердите вход' };

export const auth: Feature = {
  routes: (world) => {
    // The route tables are merged in this order. If two held the same key, the later one would
    // win, so keys must stay distinct.
    const { identification, authentication, attestation, registration } = identityOf(world);
    return {
      ...identification.routes,
      ...authentication.routes,
      ...attestation.routes,
      ...registration.routes,
    };
  },

  resolvers: {
    Mutation: {
      signBioThumbprint: (_, args, { world, person }) =>
        identityOf(world).registration.signThumbprint(person, args),
    },
    AppProfile: {
      // Looked up by personal code, the same key that the event below starts a sign-in with.
      pendingBiometricAuthentications: (_, __, { world, person }) =>
        identityOf(world).identification.pendingFor(person.personalCode),
    },
  },

  events: {
    'sign-in': {
      label: 'signs in to the internet bank elsewhere',
      run: ({ world, person }) => {
        // The sign-in must exist before the push is sent, because it travels as the notification's
        // data and its control code goes into the answer.
        const signIn = identityOf(world).identification.startElsewhere(person.personalCode);
        // Ties the notification to phones that hold a biometric key of this person.
        const isFor = world.biometricKeys.isOnPhoneOf(person);
        const hasArrived = world.push.notify(person, {
          title: confirmSignIn,
          body: 'Ruvo Pank',
          data: signIn,
          isFor,
        });
        // The sign-in waits even when no notification arrived; the sentence then only gains the
        // hint about biometrics.
        return `A sign-in with the control code ${signIn.verificationCode} waits for ${person.firstName}'s fingerprint.${hasArrived ? '' : ' It needs biometrics turned on.'}`;
      },
    },
  },
};
