/*
 * Declares the two requests behind a bulk confirmation, signing and then confirming; the latter is
 * tied to the records of all its ids, so one request concludes several payments.
 */
import { recordsOf } from '@/banking/payments/paymentRecords';
import { MONEY } from '@/banking/requests/touched';
import { concludes, declareChange, declareSigning } from '@/core/changes/change';
import { Events } from '@/core/events';
import { ConfirmPaymentsWithSignChannelDocument, SignPaymentsDocument } from './bulk.generated';

export const signPayments = declareSigning(SignPaymentsDocument, Events.RELOAD_PAYMENTS);

export const confirmPayments = declareChange(ConfirmPaymentsWithSignChannelDocument, {
  means: ({ ids }) => concludes(...recordsOf(ids)),
  callerEndsDoubts: true,
  touches: MONEY,
});
