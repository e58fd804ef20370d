// Side effects of a profile switch, whichever code dispatched it.
import { forgetTabParams } from '@/banking/navigation/rootNavigation';
import { changeConfiguration } from '@/core/configuration/configurationRecord';
import { cardsLoading } from '@/core/store/cards';
import { setBrazeContentCards } from '@/core/store/misc';
import {
  dismissClientDetailsUpdate,
  setBrazeInternalId,
  setupdatecdq,
  showClientDetailsUpdate,
} from '@/core/store/profile';
import type { OvContract, Profile } from '@/core/store/profileRecords';
import { dispatch, getState, subscribe } from '@/core/store/store';
import { compareObjects } from '@/core/values';
import { setUserId } from '@/platform/analytics';
import { changeUser, requestContentCardsRefresh } from '@/platform/customerMessaging';
import { setTag } from '@/platform/errorReports';
import { isOverdue, isUpdateAskedFor } from './clientData/clientDataDates';

/** A loyalty-only profile belongs to no customer: the bank has nothing to load for it. */
export const isBankProfile = ({ customerNumber, isFakeVarnelProfile }: Profile) =>
  customerNumber !== '' && !isFakeVarnelProfile;

export const isCurrentCustomer = (customerNumber: string) =>
  getState().profile.currentProfile.customerNumber === customerNumber;

const analyticsId = (profile: Profile, { hasContract, customerId }: OvContract) => {
  if (isBankProfile(profile)) return profile.customerNumber;
  return hasContract ? `vlo-${customerId}` : 'Other';
};

/** The slices reset themselves on a switch; this also covers the session's first customer. */
const resetCustomerState = (profile: Profile) => {
  dispatch(cardsLoading(isBankProfile(profile)));
  dispatch(setBrazeContentCards([]));
};

const identifyCustomer = (profile: Profile) => {
  const { customerNumber, brazeExternalId } = profile;
  const knownNumber = customerNumber || 'Unidentified';
  changeConfiguration({ currentProfileCustomerNumber: knownNumber });
  setTag('ProfileCustomerNumber', knownNumber);
  setUserId(analyticsId(profile, getState().profile.ovContract));
  dispatch(setBrazeInternalId(brazeExternalId ?? ''));
  if (!brazeExternalId) return;
  changeUser(brazeExternalId);
  requestContentCardsRefresh();
};

/** A postponable update is prompted once per set of dates; an overdue one on every profile change. */
const decideOnClientData = ({ customerNumber, cdq }: Profile, last: Profile) => {
  const hasChanged = customerNumber !== last.customerNumber || !compareObjects(cdq, last.cdq);
  if (hasChanged || getState().profile.updatecdq) {
    dispatch(setupdatecdq(false));
    dispatch(isUpdateAskedFor(cdq) ? showClientDetailsUpdate() : dismissClientDetailsUpdate());
  } else if (isOverdue(cdq)) dispatch(showClientDetailsUpdate());
};

/** A loyalty customer may have no number. */
const isSameCustomer = (one: Profile, other: Profile) =>
  one.customerNumber === other.customerNumber && Boolean(one.customerName) === Boolean(other.customerName);

/** Subscribes to the store for the session. Returns the unsubscribe function. */
export const followCurrentCustomer = () => {
  let known = getState().profile.currentProfile;
  return subscribe(() => {
    const { currentProfile } = getState().profile;
    if (currentProfile === known) return;
    const last = known;
    known = currentProfile;
    if (!isSameCustomer(currentProfile, last)) {
      resetCustomerState(currentProfile);
      identifyCustomer(currentProfile);
      // The session's first customer is the one whom the link that has started the application is for.
      if (last.customerNumber) forgetTabParams();
    }
    decideOnClientData(currentProfile, last);
  });
};
