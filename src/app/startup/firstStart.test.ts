/*
 * Runs isInitialStart against a simulated bank. The local signIn has to come first, as it fills
 * the tokens and the last person that isInitialStart reads. Whether biometrics were reset shows in
 * the invalidation requests that the bank received and in the bioEnabled that is left.
 */
import { connectBank } from '@tests/connectBank';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { LastPerson } from '@/core/configuration/configuration';
import {
  changeConfiguration,
  getConfiguration,
  loadConfiguration,
} from '@/core/configuration/configurationRecord';
import { logout } from '@/core/store/authentication';
import { dispatch } from '@/core/store/store';
import { isInitialStart } from './firstStart';

const KADRI = '48704152716';
const REIN = '37609220182';

beforeEach(() => {
  // Skips the storage's read delay.
  vi.useFakeTimers().setTimerTickMode('nextTimerAsync');
  localStorage.clear();
});
afterEach(() => {
  dispatch(logout());
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/**
 * Has no previouslyAuthenticatedPersonId, so with 'sid' as the method isSomebodyElse is true.
 */
const kadri: LastPerson = {
  authenticationMethod: 'sid',
  personalCode: KADRI,
  personalCodeCountry: 'EE',
  phoneNumber: '',
  name: 'Kadri Lepik',
  bioEnabled: true,
};

const signIn = async (lastPerson: LastPerson) => {
  const bank = connectBank();
  dispatch({ type: 'REFRESH_TOKENS', payload: bank.signIn(KADRI) });
  await loadConfiguration();
  changeConfiguration({ lastPerson });
  return bank;
};

test('whoever registers a key before the bank has answered keeps it', async () => {
  const bank = await signIn(kadri);
  // Registers the key while the request is under way. By then bioEnabled has been set to false,
  // and nothing may write it again after the answer.
  bank.on('/attestation/invalidate/', (request, forward) => {
    changeConfiguration({ lastPerson: { ...kadri, authenticationMethod: 'bio' } });
    return forward(request);
  });
  await isInitialStart(KADRI, { showDialog: vi.fn() });
  expect(getConfiguration().lastPerson).toMatchObject({ bioEnabled: true });
});

// In the last case both codes are equal, so isSomebodyElse is false and the reset depends on
// isInitialStartup alone.
test.each([
  { user: undefined, who: 'the first user of the phone' },
  { user: REIN, who: 'a different user of the phone' },
  { user: KADRI, who: 'the user of another phone, whose data were restored here' },
])('biometrics are reset for $who, on the first start only', async ({ user }) => {
  const bank = await signIn({ ...kadri, previouslyAuthenticatedPersonId: user });

  // Returns the count of all invalidations so far, so a second 1 means that the second start sent
  // none.
  const start = async () => {
    await isInitialStart(KADRI, { showDialog: vi.fn() });
    return bank.requests.filter(({ url }) => url.includes('/attestation/invalidate/')).length;
  };
  expect(await start()).toBe(1);
  expect(getConfiguration().lastPerson).toMatchObject({ name: 'Kadri Lepik', bioEnabled: false });
  expect(await start()).toBe(1);

  // What identifies them now is the key itself.
  changeConfiguration({
    lastPerson: { ...kadri, authenticationMethod: 'bio', previouslyAuthenticatedPersonId: REIN },
  });
  // REIN differs from the personal code, but isSomebodyElse ignores that for the method 'bio'.
  expect(await start()).toBe(1);
  expect(getConfiguration().lastPerson).toMatchObject({ bioEnabled: true });
});
