import { mapPaymentToInputPayment } from '@/banking/payments/paymentRecords';
import { Events, emit } from '@/core/events';
import { mutateBank, type Outcome } from '@/core/graphql/request';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import {
  AddPredefinedPaymentDocument,
  DeletePredefinedPaymentDocument,
  GetPredefinedPaymentsDocument,
  type InputPayment,
  ModifyPredefinedPaymentDocument,
} from './savedPayments.generated';

export const useSavedPayments = () =>
  useBankQuery(GetPredefinedPaymentsDocument, {
    select: (data) => data.getPredefinedPayments,
    reloadOn: [Events.REFETCH_PREDEFINED_PAYMENTS],
  });

const reloadLists = (outcome: Outcome<boolean>) => {
  if (outcome.ok) emit(Events.REFETCH_PREDEFINED_PAYMENTS);
  return outcome;
};

export const addSavedPayment = (payment: InputPayment, name: string) =>
  mutateBank(AddPredefinedPaymentDocument, {
    variables: { predefinedPayment: mapPaymentToInputPayment(payment, name) },
    select: (data) => data.addPredefinedPayment,
  }).then(reloadLists);

export const modifyPredefinedPayment = (payment: InputPayment) =>
  mutateBank(ModifyPredefinedPaymentDocument, {
    variables: { predefinedPayment: mapPaymentToInputPayment(payment, payment.name ?? '') },
    select: (data) => data.modifyPredefinedPayment,
  }).then(reloadLists);

export const removeSavedPayment = (payment: InputPayment) =>
  mutateBank(DeletePredefinedPaymentDocument, {
    variables: { predefinedPayment: mapPaymentToInputPayment(payment) },
    select: (data) => data.deletePredefinedPayment,
  }).then(reloadLists);
