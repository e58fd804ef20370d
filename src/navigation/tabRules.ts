// Which tabs a profile may open, and which look as if it might.
import type { RootState } from '../core/store/store';
import type { TabParams } from './routes';

export type Tab = keyof TabParams;

const readFacts = ({ currentProfile, ...profile }: RootState['profile']) => {
  const hasFailed = profile.agreementRequestFailed;
  const isLoading = profile.agreementsLoading;
  const awaitsClientData = profile.showClientDetailsUpdate;
  const hasAccounts = currentProfile.rights.canViewAccounts && currentProfile.accounts.length > 0;
  return {
    hasFailed,
    isLoading,
    awaitsClientData,
    hasEverything: hasAccounts && !awaitsClientData && !hasFailed && !isLoading,
    hasLoyaltyCard: profile.ovContract.hasContract,
    isUnderage: currentProfile.isUnderage,
  };
};

export const hasEverything = (profile: RootState['profile']) => readFacts(profile).hasEverything;

/** Whether a press opens the tab. A person without accounts still has their loyalty card and may ask for a loan. */
export const canOpenTab = (tab: Tab, profile: RootState['profile']): boolean => {
  const facts = readFacts(profile);
  if (tab === 'overviewTab' || facts.hasEverything) return true;
  if (facts.hasFailed || facts.awaitsClientData) return false;
  if (tab === 'cardsTab') return facts.hasLoyaltyCard;
  return tab === 'loans' && !facts.isUnderage;
};

/** While the profile loads, every tab looks closed. */
export const looksOpen = (tab: Tab, profile: RootState['profile']): boolean => {
  const { isLoading, awaitsClientData } = readFacts(profile);
  return !isLoading && !awaitsClientData && canOpenTab(tab, profile);
};
