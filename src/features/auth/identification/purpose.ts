/** What an identification is for: a plain one, or one before a card's PIN or its number and CVC are shown. */
export const PIN_OR_PAN = { NONE: 0, PIN: 1, PAN: 2, 0: 'NONE', 1: 'PIN', 2: 'PAN' } as const;
export type PIN_OR_PAN = Extract<(typeof PIN_OR_PAN)[keyof typeof PIN_OR_PAN], number>;

/** With a purpose, the signed-in user re-authenticates; true means an unnamed purpose. */
export type Purpose = PIN_OR_PAN | boolean;
