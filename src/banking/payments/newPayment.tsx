// Starts a new payment from one that was made before.

import { useNavigation } from '@react-navigation/native';
import { nowInModelFormat } from '@/core/dates';
import { decimalOf } from '@/core/money/amount';
import { absoluteAmount } from '@/core/money/decimal';
import type { PaymentOrder } from '@/core/store/paymentOrder';
import { setPaymentTemplate } from '@/core/store/selectedPayment';
import { dispatch } from '@/core/store/store';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { showForeignPaymentView } from './foreignPayment';

type Payment = Partial<PaymentOrder> & Pick<PaymentOrder, 'amount'>;

const noAccount = { accountNumber: '', currency: '' };

const toTemplate = (payment: Payment): PaymentOrder => ({
  beneficiaryName: '',
  beneficiaryReference: '',
  description: '',
  remitterAccount: noAccount,
  beneficiaryAccount: noAccount,
  ...payment,
  // With the old id, the bank would change the old payment instead of making a new one. Class, status and
  // sums only hold for the old one, and an urgent payment costs a fee that the user hasn't agreed to here.
  id: '',
  clazz: undefined,
  status: undefined,
  charges: undefined,
  total: undefined,
  isRTGS: false,
  amount: { ...payment.amount, value: absoluteAmount(decimalOf(payment.amount)) },
  dueDate: nowInModelFormat(),
});

/** Opens the payment form, filled from the payment. */
export const useOpenNonForeignPayment = (payment: Payment) => {
  const navigation = useNavigation();
  const openNoneForeignPayment = () => {
    dispatch(setPaymentTemplate(toTemplate(payment)));
    navigation.navigate('NewPaymentForm', { mode: 'pay' });
  };
  return { openNoneForeignPayment };
};

/** Payments abroad are made in the internet bank. */
export const useOpenForeignPayment = (payment: Payment) => {
  const navigation = useNavigation();
  const modals = useModalProvider();
  const { showTechnicalError } = useErrorMessages();

  const openForeignPayment = async () => {
    try {
      if (await showForeignPaymentView(payment, modals)) navigation.goBack();
    } catch {
      showTechnicalError();
    }
  };
  return { openForeignPayment };
};
