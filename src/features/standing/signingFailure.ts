import type { SigningFailure } from '@/features/signing/signSession';

/** The agreement screens show their own message for a failed signing, except for an unknown customer. */
export const usesDefaultMessage = ({ reason }: SigningFailure) => reason === 'unknownCustomer';

export const failureMessage = (failure: SigningFailure) => (usesDefaultMessage(failure) ? undefined : null);
