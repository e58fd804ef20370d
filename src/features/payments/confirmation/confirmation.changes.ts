import { MONEY } from '@/banking/requests/touched';
import { concludes, declareChange, declareSigning } from '@/core/changes/change';
import { Events } from '@/core/events';
import {
  ConfirmBioPaymentDocument,
  SignAndConfirmPaymentDocument,
  SignBioPaymentDocument,
  SignPaymentDocument,
} from './confirmation.generated';

export const signPayment = declareSigning(SignPaymentDocument, Events.RELOAD_PAYMENTS);
export const signBioPayment = declareSigning(SignBioPaymentDocument, Events.RELOAD_PAYMENTS);

/** The bank makes the payment by itself once it has the signature. */
export const signAndConfirmPayment = declareChange(SignAndConfirmPaymentDocument, {
  signs: true,
  means: ({ id, signRequest }) => ({ ...concludes(`payment ${id}`), chosen: signRequest }),
  touches: MONEY,
});

export const confirmBioPayment = declareChange(ConfirmBioPaymentDocument, {
  means: ({ id }) => concludes(`payment ${id}`),
  touches: MONEY,
});
