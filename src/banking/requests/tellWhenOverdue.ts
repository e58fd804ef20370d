import { isAnyOverdue, onWaitsChange } from '@/core/changes/waits';
import type { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { ToastStyle } from '@/ui/feedback/Toast';

type ShowMessage = ReturnType<typeof useErrorMessages>['showErrorMessage'];

/** Shows a notice while the bank's answer is overdue. Call the returned function when the wait ends. */
export const tellWhenOverdue = (
  showMessage: ShowMessage,
  { isOverdue = isAnyOverdue, advice }: { isOverdue?: () => boolean; advice?: string } = {},
) => {
  let withdraw: (() => void) | undefined;
  const end = () => {
    withdraw?.();
    withdraw = undefined;
  };
  const stopWatching = onWaitsChange(() => {
    if (isOverdue()) withdraw ??= showMessage('errors.overdue', { style: ToastStyle.INFO, advice });
    else end();
  });
  return () => {
    stopWatching();
    end();
  };
};
