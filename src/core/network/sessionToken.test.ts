import { afterEach, expect, test } from 'vitest';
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

test.each(['request', 'renewal'])(
  "what one person has asked for is never sent with the next one's token: signed out during the %s",
  async (moment) => {
    signInWith('own');
    const endListening = addEventListener(Events.TOKEN_REFUSED, changePerson);
    const sent: (string | undefined)[] = [];
    const response = await sendWithToken(bearer('own'), async ({ authorization }) => {
      sent.push(authorization);
      if (moment === 'request') changePerson();
      return new Response(null, { status: 401 });
    });
    endListening();
    expect(response.status).toBe(401);
    expect(sent).toEqual(['Bearer own']);
  },
);
