import { concludes, declareChange, declareSigning, drafts, ends, sets } from '@/core/changes/change';
import { Events } from '@/core/events';
import {
  ConfirmEBillAgreementDocument,
  DeleteEBillAgreementDocument,
  InitiateEBillAgreementDocument,
  ModifyEBillAgreementDocument,
  SignEBillContractV2Document,
} from './eBills.generated';

/** What the agreement is for: the payer's number at a seller. The bank takes one agreement for each. */
type Subject = { scId?: number | null; serviceId?: string | null };

/** An order that was never signed is listed without an id, so all changes name the agreement by what it is for. */
export const recordOf = ({ scId, serviceId }: Subject) => `e-bill ${scId} ${serviceId}` as const;

const touches = [Events.RELOAD_E_BILL_AGREEMENTS, Events.RELOAD_PAYMENTS];

export const initiateEBillAgreement = declareChange(InitiateEBillAgreementDocument, {
  means: ({ eBillAgreement: agreement }) =>
    drafts([
      [agreement?.scId, agreement?.serviceId, agreement?.remitterAccount, agreement?.agreementName],
      [agreement?.agreementLimit, agreement?.paymentDayType, agreement?.paymentDay],
    ]),
  touches: [],
});

export const signEBillContractV2 = declareSigning(
  SignEBillContractV2Document,
  Events.RELOAD_E_BILL_AGREEMENTS,
);

export const confirmEBillAgreement = (subject: Subject) =>
  declareChange(ConfirmEBillAgreementDocument, {
    // Each of several agreements on the same e-bill has terms of its own.
    means: ({ agreementId, immutableHash }) => ({
      ...concludes(recordOf(subject)),
      chosen: agreementId,
      version: immutableHash,
    }),
    touches,
  });

export const modifyEBillAgreement = declareChange(ModifyEBillAgreementDocument, {
  means: ({ eBillAgreement: agreement }) =>
    sets(recordOf(agreement ?? {}), agreement, agreement?.immutableHash),
  touches,
});

export const deleteEBillAgreement = declareChange(DeleteEBillAgreementDocument, {
  means: ({ eBillAgreement: agreement }) => ends(recordOf(agreement ?? {})),
  touches,
});
