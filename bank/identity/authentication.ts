// The token endpoint and long sessions.

import { createExpiring } from '../server/expiring.ts';
import { type Call, HttpError, type Routes } from '../server/http.ts';
import { DAY, type JsonRecord, secretText, textOf } from '../server/values.ts';
import { findPerson, type World } from '../server/world.ts';
import { authenticate, bearerOf, type Caller } from './caller.ts';
import type { Method, TokenPair } from './tokens.ts';

/**
 * Undefined means that the grant is refused; the token route turns it into a 401.
 */
type Grant = (body: JsonRecord, call: Call) => Partial<TokenPair> | undefined;

export const createAuthentication = (world: World) => {
  // Maps each long-session token to the caller who opened it, for 90 days.
  const longSessions = createExpiring<Caller>(world.now, 90 * DAY);

  // Both the device and the person must match, so one person's session on a shared phone doesn't
  // end another's. Without a match nothing happens.
  const endLongSession = (deviceId: string, { person }: Caller) => {
    const [token] =
      longSessions.find((session) => session.deviceId === deviceId && session.person === person) ?? [];
    if (token) longSessions.delete(token);
  };

  /** Accepts a long-session token from its own phone in place of an access token. */
  const longSessionOr401 = (call: Call): Caller => {
    const session = longSessions.get(bearerOf(call.request.headers));
    // A token that isn't a long session of this phone is left to `authenticate`, which decides as
    // for an ordinary call.
    return session?.deviceId === call.header('deviceId') ? session : authenticate(world, call);
  };

  const signIn = ({ person, method }: Pick<Caller, 'person' | 'method'>, call: Call) => {
    const deviceId = call.header('deviceId');
    const keySigner = world.biometricKeys.signerOf(person.personalCode, deviceId);
    return world.tokens.signIn(person, method, deviceId, keySigner);
  };

  const exchangeCode: Grant = (body, call) => {
    const identified = world.codes.redeem(
      textOf(body, 'authorizationCode'),
      textOf(body, 'codeVerifier'),
      'tokens',
    );
    return identified && signIn(identified, call);
  };

  const continueLongSession: Grant = (body, call) => {
    // The session is only looked up, not replaced, so the same token can serve again. The new
    // tokens carry the method with which the session's caller had signed in.
    const session = longSessions.get(textOf(body, 'longSessionToken'));
    const isSamePhone = session?.deviceId === call.header('deviceId');
    return isSamePhone ? signIn(session, call) : undefined;
  };

  const grants = new Map<string, Grant>([
    ['AUTHORIZATION_CODE', exchangeCode],
    ['REFRESH_TOKEN', (body) => world.tokens.refresh(textOf(body, 'refreshToken'))],
    ['LONG_SESSION_TOKEN', continueLongSession],
  ]);

  const routes: Routes = {
    'POST /oauth2/v2/authorize/token': (call) => {
      const body = call.body();
      // An unknown grant type gives undefined too, so it ends in the same 401 as a failed grant.
      const tokens = grants.get(textOf(body, 'grantType'))?.(body, call);
      if (!tokens) throw new HttpError(401, 'Sign in again');
      return tokens;
    },

    /** The development sign-in, without a phone. */
    'POST /oauth2/v2/authorize/magic': (call) => {
      const body = call.body();
      const person = findPerson(world, textOf(body, 'personalId'));
      if (!person) throw new HttpError(404, 'Nobody has this personal code');
      const wanted = textOf(body, 'authenticationMethod');
      // Anything but the two named methods, including a missing one, counts as `SMART_ID`.
      const method: Method = wanted === 'MOBILE_ID' || wanted === 'BIO_KEY' ? wanted : 'SMART_ID';
      return signIn({ person, method }, call);
    },

    'POST /eapi/authentication/long-session': (call) => {
      const caller = authenticate(world, call);
      const deviceId = textOf(call.body(), 'deviceUuid');
      // A session can be opened only for the phone that the access token belongs to.
      if (!deviceId || deviceId !== caller.deviceId) throw new HttpError(400, 'Another phone');
      // The old session must end before the new one is stored, or the search could find and delete
      // the new one. This keeps one session per person and phone.
      endLongSession(deviceId, caller);
      const longSessionToken = secretText();
      longSessions.set(longSessionToken, caller);
      return { longSessionToken };
    },

    'DELETE /eapi/authentication/long-session/:deviceId': (call) => {
      // The caller is checked while the arguments are evaluated, so a refused call ends nothing.
      // The path may name another phone, but only the caller's own session there is ended.
      endLongSession(call.param('deviceId'), longSessionOr401(call));
      return new Response(null, { status: 204 });
    },
  };

  return { routes, longSessionOr401 };
};
