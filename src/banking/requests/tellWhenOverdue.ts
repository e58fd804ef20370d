import { onOverdueChange } from '@/core/network/overdue';
import type { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { ToastStyle } from '@/ui/feedback/Toast';

type ShowMessage = ReturnType<typeof useErrorMessages>['showErrorMessage'];

/** Tells a waiting user that the bank's answer is overdue, until it comes. Returns the function that ends this. */
export const tellWhenOverdue = (showMessage: ShowMessage) => {
  let withdraw: (() => void) | undefined;
  const stopWatching = onOverdueChange((isOverdue) => {
    if (isOverdue) withdraw ??= showMessage('errors.overdue', { style: ToastStyle.INFO });
    else end();
  });
  const end = () => {
    withdraw?.();
    withdraw = undefined;
  };
  return () => {
    stopWatching();
    end();
  };
};
