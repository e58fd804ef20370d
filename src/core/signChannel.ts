/**
 * Maps each signing channel to an identical string and derives a union type from those values.
 */
export const SignChannel = { SMARTID: 'SMARTID', MOBILEID: 'MOBILEID', BIO: 'BIO' } as const;
export type SignChannel = (typeof SignChannel)[keyof typeof SignChannel];
