// One busy state over something that the user has asked for, which may take several requests.
import { useRef, useState } from 'react';
import { useWatchDeparture } from '@/banking/navigation/useWatchDeparture';
import { Events, emitAndWait } from '@/core/events';
import { type Bank, createBank } from '@/core/graphql/bank';
import {
  type BankError,
  type Failure,
  failure,
  isFailure,
  selectCustomerNumber,
} from '@/core/graphql/request';
import {
  type Aftermath,
  beginWait,
  type ChangeName,
  endWait,
  isOverdue,
  onWaitsChange,
  reviewWaits,
  type Wait,
} from '@/core/network/waits';
import { currentSession } from '@/core/store/session';
import { getState } from '@/core/store/store';
import { captureException } from '@/platform/errorReports';
import { isNetworkFailure } from '@/platform/http';
import { getNetworkState } from '@/platform/network';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { pausePresses } from '@/ui/navigation/pressPause';
import { tellWhenOverdue } from './tellWhenOverdue';
import { unlessUnknown } from './unlessUnknown';
import { useAftermath } from './useAftermath';

export interface ActionOptions<Args extends unknown[] = never> {
  /** What it is called once its user has gone on to something else: an amount and its receiver, or a text. */
  name?: ChangeName | ((...args: Args) => ChangeName | undefined);
  /** `false` leaves showing the failure to the caller. */
  showError?: boolean;
  /** Shown instead of the technical error when the bank gives no reason. A text or a translation key. */
  fallbackMessage?: string;
  /** What the user can do instead, offline or while the bank doesn't answer. */
  advice?: string;
  /** Runs once what its changes touch has been reloaded, whatever has become of them. */
  onReloaded?: () => unknown;
}

const toFailure = (thrown: unknown) => {
  captureException(thrown);
  return failure(isNetworkFailure(thrown) ? 'network' : 'refused');
};

/** What the user hears of it in the end. Whoever has left only hears what has become of the change, by its name. */
const endingOf = (wait: Wait, error?: BankError): { tells: Aftermath } | { shows: BankError } | undefined => {
  if (wait.aftermath) return { tells: wait.aftermath };
  // Left while the bank was only looked up, it never came to the change.
  if (wait.isAbandoned)
    return wait.hasOnlyRead && wait.name && error ? { tells: { kind: 'refused' } } : undefined;
  return error && error.kind !== 'dropped' ? { shows: error } : undefined;
};

/** Keeps the action running until what it has touched is reloaded, so that the next run starts from the new records. */
const reloadTouched = ({ touched }: Wait) => Promise.all(Array.from(touched, (event) => emitAndWait(event)));

/**
 * `run` never rejects. It is `dropped` while an earlier run is in progress, and offline, after telling the user so. A
 * failed outcome that the action returns is shown as an error: `if (!check.ok) return check;`.
 *
 * The action sends its requests through the `Bank` that it is handed, and hands that on. For a user who has left the
 * screen or the step, the request that was on its way is `dropped`, and so are all that would follow.
 */
export const useAction = <Args extends unknown[], Result>(
  action: (bank: Bank, ...args: Args) => Promise<Result>,
  { name, showError = true, fallbackMessage, advice, onReloaded }: ActionOptions<Args> = {},
) => {
  const { showErrorMessage } = useErrorMessages();
  const { tell, askAgain } = useAftermath();
  const watchPlace = useWatchDeparture();
  const departures = useRef(0);
  const [isRunning, setRunning] = useState(false);
  // State alone would let through a second press that comes before the next render.
  const running = useRef<Wait>(undefined);
  const withdrawError = useRef<() => void>(undefined);

  const watchDeparture = () => {
    const hasLeftPlace = watchPlace();
    const before = departures.current;
    return () => hasLeftPlace() || departures.current !== before;
  };

  /** Call when the user has gone on to something else in the same place. */
  const leave = () => {
    departures.current += 1;
    reviewWaits();
  };

  const lock = (wait: Wait) => {
    running.current = wait;
    setRunning(true);
  };

  /** Not for a later run, which has begun since the user left this one. */
  const unlock = (wait: Wait) => {
    if (running.current !== wait) return;
    running.current = undefined;
    setRunning(false);
  };

  const perform = async (wait: Wait, args: Args): Promise<Result | Failure> => {
    const { isConnected } = await getNetworkState();
    if (isConnected === false) {
      showErrorMessage('errors.noConnection', { advice });
      return failure('dropped');
    }
    const stopTelling = tellWhenOverdue(showErrorMessage, { isOverdue: () => isOverdue(wait), advice });
    const stopWatching = onWaitsChange(() => {
      if (running.current !== wait || !wait.hasBeenLeft()) return;
      unlock(wait);
      // Whoever comes back starts from what the bank has made of it: often only the answer is late.
      void reloadTouched(wait);
    });
    const result = await action(createBank(wait), ...args).catch(toFailure);
    stopTelling();
    stopWatching();
    return result;
  };

  const finish = async (wait: Wait, error?: BankError) => {
    const isRefused = error?.kind === 'refused';
    if (!wait.hasOnlyRead || isRefused) {
      // What is shown may have changed, which is often why the bank refuses, also before anything is sent.
      if (isRefused && wait.touched.size === 0) await emitAndWait(Events.RETURNED);
      await reloadTouched(wait);
      await Promise.resolve(onReloaded?.()).catch(captureException);
      if (isRefused) pausePresses();
    }
    endWait(wait);
    unlock(wait);
  };

  const run = async (...args: Args): Promise<Result | Failure> => {
    if (running.current) return failure('dropped');
    const session = currentSession();
    const { customerNumber, customerName } = getState().profile.currentProfile;
    const wait = beginWait({
      name: typeof name === 'function' ? name(...args) : name,
      watchDeparture,
      askAgain,
    });
    lock(wait);
    const release = () => unlock(wait);
    session.addEventListener('abort', release);
    withdrawError.current?.();

    const result = await perform(wait, args);
    session.removeEventListener('abort', release);
    // Whoever has signed in since has asked for nothing.
    if (session.aborted) return failure('dropped');
    const error = isFailure(result) ? result.error : undefined;
    const ending = endingOf(wait, error);
    const isForAnother = selectCustomerNumber(getState()) !== customerNumber;
    if (ending && 'tells' in ending) tell(wait.name, ending.tells, isForAnother ? customerName : undefined);
    else if (ending && showError)
      withdrawError.current = showErrorMessage(
        ending.shows.message ?? unlessUnknown(ending.shows, fallbackMessage),
      );
    void finish(wait, error);
    return result;
  };

  return { run, isRunning, leave };
};
