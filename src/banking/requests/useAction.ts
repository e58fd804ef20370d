// Runs what the user has asked for, which may take several requests, under one busy state.
import { useRef, useState } from 'react';
import { findForm } from '@/banking/navigation/rootNavigation';
import { useWatchDeparture } from '@/banking/navigation/useWatchDeparture';
import { findAftermath } from '@/core/changes/aftermath';
import {
  beginWait,
  type ChangeName,
  endingOf,
  endWait,
  hasEnded,
  isOverdue,
  leaveWait,
  onWaitsChange,
  RESPONSE_DEADLINE,
  type Wait,
} from '@/core/changes/waits';
import { phoneTime } from '@/core/clock';
import { Events, emit, emitAndWait } from '@/core/events';
import { type Bank, createBank } from '@/core/graphql/bank';
import { type Failure, failure, isFailure, selectCustomerNumber } from '@/core/graphql/request';
import { getState } from '@/core/store/store';
import { captureException } from '@/platform/errorReports';
import { isNetworkFailure } from '@/platform/http';
import { getNetworkState } from '@/platform/network';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { usePlace } from '@/ui/navigation/place';
import { pausePresses } from '@/ui/navigation/pressPause';
import { tellWhenOverdue } from './tellWhenOverdue';
import { useAftermath } from './useAftermath';

export interface ActionOptions<Args extends unknown[] = never> {
  /** What messages call it once the user has left it: a text, or an amount and its receiver. */
  name?: ChangeName | ((...args: Args) => ChangeName | undefined);
  /** `false` leaves showing the failure to the caller. */
  showError?: boolean;
  /** Shown instead of the technical error when the bank gives no reason. A text or a translation key. */
  fallbackMessage?: string;
  /** What the user can do instead, offline or while the bank doesn't answer. */
  advice?: string;
  /** Runs after the reload of what its changes touch, also when they have failed. */
  onReloaded?: () => unknown;
}

/** In milliseconds. */
const SHORTEST_RELOAD = 1000;

const reloadTouched = ({ touched }: Wait) => Promise.all(Array.from(touched, (event) => emitAndWait(event)));

/**
 * `run` never rejects. During an earlier run, and offline (which the user is told), it sends nothing and
 * resolves as `dropped`. A failure that the action returns is shown: `if (!check.ok) return check;`.
 *
 * The action sends all its requests through the `Bank` that it is handed. Once the user has left the screen
 * or the step, the request underway resolves as `dropped`, and later ones aren't sent.
 */
export const useAction = <Args extends unknown[], Result>(
  action: (bank: Bank, ...args: Args) => Promise<Result>,
  { name, showError = true, fallbackMessage, advice, onReloaded }: ActionOptions<Args> = {},
) => {
  const { showErrorMessage } = useErrorMessages();
  const { tell, showFailure, askAgain } = useAftermath();
  const watchDeparture = useWatchDeparture();
  const place = usePlace();
  const [isRunning, setRunning] = useState(false);
  // State alone would let through a second press that comes before the next render.
  const running = useRef<Wait>(undefined);
  const withdrawError = useRef<() => void>(undefined);

  /** Call when the user turns to something else without leaving the screen, such as another recipient. */
  const leave = () => {
    if (running.current) leaveWait(running.current);
  };

  const begin = (args: Args) => {
    const wait = beginWait({
      name: typeof name === 'function' ? name(...args) : name,
      form: findForm(place),
      watchDeparture,
      askAgain,
    });
    running.current = wait;
    setRunning(true);
    const stopWatching = onWaitsChange(() => {
      const hasLeft = wait.hasBeenLeft();
      if (!hasLeft && !hasEnded(wait)) return;
      stopWatching();
      running.current = undefined;
      setRunning(false);
      // Often only the answer is late: whoever comes back must see the change, or would ask for it again.
      if (hasLeft && wait.requestsUnderway > 0) void reloadTouched(wait);
    });
    return wait;
  };

  const perform = async (wait: Wait, args: Args): Promise<Result | Failure> => {
    const { isConnected } = await getNetworkState();
    if (isConnected === false) {
      showErrorMessage('errors.noConnection', { advice });
      // Nothing is sent, and a reload would only keep the screen busy.
      endWait(wait);
      return failure('dropped');
    }
    const stopTelling = tellWhenOverdue(showErrorMessage, { isOverdue: () => isOverdue(wait), advice });
    const result = await action(createBank(wait), ...args).catch((thrown) => {
      captureException(thrown);
      return failure(isNetworkFailure(thrown) ? 'network' : 'refused');
    });
    stopTelling();
    return result;
  };

  /**
   * Reloads what the action has touched, so that the next run starts from the new records. The screen stays busy
   * meanwhile, but not for long: on a lost line, a reload has no end. Until then, a repeat counts as the first.
   */
  const finish = async (wait: Wait, isRefused: boolean) => {
    const timeLeft = wait.since + RESPONSE_DEADLINE - phoneTime();
    const timer = setTimeout(() => leaveWait(wait), Math.max(timeLeft, SHORTEST_RELOAD));
    // Often a record has changed elsewhere. Where no change says which, all that is shown is read again.
    if (isRefused && wait.touched.size === 0) await emitAndWait(Events.RETURNED);
    await reloadTouched(wait);
    await Promise.resolve(onReloaded?.()).catch(captureException);
    clearTimeout(timer);
    if (isRefused) pausePresses();
    endWait(wait);
  };

  const run = async (...args: Args): Promise<Result | Failure> => {
    if (running.current) return failure('dropped');
    const { customerNumber, customerName } = getState().profile.currentProfile;
    const wait = begin(args);
    withdrawError.current?.();
    // One without a name may run unasked, as when the phone registers for push messages.
    if (wait.name) emit(Events.WENT_ON);

    const result = await perform(wait, args);
    // The user has signed out meanwhile: whoever has signed in since must not see the result.
    if (hasEnded(wait)) return failure('dropped');
    const error = isFailure(result) ? result.error : undefined;
    const aftermath = findAftermath({ ...endingOf(wait), error });
    const isForAnother = selectCustomerNumber(getState()) !== customerNumber;
    if (aftermath) tell(wait, aftermath, isForAnother ? customerName : undefined);
    else if (error && error.kind !== 'dropped' && showError && !wait.hasBeenLeft())
      withdrawError.current = showFailure(wait, error, fallbackMessage);
    void finish(wait, error?.kind === 'refused');
    return result;
  };

  return { run, isRunning, leave };
};
