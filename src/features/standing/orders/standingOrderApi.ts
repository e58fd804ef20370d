// Changes standing orders. The changes return outcomes and show nothing.
import { type RegularPaymentAgreement, toRegularPaymentAgreement } from '@/banking/standing/regularPayments';
import { mutateBank, type Outcome, queryBank } from '@/core/graphql/request';
import type { SignRequest } from '@/features/signing/signSession';
import { createInitiateRegularPaymentAgreement as toInput } from './standingOrderForm';
import {
  CheckModifyRegularPaymentAgreementDocument,
  ConfirmRegularPaymentAgreementDocument,
  DeleteRegularPaymentAgreementDocument,
  InitiateRegularPaymentAgreementDocument,
  ModifyRegularPaymentAgreementDocument,
  SignRlpAgreementDocument,
} from './standingOrders.generated';

const variablesOf = (order: RegularPaymentAgreement) => ({ regularPaymentAgreement: toInput(order) });

export const initiateOrder = async (
  order: RegularPaymentAgreement,
): Promise<Outcome<RegularPaymentAgreement>> => {
  const initiated = await mutateBank(InitiateRegularPaymentAgreementDocument, {
    variables: variablesOf(order),
    select: (data) => data.initiateRegularPaymentAgreement,
    effectOf: () => 'prepared',
  });
  return initiated.ok ? { ok: true, data: toRegularPaymentAgreement(initiated.data, order) } : initiated;
};

export const startSigningOrder = (order: RegularPaymentAgreement, signRequest: SignRequest) =>
  mutateBank(SignRlpAgreementDocument, {
    variables: { signRequest, rlpAgreement: toInput(order) },
    select: (data) => data.signRlpAgreement,
    effectOf: () => 'prepared',
  });

export const confirmOrder = (order: RegularPaymentAgreement) =>
  mutateBank(ConfirmRegularPaymentAgreementDocument, {
    variables: variablesOf(order),
    select: (data) => data.confirmRegularPaymentAgreement,
  });

export const checkChange = (order: RegularPaymentAgreement) =>
  queryBank(CheckModifyRegularPaymentAgreementDocument, {
    variables: variablesOf(order),
    select: (data) => data.checkModifyRegularPaymentAgreement || undefined,
  });

export const changeOrder = (order: RegularPaymentAgreement) =>
  mutateBank(ModifyRegularPaymentAgreementDocument, {
    variables: variablesOf(order),
    select: (data) => data.modifyRegularPaymentAgreement,
  });

export const deleteOrder = (order: RegularPaymentAgreement) =>
  mutateBank(DeleteRegularPaymentAgreementDocument, {
    variables: variablesOf(order),
    select: (data) => data.deleteRegularPaymentAgreement,
  });
