// Confirms or cancels a transfer's order, and returns to the deposit.
import { useNavigation } from '@react-navigation/native';
import { Direction, PAYMENT_TYPE } from '@/banking/deposits/depositRecords';
import { useLeaveFinished } from '@/banking/navigation/useLeaveFinished';
import { confirmPayment, deletePayments } from '@/banking/payments/paymentApi';
import { effectOfConfirming } from '@/banking/payments/paymentRecords';
import { useShowPaymentResult } from '@/banking/payments/useShowPaymentResult';
import { useAction } from '@/banking/requests/useAction';
import { useAftermath } from '@/banking/requests/useAftermath';
import { failure } from '@/core/graphql/request';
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
  method: PAYMENT_TYPE | undefined;
}

const trackStep = ({ type, deposit }: Transfer, step: 'confirm' | 'cancel' | 'payment made') => {
  const product = isChildDeposit(deposit.depositAgreement) ? 'Child deposit' : 'Coinvale';
  const withdrawal = `${product} withdraw${step === 'payment made' ? '' : ' money'}`;
  registerMatomoEvent(
    'Savings',
    `${type === Direction.IN ? 'Coinvale add money' : withdrawal} ${step} button clicked`,
  );
};

export const useTransferOrder = ({ transfer, order, method }: Options) => {
  const navigation = useNavigation();
  const leaveFinished = useLeaveFinished();
  const { confirm } = useDialogs();
  const { showToast } = useModalProvider();
  const { showDone } = useAftermath();
  const { showAwaitingSignatory } = useShowPaymentResult();
  const { t } = useTranslation();

  const leave = () => {
    const { depositAgreement: agreement } = transfer.deposit;
    if (isChildDeposit(agreement))
      navigation.navigate('ChildDepositDetailsView', { id: agreement.depositId });
    else navigation.navigate('DigitalSaverOverview', { agreementId: agreement.depositId });
  };

  const submission = useAction(
    async (bank) => {
      trackStep(transfer, 'confirm');
      const outcome = await confirmPayment(bank, order);
      if (!outcome.ok && outcome.error.kind === 'unknown') {
        // The money may have moved all the same, so the form must not be sent again.
        leaveFinished(leave);
        return failure('unknown', 'paymentConfirmForm.outcomeUnknown');
      }
      if (!outcome.ok) return outcome;
      const { isCompleted } = outcome.data;
      if (!leaveFinished(leave) && bank.wait) {
        bank.wait.aftermath = { kind: effectOfConfirming(order, isCompleted) };
        return;
      }
      if (!isCompleted) return showAwaitingSignatory(order, { offersSaving: false });
      trackStep(transfer, 'payment made');
      const message =
        method === PAYMENT_TYPE.FAST
          ? t('digitalSaver.payment.paymentConfirmed')
          : t('digitalSaver.payment.futurePaymentConfirmed');
      void showToast(message, ToastStyle.SUCCESS);
    },
    { name: getTransferName(transfer, order.amount, t) },
  );

  const removal = useAction(
    async (bank) => {
      const outcome = await deletePayments(bank, [order.id]);
      if (!outcome.ok) return outcome;
      leaveFinished(leave);
      showDone(bank.wait, t('creditCard.paymentCanceled'));
    },
    { name: t('digitalSaver.changeNames.cancelledTransfer', { amount: formatMoney(order.amount) }) },
  );

  const cancel = async () => {
    trackStep(transfer, 'cancel');
    const isCancelled = await confirm({ title: t('paymentConfirmForm.cancelTitle'), status: 'warning' });
    if (isCancelled) await removal.run();
  };

  return {
    leave,
    submit: submission.run,
    isSubmitting: submission.isRunning,
    cancel,
    isCancelling: removal.isRunning,
  };
};
