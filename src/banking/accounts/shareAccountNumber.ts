import { rootNavigation } from '@/banking/navigation/rootNavigation';
import { log } from '@/core/values';
import { hasScreenLock } from '@/platform/localAuthentication';
import { shareText } from '@/platform/share';

/** A phone without a screen lock shares nothing: a screen explains why. */
export const shareAccountNumber = async (accountNumber: string) => {
  if (await hasScreenLock().catch(() => false)) await shareText(accountNumber).catch(log);
  else rootNavigation.navigate('ExtendedLoginNotAllowed', { hasMessageForSharing: true });
};
