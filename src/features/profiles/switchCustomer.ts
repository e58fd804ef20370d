// Makes another customer the current one. However many are asked for, only the last one counts.
import type { ApolloClient } from '@apollo/client';
import { Events, emit } from '@/core/events';
import { refusalText } from '@/core/graphql/answers';
import { selectCurrentAccount, selectProfile, setupdatecdq } from '@/core/store/profile';
import type { Profile } from '@/core/store/profileRecords';
import { dispatch } from '@/core/store/store';
import { t } from '@/i18n/i18n';
import { getProfile } from './profileQueries';
import { createTurns } from './turns';

const beginSwitch = createTurns();

/** Fails with what there is to tell the user. */
export const loadProfile = async (client: ApolloClient, customerNumber: string, username: string) => {
  const { data, errors } = await getProfile(client, customerNumber, username).catch(() => ({
    data: undefined,
    errors: undefined,
  }));
  if (errors || !data?.getProfileData) throw new Error(refusalText(errors) ?? t('errors.technical'));
  return data.getProfileData;
};

const activate = (profile: Profile) => {
  const [account] = profile.accounts;
  if (account) {
    emit(Events.SET_CURRENT_ACCOUNT, account);
    emit(Events.SET_ACCOUNT_FOR_CONTEXT, account);
    dispatch(selectCurrentAccount(account));
  }
  dispatch(setupdatecdq(true));
  dispatch(selectProfile(profile));
};

/** A loyalty-only profile has all that there is to know about it in the list. */
export const switchToLoyaltyProfile = (profile: Profile) => {
  beginSwitch();
  activate(profile);
};

/**
 * Gives the new profile, or nothing when another one has been asked for in the meantime.
 * Fails with what there is to tell the user; the current profile stays.
 */
export const switchCustomer = async (
  client: ApolloClient,
  customerNumber: string,
  username: string,
  customerName?: string,
) => {
  const isLast = beginSwitch();
  try {
    const loaded = await loadProfile(client, customerNumber, username);
    if (!isLast()) return undefined;
    const profile = { ...loaded, customerName: customerName ?? loaded.customerName };
    activate(profile);
    return profile;
  } catch (failure) {
    if (isLast()) throw failure;
    return undefined;
  }
};
