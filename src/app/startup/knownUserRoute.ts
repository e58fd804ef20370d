// Chooses a returning user's first sign-in screen.

import { checkIfTimeHasPassed } from '@/core/clock';
import type { DisabledAuthMethods, LastPerson } from '@/core/configuration/configuration';
import { AuthenticationMethods } from '@/core/enumerations';

type Facts = {
  lastPerson?: LastPerson;
  disabledAuthMethod: DisabledAuthMethods;
  /** Undefined while the device checks are running. */
  biometrics?: { hasSensor: boolean; isEnrolled: boolean };
};

/** Undefined when the returning user should get the list of methods. */
export const findKnownUserRoute = ({ lastPerson, disabledAuthMethod, biometrics }: Facts) => {
  const usesBiometrics =
    lastPerson?.authenticationMethod === AuthenticationMethods.bio ||
    Boolean(lastPerson?.bioEnabled && biometrics?.hasSensor !== false);
  const hasAllMethods = !disabledAuthMethod.SMART_ID && !disabledAuthMethod.MOBILE_ID;

  if (!usesBiometrics && (!lastPerson || !hasAllMethods)) return undefined;
  if (!biometrics) return 'AuthenticationKnownUserViewLoading';
  if (!usesBiometrics || !biometrics.isEnrolled) return 'AuthenticationKnownUserView';

  const mustChoose = lastPerson?.manualLogout || checkIfTimeHasPassed(lastPerson?.bioEnabledTimer);
  return mustChoose ? 'UserLoggedOutAuthentication' : 'AuthenticateWithBiometricsView';
};
