import { Events } from '@/core/events';
import { declareChange, ends, makes } from '@/core/graphql/change';
import { AuthorizeMastercardPaymentDocument, CancelMastercardPaymentDocument } from './cardPayment.generated';

export const authorizeCardPayment = declareChange(AuthorizeMastercardPaymentDocument, {
  // After a lost answer, a shop may ask for the same purchase anew: unlike a draft, that is another one.
  means: ({ sessionId }) => ({ ...makes(sessionId), records: [`card payment ${sessionId}`] }),
  // The card's account, its limits and its reservations, wherever they are shown.
  touches: [Events.RETURNED],
});

export const cancelCardPayment = declareChange(CancelMastercardPaymentDocument, {
  means: ({ sessionId }) => ends(`card payment ${sessionId}`),
  touches: [],
});
