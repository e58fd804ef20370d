// The bank's responses are untrusted input: every field is read through here.

const fieldOf = (response: unknown, name: string): unknown =>
  typeof response === 'object' && response !== null ? Reflect.get(response, name) : undefined;

/** A string field of a JSON response; empty when missing. */
export const textOf = (response: unknown, name: string): string => {
  const value = fieldOf(response, name);
  return typeof value === 'string' ? value : '';
};

/** An id, which the bank may write as a number; empty when missing. */
export const idOf = (response: unknown, name: string): string => {
  const value = fieldOf(response, name);
  return typeof value === 'number' ? String(value) : textOf(response, name);
};

/** A boolean field of a JSON response; undefined when missing. */
export const flagOf = (response: unknown, name: string): boolean | undefined => {
  const value = fieldOf(response, name);
  return typeof value === 'boolean' ? value : undefined;
};
