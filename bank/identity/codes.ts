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
  /** The phone on which the person has identified themselves. */
  deviceId: string;
  /** Now by default. */
  requestedAt?: number;
  /** What alone the person has confirmed: it approves no card payment. */
  secret?: Secret;
};

type Wanted = Pick<Identified, 'method' | 'deviceId'> & { since: number };

export const createCodes = (now: () => number) => {
  const codes = createExpiring<Identified>(now, 2 * MINUTE);
  const identifications = createExpiring<Pick<Identified, 'person' | 'method'> & { requestedAt: number }>(
    now,
    5 * MINUTE,
  );
  const keyOf = ({ personalCode }: Person, deviceId: string) => `${personalCode} ${deviceId}`;
  return {
    /**
     * Whether the person has been asked on this phone since that time, and has identified themselves by this method.
     * Counts once. What they confirm on another phone approves nothing here, where somebody else may have their session.
     */
    redeemIdentification: (person: Person, { method, deviceId, since }: Wanted) => {
      const key = keyOf(person, deviceId);
      const last = identifications.get(key);
      const isValid = last?.method === method && last.requestedAt >= since;
      return isValid && identifications.delete(key);
    },
    forgetIdentifications: (person: Person) => {
      const isTheirs = (identification: { person: Person }) => identification.person === person;
      for (let found = identifications.find(isTheirs); found; found = identifications.find(isTheirs))
        identifications.delete(found[0]);
    },
    issue: (identified: Identified) => {
      const { person, method, deviceId, requestedAt = now(), secret } = identified;
      if (!secret) identifications.set(keyOf(person, deviceId), { person, method, requestedAt });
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
