import { onAction } from '@/core/store/onAction';

let signOuts = 0;
onAction(({ type }) => {
  if (type === 'LOGOUT') signOuts += 1;
});

/** Returns a check for whether the user has signed out since this call. */
export const watchSignOut = () => {
  const before = signOuts;
  return () => signOuts !== before;
};
