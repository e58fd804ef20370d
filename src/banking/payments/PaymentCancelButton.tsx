import { useNavigation } from '@react-navigation/native';
import { finishFlow } from '@/banking/navigation/rootNavigation';
import { useLeaveFinished } from '@/banking/navigation/useLeaveFinished';
import { useAction } from '@/banking/requests/useAction';
import { useAftermath } from '@/banking/requests/useAftermath';
import { PaymentClass } from '@/banking/statements/transactionVocabulary';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useTranslation } from '@/i18n/useTranslation';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { TransparentButton } from '@/ui/buttons/TransparentButton';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { useDialogs } from '@/ui/modal/useDialogs';
import { type CancellablePayment, cancelPayment, deletePayments } from './paymentApi';
import { mayCancel } from './paymentLists';
import type { EnteredOrder } from './useEnteredOrder';

interface Props {
  payment: CancellablePayment;
  /** The form's order to pay a failed payment again. Unless cancelled too, it could still be confirmed. */
  entered?: EnteredOrder;
  /** The pill in place of the text-only button. */
  secondaryButton?: boolean;
  /** After a cancel, goes back in place of opening a tab. */
  shouldNavigateBack?: boolean;
  /** After a cancel, opens home in place of the payments tab. */
  navigateHome?: boolean;
  /** Called when the user has said yes, before anything is sent. */
  onCancel?: () => void;
  /** Called after every attempt, also after "No". */
  onCancelFinished?: () => void;
  disabled?: boolean;
}

/** Renders nothing for a payment that the user may not cancel. */
export const PaymentCancelButton = ({
  payment,
  entered,
  secondaryButton,
  shouldNavigateBack,
  navigateHome,
  onCancel,
  onCancelFinished,
  disabled,
}: Props) => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const leaveFinished = useLeaveFinished();
  const { showToast } = useModalProvider();
  const { showDone } = useAftermath();
  const { confirm: ask } = useDialogs();
  const isBill = payment.clazz === PaymentClass.EBILL;

  const leave = () => {
    if (shouldNavigateBack) navigation.goBack();
    else finishFlow({ name: navigateHome ? 'overviewTab' : 'paymentsTab' });
  };

  const cancel = useAction(
    async (bank) => {
      const title = t(isBill ? 'paymentConfirmForm.cancelEbillTitle' : 'paymentConfirmForm.cancelTitle');
      if (!(await ask({ title, status: 'failure' }))) return;
      onCancel?.();
      const deleted = entered?.enteredId && (await deletePayments(bank, [entered.enteredId]));
      // A refusal stops nothing: the order is gone already, or the bank refuses the next request as well.
      if (deleted && !deleted.ok && deleted.error.kind !== 'refused') return deleted;
      const outcome = await cancelPayment(bank, payment);
      if (!outcome.ok) return outcome;
      leaveFinished(leave, { keepsOrigin: shouldNavigateBack });
      const done = t(isBill ? 'paymentConfirmForm.ebillDeleted' : 'paymentConfirmForm.paymentCanceled');
      if (entered?.unanswered.length)
        void showToast(`${done}. ${t('paymentForm.mayWait')}`, ToastStyle.SUCCESS);
      else showDone(bank.wait, done);
    },
    {
      name: t(isBill ? 'paymentsView.changeNames.billRemoval' : 'paymentsView.changeNames.cancellation', {
        name: payment.beneficiaryName,
      }),
    },
  );

  const onPress = async () => {
    registerMatomoEvent(
      'Payment confirmation',
      'Payment cancel button click',
      t('paymentConfirmForm.cancel'),
    );
    await cancel.run();
    onCancelFinished?.();
  };

  if (!mayCancel(payment)) return null;
  const Button = secondaryButton ? SecondaryButton : TransparentButton;
  return (
    <Button
      title={t(isBill ? 'paymentConfirmForm.cancelEbill' : 'paymentConfirmForm.cancel')}
      handleClick={onPress}
      disabled={disabled || cancel.isRunning}
      automationId="revoke-payment-btn"
    />
  );
};
