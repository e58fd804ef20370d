/*
 * Declares the signing change for `SignBioThumbprintDocument`, exported as `signThumbprint`.
 */
import { declareSigning } from '@/core/changes/change';
import { SignBioThumbprintDocument } from './signThumbprint.generated';

export const signThumbprint = declareSigning(SignBioThumbprintDocument);
