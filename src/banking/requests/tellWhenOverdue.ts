import { Events, emit } from '@/core/events';
import { onOverdueChange } from '@/core/network/overdue';

/** Tells a waiting user that the bank's answer is overdue, until it comes. Returns the function that ends this. */
export const tellWhenOverdue = (showErrorMessage: (message: string) => void) =>
  onOverdueChange((isOverdue) => {
    if (isOverdue) showErrorMessage('errors.overdue');
    else emit(Events.DISMISS_ERROR);
  });
