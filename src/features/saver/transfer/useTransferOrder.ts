// Confirms or cancels a transfer's order, and returns to the deposit.
import { useNavigation } from '@react-navigation/native';
import { reloadDeposits } from '@/banking/deposits/depositApi';
import { Direction, PAYMENT_TYPE } from '@/banking/deposits/depositRecords';
import { useLeaveFinished } from '@/banking/navigation/useLeaveFinished';
import { confirmPayment, deletePayments } from '@/banking/payments/paymentApi';
import { useBankAction } from '@/banking/requests/useBankAction';
import { Events, emit } from '@/core/events';
import { latestBank } from '@/core/graphql/bank';
import { failure, unknownOutcome } from '@/core/graphql/request';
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
  const { t } = useTranslation();

  const leave = () => {
    const { depositAgreement: agreement } = transfer.deposit;
    if (isChildDeposit(agreement))
      navigation.navigate('ChildDepositDetailsView', { id: agreement.depositId });
    else navigation.navigate('DigitalSaverOverview', { agreementId: agreement.depositId });
  };

  const reload = () => {
    emit(Events.RELOAD_PAYMENTS);
    const ownAccount = transfer.type === Direction.IN ? order.remitterAccount : order.beneficiaryAccount;
    return reloadDeposits(ownAccount.accountNumber);
  };

  const submission = useBankAction(
    async () => {
      trackStep(transfer, 'confirm');
      const outcome = await confirmPayment(latestBank(), order);
      if (!outcome.ok && outcome.error.isOutcomeUnknown) {
        // The money may have moved all the same, so the form must not be sent again.
        leaveFinished(leave);
        return unknownOutcome('paymentConfirmForm.outcomeUnknown');
      }
      if (!outcome.ok) return outcome;
      if (!outcome.data.isCompleted) return failure('refused');
      trackStep(transfer, 'payment made');
      leaveFinished(leave);
      const message =
        method === PAYMENT_TYPE.FAST
          ? t('digitalSaver.payment.paymentConfirmed')
          : t('digitalSaver.payment.futurePaymentConfirmed');
      void showToast(message, ToastStyle.SUCCESS);
    },
    { name: getTransferName(transfer, order.amount, t), reload },
  );

  const removal = useBankAction(
    async () => {
      const outcome = await deletePayments(latestBank(), [order.id]);
      if (!outcome.ok) return outcome;
      leaveFinished(leave);
      void showToast(t('creditCard.paymentCanceled'), ToastStyle.SUCCESS);
    },
    { name: t('digitalSaver.changeNames.cancelledTransfer', { amount: formatMoney(order.amount) }), reload },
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
