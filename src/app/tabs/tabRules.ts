// Which tabs are open to a profile.

import type { Routes, TabParams } from '@/banking/navigation/routes';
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

type Customer = Pick<RootState, 'profile' | 'cards'>;

/** A person without accounts still has their loyalty card, those that others have given them, and may apply for a loan. */
export const isTabOpen = (tab: Tab, { profile, cards }: Customer): boolean => {
  if (tab === 'overviewTab' || canShowAccounts(profile)) return true;
  if (!isSettled(profile)) return false;
  if (tab === 'cardsTab') return profile.ovContract.hasContract || cards.allCards.length > 0;
  return tab === 'loans' && !profile.currentProfile.isUnderage;
};

/** The screens that need no account of their own, and the tab that they belong to. */
const tabOfScreen: Partial<Record<keyof Routes, Tab>> = {
  BonusPointsView: 'cardsTab',
  BonusPointsStatesView: 'cardsTab',
  CCOfferView: 'cardsTab',
  Partners: 'overviewTab',
  Charity: 'overviewTab',
  MasterCardPaymentView: 'overviewTab',
  LockPhoneScreen: 'overviewTab',
  ExtendedLoginNotAllowed: 'overviewTab',
};

const isTab = (name: keyof Routes): name is Tab => name === 'loans' || name.endsWith('Tab');

/** Whether a screen or a tab has something to show to the profile. */
export const isScreenOpen = (name: keyof Routes, customer: Customer) => {
  const tab = isTab(name) ? name : tabOfScreen[name];
  return tab ? isTabOpen(tab, customer) : canShowAccounts(customer.profile);
};

/** Why tabs are closed, where the home screen doesn't say it in their place. */
export const closedTabNotices: Partial<Record<HomeContent, PlainTextKey>> = {
  invitation: 'tabNavigation.needsAccount',
  noRights: 'noAccountRights',
};

/** The same for a link, whose customer may have gone on to something else. */
export const closedLinkNotices: typeof closedTabNotices = {
  ...closedTabNotices,
  invitation: 'linkNeedsAccount',
};
