// Reads the values of a link's query by allow-list.

/** The value, when it has the given form. */
export const readValue = (query: URLSearchParams, name: string, form: RegExp) => {
  const value = query.get(name);
  return value !== null && form.test(value) ? value : undefined;
};

export const readFlag = (query: URLSearchParams, name: string) => query.get(name) === 'true' || undefined;

export const IDENTIFIER = /^[\w-]{1,40}$/;
