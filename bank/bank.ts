// The demonstration bank: a peer that answers everything the application asks, keeps its promises to itself and
// forgets them all when it stops.

import { accounts } from './accounts.ts';
import { createAuthentication } from './authentication.ts';
import { createBiometricKeys } from './biometricKeys.ts';
import { createBiometricRegistration } from './biometricRegistration.ts';
import { createCardPayments } from './cardPayments.ts';
import { createCards } from './cards.ts';
import { createCodes } from './codes.ts';
import { conditionRoutes, createConditions } from './conditions.ts';
import { createContentCards } from './contentCards.ts';
import { createDemonstration } from './demonstration.ts';
import { createGraphql } from './graphql.ts';
import { createRouter } from './http.ts';
import { createIdentification } from './identification.ts';
import { createKeyAttestation } from './keyAttestation.ts';
import { documentRoutes } from './pages/documents.ts';
import { createInternetBank } from './pages/internetBank.ts';
import { createPaymentDocuments } from './paymentDocuments.ts';
import { createPayments } from './payments.ts';
import { createPeople } from './people/people.ts';
import { createPhones } from './phones.ts';
import { createProfiles } from './profiles.ts';
import { createPush } from './push.ts';
import { createPushedPayments } from './pushedPayments.ts';
import { settings } from './settings.ts';
import { createSigning } from './signing.ts';
import { statements } from './statements.ts';
import { createTokens, type Method } from './tokens.ts';
import { findPerson, type World } from './world.ts';

type Options = {
  /** The bank's clock, in milliseconds since 1970. */
  now?: () => number;
  /** How long a person takes to confirm on the phone, in milliseconds. */
  phoneDelay?: number;
};

export const createBank = ({ now = Date.now, phoneDelay = 2000 }: Options = {}) => {
  const world: World = {
    now,
    people: createPeople(now()),
    conditions: createConditions(),
    phones: createPhones(now, phoneDelay),
    tokens: createTokens(now),
    codes: createCodes(now),
    biometricKeys: createBiometricKeys(now),
    push: createPush(),
  };
  const identification = createIdentification(world);
  const authentication = createAuthentication(world);
  const attestation = createKeyAttestation(world, authentication.longSessionOr401);
  const signing = createSigning(world);
  const registration = createBiometricRegistration(world, attestation, signing);
  const pushedPayments = createPushedPayments(world);
  const cardPayments = createCardPayments(world);

  const route = createRouter({
    ...identification.routes,
    ...authentication.routes,
    ...attestation.routes,
    ...registration.routes,
    ...pushedPayments.routes,
    ...world.push.routes,
    ...conditionRoutes(world.conditions),
    ...documentRoutes,
    ...createInternetBank(world),
    ...createContentCards(world),
    ...createDemonstration(world, identification, pushedPayments, cardPayments),
    ...createGraphql(world, [
      createProfiles(world, identification, pushedPayments, cardPayments),
      accounts,
      statements,
      createPaymentDocuments(world),
      createPayments(world),
      createCards(world),
      settings,
      signing.answers,
      registration.answers,
      cardPayments.answers,
    ]),
  });

  return {
    people: world.people,
    /** Answers a request as the bank's address would; 404 for what it doesn't know. */
    fetch: async (request: Request): Promise<Response> =>
      (await route(request)) ?? new Response(null, { status: 404 }),
    /** Signs a person in at once, for tests that begin behind the door. */
    signIn: (personalCode: string, method: Method = 'SMART_ID') => {
      const person = findPerson(world, personalCode);
      if (!person) throw new Error(`Nobody has the personal code ${personalCode}`);
      return world.tokens.signIn(person, method);
    },
  };
};

export type Bank = ReturnType<typeof createBank>;
