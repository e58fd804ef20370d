/** Browsers draw a text in the size that the page gives it. */
export const fixTextSize = () => undefined;
