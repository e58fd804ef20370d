/*
 * Derives from the store what home shows, by precedence: a running load hides an earlier failure,
 * a failure outranks accounts already known, and invitation or noRights is chosen only without
 * accounts.
 */
import type { RootState } from '@/core/store/store';

/** What the home screen has to show for the current customer. */
export type HomeContent = 'loading' | 'failed' | 'accounts' | 'invitation' | 'noRights';

export const getHomeContent = ({ profile, misc }: RootState): HomeContent => {
  const { currentProfile, agreementRequestFailed, agreementsLoading, profileLoaded } = profile;
  const isReady = profile.agreements.length > 0 && profileLoaded;
  const isBusy = agreementsLoading || misc.biometricCheckLoading || misc.biometricToggleLoading;
  // With agreements present, the profile loaded and no failure, being busy is ignored here, so a
  // refresh leaves known accounts on screen.
  if (isBusy && (!isReady || agreementRequestFailed)) return 'loading';
  if (agreementRequestFailed) return 'failed';
  if (currentProfile.accounts.length > 0) return 'accounts';
  // They may have just opened one.
  if (agreementsLoading) return 'loading';
  const mayHaveAccounts = isReady && currentProfile.rights.canViewAccounts;
  return mayHaveAccounts || currentProfile.isFakeVarnelProfile ? 'invitation' : 'noRights';
};
