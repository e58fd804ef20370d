// Identifies the cardholder again before a card payment is authorised.
import { getConfiguration } from '@/core/configuration/configurationRecord';
import { SignChannel } from '@/core/signChannel';
import { getState } from '@/core/store/store';
import { PIN_OR_PAN } from '@/features/auth/identification/purpose';
import { startReAuthentication } from '@/features/auth/signIn/lastKnown';
import type { Callback, Identity } from '@/features/auth/signIn/outcome';
import { cancel, startMobileId, startSmartId } from '@/features/auth/signIn/remote';
import { activateBackend, Backend } from '@/features/auth/tokens/tokenExchange';
import type { OtherMethod } from '@/features/signing/BioSigningFailedView';

/**
 * Without a known person it answers at once with an empty identity, so the caller is not left
 * waiting.
 */
const start = (method: OtherMethod | undefined, callback: Callback) => {
  const { lastPerson } = getConfiguration();
  if (!lastPerson) return callback({});
  if (!method)
    return startReAuthentication(getState().tokens.accessToken ?? '', { purpose: PIN_OR_PAN.NONE, callback });
  // Selects the backend before either remote method starts; the repeated sign-in above does not
  // pass through here.
  activateBackend(Backend.OAUTH2);
  const { personalCode, phoneNumber } = lastPerson;
  if (method === SignChannel.MOBILEID) startMobileId(personalCode, phoneNumber, PIN_OR_PAN.NONE, callback);
  else startSmartId(personalCode, PIN_OR_PAN.NONE, callback);
};

/** Uses the last sign-in's method, unless another is given. An abort cancels it. */
export const identify = (method: OtherMethod | undefined, signal: AbortSignal) =>
  new Promise<Identity>((resolve) => {
    // A result that still arrives after the abort changes nothing, as a promise settles once.
    const abort = () => {
      cancel();
      resolve('cancelled');
    };
    // Added before the start, because the callback may run at once and has to find the listener in
    // order to remove it.
    signal.addEventListener('abort', abort);
    start(method, (identity) => {
      // Otherwise a later abort of the same signal would call cancel, which names no target, and
      // could stop another identification.
      signal.removeEventListener('abort', abort);
      resolve(identity);
    });
  });
