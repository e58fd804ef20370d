import { declareChange, ends } from '@/core/changes/change';
import { Events } from '@/core/events';
import { DeletePaymentSuggestionDocument } from './recipients.generated';

export const deleteSuggestion = declareChange(DeletePaymentSuggestionDocument, {
  means: ({ id }) => ends(`recipient ${id}`),
  // The suggestions are loaded with the saved payments.
  touches: [Events.REFETCH_PREDEFINED_PAYMENTS],
});
