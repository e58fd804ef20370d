// Ends a session without the user's request. The long session stays valid.
import { changeConfiguration } from '@/core/configuration/configurationRecord';
import { Events, emit } from '@/core/events';
import { dispatch } from '@/core/store/store';

/** Remembers that the last person was signed out. */
export const setUserLoggedOut = () =>
  changeConfiguration(({ lastPerson }) => ({
    lastPerson: lastPerson && { ...lastPerson, userLoggedOut: true },
  }));

export const endSession = () => {
  setUserLoggedOut();
  emit(Events.CLOSE_MODAL);
  dispatch({ type: 'LOGOUT', isAutomatic: true });
};
