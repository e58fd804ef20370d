// Everything that every screen can reach, each part able to use those around it.
import { useEffect } from 'react';
import { AuthenticationProvider } from './auth/AuthenticationProvider';
import { BiometricAuthenticationProvider } from './auth/biometrics/BiometricAuthenticationProvider';
import { BiometricKeyRegistrationProvider } from './auth/biometrics/BiometricKeyRegistrationProvider';
import { ReAuthenticateProvider } from './auth/session/ReAuthenticateProvider';
import { WithSessionHandler } from './auth/session/WithSessionHandler';
import { AuthenticatedApolloProvider } from './core/graphql/AuthenticatedApolloProvider';
import { FailureGuard } from './navigation/FailureGuard';
import { MainViewNavigation } from './navigation/MainViewNavigation';
import { startRootServices } from './rootServices';
import { GlobalErrorViewProvider } from './ui/errors/GlobalErrorViewProvider';
import { ModalProvider } from './ui/modal/ModalProvider';

/**
 * The caller must have the device id before rendering this: nothing here waits for it, and the
 * providers mount at once. The id goes straight to AuthenticatedApolloProvider.
 */
export const Application = ({ deviceId }: { deviceId: string }) => {
  // Runs once for each mount. React runs children's effects before their parent's, so those of the
  // providers mounted along with this have run by then.
  useEffect(startRootServices, []);
  // The order matters: authentication surrounds the Apollo provider, that surrounds the modals,
  // and re-authentication and biometrics lie within all three. A provider moved outwards loses the
  // contexts it passes.
  return (
    <FailureGuard>
      <GlobalErrorViewProvider>
        <AuthenticationProvider>
          <AuthenticatedApolloProvider id={deviceId}>
            <ModalProvider wrapper={WithSessionHandler}>
              <ReAuthenticateProvider>
                <BiometricKeyRegistrationProvider>
                  <BiometricAuthenticationProvider>
                    <MainViewNavigation />
                  </BiometricAuthenticationProvider>
                </BiometricKeyRegistrationProvider>
              </ReAuthenticateProvider>
            </ModalProvider>
          </AuthenticatedApolloProvider>
        </AuthenticationProvider>
      </GlobalErrorViewProvider>
    </FailureGuard>
  );
};
