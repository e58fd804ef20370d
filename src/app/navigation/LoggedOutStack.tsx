// The signed-out screens. The first in the list is the initial route.
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { LoadingView } from '@/app/LoadingView';
import { PendingRequestView } from '@/app/session/pendingRequestView';
import { findKnownUserRoute } from '@/app/startup/knownUserRoute';
import type { PhoneBiometrics } from '@/app/startup/usePhoneBiometrics';
import { UpdateView } from '@/app/updates/UpdateView';
import { isUpdateRequired } from '@/app/updates/updateGate';
import { useConfiguration } from '@/core/configuration/useConfiguration';
import { LanguagesView } from '@/features/auth/screens/intro/LanguagesView';
import { AuthenticationView } from '@/features/auth/screens/methods/AuthenticationView';
import { AuthenticateWithBiometricsView } from '@/features/auth/screens/returning/AuthenticateWithBiometricsView';
import { AuthenticationKnownUserView } from '@/features/auth/screens/returning/AuthenticationKnownUserView';
import { usePendingRequestInFront } from './automaticScreens';
import type { LoggedOutParams } from './routes';
import { stackDefaults } from './stack';

/**
 * The keys are the routes that findKnownUserRoute may return. The last two are shorthand, so the
 * component's name is also the route's name, and renaming one renames the other.
 * `UserLoggedOutAuthentication` shows the same view as `MainView`, under a route of its own.
 */
const knownUserScreens = {
  AuthenticationKnownUserViewLoading: LoadingView,
  UserLoggedOutAuthentication: AuthenticationView,
  AuthenticateWithBiometricsView,
  AuthenticationKnownUserView,
};

const Stack = createNativeStackNavigator<LoggedOutParams>();

/**
 * Keeps these screens from sliding in and from being swiped away.
 */
const noTransition = { animation: 'none', gestureEnabled: false } as const;

interface Props {
  /** The request pending biometric confirmation, as JSON. */
  pendingBioServiceData?: string;
  /**
   * Used only to choose the known user's route; the root navigator reads it and passes it down.
   */
  biometrics?: PhoneBiometrics;
}

/**
 * The route for a known user is worked out again on each render, from the last person, the
 * disabled method and the biometrics. A change in any of these can therefore replace the first
 * screen while the stack is mounted.
 */
export const AnonymousNavigation = ({ pendingBioServiceData, biometrics }: Props) => {
  const appVersionInfo = useConfiguration('appVersionInfo');
  const lastPerson = useConfiguration('lastPerson');
  const disabledAuthMethod = useConfiguration('disabledAuthMethod');
  const knownUserRoute = findKnownUserRoute({ lastPerson, disabledAuthMethod, biometrics });

  // Has to stay above the early return, because React needs the same hooks in the same order on
  // every render.
  usePendingRequestInFront(pendingBioServiceData);

  // Registers `Update` and nothing else, so there is no screen to go back to and no way round to
  // sign-in.
  if (isUpdateRequired(appVersionInfo.daysRemainingUntilUpdate)) {
    return (
      <Stack.Navigator {...stackDefaults} screenOptions={{ headerShown: false }}>
        <Stack.Screen name="Update" component={UpdateView} options={noTransition} />
      </Stack.Navigator>
    );
  }
  // The order matters. A known user's screen comes before `MainView` and so is the initial one;
  // without it, `MainView` is. The pending request is last, so that it opens over a sign-in screen
  // and never becomes the initial route itself.
  return (
    <Stack.Navigator {...stackDefaults} screenOptions={{ headerShown: false }}>
      {knownUserRoute ? (
        <Stack.Screen
          name={knownUserRoute}
          component={knownUserScreens[knownUserRoute]}
          options={noTransition}
        />
      ) : null}
      <Stack.Screen name="MainView" component={AuthenticationView} options={{ gestureEnabled: false }} />
      <Stack.Screen
        name="Authentication"
        component={AuthenticationView}
        options={{ gestureEnabled: false }}
      />
      <Stack.Screen name="Languages" component={LanguagesView} />
      {pendingBioServiceData ? (
        <Stack.Screen
          name="PendingBiometricServiceView"
          component={PendingRequestView}
          options={noTransition}
        />
      ) : null}
    </Stack.Navigator>
  );
};
