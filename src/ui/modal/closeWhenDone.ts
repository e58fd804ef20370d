import { isFailure } from '@/core/graphql/request';

/** Closes a dialog once its answer has been taken. After a failure it stays, with what has been typed. */
export const closeWhenDone = async (answer: unknown, close: () => void) => {
  if (!isFailure(await answer)) close();
};
