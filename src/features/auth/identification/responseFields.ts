// The bank's responses are untrusted input: every field is read through here.

/** A string field of a JSON response; empty when missing. */
export const textOf = (response: unknown, name: string): string => {
  const value: unknown =
    typeof response === 'object' && response !== null ? Reflect.get(response, name) : undefined;
  return typeof value === 'string' ? value : '';
};
