/** The bullet that list rows put before their text: the same in every language, and there before any table is. */
export const bulletPoint = '•';
