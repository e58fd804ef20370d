/*
 * Offers a button that cancels one coming payment once the user has agreed. A press runs `cancel`
 * through `useAction`: it asks with the texts from `textsOf`, calls the bank, and on success
 * leaves for the payments tab and shows that the payment is deleted. Declining the question ends
 * the run before any request is made.
 */
import { finishFlow } from '@/banking/navigation/rootNavigation';
import { useLeaveFinished } from '@/banking/navigation/useLeaveFinished';
import { cancelAutomatedPayment } from '@/banking/payments/paymentApi';
import type { ListedPayment } from '@/banking/payments/paymentLists';
import { useAction } from '@/banking/requests/useAction';
import { useAftermath } from '@/banking/requests/useAftermath';
import { PaymentClass } from '@/banking/statements/transactionVocabulary';
import type { Bank } from '@/core/graphql/bank';
import { useTranslation } from '@/i18n/useTranslation';
import { TransparentButton } from '@/ui/buttons/TransparentButton';
import { useDialogs } from '@/ui/modal/useDialogs';

interface Props {
  payment: ListedPayment;
  disabled: boolean;
}

/**
 * `clazz` is tested before `type`, so a standing order's payment gets its own description whatever
 * its `type` is. The results are translation keys, kept as literal types by `as const`.
 */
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
  const { showDone } = useAftermath();

  // A failed outcome is returned before the screen is left, so the button stays available for
  // another try. Declining and succeeding both return undefined.
  const cancel = async (bank: Bank) => {
    const { title, details } = textsOf(payment);
    if (!(await confirm({ title: t(title), details: t(details), status: 'info' }))) return;
    const outcome = await cancelAutomatedPayment(bank, payment);
    if (!outcome.ok) return outcome;
    leaveFinished(() => finishFlow({ name: 'paymentsTab' }));
    showDone(bank.wait, t('automatedPayments.paymentDeleted'));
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
