import { useNavigation } from '@react-navigation/native';
import { PaymentClass } from '@/banking/statements/transactionVocabulary';
import { nowInModelFormat } from '@/core/dates';
import { setPaymentOrder } from '@/core/store/paymentOrder';
import { selectPaymentTemplate } from '@/core/store/selectedPayment';
import { dispatch } from '@/core/store/store';
import type { ListedPayment, Status } from './paymentLists';
import { isAwaitingConfirmation } from './paymentRowTexts';

/**
 * Opens one payment of a group: a failed one to be paid again, any other with what can be done about it. A
 * consolidated one opens with its parts.
 */
export const useOpenPayment = (group: Status | undefined) => {
  const navigation = useNavigation();
  return (payment: ListedPayment, { isFailed }: { isFailed: boolean }) => {
    if (payment.clazz === PaymentClass.JOINT) {
      navigation.navigate('AutomatedPaymentDetails', { id: payment.id });
    } else if (isFailed) {
      dispatch(selectPaymentTemplate({ ...payment, dueDate: nowInModelFormat() }));
      navigation.navigate('NewPaymentForm', { mode: 'payAgain' });
    } else {
      dispatch(setPaymentOrder(payment));
      const canBeChanged = isAwaitingConfirmation(group);
      navigation.navigate('PaymentConfirmation', { id: payment.id, fromMainView: true, canBeChanged });
    }
  };
};
