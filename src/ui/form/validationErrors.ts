// A form's errors by field: a key that is present is an error.

export type ValidationErrors<Key extends string = string> = Partial<Record<Key, string>>;

export const containsErrors = (errors: ValidationErrors) => Object.keys(errors).length > 0;

/** Merges the changes into the errors. A change to `undefined` removes the key. */
export const withErrors = <Key extends string>(
  errors: ValidationErrors<Key>,
  changes: ValidationErrors<Key>,
) => {
  const merged: ValidationErrors<Key> = { ...errors, ...changes };
  for (const key in merged) if (merged[key] === undefined) delete merged[key];
  return merged;
};
