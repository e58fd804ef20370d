// Confirms or cancels a transfer's order, and returns to the deposit.
import { useNavigation } from '@react-navigation/native';
import { Direction, PAYMENT_TYPE } from '@/banking/deposits/depositRecords';
import { useLeaveFinished } from '@/banking/navigation/useLeaveFinished';
import { confirmPayment, deletePayments } from '@/banking/payments/paymentApi';
import { usePaymentEnding } from '@/banking/payments/usePaymentEnding';
import { useAction } from '@/banking/requests/useAction';
import { useAftermath } from '@/banking/requests/useAftermath';
import { formatMoney } from '@/core/money/amount';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { InitiatedOrder } from '@/core/store/paymentOrder';
import { useTranslation } from '@/i18n/useTranslation';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { useDialogs } from '@/ui/modal/useDialogs';
import { getTransferName, isChildDeposit, type Transfer } from './transferRules';

interface Options {
  transfer: Transfer;
  order: InitiatedOrder;
  /**
   * When undefined, the success message is the one for a future payment.
   */
  method: PAYMENT_TYPE | undefined;
}

/**
 * Builds one event name from product, direction and step. Cancelling a children's payout gives
 * "Child deposit withdraw money cancel button clicked"; the step "payment made" drops the word
 * "money". Money in reads the same for both products.
 */
const trackStep = ({ type, deposit }: Transfer, step: 'confirm' | 'cancel' | 'payment made') => {
  const product = isChildDeposit(deposit.depositAgreement) ? 'Child deposit' : 'Coinvale';
  const withdrawal = `${product} withdraw${step === 'payment made' ? '' : ' money'}`;
  registerMatomoEvent(
    'Savings',
    `${type === Direction.IN ? 'Coinvale add money' : withdrawal} ${step} button clicked`,
  );
};

/**
 * Offers two actions on one order, each with its own running state, plus a plain way back. Both
 * actions return to the deposit through the same leave function.
 */
export const useTransferOrder = ({ transfer, order, method }: Options) => {
  const navigation = useNavigation();
  const leaveFinished = useLeaveFinished();
  const { confirm } = useDialogs();
  const { showToast } = useModalProvider();
  const { showDone } = useAftermath();
  const endPayment = usePaymentEnding();
  const { t } = useTranslation();

  const leave = () => {
    const { depositAgreement: agreement } = transfer.deposit;
    // The two detail screens name their parameter differently, but both receive the depositId.
    if (isChildDeposit(agreement))
      navigation.navigate('ChildDepositDetailsView', { id: agreement.depositId });
    else navigation.navigate('DigitalSaverOverview', { agreementId: agreement.depositId });
  };

  // The confirmation's result goes straight to endPayment, which receives leaving and the success
  // message as callbacks.
  const submission = useAction(
    async (bank) => {
      // Tracked before the request, so attempts that fail are counted too. "Payment made" is
      // tracked only in showDone.
      trackStep(transfer, 'confirm');
      return endPayment(bank, order, await confirmPayment(bank, order), {
        leave: () => leaveFinished(leave),
        showDone: () => {
          trackStep(transfer, 'payment made');
          const message =
            method === PAYMENT_TYPE.FAST
              ? t('digitalSaver.payment.paymentConfirmed')
              : t('digitalSaver.payment.futurePaymentConfirmed');
          void showToast(message, ToastStyle.SUCCESS);
        },
      });
    },
    { name: getTransferName(transfer, order.amount, t) },
  );

  // Runs only after the user has agreed in cancel. The call takes a list of ids, here with a
  // single one.
  const removal = useAction(
    async (bank) => {
      const outcome = await deletePayments(bank, [order.id]);
      // On failure the user stays on the confirmation, with the order still in view.
      if (!outcome.ok) return outcome;
      leaveFinished(leave);
      showDone(bank.wait, t('creditCard.paymentCanceled'));
    },
    { name: t('digitalSaver.changeNames.cancelledTransfer', { amount: formatMoney(order.amount) }) },
  );

  const cancel = async () => {
    trackStep(transfer, 'cancel');
    // The question comes before the action starts, so the cancel button doesn't show loading while
    // the dialog is open. The step is tracked even if the user then declines.
    const isCancelled = await confirm({ title: t('paymentConfirmForm.cancelTitle'), status: 'warning' });
    if (isCancelled) await removal.run();
  };

  // leave is exposed as well, for an order that can't be approved here and is left as it is.
  return {
    leave,
    submit: submission.run,
    isSubmitting: submission.isRunning,
    cancel,
    isCancelling: removal.isRunning,
  };
};
