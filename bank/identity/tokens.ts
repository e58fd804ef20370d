// Short-lived access tokens (JWT) and rotating refresh tokens.

import { createHmac, randomBytes, timingSafeEqual } from 'node:crypto';
import type { Person } from '../people/types.ts';
import type { Conditions } from '../server/conditions.ts';
import { createExpiring } from '../server/expiring.ts';
import { isRecord, secretText, textOf } from '../server/values.ts';

const REFRESH_SECONDS = 1800;

/** What signs. A biometric key only identifies, and confirms some payments. */
export type SigningMethod = 'SMART_ID' | 'MOBILE_ID';
export type Method = SigningMethod | 'BIO_KEY';

/** One sign-in, across its refreshes. Only its latest refresh token is valid. */
type Session = {
  person: Person;
  method: Method;
  signingMethod: SigningMethod;
  /** The phone that has signed in. What the person confirms on another one isn't for this session. */
  deviceId: string;
  refreshToken: string;
  refreshTokenSince: number;
  /** The id of its latest access token, which ends the one before. */
  accessId?: string;
};

export type TokenPair = { accessToken: string; refreshToken: string };
export type Identity = { personalCode: string; method: Method; deviceId: string };

const encode = (value: unknown) => Buffer.from(JSON.stringify(value)).toString('base64url');

const isMethod = (text: string): text is Method => ['SMART_ID', 'MOBILE_ID', 'BIO_KEY'].includes(text);

export const createTokens = (now: () => number, conditions: Pick<Conditions, 'tokenSeconds'>) => {
  const key = randomBytes(32);
  const sessions = createExpiring<Session>(now, REFRESH_SECONDS * 1000);
  const replaced = new Set<unknown>();

  const signatureOf = (content: string) => createHmac('sha256', key).update(content).digest();

  /** After a sign-in by fingerprint, it doesn't say since when it is valid. */
  const accessToken = (session: Session) => {
    const { person, method, signingMethod, deviceId, accessId } = session;
    const issuedAt = Math.floor(now() / 1000);
    replaced.add(accessId);
    session.accessId = secretText();
    const claims = {
      iss: 'ruvo-pank',
      sub: person.personalCode,
      firstName: person.firstName,
      lastName: person.lastName,
      idCountry: 'EE',
      authenticationMethod: method,
      signingMethod,
      deviceId,
      ...(method !== 'BIO_KEY' && { iat: issuedAt }),
      exp: issuedAt + conditions.tokenSeconds,
      jti: session.accessId,
    };
    const content = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode(claims)}`;
    return `${content}.${signatureOf(content).toString('base64url')}`;
  };

  const issue = (session: Session): TokenPair => {
    session.refreshToken = secretText();
    session.refreshTokenSince = now();
    sessions.set(session.refreshToken, session);
    return { accessToken: accessToken(session), refreshToken: session.refreshToken };
  };

  return {
    /** After a biometric sign-in, the person signs with the method that the key was registered with. */
    signIn: (person: Person, method: Method, deviceId: string, keySigner: SigningMethod = 'SMART_ID') => {
      const signingMethod = method === 'BIO_KEY' ? keySigner : method;
      return issue({ person, method, signingMethod, deviceId, refreshToken: '', refreshTokenSince: 0 });
    },

    /**
     * A refresh token is replaced in the second half of its life. Its use after that means that it was stolen: the sign-in
     * can't be renewed any more.
     */
    refresh: (refreshToken: string): Partial<TokenPair> | undefined => {
      const session = sessions.get(refreshToken);
      const isYoung = session && now() - session.refreshTokenSince < REFRESH_SECONDS * 500;
      if (session?.refreshToken === refreshToken)
        return isYoung ? { accessToken: accessToken(session) } : issue(session);
      if (session) session.refreshToken = '';
      return undefined;
    },

    /** Verifies an access token; undefined when it is forged or has expired. */
    read: (token: string): Identity | undefined => {
      const [header, claims, signature = ''] = token.split('.');
      const expected = signatureOf(`${header}.${claims}`);
      const given = Buffer.from(signature, 'base64url');
      if (given.length !== expected.length || !timingSafeEqual(given, expected)) return undefined;
      const content: unknown = JSON.parse(Buffer.from(claims ?? '', 'base64url').toString());
      if (!isRecord(content) || Number(content.exp) * 1000 <= now() || replaced.has(content.jti))
        return undefined;
      const method = textOf(content, 'authenticationMethod');
      const [personalCode, deviceId] = [textOf(content, 'sub'), textOf(content, 'deviceId')];
      return isMethod(method) ? { personalCode, method, deviceId } : undefined;
    },
  };
};
