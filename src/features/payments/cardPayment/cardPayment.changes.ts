import { declareChange, ends, makes } from '@/core/changes/change';
import { Events } from '@/core/events';
import { AuthorizeMastercardPaymentDocument, CancelMastercardPaymentDocument } from './cardPayment.generated';

export const authorizeCardPayment = declareChange(AuthorizeMastercardPaymentDocument, {
  // A shop may ask for an equal purchase anew. That has a session of its own, and is another payment.
  means: ({ sessionId }) => ({ ...makes(sessionId), records: [`card payment ${sessionId}`] }),
  // The card's account, its limits and its reservations, wherever they are shown.
  touches: [Events.RETURNED],
});

export const cancelCardPayment = declareChange(CancelMastercardPaymentDocument, {
  means: ({ sessionId }) => ends(`card payment ${sessionId}`),
  touches: [],
});
