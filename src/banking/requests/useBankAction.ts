// One busy state over an action of several requests.
import { useRef, useState } from 'react';
import { useWatchDeparture } from '@/banking/navigation/useWatchDeparture';
import { type Failure, failure, isFailure, selectCustomerNumber } from '@/core/graphql/request';
import {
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
import { pausePresses } from '@/ui/navigation/unasked';
import { tellWhenOverdue } from './tellWhenOverdue';
import { unlessUnknown } from './unlessUnknown';
import { useAftermath } from './useAftermath';

export interface ActionOptions<Args extends unknown[] = never> {
  /** What the change is called once its user has gone on to something else: an amount and its receiver, or a text. */
  name?: ChangeName | ((...args: Args) => ChangeName | undefined);
  /** `false` leaves showing the failure to the caller. */
  showError?: boolean;
  /** Shown instead of the technical error when the bank gives no reason. A text or a translation key. */
  fallbackMessage?: string;
  /** What the user can do instead, offline or while the bank doesn't answer. */
  advice?: string;
  /**
   * Reloads what the action changes, such as a query's `refetch`. Runs after every outcome, refusals included, and
   * keeps the action running until it has ended, so that the next run starts from the new record.
   */
  reload?: () => Promise<unknown>;
}

const toFailure = (thrown: unknown) => {
  captureException(thrown);
  return failure(isNetworkFailure(thrown) ? 'network' : 'refused');
};

/**
 * `run` never rejects. It is `dropped` while an earlier run is in progress, and offline, after telling the user so. A
 * failed outcome that the action returns is shown as an error: `if (!check.ok) return check;`.
 *
 * A user who has left the screen or the step gets no answer: the request that was on its way is `dropped`, which ends
 * the action, and they only hear what has become of it.
 */
export const useBankAction = <Args extends unknown[], Result>(
  action: (...args: Args) => Promise<Result>,
  { name, showError = true, fallbackMessage, advice, reload }: ActionOptions<Args> = {},
) => {
  const { showErrorMessage } = useErrorMessages();
  const aftermath = useAftermath();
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
      void reload?.().catch(captureException);
    });
    const result = await action(...args).catch(toFailure);
    stopTelling();
    stopWatching();
    return result;
  };

  const finish = async (wait: Wait, result: Result | Failure) => {
    const hasChanged = wait.aftermath || wait.earlier;
    const error = isFailure(result) ? result.error : undefined;
    if (reload && (hasChanged || error?.kind !== 'dropped')) {
      await reload().catch(captureException);
      // What the user is about to confirm again may have changed, which is often why the bank refused it.
      if (error?.kind === 'refused') pausePresses();
    }
    endWait(wait);
    unlock(wait);
  };

  const run = async (...args: Args): Promise<Result | Failure> => {
    if (running.current) return failure('dropped');
    const session = currentSession();
    const { customerNumber, customerName } = getState().profile.currentProfile;
    const wait = beginWait({ name: typeof name === 'function' ? name(...args) : name, watchDeparture });
    lock(wait);
    const release = () => unlock(wait);
    session.addEventListener('abort', release);
    withdrawError.current?.();

    const result = await perform(wait, args);
    session.removeEventListener('abort', release);
    // Whoever has signed in since has asked for nothing.
    if (session.aborted) return failure('dropped');
    const { error } = isFailure(result) ? result : {};
    const { earlier, isAbandoned } = wait;
    const otherCustomer = selectCustomerNumber(getState()) === customerNumber ? undefined : customerName;
    if (wait.aftermath) aftermath.tell(wait.name, wait.aftermath, otherCustomer);
    else if (earlier && isAbandoned) aftermath.tell(earlier.name, earlier.aftermath, otherCustomer);
    // Left while the bank was only looked up, it never came to the change.
    else if (isAbandoned && wait.hasOnlyRead && wait.name && error?.kind === 'dropped')
      aftermath.tell(wait.name, { kind: 'refused' }, otherCustomer);
    else if (earlier && (await aftermath.settleEarlier(earlier))) {
      endWait(wait);
      unlock(wait);
      return run(...args);
    } else if (showError && error && error.kind !== 'dropped' && !isAbandoned)
      withdrawError.current = showErrorMessage(error.message ?? unlessUnknown(error, fallbackMessage));

    void finish(wait, result);
    return result;
  };

  return { run, isRunning, leave };
};
