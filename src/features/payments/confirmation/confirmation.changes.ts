import { MONEY } from '@/banking/requests/touched';
import { Events } from '@/core/events';
import { concludes, declareChange } from '@/core/graphql/change';
import {
  ConfirmBioPaymentDocument,
  SignAndConfirmPaymentDocument,
  SignBioPaymentDocument,
  SignPaymentDocument,
} from './confirmation.generated';

const SIGNING = { signs: true, means: () => undefined, touches: [Events.RELOAD_PAYMENTS] };

export const signPayment = declareChange(SignPaymentDocument, SIGNING);
export const signBioPayment = declareChange(SignBioPaymentDocument, SIGNING);

/** The bank makes the payment by itself once it has the signature. */
export const signAndConfirmPayment = declareChange(SignAndConfirmPaymentDocument, {
  signs: true,
  means: ({ id }) => concludes(id),
  touches: MONEY,
});

export const confirmBioPayment = declareChange(ConfirmBioPaymentDocument, {
  means: ({ id }) => concludes(id),
  touches: MONEY,
});
