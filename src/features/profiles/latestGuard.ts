import { onAction } from '@/core/store/onAction';

/**
 * A latest-wins guard for requests whose responses may arrive out of order. Call it at the start of a request; the
 * returned function tells whether that request is still the latest. A sign-out invalidates all of them.
 */
export const createLatestGuard = () => {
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
