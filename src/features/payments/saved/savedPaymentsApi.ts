import { mapPaymentToInputPayment } from '@/banking/payments/paymentRecords';
import { Events, emitAndWait } from '@/core/events';
import { mutateBank } from '@/core/graphql/request';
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
    cache: true,
  });

export const reloadSavedPayments = () => emitAndWait(Events.REFETCH_PREDEFINED_PAYMENTS);

export const addSavedPayment = (payment: InputPayment, name: string) =>
  mutateBank(AddPredefinedPaymentDocument, {
    variables: { predefinedPayment: mapPaymentToInputPayment(payment, name) },
    select: (data) => data.addPredefinedPayment,
  });

export const modifyPredefinedPayment = (payment: InputPayment) =>
  mutateBank(ModifyPredefinedPaymentDocument, {
    variables: { predefinedPayment: mapPaymentToInputPayment(payment, payment.name ?? '') },
    select: (data) => data.modifyPredefinedPayment,
  });

export const removeSavedPayment = (payment: InputPayment) =>
  mutateBank(DeletePredefinedPaymentDocument, {
    variables: { predefinedPayment: mapPaymentToInputPayment(payment) },
    select: (data) => data.deletePredefinedPayment,
  });
