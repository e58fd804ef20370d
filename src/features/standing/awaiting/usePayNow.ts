import { useNavigation } from '@react-navigation/native';
import { checkAwaitingUnchanged } from '@/banking/payments/checkUnchanged';
import { initiatePaymentOrder } from '@/banking/payments/paymentApi';
import type { ListedPayment } from '@/banking/payments/paymentLists';
import { nameOfPayment } from '@/banking/payments/paymentRecords';
import { reloadPayments } from '@/banking/payments/useUnconfirmedPayments';
import { useBankAction } from '@/banking/requests/useBankAction';
import { nowInModelFormat } from '@/core/dates';
import { setPaymentOrder } from '@/core/store/paymentOrder';
import { dispatch } from '@/core/store/store';

/** Creates the order that pays a waiting payment, and opens its confirmation. */
export const usePayNow = () => {
  const navigation = useNavigation();
  const pay = async (payment: ListedPayment) => {
    const current = await checkAwaitingUnchanged(payment);
    if (!current.ok) return current;
    const today = nowInModelFormat();
    const outcome = await initiatePaymentOrder({ ...payment, dueDate: today, valueDate: today });
    if (outcome.ok && navigation.isFocused()) {
      dispatch(setPaymentOrder(outcome.data));
      navigation.navigate('PaymentConfirmation', { id: outcome.data.id });
    }
    return outcome;
  };
  // Refused, it may have been paid or cancelled elsewhere.
  return useBankAction(pay, { name: nameOfPayment, reload: reloadPayments });
};
