import { declareSigning } from '@/core/graphql/change';
import { SignBioThumbprintDocument } from './signThumbprint.generated';

export const signThumbprint = declareSigning(SignBioThumbprintDocument);
