// Provides sign-in, re-authentication and sign-out to every screen, and keeps the session alive.
import { createContext, type PropsWithChildren, use, useEffect } from 'react';
import { tellWhenOverdue } from '@/banking/requests/tellWhenOverdue';
import { useAuthenticationStateSelector } from '@/core/store/selectors';
import { getState } from '@/core/store/store';
import { noop } from '@/core/values';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { useDecision } from '@/ui/navigation/decisions';
import { setTokenHandover } from '@/ui/web/handover';
import { checkBioPublicKey, useBiometricKeyCheck } from './biometrics/keys/biometricKeyCheck';
import { registerFailureView } from './failureMessage';
import { signOut } from './session/signOut';
import { TokenRefresher } from './session/TokenRefresher';
import { leaveBiometric, startBiometric } from './signIn/biometric';
import { startLastKnownAuthentication, startReAuthentication } from './signIn/lastKnown';
import { cancel, startMobileId, startSmartId } from './signIn/remote';
import { createLongSession, renewLongSession } from './tokens/longSession';
import { tokenHandover } from './tokens/tokenExchange';

export { PIN_OR_PAN } from './identification/purpose';

// Runs once, when this module is first imported, so the handover is registered before the provider
// renders.
setTokenHandover(tokenHandover);

/**
 * Built once outside the component, so the context value stays the same object and a render of the
 * provider doesn't by itself make the context's readers render again. The access token is read
 * from the store when createLongSessionToken is called, so a refreshed token is picked up.
 */
const authenticationApi = {
  startReAuthentication,
  startLastKnownAuthentication,
  cancel,
  /** A sign-in renews the long session of the same client id. */
  setLongSessionTokenIfNeeded: renewLongSession,
  startSmartId,
  startMobileId,
  startBiometric,
  leaveBiometric,
  /** Resolves once the bank has accepted the new long session. */
  createLongSessionToken: (clientId: string) =>
    createLongSession(clientId, getState().tokens.accessToken ?? ''),
  // Starts the check without handing its promise to the caller, who can neither wait for it nor
  // see it fail.
  checkBioPublicKey: () => {
    checkBioPublicKey().catch(noop);
  },
  logout: signOut,
};

/**
 * Derived from the object, so a method added there must also get an entry in the context's default
 * below, or the types no longer match.
 */
export type AuthenticationApi = typeof authenticationApi;

/**
 * Reading the context outside the provider is allowed; the error comes when a method is called,
 * and it names that method.
 */
const withoutProvider = (method: keyof AuthenticationApi) => () => {
  throw new Error(`AuthenticationApiContext used without provider, method ${method}`);
};

export const AuthenticationApiContext = createContext<AuthenticationApi>({
  startReAuthentication: withoutProvider('startReAuthentication'),
  startLastKnownAuthentication: withoutProvider('startLastKnownAuthentication'),
  cancel: withoutProvider('cancel'),
  setLongSessionTokenIfNeeded: withoutProvider('setLongSessionTokenIfNeeded'),
  startSmartId: withoutProvider('startSmartId'),
  startMobileId: withoutProvider('startMobileId'),
  startBiometric: withoutProvider('startBiometric'),
  leaveBiometric: withoutProvider('leaveBiometric'),
  createLongSessionToken: withoutProvider('createLongSessionToken'),
  checkBioPublicKey: withoutProvider('checkBioPublicKey'),
  logout: withoutProvider('logout'),
});

export const useAuthenticationApi = () => use(AuthenticationApiContext);

/**
 * Connects the sign-in code, which lives outside React, with the error view, and mounts the token
 * refresher beside the screens so that it lives as long as the provider.
 */
export const AuthenticationProvider = ({ children }: PropsWithChildren) => {
  const { showErrorMessage } = useErrorMessages();
  // The function that registerFailureView returns serves as the cleanup, so the view is withdrawn
  // on unmount or before a new one is registered.
  useEffect(() => registerFailureView(showErrorMessage), [showErrorMessage]);
  useBiometricKeyCheck();

  // Biometric sign-in has a progress flag of its own; either flag means that the user is busy
  // identifying.
  const { inProgress, bioInProgress } = useAuthenticationStateSelector();
  const isIdentifying = inProgress || bioInProgress;
  // Another request would cover the control code that they compare, with a code of its own.
  useDecision(isIdentifying);
  // The watch for an overdue answer starts with the identification. What tellWhenOverdue returns
  // is handed to React as the cleanup, which runs when the identification ends.
  useEffect(
    () => (isIdentifying ? tellWhenOverdue(showErrorMessage) : undefined),
    [isIdentifying, showErrorMessage],
  );

  return (
    <AuthenticationApiContext value={authenticationApi}>
      {children}
      <TokenRefresher />
    </AuthenticationApiContext>
  );
};
