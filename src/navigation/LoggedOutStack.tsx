// What there is to see before anybody has signed in. The first screen of the list comes first.
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useConfiguration } from '../core/ConfigurationProvider';
import { useHeaderWithBackButtonAndTitle } from '../ui/headers/headerOptions';
import { findKnownUserRoute } from './knownUserRoute';
import { LoadingView } from './LoadingView';
import type { LoggedOutParams, UpdateParams } from './routes';
import { screen } from './screen';
import { stackDefaults } from './stack';
import { UpdateView } from './UpdateView';
import { usePendingRequestInFront } from './unaskedScreens';
import { isUpdateRequired } from './updateGate';
import { usePhoneBiometrics } from './usePhoneBiometrics';

/**
 * One wrapped component serves the routes UserLoggedOutAuthentication, MainView and
 * Authentication, so a single prefetch covers all three.
 */
const AuthenticationView = screen(
  async () => (await import('../auth/screens/AuthenticationView')).AuthenticationView,
);

/**
 * The keys are the route names that findKnownUserRoute can give, and the same name is used both
 * for the route and for the lookup here. A new result of that function needs an entry in this
 * table. LoadingView is imported directly, so it can be shown without waiting for another module.
 */
const knownUserScreens = {
  AuthenticationKnownUserViewLoading: LoadingView,
  UserLoggedOutAuthentication: AuthenticationView,
  AuthenticateWithBiometricsView: screen(
    async () =>
      (await import('../auth/screens/AuthenticateWithBiometricsView')).AuthenticateWithBiometricsView,
  ),
  AuthenticationKnownUserView: screen(
    async () => (await import('../auth/screens/AuthenticationKnownUserView')).AuthenticationKnownUserView,
  ),
};
/**
 * Not among the prefetched screens, so its module may still have to load when the user opens the
 * choice of languages.
 */
const LanguagesView = screen(async () => (await import('../auth/screens/LanguagesView')).LanguagesView);
const PendingBiometricServiceView = screen(
  async () => (await import('../auth/biometrics/PendingBiometricServiceView')).PendingBiometricServiceView,
);

/** The start waits for them behind its own loading view. */
export const fetchSignInScreens = () =>
  Promise.all([AuthenticationView.prefetch(), knownUserScreens.AuthenticationKnownUserView.prefetch()]);

/**
 * The parameters of both sets of routes are joined because the update screen and the sign-in
 * screens are drawn with the same navigator.
 */
const Stack = createNativeStackNavigator<LoggedOutParams & UpdateParams>();

/**
 * For screens that the app itself puts in front: they appear without a transition and cannot be
 * swiped away. `as const` keeps 'none' a literal, as the type of the options does not accept just
 * any string.
 */
const still = { animation: 'none', gestureEnabled: false } as const;

interface Props {
  /** The request that waits for the user's finger, as JSON text. */
  pendingBioServiceData?: string;
}

/**
 * Builds the list of routes anew from the state at each render. A required update comes before
 * everything else; after that a known user's screen stands ahead of MainView, which is otherwise
 * the first. When the known user's route changes, for instance from the loading screen to the
 * sign-in screen, the old name leaves the list and the navigator moves to a route that remains.
 */
export const AnonymousNavigation = ({ pendingBioServiceData }: Props) => {
  const { appVersionInfo, lastPerson, disabledAuthMethod } = useConfiguration().state;
  const biometrics = usePhoneBiometrics();
  const { headerWithBackButtonAndTitle: header } = useHeaderWithBackButtonAndTitle();
  // The result depends on the last person, on the sign-in method that is disabled and on the
  // phone's biometrics, so a change in one of them can change the first screen. Without a route,
  // the general sign-in comes first.
  const knownUserRoute = findKnownUserRoute({ lastPerson, disabledAuthMethod, biometrics });

  // Gets the same data that decides below whether the route of the request exists. As a hook it
  // must stay above the early return, so it also runs while the update screen is shown.
  usePendingRequestInFront(pendingBioServiceData);

  // The whole navigator is replaced, not just covered: none of the sign-in routes exists here, so
  // there is nothing to go back or navigate to.
  if (isUpdateRequired(appVersionInfo.daysRemainingUntilUpdate)) {
    return (
      <Stack.Navigator {...stackDefaults}>
        <Stack.Screen name="Update" component={UpdateView} options={{ ...header(''), ...still }} />
      </Stack.Navigator>
    );
  }
  // Headers are hidden by default, and only Languages turns its own on, with an empty title. The
  // order of the screens matters, as a stack without an initial route name starts with the first.
  // The biometric request is therefore last: it exists only while there is data for it, and it
  // never becomes the starting screen by its place in the list.
  return (
    <Stack.Navigator {...stackDefaults} screenOptions={{ headerShown: false }}>
      {knownUserRoute ? (
        <Stack.Screen name={knownUserRoute} component={knownUserScreens[knownUserRoute]} options={still} />
      ) : null}
      <Stack.Screen name="MainView" component={AuthenticationView} options={{ gestureEnabled: false }} />
      <Stack.Screen
        name="Authentication"
        component={AuthenticationView}
        options={{ gestureEnabled: false }}
      />
      <Stack.Screen
        name="Languages"
        component={LanguagesView}
        options={{ ...header(''), headerShown: true }}
      />
      {pendingBioServiceData ? (
        <Stack.Screen
          name="PendingBiometricServiceView"
          component={PendingBiometricServiceView}
          options={still}
        />
      ) : null}
    </Stack.Navigator>
  );
};
