// The user's own sign-out, which also ends the long session at the bank.
import { changeConfiguration } from '@/core/configuration/configurationRecord';
import { logout } from '@/core/store/authentication';
import { dispatch, getState } from '@/core/store/store';
import { noop } from '@/core/values';
import { disableLongSession } from '@/features/auth/tokens/longSession';

export const signOut = () => {
  // The local sign-out must not depend on the bank, which may be slow or unreachable.
  disableLongSession(getState().tokens.accessToken ?? '').catch(noop);
  dispatch(logout());
  changeConfiguration(({ lastPerson }) => ({
    lastPerson: lastPerson && { ...lastPerson, userLoggedOut: true, manualLogout: true },
  }));
};
