// The form's buttons, by what it was opened for.
import { useNavigation } from '@react-navigation/native';
import { finishFlow } from '@/banking/navigation/rootNavigation';
import { PaymentCancelButton } from '@/banking/payments/PaymentCancelButton';
import { useBankAction } from '@/banking/requests/useBankAction';
import type { PaymentFormParams } from '@/features/payments/routes';
import { modifyPredefinedPayment, reloadSavedPayments } from '@/features/payments/saved/savedPaymentsApi';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import type { MissingInPayment } from './useMissingInPayment';
import type { PaymentDraft } from './usePaymentDraft';

interface SaveProps {
  draft: PaymentDraft;
  missing: MissingInPayment;
}

export const SaveTemplateButton = ({ draft, missing }: SaveProps) => {
  const navigation = useNavigation();
  const { t } = useTranslation();

  const { run, isRunning } = useBankAction(
    async () => {
      if (!(await draft.verify())?.isValid) return;
      const outcome = await modifyPredefinedPayment(draft.getOrder());
      if (outcome.ok && navigation.isFocused())
        finishFlow({ name: 'paymentsTab', params: { refetchData: true } });
      return outcome;
    },
    { reload: reloadSavedPayments },
  );

  return (
    <PrimaryButton
      title={t('paymentConfirmForm.continue')}
      handleClick={missing.guard(run)}
      incomplete={missing.isIncomplete}
      loading={isRunning}
    />
  );
};

interface Props extends Pick<PaymentFormParams, 'changeFlow' | 'failedPayment'> {
  draft: PaymentDraft;
  /** False for a failed payment that the user may only cancel. */
  mayPay: boolean;
  incomplete: boolean;
  /** A failed payment is being cancelled. */
  disabled: boolean;
  loading: boolean;
  onSubmit: () => void;
  setCancelButtonLoading: (isLoading: boolean) => void;
}

export const ActionButtons = ({
  draft,
  changeFlow,
  failedPayment,
  mayPay,
  incomplete,
  disabled,
  loading,
  onSubmit,
  setCancelButtonLoading,
}: Props) => {
  const navigation = useNavigation();
  const { t } = useTranslation();
  const payTitle = t(failedPayment ? 'paymentForm.payFailedPayment' : 'paymentForm.submit');

  return (
    <>
      {mayPay ? (
        <PrimaryButton
          title={changeFlow ? t('paymentConfirmForm.continue') : payTitle}
          handleClick={onSubmit}
          incomplete={incomplete}
          disabled={disabled}
          loading={loading}
          automationId="send-funds-btn"
        />
      ) : null}
      {changeFlow ? (
        <SecondaryButton title={t('button.cancel')} handleClick={navigation.goBack} disabled={loading} />
      ) : null}
      {failedPayment ? (
        <PaymentCancelButton
          payment={draft.order}
          secondaryButton
          shouldNavigateBack
          disabled={loading}
          onCancel={() => setCancelButtonLoading(true)}
          onCancelFinished={() => setCancelButtonLoading(false)}
        />
      ) : null}
    </>
  );
};
