import { finishFlow } from '@/banking/navigation/rootNavigation';
import { useLeaveFinished } from '@/banking/navigation/useLeaveFinished';
import { cancelAutomatedPayment } from '@/banking/payments/paymentApi';
import type { ListedPayment } from '@/banking/payments/paymentLists';
import { useAction } from '@/banking/requests/useAction';
import { PaymentClass } from '@/banking/statements/transactionVocabulary';
import type { Bank } from '@/core/graphql/bank';
import { useTranslation } from '@/i18n/useTranslation';
import { TransparentButton } from '@/ui/buttons/TransparentButton';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { useDialogs } from '@/ui/modal/useDialogs';

interface Props {
  payment: ListedPayment;
  disabled: boolean;
}

const textsOf = ({ clazz, type }: ListedPayment) => {
  if (clazz === PaymentClass.STANDING_ORDER)
    return { title: 'eBill.deleteTitle', details: 'eBill.deleteStandingOrderPaymentDescription' } as const;
  return type === PaymentClass.RLP
    ? ({
        title: 'automatedPayments.deleteTitle',
        details: 'automatedPayments.automated.deleteDescription',
      } as const)
    : ({ title: 'eBill.deleteTitle', details: 'eBill.deletePaymentDescription' } as const);
};

export const RlpPaymentCancelButton = ({ payment, disabled }: Props) => {
  const { t } = useTranslation();
  const leaveFinished = useLeaveFinished();
  const { confirm } = useDialogs();
  const { showToast } = useModalProvider();

  const cancel = async (bank: Bank) => {
    const { title, details } = textsOf(payment);
    if (!(await confirm({ title: t(title), details: t(details), status: 'info' }))) return;
    const outcome = await cancelAutomatedPayment(bank, payment);
    if (!outcome.ok) return outcome;
    const isInFront = leaveFinished(() => finishFlow({ name: 'paymentsTab' }));
    if (isInFront) void showToast(t('automatedPayments.paymentDeleted'), ToastStyle.SUCCESS);
    else if (bank.wait) bank.wait.aftermath = { kind: 'made' };
  };
  const { run, isRunning } = useAction(cancel, {
    name: t('paymentsView.changeNames.cancellation', { name: payment.beneficiaryName }),
  });

  return (
    <TransparentButton
      title={t('paymentConfirmForm.cancel')}
      handleClick={run}
      disabled={disabled || isRunning}
    />
  );
};
