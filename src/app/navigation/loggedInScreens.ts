// The signed-in screens, loaded lazily.
import { lazyScreen } from '@/ui/navigation/lazyScreen';

export const LoggedInNavigation = lazyScreen(
  async () => (await import('./LoggedInStack')).LoggedInNavigation,
);

/** Called as soon as a sign-in is likely. */
export const fetchLoggedInScreens = LoggedInNavigation.prefetch;
