/** Fetches what comes behind the sign-in. Whoever sees a sign-in coming calls it early. */
export const loadLoggedInNavigation = async () => {
  const [{ LoggedInNavigation }] = await Promise.all([import('./LoggedInStack'), import('./HomeView')]);
  return LoggedInNavigation;
};
