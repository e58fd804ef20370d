import type { SigningFailure } from '@/features/signing/signSession';

/** The agreement screens show their own message for a failed signing, except for an unknown customer. */
export const isWordedBySigning = ({ reason }: SigningFailure) => reason === 'unknownCustomer';

export const failureMessage = (failure: SigningFailure) => (isWordedBySigning(failure) ? undefined : null);
