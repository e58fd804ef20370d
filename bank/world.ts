// What every part of the bank shares.

import type { createBiometricKeys } from './biometricKeys.ts';
import type { createCodes } from './codes.ts';
import type { Conditions } from './conditions.ts';
import type { Person } from './people/types.ts';
import type { createPhones } from './phones.ts';
import type { createPush } from './push.ts';
import type { createTokens } from './tokens.ts';

export type World = {
  /** The bank's clock, in milliseconds since 1970. */
  now(): number;
  people: Person[];
  conditions: Conditions;
  phones: ReturnType<typeof createPhones>;
  tokens: ReturnType<typeof createTokens>;
  codes: ReturnType<typeof createCodes>;
  biometricKeys: ReturnType<typeof createBiometricKeys>;
  push: ReturnType<typeof createPush>;
};

export const findPerson = ({ people }: World, personalCode: string) =>
  people.find((person) => person.personalCode === personalCode);

export const customersOf = ({ people }: World) => [
  ...new Set(people.flatMap(({ roles }) => roles.map(({ customer }) => customer))),
];
