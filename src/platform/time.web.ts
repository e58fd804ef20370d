/** In milliseconds since 1970. Not `performance.now()`, which may stand still while the machine sleeps. */
export const time = () => Date.now();
