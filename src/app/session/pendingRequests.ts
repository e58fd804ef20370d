// Requests pending the user's approval: online card payments, and biometric sign-ins and payments started
// elsewhere.
import { Events, emit } from '@/core/events';
import { backgroundBank } from '@/core/graphql/bank';
import { isTokenExpired } from '@/core/network/tokens';
import { ALLOW_BIO_AUTH } from '@/core/store/authentication';
import { setPendingBioAuthentications, setPendingBioPayments } from '@/core/store/profile';
import { dispatch, getState } from '@/core/store/store';
import { getPendingBiometricServices } from '@/features/auth/biometrics/keys/deviceBiometrics';
import { loadPendingCardPayments } from '@/features/signing/pendingCardPayments';
import * as appState from '@/platform/appState';

/**
 * In milliseconds. An expired token is looked at again after this pause, for as long as the user
 * stays signed in and the application active.
 */
const RETRY_DELAY = 1000;

const fetchCardPayments = async () => {
  const pending = await loadPendingCardPayments(backgroundBank);
  if (pending.ok && pending.data.length > 0) emit(Events.MASTERCARD_PENDING_PAYMENTS);
};

const fetchBiometricRequests = async () => {
  const pending = await getPendingBiometricServices();
  // A refusal counts as an answer with nothing pending and goes on to the empty case. After any
  // other failure nothing is known, so the store stays as it is.
  if (!pending.ok && pending.error.kind !== 'refused') return;
  const lists = pending.ok ? pending.data : undefined;
  const payments = lists?.pendingBiometricPayments ?? [];
  const authentications = lists?.pendingBiometricAuthentications ?? [];
  const requests = [...payments, ...authentications];
  if (requests.length === 0) {
    dispatch({ type: ALLOW_BIO_AUTH });
    return;
  }
  if (payments.length > 0) dispatch(setPendingBioPayments(payments));
  if (authentications.length > 0) dispatch(setPendingBioAuthentications(authentications));
  // The lists are in the store before the first event goes out, so a listener can find them there.
  // Two payments and one sign-in give three events, payments first.
  for (const request of requests) emit(Events.START_BIO_AUTHENTICATION, JSON.stringify(request));
};

/**
 * Shared by all calls: a new one replaces the waiting retry, so that two chains never run side by
 * side.
 */
let timer: ReturnType<typeof setTimeout>;

/** Waits for the token refresh if the access token has expired in the meantime. */
export const askPendingPayments = () => {
  clearTimeout(timer);
  const { authentication, tokens } = getState();
  // Checked at each retry too, so a sign-out or a move to the background ends the chain.
  if (!authentication.authenticated || appState.currentState() !== 'active') return;
  if (isTokenExpired(tokens.exp)) {
    timer = setTimeout(askPendingPayments, RETRY_DELAY);
    return;
  }
  void fetchCardPayments();
  void fetchBiometricRequests();
};
