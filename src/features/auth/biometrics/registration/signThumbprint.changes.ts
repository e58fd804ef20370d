import { declareChange } from '@/core/graphql/change';
import { SignBioThumbprintDocument } from './signThumbprint.generated';

export const signThumbprint = declareChange(SignBioThumbprintDocument, {
  signs: true,
  means: () => undefined,
  touches: [],
});
