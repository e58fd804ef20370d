// The bank's responses are untrusted input: every field is read through here.

/** A string field of a JSON response; empty when missing. */
export const textOf = (answer: unknown, name: string): string => {
  const value: unknown =
    typeof answer === 'object' && answer !== null ? Reflect.get(answer, name) : undefined;
  return typeof value === 'string' ? value : '';
};
