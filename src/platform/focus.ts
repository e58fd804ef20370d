/** The phone keeps the place by itself. */
export const restoreFocus = () => undefined;
