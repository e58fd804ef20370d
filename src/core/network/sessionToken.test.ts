/*
 * Checks which token sendWithToken puts on a request, how often it sends, and when it asks for a
 * renewal. Signing in through the store makes a token known to the session, and a fake send notes
 * each authorization header before it answers with a chosen status. One test changes the person
 * midway, the other runs a table of answers and renewals.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { addEventListener, Events } from '@/core/events';
import { logout } from '@/core/store/authentication';
import { dispatch } from '@/core/store/store';
import { bearer, sendWithToken } from './sessionToken';

const signInWith = (accessToken: string) => dispatch({ type: 'REFRESH_TOKENS', payload: { accessToken } });
/**
 * The logout has to come first: it clears the session's known tokens, so 'own' is no longer among
 * them when 'theirs' is added.
 */
const changePerson = () => {
  dispatch(logout());
  signInWith('theirs');
};

afterEach(() => dispatch(logout()));

test.each(['wait', 'request', 'renewal'])(
  "a request is never sent with the next person's token: signed out during the %s",
  async (moment) => {
    signInWith('own');
    const endListening = addEventListener(Events.TOKEN_REFUSED, changePerson);
    const sent: (string | undefined)[] = [];
    const headers = bearer('own');
    // Here 'own' is already unknown, so the request goes out once, with the header it was given.
    if (moment === 'wait') changePerson();
    const response = await sendWithToken(headers, async ({ authorization }) => {
      sent.push(authorization);
      if (moment === 'request') changePerson();
      return new Response(null, { status: 401 });
    });
    endListening();
    expect(response.status).toBe(401);
    expect(sent).toEqual(['Bearer own']);
  },
);

test.each([
  { what: 'a request that the bank answers', statuses: [200], sent: ['own'], renewals: 0 },
  { what: 'a request that the bank refuses', statuses: [403], sent: ['own'], renewals: 0 },
  { what: 'a request whose token has ended', statuses: [401, 200], sent: ['own', 'new'], renewals: 1 },
  {
    what: 'a request during which the token is renewed',
    statuses: [401, 200],
    sent: ['own', 'new'],
    renewals: 0,
  },
  {
    what: 'a request whose new token is refused, too,',
    statuses: [401, 401],
    sent: ['own', 'new'],
    renewals: 1,
  },
  {
    what: 'a request with a token of its own',
    token: 'other',
    statuses: [401],
    sent: ['other'],
    renewals: 0,
  },
])('$what is sent with $sent', async ({ token = 'own', statuses, renewals, ...row }) => {
  signInWith('own');
  dispatch({ type: 'AUTH_SUCCESS' });
  // The pause ends the renewal in a later task, so a retry that didn't wait for it would send
  // 'own' again.
  const renew = vi.fn(async () => {
    await new Promise((resolve) => setTimeout(resolve));
    signInWith('new');
  });
  const endListening = addEventListener(Events.TOKEN_REFUSED, renew);
  const sent: (string | undefined)[] = [];
  const response = await sendWithToken(bearer(token), async ({ authorization }) => {
    sent.push(authorization);
    // A row with two statuses but no renewal gets its new token while the first request is out.
    // The latest token then differs from the one sent, so the retry needs no TOKEN_REFUSED.
    if (renewals === 0 && statuses.length > 1) signInWith('new');
    return new Response(null, { status: statuses[sent.length - 1] });
  });
  endListening();
  expect(response.status).toBe(statuses.at(-1));
  expect(sent).toEqual(row.sent.map((own) => `Bearer ${own}`));
  expect(renew).toHaveBeenCalledTimes(renewals);
});
