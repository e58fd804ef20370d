// What comes behind the sign-in.
import { HomeView } from './homeScreen';
import { screen } from './screen';

export const LoggedInNavigation = screen(async () => (await import('./LoggedInStack')).LoggedInNavigation);

/** Whoever sees a sign-in coming calls it early. */
export const fetchLoggedInScreens = () => Promise.all([LoggedInNavigation.prefetch(), HomeView.prefetch()]);
