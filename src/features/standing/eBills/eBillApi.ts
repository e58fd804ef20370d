// The operations on e-bill agreements. Each resolves with an outcome and shows nothing.
import { nowInModelFormat } from '@/core/dates';
import { mutateBank, queryBank } from '@/core/graphql/request';
import { getState } from '@/core/store/store';
import { type EBillAgreement, hasSelectedDay, toInitiateEBillAgreement } from './eBillAgreements';
import {
  CheckModifyEBillAgreementDocument,
  ConfirmEBillAgreementDocument,
  DeleteEBillAgreementDocument,
  InitiateEBillAgreementDocument,
  ModifyEBillAgreementDocument,
  SignEBillContractV2Document,
  type SignRequest,
} from './eBills.generated';

const remitter = () => {
  const { customerName, customerNumber } = getState().profile.currentProfile;
  return { remitterName: customerName, remitterCustomerNumber: customerNumber };
};

export const initiateAgreement = (agreement: EBillAgreement) =>
  mutateBank(InitiateEBillAgreementDocument, {
    variables: {
      eBillAgreement: toInitiateEBillAgreement({
        ...agreement,
        ...remitter(),
        startDate: nowInModelFormat(),
      }),
    },
    select: ({ initiateEBillAgreement: created }) =>
      created?.agreementId
        ? {
            agreementId: created.agreementId,
            agreementNumber: created.agreementNumber ?? '',
            immutableHash: created.immutableHash,
          }
        : undefined,
  });

export const signEBillContract = (agreement: EBillAgreement, signRequest: SignRequest) =>
  mutateBank(SignEBillContractV2Document, {
    variables: {
      signRequest,
      eBillAgreement: {
        ...agreement,
        ...remitter(),
        paymentDay: hasSelectedDay(agreement) ? agreement.paymentDay : 0,
      },
    },
    select: (data) => data.signEBillContractV2,
  });

/** A manual order has an empty container id. */
export const confirmAgreement = (
  { agreementId, immutableHash }: Pick<EBillAgreement, 'agreementId' | 'immutableHash'>,
  signatureContainerId: string,
) =>
  mutateBank(ConfirmEBillAgreementDocument, {
    variables: { agreementId, immutableHash, signatureContainerId },
    select: (data) => data.confirmEBillAgreement,
  });

export const checkModifyAgreement = (agreement: EBillAgreement) =>
  queryBank(CheckModifyEBillAgreementDocument, {
    variables: { eBillAgreement: toInitiateEBillAgreement(agreement) },
    select: (data) => data.checkModifyEBillAgreement || undefined,
  });

export const modifyAgreement = (agreement: EBillAgreement, signatureContainerId: string | null) =>
  mutateBank(ModifyEBillAgreementDocument, {
    variables: { eBillAgreement: { ...toInitiateEBillAgreement(agreement), signatureContainerId } },
    select: (data) => data.modifyEBillAgreement || undefined,
  });

export const deleteAgreement = (agreement: EBillAgreement) =>
  mutateBank(DeleteEBillAgreementDocument, {
    variables: { eBillAgreement: toInitiateEBillAgreement(agreement) },
    select: (data) => data.deleteEBillAgreement,
  });
