/**
 * In milliseconds since 1970. What a browser measures may stand still while the machine sleeps, so this is its clock.
 */
export const time = () => Date.now();
