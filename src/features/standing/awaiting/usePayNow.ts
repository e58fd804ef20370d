import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { checkAwaitingUnchanged } from '@/banking/payments/checkUnchanged';
import { initiatePaymentOrder } from '@/banking/payments/paymentApi';
import type { ListedPayment } from '@/banking/payments/paymentLists';
import { nameOfPayment } from '@/banking/payments/paymentRecords';
import { useAction } from '@/banking/requests/useAction';
import { findDecision } from '@/core/changes/sentChanges';
import { nowInModelFormat } from '@/core/dates';
import type { Bank } from '@/core/graphql/bank';
import { setPaymentOrder } from '@/core/store/paymentOrder';
import { dispatch } from '@/core/store/store';
import { useTranslation } from '@/i18n/useTranslation';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { useOnRefocus } from '@/ui/navigation/useOnRefocus';

/** Creates the order that pays a waiting payment, and opens its confirmation. */
export const usePayNow = () => {
  const navigation = useNavigation();
  const { t } = useTranslation();
  const { showToast } = useModalProvider();
  const openedId = useRef<string>(undefined);

  // The Payments page then lists both the waiting payment and the order that pays it.
  useOnRefocus(() => {
    const id = openedId.current;
    openedId.current = undefined;
    if (id && !findDecision(`payment ${id}`)) void showToast(t('paymentForm.staysWaiting'), ToastStyle.INFO);
  });

  const pay = async (bank: Bank, payment: ListedPayment) => {
    const current = await checkAwaitingUnchanged(bank, payment);
    if (!current.ok) return current;
    // Only `dueDate` becomes today. A standing order's payments share an id: `valueDate` tells them apart.
    const outcome = await initiatePaymentOrder(bank, { ...payment, dueDate: nowInModelFormat() });
    if (outcome.ok && navigation.isFocused()) {
      dispatch(setPaymentOrder(outcome.data));
      openedId.current = outcome.data.id;
      navigation.navigate('PaymentConfirmation', { id: outcome.data.id });
    }
    return outcome;
  };
  return useAction(pay, { name: nameOfPayment });
};
