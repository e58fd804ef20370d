// One busy state over something that the user has asked for, which may take several requests.
import { useRef, useState } from 'react';
import { useWatchDeparture } from '@/banking/navigation/useWatchDeparture';
import { Events, emitAndWait } from '@/core/events';
import { aftermathOf, type Bank, createBank } from '@/core/graphql/bank';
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
  hasAskedSince,
  hasEnded,
  isOverdue,
  onWaitsChange,
  reviewWaits,
  type Wait,
} from '@/core/network/waits';
import { getState } from '@/core/store/store';
import { captureException } from '@/platform/errorReports';
import { isNetworkFailure } from '@/platform/http';
import { getNetworkState } from '@/platform/network';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { pausePresses } from '@/ui/navigation/pressPause';
import { tellWhenOverdue } from './tellWhenOverdue';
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

/** What a user hears of a change that they have left. */
const findAftermath = (wait: Wait, error?: BankError): Aftermath | undefined => {
  // Not confirmed yet, it may have been confirmed with what the user has asked for since.
  if (wait.aftermath?.kind === 'prepared' && hasAskedSince(wait)) return undefined;
  if (wait.aftermath || !error || !wait.name || !wait.hasBeenLeft()) return wait.aftermath;
  // Left before it was sent.
  if (wait.hasOnlyRead) return hasAskedSince(wait) ? undefined : { kind: 'refused' };
  if (error.kind === 'dropped') return undefined;
  // Left while the bank's reason was looked up. Whoever has asked for something since may have repeated it, with success.
  return error.kind === 'refused' && hasAskedSince(wait)
    ? { kind: 'unknown' }
    : aftermathOf({ ok: false, error });
};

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
  const { tell, showFailure, askAgain } = useAftermath();
  const watchDeparture = useWatchDeparture();
  const [isRunning, setRunning] = useState(false);
  // State alone would let through a second press that comes before the next render.
  const running = useRef<Wait>(undefined);
  const withdrawError = useRef<() => void>(undefined);

  /** Call when the user has gone on to something else in the same place. */
  const leave = () => {
    if (running.current) running.current.hasBeenLeft = () => true;
    reviewWaits();
  };

  const begin = (args: Args) => {
    const wait = beginWait({
      name: typeof name === 'function' ? name(...args) : name,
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
      // Whoever comes back starts from what the bank has made of it: often only the answer is late.
      if (hasLeft) void reloadTouched(wait);
    });
    return wait;
  };

  const perform = async (wait: Wait, args: Args): Promise<Result | Failure> => {
    const { isConnected } = await getNetworkState();
    if (isConnected === false) {
      showErrorMessage('errors.noConnection', { advice });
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

  /** The action runs until what it has touched is reloaded, so that the next run starts from the new records. */
  const finish = async (wait: Wait, isRefused: boolean) => {
    // What is shown may have changed, which is often why the bank refuses, also before anything is sent.
    if (isRefused && wait.touched.size === 0) await emitAndWait(Events.RETURNED);
    await reloadTouched(wait);
    await Promise.resolve(onReloaded?.()).catch(captureException);
    if (isRefused) pausePresses();
    endWait(wait);
  };

  const run = async (...args: Args): Promise<Result | Failure> => {
    if (running.current) return failure('dropped');
    const { customerNumber, customerName } = getState().profile.currentProfile;
    const wait = begin(args);
    withdrawError.current?.();

    const result = await perform(wait, args);
    // Whoever has signed in since has asked for nothing.
    if (hasEnded(wait)) return failure('dropped');
    const error = isFailure(result) ? result.error : undefined;
    const aftermath = findAftermath(wait, error);
    const isForAnother = selectCustomerNumber(getState()) !== customerNumber;
    if (aftermath) tell(wait, aftermath, isForAnother ? customerName : undefined);
    else if (error && error.kind !== 'dropped' && showError && !wait.hasBeenLeft())
      withdrawError.current = showFailure(wait, error, fallbackMessage);
    void finish(wait, error?.kind === 'refused');
    return result;
  };

  return { run, isRunning, leave };
};
