import { type ListedPayment, offers } from '@/banking/payments/paymentLists';
import { PaymentActions } from '@/banking/payments/paymentRecords';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { FieldError } from '@/ui/form/FieldError';
import { useMissing } from '@/ui/form/useMissing';
import { getConfirmButtonLabel, mayApprove, rowTitle } from './bulkRules';
import type { useBulkActions } from './useBulkActions';

const TEXTS = 'paymentsView.bulkConfirmation';
/** A message that names more payments has no room above the buttons. */
const MOST_NAMED = 3;

interface Props extends ReturnType<typeof useBulkActions> {
  listed: ListedPayment[];
  selection: ListedPayment[];
  isFailedMode: boolean;
}

export const BulkButtons = ({ listed, selection, isFailedMode, confirm, remove }: Props) => {
  const { t } = useTranslation();
  const confirmLabel = getConfirmButtonLabel(selection, t);
  const isNoneSelected = selection.length === 0 && t(`${TEXTS}.selectFirst`);
  const forbidden = selection.filter((payment) => !mayApprove(payment)).map(rowTitle);
  const named = forbidden.length > MOST_NAMED ? [...forbidden.slice(0, MOST_NAMED), '…'] : forbidden;
  const isForbidden =
    forbidden.length > 0 &&
    (listed.some(mayApprove)
      ? t(`${TEXTS}.deselect`, { names: named.join(', ') })
      : t('paymentConfirmForm.confirmationNotAllowed'));
  const toConfirm = useMissing({ selection: isNoneSelected || isForbidden });
  const toRemove = useMissing({ selection: isNoneSelected });

  const onConfirm = () => {
    registerMatomoEvent('Bulk confirmation', 'Confirm selected button click', confirmLabel);
    void confirm.run(selection);
  };

  const removal = {
    handleClick: toRemove.guard(() => remove.run(selection)),
    disabled: confirm.isRunning || remove.isRunning,
  };

  return (
    <>
      <FieldError error={toConfirm.at('selection').error || toRemove.at('selection').error} />
      {isFailedMode ? (
        <PrimaryButton
          title={t(`${TEXTS}.deletePaymentsButton`)}
          incomplete={toRemove.isIncomplete}
          {...removal}
        />
      ) : (
        <>
          {listed.some(mayApprove) && (
            <PrimaryButton
              title={confirmLabel}
              handleClick={toConfirm.guard(onConfirm)}
              incomplete={toConfirm.isIncomplete}
              loading={confirm.isRunning}
              disabled={remove.isRunning}
              automationId="confirm-btn"
            />
          )}
          {listed.some((payment) => offers(payment, PaymentActions.CANCEL)) && (
            <SecondaryButton
              title={t(`${TEXTS}.cancelPaymentsButton`)}
              automationId="cancel-btn"
              {...removal}
            />
          )}
        </>
      )}
    </>
  );
};
