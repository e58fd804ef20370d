/** Runs asynchronous operations in the order in which they were asked for, each once the one before has ended. */
export const createTurns = () => {
  let lastOperation: Promise<unknown> = Promise.resolve();
  return <Result>(operation: () => Promise<Result>): Promise<Result> => {
    const result = lastOperation.then(operation, operation);
    lastOperation = result;
    return result;
  };
};
