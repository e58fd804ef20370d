import type { SigningFailure } from '@/features/signing/signSession';

/** The agreement screens word a failed signing themselves, except for a customer whom the bank doesn't find. */
export const isWordedBySigning = ({ reason }: SigningFailure) => reason === 'unknownCustomer';

export const failureMessage = (failure: SigningFailure) => (isWordedBySigning(failure) ? undefined : null);
