/*
 * Draws the footer buttons of a bulk list: deletion for failed payments, or confirming and
 * cancelling for those that wait. The whole list decides which of the waiting buttons exist, while
 * the selection decides the label and whether a press may go through. Both actions are handed in
 * by the screen, which therefore sees the same running state as the buttons.
 */
import { type ListedPayment, mayCancel } from '@/banking/payments/paymentLists';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { FieldError } from '@/ui/form/FieldError';
import { useMissing } from '@/ui/form/useMissing';
import { getConfirmButtonLabel, mayApprove } from './bulkRules';
import type { useBulkActions } from './useBulkActions';

const TEXTS = 'paymentsView.bulkConfirmation';

interface Props extends ReturnType<typeof useBulkActions> {
  listed: ListedPayment[];
  selection: ListedPayment[];
  isFailedMode: boolean;
}

export const BulkButtons = ({ listed, selection, isFailedMode, confirm, remove }: Props) => {
  const { t } = useTranslation();
  const confirmLabel = getConfirmButtonLabel(selection, t);
  // An empty selection makes this entry a text to show, any other makes it `false`. The guarded
  // handlers below then show the text instead of sending a request for no payments.
  const missing = useMissing({ selection: selection.length === 0 && t(`${TEXTS}.selectFirst`) });

  const onConfirm = () => {
    registerMatomoEvent('Bulk confirmation', 'Confirm selected button click', confirmLabel);
    void confirm.run(selection);
  };

  // Serves both as deletion and as cancelling; which of them it is was settled where `remove` was
  // made.
  const onRemove = missing.guard(() => remove.run(selection));

  return (
    <>
      <FieldError error={missing.at('selection').error} />
      {isFailedMode ? (
        <PrimaryButton
          title={t(`${TEXTS}.deletePaymentsButton`)}
          handleClick={onRemove}
          incomplete={missing.isIncomplete}
          loading={remove.isRunning}
        />
      ) : (
        <>
          {listed.some(mayApprove) && (
            <PrimaryButton
              title={confirmLabel}
              handleClick={missing.guard(onConfirm)}
              incomplete={missing.isIncomplete}
              loading={confirm.isRunning}
              disabled={remove.isRunning}
              automationId="confirm-btn"
            />
          )}
          {listed.some(mayCancel) && (
            <SecondaryButton
              title={t(`${TEXTS}.cancelPaymentsButton`)}
              handleClick={onRemove}
              disabled={confirm.isRunning || remove.isRunning}
              automationId="cancel-btn"
            />
          )}
        </>
      )}
    </>
  );
};
