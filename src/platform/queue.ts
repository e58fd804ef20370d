/** A queue: runs asynchronous operations one at a time, in call order. */
export const createQueue = () => {
  let lastOperation: Promise<unknown> = Promise.resolve();
  return <Result>(operation: () => Promise<Result>): Promise<Result> => {
    const result = lastOperation.then(operation, operation);
    lastOperation = result;
    return result;
  };
};
