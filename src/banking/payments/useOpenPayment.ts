import { useNavigation } from '@react-navigation/native';
import { PaymentClass } from '@/banking/statements/transactionVocabulary';
import { nowInModelFormat } from '@/core/dates';
import { setPaymentOrder } from '@/core/store/paymentOrder';
import { setPaymentTemplate } from '@/core/store/selectedPayment';
import { dispatch } from '@/core/store/store';
import { type ListedPayment, listKeyOf, type Status } from './paymentLists';
import { isAwaitingConfirmation } from './paymentRowTexts';

/** Opens one payment of a group: a failed one in the form, to be paid again, any other with what can be done. */
export const useOpenPayment = (group: Status | undefined) => {
  const navigation = useNavigation();
  const awaitsConfirmation = isAwaitingConfirmation(group);
  return (payment: ListedPayment, { isFailed }: { isFailed: boolean }) => {
    // A standing order's coming payment can't be confirmed: it only opens with its details.
    const isComing = payment.clazz === PaymentClass.STANDING_ORDER && !isFailed && !awaitsConfirmation;
    if (payment.clazz === PaymentClass.JOINT || isComing) {
      navigation.navigate('AutomatedPaymentDetails', { id: listKeyOf(payment) });
    } else if (isFailed) {
      dispatch(setPaymentTemplate({ ...payment, dueDate: nowInModelFormat(), isRTGS: false }));
      navigation.navigate('NewPaymentForm', { mode: 'payAgain' });
    } else {
      dispatch(setPaymentOrder(payment));
      navigation.navigate('PaymentConfirmation', {
        id: payment.id,
        fromMainView: true,
        canBeChanged: awaitsConfirmation,
      });
    }
  };
};
