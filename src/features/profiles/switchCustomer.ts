import { failure, type Outcome } from '@/core/graphql/request';
import { selectCurrentAccount, selectProfile, setupdatecdq } from '@/core/store/profile';
import type { Profile } from '@/core/store/profileRecords';
import { dispatch } from '@/core/store/store';
import { getNetworkState } from '@/platform/network';
import { createLatestRequest } from './latestRequest';
import { getProfile } from './profileQueries';

/** In milliseconds. A switch that came later would surprise a user who has gone on in the current profile. */
const SWITCH_TIME_LIMIT = 15_000;

const beginSwitch = createLatestRequest();

const activate = (profile: Profile) => {
  const [account] = profile.accounts;
  dispatch(setupdatecdq(true));
  dispatch(selectProfile(profile));
  if (account) dispatch(selectCurrentAccount(account));
};

/** Needs no request: the profile list holds all of a loyalty-only profile's data. */
export const switchToLoyaltyProfile = (profile: Profile) => {
  beginSwitch();
  activate(profile);
};

/**
 * Makes another customer the current one, or leaves everything as it is and returns why. The outcome is `dropped`
 * when a later switch has superseded this one.
 */
export const switchCustomer = async (
  customerNumber: string,
  customerName?: string,
): Promise<Outcome<Profile>> => {
  const request = beginSwitch();
  const { isConnected } = await getNetworkState();
  if (isConnected === false) return failure('network', 'errors.noConnection');

  let isLate = false;
  const timer = setTimeout(() => {
    isLate = true;
    request.abort();
  }, SWITCH_TIME_LIMIT);
  const outcome = await getProfile(customerNumber, { signal: request.signal });
  clearTimeout(timer);
  if (isLate) return failure('network', 'errors.noResponse');
  if (!outcome.ok) return outcome;

  const profile = { ...outcome.data, customerName: customerName ?? outcome.data.customerName };
  activate(profile);
  return { ok: true, data: profile };
};
