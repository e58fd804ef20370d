/*
 * Declares what each request about a standing order means and which data has to be read again
 * after it. Confirming, modifying and deleting name their order through `recordOf`, so that they
 * all speak of the same record.
 */
import { concludes, declareChange, declareSigning, drafts, ends, sets } from '@/core/changes/change';
import { Events } from '@/core/events';
import {
  ConfirmRegularPaymentAgreementDocument,
  DeleteRegularPaymentAgreementDocument,
  InitiateRegularPaymentAgreementDocument,
  ModifyRegularPaymentAgreementDocument,
  SignRlpAgreementDocument,
} from './standingOrders.generated';

/** The next payment of each standing order is among the pending payments. */
const touches = [Events.REFETCH_REGULAR_PAYMENTS, Events.RELOAD_PAYMENTS];

/**
 * Code that settles a doubt about an order has to build its key here too, as the text must match
 * the one declared below.
 */
export const recordOf = (agreementId: string | null | undefined) => `standing order ${agreementId}` as const;

/**
 * Initiating leaves only a draft, so nothing is read again until the confirmation.
 */
export const initiateRegularPaymentAgreement = declareChange(InitiateRegularPaymentAgreementDocument, {
  means: (sent) => drafts(sent.regularPaymentAgreement),
  touches: [],
});

export const signRlpAgreement = declareSigning(SignRlpAgreementDocument, Events.REFETCH_REGULAR_PAYMENTS);

export const confirmRegularPaymentAgreement = declareChange(ConfirmRegularPaymentAgreementDocument, {
  means: ({ regularPaymentAgreement: order }) => ({
    ...concludes(recordOf(order?.agreementId)),
    version: order?.immutableHash,
  }),
  touches,
});

/**
 * The hash goes along as the version of the order that the change was made to.
 */
export const modifyRegularPaymentAgreement = declareChange(ModifyRegularPaymentAgreementDocument, {
  means: ({ regularPaymentAgreement: order }) =>
    sets(recordOf(order?.agreementId), order, order?.immutableHash),
  touches,
});

export const deleteRegularPaymentAgreement = declareChange(DeleteRegularPaymentAgreementDocument, {
  means: ({ regularPaymentAgreement: order }) => ends(recordOf(order?.agreementId)),
  touches,
});
