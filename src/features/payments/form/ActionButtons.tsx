/*
 * Renders the form's main button and, for a failed payment that is paid again, a button that
 * cancels it. The mode picks the titles and whether the second button exists. Both presses leave
 * through callbacks, so the state they need, such as isBusy and the entered order, stays with the
 * parent. While a payment is being sent, isBusy shows the first button as loading and disables the
 * second.
 */
import { PaymentCancelButton } from '@/banking/payments/PaymentCancelButton';
import type { EnteredOrder } from '@/banking/payments/useEnteredOrder';
import type { PaymentFormMode } from '@/features/payments/routes';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import type { MissingInPayment } from './useMissingInPayment';
import type { PaymentEntries } from './usePaymentEntries';

interface Props {
  mode: PaymentFormMode;
  entries: PaymentEntries;
  missing: MissingInPayment;
  onPay: () => void;
  isBusy: boolean;
  disabled: boolean;
  /** The order that pays the failed payment, once it has been entered. */
  entered: EnteredOrder;
  /** Told whether the failed payment is being cancelled. */
  onCancelling: (isCancelling: boolean) => void;
}

export const ActionButtons = ({
  mode,
  entries,
  missing,
  onPay,
  isBusy,
  disabled,
  entered,
  onCancelling,
}: Props) => {
  const { t } = useTranslation();
  // Worked out also in the change mode, where the button shows the title for continuing instead.
  const payTitle = t(mode === 'payAgain' ? 'paymentForm.payFailedPayment' : 'paymentForm.submit');

  return (
    <>
      <PrimaryButton
        title={mode === 'change' ? t('paymentConfirmForm.continue') : payTitle}
        handleClick={onPay}
        incomplete={missing.isIncomplete}
        disabled={disabled}
        loading={isBusy}
        automationId="send-funds-btn"
      />
      {mode === 'payAgain' ? (
        <PaymentCancelButton
          payment={entries.order}
          entered={entered}
          secondaryButton
          shouldNavigateBack
          disabled={isBusy}
          onCancel={() => onCancelling(true)}
          onCancelFinished={() => onCancelling(false)}
        />
      ) : null}
    </>
  );
};
