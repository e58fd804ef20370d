import { Events } from '@/core/events';
import { concludes, declareChange, ends } from '@/core/graphql/change';
import { AuthorizeMastercardPaymentDocument, CancelMastercardPaymentDocument } from './cardPayment.generated';

export const authorizeCardPayment = declareChange(AuthorizeMastercardPaymentDocument, {
  means: ({ sessionId }) => concludes(sessionId),
  // The card's account, its limits and its reservations, wherever they are shown.
  touches: [Events.RETURNED],
});

export const cancelCardPayment = declareChange(CancelMastercardPaymentDocument, {
  means: ({ sessionId }) => ends(sessionId),
  touches: [],
});
