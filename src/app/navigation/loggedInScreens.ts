// The signed-in screens, loaded lazily.
import { PendingRequestView } from '@/app/session/pendingRequestView';
import { lazyScreen } from '@/ui/navigation/lazyScreen';

export const LoggedInNavigation = lazyScreen(
  async () => (await import('./LoggedInStack')).LoggedInNavigation,
);

/** Called as soon as a sign-in is likely, so that home is ready behind it. */
export const fetchLoggedInScreens = async () => {
  void PendingRequestView.prefetch();
  await LoggedInNavigation.prefetch();
  const { prefetchScreens } = await import('./LoggedInStack');
  await prefetchScreens();
};
