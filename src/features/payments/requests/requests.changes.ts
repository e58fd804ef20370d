import { declareChange, drafts } from '@/core/changes/change';
import { CreateRequestToPayDocument } from './requests.generated';

/** Nothing follows from it until somebody pays, so it may be made twice. */
export const createRequest = declareChange(CreateRequestToPayDocument, {
  means: ({ payment }) => drafts(payment),
  touches: [],
});
