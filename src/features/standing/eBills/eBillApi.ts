// Reads and changes e-bill agreements. The changes return outcomes and show nothing.
import { reloadPayments } from '@/banking/payments/useUnconfirmedPayments';
import { nowInModelFormat } from '@/core/dates';
import { Events, emitAndWait } from '@/core/events';
import { mutateBank, queryBank } from '@/core/graphql/request';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import { getState } from '@/core/store/store';
import {
  type EBillAgreement,
  EBillState,
  hasSelectedDay,
  selectAgreements,
  toInitiateEBillAgreement,
} from './eBillAgreements';
import {
  CheckModifyEBillAgreementDocument,
  ConfirmEBillAgreementDocument,
  DeleteEBillAgreementDocument,
  GetEBillAgreementsDocument,
  GetSellerContractListDocument,
  InitiateEBillAgreementDocument,
  ModifyEBillAgreementDocument,
  SignEBillContractV2Document,
  type SignRequest,
} from './eBills.generated';

export const useEBillAgreements = () =>
  useBankQuery(GetEBillAgreementsDocument, {
    select: selectAgreements,
    reloadOn: [Events.RELOAD_E_BILL_AGREEMENTS],
    cache: true,
  });

/** E-bills that are only ordered have a number too, but no id. */
export const useEBillAgreement = (number: string) => {
  const query = useEBillAgreements();
  return { ...query, data: query.data?.find(({ agreementNumber }) => agreementNumber === number) };
};

/** The agreement in force for the same number at the same seller: the bank accepts no second one. */
export const findOrdered = ({ scId, serviceId }: EBillAgreement) =>
  queryBank(GetEBillAgreementsDocument, {
    select: (data) => {
      const agreements = selectAgreements(data);
      const isOrdered = (other: EBillAgreement) =>
        other.state === EBillState.EBILLAGREEMENT_ACTIVE &&
        other.scId === scId &&
        other.serviceId === serviceId;
      return agreements && { ordered: agreements.find(isOrdered) };
    },
    looksUpOutcome: true,
  });

/** For `useBankAction`. */
export const reloadEBillAgreements = () => {
  void reloadPayments();
  return emitAndWait(Events.RELOAD_E_BILL_AGREEMENTS);
};

export const useSellerContracts = ({ skip = false } = {}) =>
  useBankQuery(GetSellerContractListDocument, {
    select: (data) => data.getSellerContractList,
    cache: true,
    skip,
  });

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
    effectOf: () => 'prepared',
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
    effectOf: () => 'prepared',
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
