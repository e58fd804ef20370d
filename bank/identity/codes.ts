// Authorisation codes: single-use, and bound to the PKCE challenge of their identification.

import { createHash } from 'node:crypto';
import type { Person } from '../people/types.ts';
import { createExpiring } from '../server/expiring.ts';
import { MINUTE, secretText } from '../server/values.ts';
import type { Secret } from './confirmations.ts';
import type { Method } from './tokens.ts';

/** What the code may be exchanged for. */
export type Purpose = 'tokens' | 'confirmation';
type Identified = {
  person: Person;
  method: Method;
  codeChallenge: string;
  purpose: Purpose;
  /** Now by default. */
  requestedAt?: number;
  /** What alone the person has confirmed: it approves no card payment. */
  secret?: Secret;
};

export const createCodes = (now: () => number) => {
  const codes = createExpiring<Identified>(now, 2 * MINUTE);
  const identifications = createExpiring<{ method: Method; requestedAt: number }>(now, 5 * MINUTE);
  return {
    /** Whether the person has been asked since that time, and has identified themselves by this method. Counts once. */
    redeemIdentification: ({ personalCode }: Person, method: Method, since: number) => {
      const last = identifications.get(personalCode);
      const isValid = last?.method === method && last.requestedAt >= since;
      return isValid && identifications.delete(personalCode);
    },
    forgetIdentification: ({ personalCode }: Person) => identifications.delete(personalCode),
    issue: (identified: Identified) => {
      const { person, method, requestedAt = now(), secret } = identified;
      if (!secret) identifications.set(person.personalCode, { method, requestedAt });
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
