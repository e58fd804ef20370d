/** Sets a test id without changing the accessible name. */
export const testID = (id?: string) => ({ testID: id });
