import { afterEach, expect, test, vi } from 'vitest';
import { addEventListener, Events } from '@/core/events';
import { logout } from '@/core/store/authentication';
import { dispatch } from '@/core/store/store';
import { bearer, sendWithToken } from './sessionToken';

const signInWith = (accessToken: string) => dispatch({ type: 'REFRESH_TOKENS', payload: { accessToken } });
const changePerson = () => {
  dispatch(logout());
  signInWith('theirs');
};

afterEach(() => dispatch(logout()));

test.each(['wait', 'request', 'renewal'])(
  "what one person has asked for is never sent with the next one's token: signed out during the %s",
  async (moment) => {
    signInWith('own');
    const endListening = addEventListener(Events.TOKEN_REFUSED, changePerson);
    const sent: (string | undefined)[] = [];
    const headers = bearer('own');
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
  { what: 'what the bank has answered', statuses: [200], sent: ['own'], renewals: 0 },
  { what: 'what the bank has refused', statuses: [403], sent: ['own'], renewals: 0 },
  { what: 'what came with a token that has ended', statuses: [401, 200], sent: ['own', 'new'], renewals: 1 },
  { what: 'what came while the token was renewed', statuses: [401, 200], sent: ['own', 'new'], renewals: 0 },
  { what: 'what the bank won’t take either way', statuses: [401, 401], sent: ['own', 'new'], renewals: 1 },
  { what: 'what has a token of its own', token: 'other', statuses: [401], sent: ['other'], renewals: 0 },
])('$what is sent with $sent', async ({ token = 'own', statuses, renewals, ...row }) => {
  signInWith('own');
  dispatch({ type: 'AUTH_SUCCESS' });
  const renew = vi.fn(() => signInWith('new'));
  const endListening = addEventListener(Events.TOKEN_REFUSED, renew);
  const sent: (string | undefined)[] = [];
  const response = await sendWithToken(bearer(token), async ({ authorization }) => {
    sent.push(authorization);
    if (renewals === 0 && statuses.length > 1) signInWith('new');
    return new Response(null, { status: statuses[sent.length - 1] });
  });
  endListening();
  expect(response.status).toBe(statuses.at(-1));
  expect(sent).toEqual(row.sent.map((own) => `Bearer ${own}`));
  expect(renew).toHaveBeenCalledTimes(renewals);
});
