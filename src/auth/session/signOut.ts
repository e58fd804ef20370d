// The user's own sign-out, which also ends the long session at the bank.
import { changeConfiguration } from '../../core/configurationRecord';
import { LONG_SESSION_ENABLED, removeItemData } from '../../core/storage';
import { logout } from '../../core/store/authentication';
import { dispatch, getState } from '../../core/store/store';
import { noop } from '../../core/values';
import { disableLongSession } from '../longSession';

const LONGEST_WAIT = 3000;

export const signOut = async () => {
  const bankIsTold = disableLongSession(getState().tokens.accessToken ?? '').catch(noop);
  await Promise.race([bankIsTold, new Promise((resolve) => setTimeout(resolve, LONGEST_WAIT))]);
  dispatch(logout());
  changeConfiguration(({ lastPerson }) => ({
    lastPerson: lastPerson && { ...lastPerson, userLoggedOut: true, manualLogout: true },
  }));
  // A long session that was just being created may have switched itself on in the meantime.
  await removeItemData(LONG_SESSION_ENABLED);
};
