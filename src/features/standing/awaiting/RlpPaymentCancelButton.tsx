import { finishFlow } from '@/banking/navigation/rootNavigation';
import { useLeaveFinished } from '@/banking/navigation/useLeaveFinished';
import { cancelAutomatedPayment } from '@/banking/payments/paymentApi';
import type { ListedPayment } from '@/banking/payments/paymentLists';
import { reloadPayments } from '@/banking/payments/useUnconfirmedPayments';
import { useBankAction } from '@/banking/requests/useBankAction';
import { PaymentClass } from '@/banking/statements/transactionVocabulary';
import { useTranslation } from '@/i18n/useTranslation';
import { TransparentButton } from '@/ui/buttons/TransparentButton';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { useDialogs } from '@/ui/modal/useDialogs';

interface Props {
  payment: ListedPayment;
  disabled: boolean;
}

export const RlpPaymentCancelButton = ({ payment: { id, type = '', beneficiaryName }, disabled }: Props) => {
  const { t } = useTranslation();
  const leaveFinished = useLeaveFinished();
  const { confirm } = useDialogs();
  const { showToast } = useModalProvider();

  const question =
    type === PaymentClass.RLP
      ? {
          title: t('automatedPayments.deleteTitle'),
          details: t('automatedPayments.automated.deleteDescription'),
        }
      : { title: t('eBill.deleteTitle'), details: t('eBill.deletePaymentDescription') };

  const cancel = async () => {
    if (!(await confirm({ ...question, status: 'info' }))) return;
    const outcome = await cancelAutomatedPayment(id, type);
    if (!outcome.ok) return outcome;
    leaveFinished(() => finishFlow({ name: 'paymentsTab' }));
    void showToast(t('automatedPayments.paymentDeleted'), ToastStyle.SUCCESS);
  };
  const { run, isRunning } = useBankAction(cancel, {
    name: t('paymentsView.changeNames.cancellation', { name: beneficiaryName }),
    reload: reloadPayments,
  });

  return (
    <TransparentButton
      title={t('paymentConfirmForm.cancel')}
      handleClick={run}
      disabled={disabled || isRunning}
    />
  );
};
