import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { Keyboard } from 'react-native';
import { finishFlow } from '@/banking/navigation/rootNavigation';
import { noteRequest } from '@/banking/payments/enteredRequests';
import { showForeignPaymentView } from '@/banking/payments/foreignPayment';
import { deleteFailedOperations, deletePayments } from '@/banking/payments/paymentApi';
import { isForLater } from '@/banking/payments/paymentRecords';
import { reloadPayments } from '@/banking/payments/usePendingPayments';
import { formatDay, nowInModelFormat } from '@/core/dates';
import { directBank } from '@/core/graphql/bank';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { PaymentOrder } from '@/core/store/paymentOrder';
import { getState } from '@/core/store/store';
import { useTranslation } from '@/i18n/useTranslation';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { useDialogs } from '@/ui/modal/useDialogs';
import { pausePresses } from '@/ui/navigation/pressPause';
import { mayPayFrom } from './formRules';

interface Options {
  /** What the foreign payment replaces at the bank. Unless that is then cancelled, both could be paid. */
  replaced: { waitingId?: string; failedId?: string };
  /** An earlier try got no answer. Its order may wait too, but can't be cancelled here: its id is unknown. */
  mayAnotherWait: boolean;
  /** The request to pay that this payment is for. */
  requestKey?: string;
  /** Called when the user comes back to the form without having paid. */
  onReturn: () => void;
}

/** Offers to make the payment in the internet bank. */
export const useForeignPaymentOffer = ({
  replaced: { waitingId, failedId },
  mayAnotherWait,
  requestKey,
  onReturn,
}: Options) => {
  const navigation = useNavigation();
  const modals = useModalProvider();
  const { confirm } = useDialogs();
  const { showErrorMessage, showTechnicalError } = useErrorMessages();
  const { t } = useTranslation();
  // The dialog blurs the account field, and the check on blur would open a second dialog.
  const isOffering = useRef(false);

  const ask = async (order: PaymentOrder) => {
    const details = t('paymentForm.foreignPayment.details');
    const confirmTitle = t('paymentForm.foreignPayment.confirm');
    const declineTitle = t('paymentForm.foreignPayment.changeAccountNumberOrCurrency');
    const isAccepted = await confirm({
      title: t('paymentForm.foreignPayment.title'),
      // The internet bank's page can't be given a later day: the payment is made today.
      details: isForLater(order)
        ? `${details} ${t('paymentForm.foreignPayment.madeToday', { date: formatDay(order.dueDate) })}`
        : details,
      buttons: 'stacked',
      status: 'warning',
      confirmTitle,
      declineTitle,
    });
    if (isAccepted) registerMatomoEvent('New payment', 'Make foreign payment button click', confirmTitle);
    else registerMatomoEvent('New payment', 'Cancel foreign payment', declineTitle);
    return isAccepted;
  };

  const payInInternetBank = (order: PaymentOrder) =>
    showForeignPaymentView(order, modals).catch(() => {
      showTechnicalError();
      return false;
    });

  const cancelReplaced = async () => {
    const outcomes = await Promise.all([
      waitingId && deletePayments(directBank, [waitingId]),
      failedId && deleteFailedOperations(directBank, [failedId]),
    ]);
    await reloadPayments();
    if (mayAnotherWait || outcomes.some((outcome) => outcome && !outcome.ok))
      showErrorMessage('paymentForm.replacedStays');
  };

  return async (order: PaymentOrder) => {
    if (isOffering.current || !navigation.isFocused()) return;
    if (!mayPayFrom(getState().profile.currentProfile.accounts, order))
      return void showErrorMessage('deposits.noRightToPay');
    isOffering.current = true;
    Keyboard.dismiss();
    // The question opens by itself after an account check: a press meant for the form must not answer it.
    pausePresses();
    const isAccepted = await ask(order);
    const isSignedIn = await modals.whenClosed();
    const isPaid = isSignedIn && isAccepted && (await payInInternetBank(order));
    isOffering.current = false;
    if (isPaid) {
      if (requestKey) await noteRequest(requestKey, nowInModelFormat());
      finishFlow({ name: 'paymentsTab', params: { showOverView: true } });
      await cancelReplaced();
    } else if (isSignedIn) onReturn();
  };
};
