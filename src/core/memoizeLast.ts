/** Memoizes the last result, so that the same input returns the same reference. */
export const memoizeLast = <Input, Output>(compute: (input: Input) => Output) => {
  let last: { input: Input; output: Output } | undefined;
  return (input: Input): Output => {
    if (!last || !Object.is(last.input, input)) last = { input, output: compute(input) };
    return last.output;
  };
};
