// One busy state over an action of several requests.
import { useRef, useState } from 'react';
import { type Failure, failure, isFailure } from '@/core/graphql/request';
import { endWait } from '@/core/network/overdue';
import { noop } from '@/core/values';
import { captureException } from '@/platform/errorReports';
import { isNetworkFailure } from '@/platform/http';
import { getNetworkState } from '@/platform/network';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { giveTimeToLook } from '@/ui/navigation/unasked';
import { tellWhenOverdue } from './tellWhenOverdue';
import { unlessUnknown } from './unlessUnknown';

export interface ActionOptions {
  /** `false` leaves showing the failure to the caller. */
  showError?: boolean;
  /** Shown instead of the technical error when the bank gives no reason. A text or a translation key. */
  fallbackMessage?: string;
  /** What the user can do offline instead. */
  offlineAdvice?: string;
  /**
   * Reloads what the action changes, such as a query's `refetch`. Runs after every outcome, refusals included, and
   * keeps the action running until it has ended, so that the next run starts from the new record.
   */
  reload?: () => Promise<unknown>;
}

/** The changes that haven't ended, by content. */
const underway = new Map<string, Promise<void>>();

/** Returns the function that ends it. */
const begin = (change: string) => {
  let end = noop;
  underway.set(
    change,
    new Promise((resolve) => {
      end = resolve;
    }),
  );
  return () => {
    underway.delete(change);
    end();
  };
};

/** Outside the hook, because React Compiler can't compile a `finally`. */
const watchUntilAnswered = async <Result>(
  action: () => Promise<Result>,
  showErrorMessage: Parameters<typeof tellWhenOverdue>[0],
) => {
  const stopWatching = tellWhenOverdue(showErrorMessage);
  try {
    return await action();
  } finally {
    endWait();
    stopWatching();
  }
};

/**
 * `run` never rejects. It is `dropped` while an earlier run is in progress, and offline, after telling the user so. A
 * failed outcome that the action returns is shown as an error: `if (!check.ok) return check;`. The action continues
 * after an unmount.
 */
export const useBankAction = <Args extends unknown[], Result>(
  action: (...args: Args) => Promise<Result>,
  { showError = true, fallbackMessage, offlineAdvice, reload }: ActionOptions = {},
  /** The same content means the same change, whichever screen asks for it. */
  contentOf?: (...args: Args) => string,
) => {
  const { showErrorMessage } = useErrorMessages();
  const [isRunning, setRunning] = useState(false);
  // State alone would let through a second press that comes before the next render.
  const isLocked = useRef(false);
  const withdrawError = useRef<() => void>(undefined);

  const perform = async (args: Args): Promise<Result | Failure> => {
    const { isConnected } = await getNetworkState();
    if (isConnected === false) {
      showErrorMessage('errors.noConnection', { advice: offlineAdvice });
      return failure('dropped');
    }
    return watchUntilAnswered(() => action(...args), showErrorMessage);
  };

  const run = async (...args: Args): Promise<Result | Failure> => {
    if (isLocked.current) return failure('dropped');
    isLocked.current = true;
    setRunning(true);
    withdrawError.current?.();
    const unlock = () => {
      isLocked.current = false;
      setRunning(false);
    };
    const change = contentOf?.(...args);
    const earlier = change && underway.get(change);
    if (earlier) {
      // Asked for again on a screen that was left and opened anew, and shows the old record. The first run reports.
      await earlier;
      unlock();
      return failure('dropped');
    }
    const end = change ? begin(change) : noop;
    const result = await perform(args).catch((thrown: unknown) => {
      captureException(thrown);
      return failure(isNetworkFailure(thrown) ? 'network' : 'refused');
    });
    const error = isFailure(result) ? result.error : undefined;
    if (showError && error && error.kind !== 'dropped')
      withdrawError.current = showErrorMessage(error.message ?? unlessUnknown(error, fallbackMessage));

    const finish = async () => {
      if (reload && error?.kind !== 'dropped') {
        await reload().catch(captureException);
        // What the user is about to confirm again may have changed, which is often why the bank refused it.
        if (error?.kind === 'refused') giveTimeToLook();
      }
      end();
      unlock();
    };
    void finish();
    return result;
  };

  return { run, isRunning };
};
