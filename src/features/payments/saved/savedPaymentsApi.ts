import { type AccountReference, allowsPayments, getAccount } from '@/banking/accounts/accountSelection';
import { mapPaymentToInputPayment } from '@/banking/payments/paymentRecords';
import { Events, emitAndWait } from '@/core/events';
import { mutateBank } from '@/core/graphql/request';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import { useAccountsSelector } from '@/core/store/selectors';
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

/** Whoever may pay from its account changes and deletes a saved payment. */
export const useCanChangeSaved = (remitterAccount: AccountReference | null | undefined) => {
  const accounts = useAccountsSelector();
  const payer = getAccount(accounts, remitterAccount, undefined);
  // An account that is gone leaves its saved payments behind.
  return (payer ? [payer] : accounts).some(({ rights }) => allowsPayments(rights));
};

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
