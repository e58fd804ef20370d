// The signed-in screens, loaded lazily.
import { lazyScreen } from '@/ui/navigation/lazyScreen';

export const LoggedInNavigation = lazyScreen(
  async () => (await import('./LoggedInStack')).LoggedInNavigation,
);

/** Called as soon as a sign-in is likely, so that home is ready behind it. */
export const fetchLoggedInScreens = async () => {
  await LoggedInNavigation.prefetch();
  const { prefetchScreens } = await import('./LoggedInStack');
  await prefetchScreens();
};
