// The one way to another customer. Whatever the user has gone on to meanwhile comes first: they are only told, then.
import { directBank } from '@/core/graphql/bank';
import { failure, type Outcome } from '@/core/graphql/request';
import { selectProfile, setupdatecdq } from '@/core/store/profile';
import type { Profile } from '@/core/store/profileRecords';
import { dispatch, getState } from '@/core/store/store';
import { whenUncovered } from '@/core/whenActive';
import { t } from '@/i18n/i18n';
import { getNetworkState } from '@/platform/network';
import type { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { ToastStyle } from '@/ui/feedback/Toast';
import { createLatestRequest } from './latestRequest';
import { getProfile } from './profileQueries';

/** In milliseconds. A switch that came later would surprise a user who has gone on in the current profile. */
const SWITCH_TIME_LIMIT = 15_000;

const beginSwitch = createLatestRequest();

const load = async (customerNumber: string, request: AbortController): Promise<Outcome<Profile>> => {
  const { isConnected } = await getNetworkState();
  if (isConnected === false) return failure('network', 'errors.noConnection');

  let isLate = false;
  const timer = setTimeout(() => {
    isLate = true;
    request.abort();
  }, SWITCH_TIME_LIMIT);
  const outcome = await getProfile(directBank, customerNumber, { signal: request.signal });
  clearTimeout(timer);
  return isLate ? failure('network', 'errors.noResponse') : outcome;
};

const activate = (profile: Profile) => {
  dispatch(setupdatecdq(true));
  dispatch(selectProfile(profile));
};

type Services = Pick<ReturnType<typeof useErrorMessages>, 'showErrorMessage'> & {
  /** Whether the user still has in front of them what they had when they asked for the switch. */
  isInFront: () => boolean;
};

/**
 * Makes another customer the current one, or leaves everything as it is and tells the user why. Returns whether it did.
 * It ends in silence when a later switch has superseded it.
 */
export const switchCustomer = async (customerNumber: string, { isInFront, showErrorMessage }: Services) => {
  const { agreements } = getState().profile;
  const listed = agreements[0]?.profiles.find((profile) => profile.customerNumber === customerNumber);
  const request = beginSwitch();
  // The list holds all of a loyalty-only profile's data.
  const outcome: Outcome<Profile> = listed?.isFakeVarnelProfile
    ? { ok: true, data: listed }
    : await load(customerNumber, request);
  if (!outcome.ok && outcome.error.kind === 'dropped') return false;

  await whenUncovered();
  if (!isInFront()) {
    const name = listed?.customerName ?? customerNumber;
    showErrorMessage(t('profiles.notOpened', { name }), { style: ToastStyle.INFO, autoClose: true });
    return false;
  }
  if (outcome.ok) activate({ ...outcome.data, customerName: (listed ?? outcome.data).customerName });
  else showErrorMessage(outcome.error.message);
  return outcome.ok;
};
