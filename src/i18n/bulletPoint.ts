/** The bullet of list rows: the same in every language, and available before any translations have loaded. */
export const bulletPoint = '•';
