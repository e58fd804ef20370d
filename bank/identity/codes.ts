// Authorisation codes: single-use, and bound to the PKCE challenge of their identification.

import { createHash } from 'node:crypto';
import type { Person } from '../people/types.ts';
import { createExpiring } from '../server/expiring.ts';
import { MINUTE, secretText } from '../server/values.ts';
import type { Method } from './tokens.ts';

/** What the code may be exchanged for. */
export type Purpose = 'tokens' | 'confirmation';
type Identified = { person: Person; method: Method; codeChallenge: string; purpose: Purpose };

export const createCodes = (now: () => number) => {
  const codes = createExpiring<Identified>(now, 2 * MINUTE);
  const identifications = createExpiring<Method>(now, 5 * MINUTE);
  return {
    /** Whether the person has just identified themselves by this method. Counts once. */
    redeemIdentification: ({ personalCode }: Person, method: Method) =>
      identifications.get(personalCode) === method && identifications.delete(personalCode),
    issue: (identified: Identified) => {
      identifications.set(identified.person.personalCode, identified.method);
      const code = secretText();
      codes.set(code, identified);
      return code;
    },
    redeem: (code: string, verifier: string, purpose: Purpose) => {
      const identified = codes.take(code);
      const challenge = createHash('sha256').update(verifier).digest('base64url');
      return identified?.codeChallenge === challenge && identified.purpose === purpose
        ? identified
        : undefined;
    },
  };
};
