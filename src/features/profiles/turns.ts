import { onAction } from '@/core/store/onAction';

/**
 * For requests that may be answered in any order while only the last one counts. Each begins with a call, which gives
 * the question whether it still does. After signing out none does.
 */
export const createTurns = () => {
  let last = 0;
  onAction(({ type }) => {
    if (type === 'LOGOUT') last += 1;
  });
  return () => {
    last += 1;
    const turn = last;
    return () => turn === last;
  };
};
