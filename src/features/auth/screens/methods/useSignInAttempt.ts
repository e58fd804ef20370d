/*
 * Runs a sign-in attempt for one form and holds its failure as an untranslated message key.
 * Failures come from two sources: the connection check in start, and the failure view that is
 * registered while the form is open. On return the key is translated and sorted into codeError or
 * otherError, so at most one of them is filled.
 */
import { useEffect, useState } from 'react';
import { forgetFailure, registerFailureView } from '@/features/auth/failureMessage';
import { activateBackend, Backend } from '@/features/auth/tokens/tokenExchange';
import { useTranslation } from '@/i18n/useTranslation';
import { useNetworkState } from '@/platform/network';
import { useOnReconnect } from '@/ui/feedback/useOnReconnect';

/** The failures that only another personal code can mend. */
const codeFailures = [
  'authentication.smart_id.user_not_found',
  'authentication.smart_id.invalid_personal_code',
  'authentication.mobile_id.invalid_personal_code',
];

/** Starts a sign-in from a form, and keeps its error there until the user changes something. */
export const useSignInAttempt = (isFormOpen: boolean) => {
  const { isConnected } = useNetworkState();
  const { translateMessage } = useTranslation();
  const [failure, setFailure] = useState('');
  const clearError = () => setFailure('');

  useEffect(() => {
    if (!isFormOpen) return;
    // The returned function is the effect's cleanup, so a closed form stops receiving failures.
    // Each message is dropped from the shared store once this form has taken it over.
    return registerFailureView((message) => {
      forgetFailure();
      setFailure(message);
    });
  }, [isFormOpen]);
  useOnReconnect(clearError);

  const start = (signIn: () => void) => {
    // Only a definite false counts as offline; a state that isn't known yet lets the attempt go
    // on.
    const isOffline = isConnected === false;
    setFailure(isOffline ? 'errors.noConnection' : '');
    if (isOffline) return;
    activateBackend(Backend.OAUTH2);
    signIn();
  };

  // For example, "user_not_found" of Smart-ID lands at the field, while "errors.noConnection" goes
  // to otherError.
  const isAboutCode = codeFailures.includes(failure);
  const message = failure && translateMessage(failure);
  return {
    start,
    clearError,
    codeError: isAboutCode ? message : '',
    otherError: isAboutCode ? '' : message,
  };
};
