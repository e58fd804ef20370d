import { selectCurrentAccount, selectProfile, setupdatecdq } from '@/core/store/profile';
import type { Profile } from '@/core/store/profileRecords';
import { dispatch } from '@/core/store/store';
import { t } from '@/i18n/i18n';
import { createLatestGuard } from './latestGuard';
import { getProfile } from './profileQueries';

const beginSwitch = createLatestGuard();

/** Rejects with a message for the user. */
export const loadProfile = async (customerNumber: string) => {
  const outcome = await getProfile(customerNumber);
  if (!outcome.ok) throw new Error(outcome.error.message ?? t('errors.technical'));
  return outcome.data;
};

const activate = (profile: Profile) => {
  const [account] = profile.accounts;
  if (account) dispatch(selectCurrentAccount(account));
  dispatch(setupdatecdq(true));
  dispatch(selectProfile(profile));
};

/** Needs no request: the profile list holds all of a loyalty-only profile's data. */
export const switchToLoyaltyProfile = (profile: Profile) => {
  beginSwitch();
  activate(profile);
};

/**
 * Resolves with the new profile, or with undefined when a later switch has superseded this one.
 * Rejects with a message for the user; the current profile stays.
 */
export const switchCustomer = async (customerNumber: string, customerName?: string) => {
  const isLast = beginSwitch();
  try {
    const loaded = await loadProfile(customerNumber);
    if (!isLast()) return undefined;
    const profile = { ...loaded, customerName: customerName ?? loaded.customerName };
    activate(profile);
    return profile;
  } catch (failure) {
    if (isLast()) throw failure;
    return undefined;
  }
};
