// The state and services that all features share.

import { createBiometricKeys } from '../identity/biometricKeys.ts';
import { createCodes } from '../identity/codes.ts';
import { createConfirmations } from '../identity/confirmations.ts';
import { createControlCodes } from '../identity/controlCodes.ts';
import { createPhones } from '../identity/phones.ts';
import { createSignatures } from '../identity/signatures.ts';
import { createTokens } from '../identity/tokens.ts';
import { createCast } from '../people/people.ts';
import type { Customer, Person } from '../people/types.ts';
import { createConditions } from './conditions.ts';
import { createLedger } from './ledger.ts';
import { createPush } from './push.ts';

export type WorldOptions = {
  /** The bank's clock, in milliseconds since 1970. */
  now?: () => number;
  /** How long a person takes to confirm on the phone, in milliseconds. */
  phoneDelay?: number;
  /** The origin of the pages that aren't the bank's. */
  outsideOrigin?: string;
  /** The origin of the application, where the bank doesn't serve it itself. */
  applicationOrigin?: string;
  /** Certificates in PEM, of phone makers to trust besides Android's. */
  attestationRoots?: string;
};

type People = { people: Person[] };

export const findPerson = ({ people }: People, personalCode: string) =>
  people.find((person) => person.personalCode === personalCode);

export const customersOf = ({ people }: People) => {
  const customers = new Set<Customer>();
  for (const { roles } of people) for (const { customer } of roles) customers.add(customer);
  return [...customers];
};

export const createWorld = ({
  now = Date.now,
  phoneDelay = 2000,
  outsideOrigin = 'http://localhost:8082',
  applicationOrigin = '',
  attestationRoots = '',
}: WorldOptions = {}) => {
  const cast = createCast(now());
  const people = Object.values(cast).map(({ person }) => person);
  const phones = createPhones(now, phoneDelay);
  const controlCodeFor = createControlCodes(now);
  const conditions = createConditions();
  return {
    now,
    outsideOrigin,
    applicationOrigin,
    attestationRoots,
    /** The built-in people by name, with their customers and accounts: for seeds. */
    cast,
    /** Everybody who can sign in, those that features add included. */
    people,
    ledger: createLedger(now, () => customersOf({ people })),
    signatures: createSignatures(now, phones, controlCodeFor),
    controlCodeFor,
    push: createPush(),
    conditions,
    phones,
    tokens: createTokens(now, conditions),
    codes: createCodes(now),
    confirmations: createConfirmations(now),
    biometricKeys: createBiometricKeys(now),
  };
};

export type World = ReturnType<typeof createWorld>;
