import { Events } from '@/core/events';
import { declareChange, ends } from '@/core/graphql/change';
import { DeletePaymentSuggestionDocument } from './recipients.generated';

export const deleteSuggestion = declareChange(DeletePaymentSuggestionDocument, {
  means: ({ id }) => ends(`recipient ${id}`),
  // The suggestions are loaded with the saved payments.
  touches: [Events.REFETCH_PREDEFINED_PAYMENTS],
});
