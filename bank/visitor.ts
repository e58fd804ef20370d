// Who stands behind a request.
import type { Call } from './http.ts';
import { Refusal } from './http.ts';
import type { Person } from './people/types.ts';
import type { Method } from './tokens.ts';
import { findPerson, type World } from './world.ts';

export type Visitor = { person: Person; method: Method };

export const bearerOf = (headers: Headers) => headers.get('authorization')?.replace(/^Bearer /i, '') ?? '';

/** Refuses with 401 whoever holds no valid access token; the application then tries again with a fresh one. */
export const signedIn = (world: World, { request }: Pick<Call, 'request'>): Visitor => {
  const identity = world.tokens.read(bearerOf(request.headers));
  const person = identity && findPerson(world, identity.personalCode);
  if (!person) throw new Refusal(401, 'Sign in first');
  return { person, method: identity.method };
};
