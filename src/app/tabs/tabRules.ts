// Which tabs are open to a profile.

import type { TabParams } from '@/banking/navigation/routes';
import type { RootState } from '@/core/store/store';
import type { HomeContent } from '@/features/accounts/home/homeContent';
import type { PlainTextKey } from '@/i18n/keys';

export type Tab = keyof TabParams;

const isSettled = ({
  agreementRequestFailed,
  agreementsLoading,
  showClientDetailsUpdate,
}: RootState['profile']) => !agreementRequestFailed && !agreementsLoading && !showClientDetailsUpdate;

export const canShowAccounts = (profile: RootState['profile']) => {
  const { rights, accounts } = profile.currentProfile;
  return isSettled(profile) && rights.canViewAccounts && accounts.length > 0;
};

/** A person without accounts still has their loyalty card and may apply for a loan. */
export const isTabOpen = (tab: Tab, profile: RootState['profile']): boolean => {
  if (tab === 'overviewTab' || canShowAccounts(profile)) return true;
  if (!isSettled(profile)) return false;
  if (tab === 'cardsTab') return profile.ovContract.hasContract;
  return tab === 'loans' && !profile.currentProfile.isUnderage;
};

/** Why tabs are closed, where the home screen doesn't say it in their place. */
export const closedTabNotices: Partial<Record<HomeContent, PlainTextKey>> = {
  invitation: 'tabNavigation.needsAccount',
  noRights: 'noAccountRights',
};
