// Identifies the cardholder again before a card payment is authorised.
import { getConfiguration } from '@/core/configuration/configurationRecord';
import { SignChannel } from '@/core/signChannel';
import { onAction } from '@/core/store/onAction';
import { getState } from '@/core/store/store';
import { PIN_OR_PAN } from '@/features/auth/identification/purpose';
import { startReAuthentication } from '@/features/auth/signIn/lastKnown';
import type { Callback } from '@/features/auth/signIn/outcome';
import { cancel, startMobileId, startSmartId } from '@/features/auth/signIn/remote';
import { activateBackend, Backend } from '@/features/auth/tokens/tokenExchange';
import type { OtherMethod } from '@/features/signing/BioSigningFailedView';
import { SIGNING_TIME_LIMIT } from '@/features/signing/signSession';

type Identification = 'identified' | 'failed' | 'cancelled';

const start = (method: OtherMethod | undefined, callback: Callback) => {
  const { lastPerson } = getConfiguration();
  if (!lastPerson) return callback(false);
  if (!method)
    return startReAuthentication(getState().tokens.accessToken ?? '', { purpose: PIN_OR_PAN.NONE, callback });
  activateBackend(Backend.OAUTH2);
  const { personalCode, phoneNumber } = lastPerson;
  if (method === SignChannel.MOBILEID) startMobileId(personalCode, phoneNumber, PIN_OR_PAN.NONE, callback);
  else startSmartId(personalCode, PIN_OR_PAN.NONE, callback);
};

/**
 * Uses the last sign-in's method, unless another is given. Always settles, even if the identification never
 * calls back.
 */
export const identify = (method: OtherMethod | undefined, signal: AbortSignal) =>
  new Promise<Identification>((resolve) => {
    let isOver = false;
    const end = (outcome: Identification) => {
      if (isOver) return;
      isOver = true;
      clearTimeout(limit);
      unsubscribe();
      if (outcome !== 'identified') cancel();
      resolve(outcome);
    };
    const limit = setTimeout(() => end('failed'), SIGNING_TIME_LIMIT);
    const unsubscribe = onAction(({ type }) => {
      // Deferred, because `end` dispatches.
      if (type === 'AUTH_FAILED') void Promise.resolve().then(() => end('failed'));
    });
    signal.addEventListener('abort', () => end('cancelled'));
    start(method, (succeeded = true) => end(succeeded ? 'identified' : 'failed'));
  });
