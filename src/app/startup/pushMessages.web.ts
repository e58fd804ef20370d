import { loadWithRetry } from '@/core/scripts';

/** In milliseconds: the first screen has been painted by then. */
const START = 1000;

const start = async () => {
  const [{ startPushIntake }, { addControls }] = await Promise.all([
    loadWithRetry(() => import('@/core/push/pushIntake')),
    loadWithRetry(() => import('@/platform/browserPhone/controls')),
  ]);
  startPushIntake();
  addControls();
};

/** A page hears of them from the bank, which keeps those that have come before. */
export const receivePushMessages = () => {
  setTimeout(start, START);
};
