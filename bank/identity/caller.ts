import type { Person } from '../people/types.ts';
import { type Call, HttpError } from '../server/http.ts';
import { findPerson, type World } from '../server/world.ts';
import type { Method } from './tokens.ts';

/** `deviceId`: the phone that has signed in, whatever the request's header says. */
export type Caller = { person: Person; method: Method; deviceId: string };

export const bearerOf = (headers: Headers) => headers.get('authorization')?.replace(/^Bearer /i, '') ?? '';

/** Throws a 401 without a valid access token; the application then refreshes it and retries. */
export const authenticate = (world: World, { request }: Pick<Call, 'request'>): Caller => {
  const identity = world.tokens.read(bearerOf(request.headers));
  const person = identity && findPerson(world, identity.personalCode);
  if (!person) throw new HttpError(401, 'Sign in first');
  return {
    person,
    method: identity.method,
    deviceId: identity.deviceId || (request.headers.get('deviceId') ?? ''),
  };
};
