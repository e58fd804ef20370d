// What comes behind the sign-in.
import { HomeView } from '@/app/tabs/homeScreen';
import { lazyScreen } from '@/ui/navigation/lazyScreen';

export const LoggedInNavigation = lazyScreen(
  async () => (await import('./LoggedInStack')).LoggedInNavigation,
);

/** Whoever sees a sign-in coming calls it early. */
export const fetchLoggedInScreens = () => Promise.all([LoggedInNavigation.prefetch(), HomeView.prefetch()]);
