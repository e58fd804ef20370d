import { finishFlow } from '@/banking/navigation/rootNavigation';
import { useLeaveFinished } from '@/banking/navigation/useLeaveFinished';
import { PaymentCancelButton } from '@/banking/payments/PaymentCancelButton';
import { useAction } from '@/banking/requests/useAction';
import type { PaymentOrder } from '@/core/store/paymentOrder';
import type { PaymentFormMode } from '@/features/payments/routes';
import { changeSavedPayment } from '@/features/payments/saved/savedPaymentsApi';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import type { MissingInPayment } from './useMissingInPayment';
import type { PaymentDraft } from './usePaymentDraft';

interface SaveProps {
  /** The payment as it was shown. */
  initial: PaymentOrder;
  draft: PaymentDraft;
  hasChanges: boolean;
  missing: MissingInPayment;
}

export const SaveTemplateButton = ({ initial, draft, hasChanges, missing }: SaveProps) => {
  const leaveFinished = useLeaveFinished();
  const { t } = useTranslation();

  const { run, isRunning } = useAction(
    async (bank) => {
      if (!(await draft.verify(bank))?.isValid) return;
      const outcome = await changeSavedPayment(bank, initial, draft.getOrder());
      if (outcome.ok) leaveFinished(() => finishFlow({ name: 'paymentsTab', params: { refetchData: true } }));
      return outcome;
    },
    {
      name: () => t('paymentsView.changeNames.saved', { name: draft.getOrder().name ?? '' }),
    },
  );

  return (
    <PrimaryButton
      title={t('paymentConfirmForm.continue')}
      handleClick={missing.guard(run)}
      disabled={!hasChanges && !isRunning}
      incomplete={missing.isIncomplete}
      loading={isRunning}
    />
  );
};

interface Props {
  mode: PaymentFormMode;
  draft: PaymentDraft;
  missing: MissingInPayment;
  /** Not given for a failed payment that the user may only cancel. */
  onPay?: () => void;
  isPaying: boolean;
  disabled: boolean;
  /** The order that pays the failed payment, once it has been entered. */
  enteredId?: string;
  /** Told whether the failed payment is being cancelled. */
  onCancelling: (isCancelling: boolean) => void;
}

export const ActionButtons = ({
  mode,
  draft,
  missing,
  onPay,
  isPaying,
  disabled,
  enteredId,
  onCancelling,
}: Props) => {
  const { t } = useTranslation();
  const payTitle = t(mode === 'payAgain' ? 'paymentForm.payFailedPayment' : 'paymentForm.submit');

  return (
    <>
      {onPay ? (
        <PrimaryButton
          title={mode === 'change' ? t('paymentConfirmForm.continue') : payTitle}
          handleClick={onPay}
          incomplete={missing.isIncomplete}
          disabled={disabled}
          loading={isPaying}
          automationId="send-funds-btn"
        />
      ) : null}
      {mode === 'payAgain' ? (
        <PaymentCancelButton
          payment={draft.order}
          enteredId={enteredId}
          secondaryButton
          shouldNavigateBack
          disabled={isPaying}
          onCancel={() => onCancelling(true)}
          onCancelFinished={() => onCancelling(false)}
        />
      ) : null}
    </>
  );
};
