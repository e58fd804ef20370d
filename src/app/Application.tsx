// The application's providers. Order matters: each may use those around it.

import { type PropsWithChildren, useEffect } from 'react';
import { AuthenticationProvider } from '@/features/auth/AuthenticationProvider';
import { BiometricKeyRegistrationProvider } from '@/features/auth/biometrics/registration/BiometricKeyRegistrationProvider';
import { BiometricAuthenticationProvider } from '@/features/auth/biometrics/requests/BiometricAuthenticationProvider';
import { ActivityObserver } from '@/features/auth/session/ActivityObserver';
import { noteActivity } from '@/features/auth/session/activity';
import { ReAuthenticateProvider } from '@/features/auth/session/ReAuthenticateProvider';
import { SigningProvider } from '@/features/signing/SigningProvider';
import { GlobalErrorViewProvider } from '@/ui/errors/GlobalErrorViewProvider';
import { LaterSafeArea } from '@/ui/layout/LaterSafeArea';
import { ModalProvider } from '@/ui/modal/ModalProvider';
import { DoubleTapGuard } from '@/ui/navigation/DoubleTapGuard';
import { FailureGuard } from './FailureGuard';
import { MainViewNavigation } from './navigation/MainViewNavigation';
import { startRootServices } from './startup/rootServices';

/** Wraps modals too, so that touches in them count as activity and they can start a signing. */
const AroundModals = ({ children }: PropsWithChildren) => (
  <ActivityObserver onActivity={noteActivity}>
    <SigningProvider>{children}</SigningProvider>
  </ActivityObserver>
);

/**
 * The guard is outermost, so that a provider that throws while rendering is caught as well.
 * Showing its failure view unmounts everything inside it, and a retry mounts the providers afresh,
 * without the state they held in memory. The children are innermost and can use every context
 * here.
 */
export const Providers = ({ children }: PropsWithChildren) => {
  // Runs after the first render, and what it returns, if a function, is the cleanup on unmount.
  // The effect belongs to this component, which is outside the guard, so a retry in the guard
  // doesn't start the services again.
  useEffect(startRootServices, []);
  return (
    <FailureGuard>
      <DoubleTapGuard>
        <GlobalErrorViewProvider>
          <AuthenticationProvider>
            <ModalProvider wrapper={AroundModals}>
              <ReAuthenticateProvider>
                <BiometricKeyRegistrationProvider>
                  <BiometricAuthenticationProvider>{children}</BiometricAuthenticationProvider>
                </BiometricKeyRegistrationProvider>
              </ReAuthenticateProvider>
            </ModalProvider>
          </AuthenticationProvider>
        </GlobalErrorViewProvider>
      </DoubleTapGuard>
    </FailureGuard>
  );
};

/**
 * The safe area surrounds the guard, so the failure view is laid out inside it too. An error
 * thrown by the safe area itself is beyond the guard's reach.
 */
export const Application = () => (
  <LaterSafeArea>
    <Providers>
      <MainViewNavigation />
    </Providers>
  </LaterSafeArea>
);
