// The bank's answers are outside input: whatever is read from one passes through here.

/** The text under a name of a JSON answer; empty when the answer has none. */
export const textOf = (answer: unknown, name: string): string => {
  const value: unknown =
    typeof answer === 'object' && answer !== null ? Reflect.get(answer, name) : undefined;
  return typeof value === 'string' ? value : '';
};
