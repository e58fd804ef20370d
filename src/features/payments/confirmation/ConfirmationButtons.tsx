import { useNavigation } from '@react-navigation/native';
import { finishFlow } from '@/banking/navigation/rootNavigation';
import { useOpenForeignPayment, useOpenNonForeignPayment } from '@/banking/payments/newPayment';
import { PaymentCancelButton } from '@/banking/payments/PaymentCancelButton';
import { GetPaymentStatusDocument } from '@/banking/payments/paymentLists.generated';
import { isAutomated, isForeignPayment, isForLater } from '@/banking/payments/paymentRecords';
import { Events, emit } from '@/core/events';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import { formatMoney } from '@/core/money/amount';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { InitiatedOrder } from '@/core/store/paymentOrder';
import { setPaymentTemplate } from '@/core/store/selectedPayment';
import { useAuthenticatedNameSelector, useProfileSelector } from '@/core/store/selectors';
import { dispatch } from '@/core/store/store';
import type { ConfirmationParams } from '@/features/payments/routes';
import { useTranslation } from '@/i18n/useTranslation';
import { announce } from '@/platform/announce';
import { Announcement } from '@/ui/accessibility/Announcement';
import { ButtonRow } from '@/ui/buttons/ButtonRow';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { Text } from '@/ui/text/Text';
import { confirmationControls } from './confirmationControls';
import { OUTCOME_UNKNOWN } from './confirmationOutcome';

/** A failed check is ignored: the bank enforces the limits when the payment is confirmed. */
const useLimitCheck = (id: string) => {
  const { data, loading } = useBankQuery(GetPaymentStatusDocument, {
    variables: { id },
    select: (response) => response.getPaymentStatus,
  });
  const period = data?.monthlyLimitExceeded ? 'monthly' : 'daily';
  const warning = `paymentConfirmForm.${period}LimitExceeded` as const;
  return { isChecking: loading, warning: data?.limitExceeded ? warning : undefined };
};

interface Props {
  order: InitiatedOrder;
  params: ConfirmationParams;
  confirm: { run: () => void; isRunning: boolean };
  /** It may have been paid, so no button may lead to a second order. */
  isOutcomeUnknown: boolean;
  /** Somebody else has confirmed or cancelled it. */
  isOver: boolean;
  isCancelling: boolean;
  onCancelling: (isCancelling: boolean) => void;
}

export const ConfirmationButtons = ({
  order,
  params,
  confirm,
  isOutcomeUnknown,
  isOver,
  isCancelling,
  onCancelling,
}: Props) => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { openForeignPayment } = useOpenForeignPayment(order);
  const { openNoneForeignPayment } = useOpenNonForeignPayment(order);
  const shows = confirmationControls(order, params, useProfileSelector(), useAuthenticatedNameSelector());
  const limit = useLimitCheck(order.id);
  const warning = isOutcomeUnknown ? OUTCOME_UNKNOWN : limit.warning;
  const isBusy = confirm.isRunning || isCancelling;
  const isPaidNow = isAutomated(order) && !isForLater(order);

  const onPutOnHold = () => {
    registerMatomoEvent(
      'Payment confirmation',
      'Put payment on hold button click',
      t('paymentConfirmForm.putOnHold'),
    );
    emit(Events.RELOAD_PAYMENTS);
    finishFlow({ name: 'paymentsTab' });
    // A screen reader's user hears what the others see in the list.
    announce(
      `${t('paymentsView.bulkConfirmation.title')}: ${order.beneficiaryName}, ${formatMoney(order.amount)}`,
    );
  };

  const onChange = () => {
    dispatch(setPaymentTemplate({ ...order }));
    navigation.navigate('NewPaymentForm', { mode: 'change' });
  };

  if (isOver)
    return (
      <Announcement>
        <Text variant="P14Bold" align="center">
          {t('paymentConfirmForm.noLongerWaits')}
        </Text>
      </Announcement>
    );
  return (
    <>
      {warning && (
        <Announcement>
          <Text variant="P14Bold" tone="error" align="center">
            {t(warning)}
          </Text>
        </Announcement>
      )}
      {shows.confirm && (
        <PrimaryButton
          title={t(isPaidNow ? 'automatedPayments.payRightNow' : 'paymentConfirmForm.confirm')}
          handleClick={confirm.run}
          loading={confirm.isRunning || limit.isChecking}
          disabled={isCancelling || limit.warning !== undefined}
          automationId="confirm-btn"
        />
      )}
      {shows.save && (
        <PrimaryButton
          title={t('paymentConfirmForm.continue')}
          handleClick={onPutOnHold}
          disabled={isBusy}
          automationId="postpone-payment-btn"
        />
      )}
      {shows.newPayment && (
        <PrimaryButton
          title={t('paymentConfirmForm.startNewPayment')}
          handleClick={isForeignPayment(order) ? openForeignPayment : openNoneForeignPayment}
          disabled={isBusy}
        />
      )}
      <ButtonRow>
        {shows.putOnHold && !isOutcomeUnknown && (
          <SecondaryButton
            title={t('paymentConfirmForm.putOnHold')}
            handleClick={onPutOnHold}
            disabled={isBusy}
            automationId="postpone-payment-btn"
          />
        )}
        {shows.change && !isOutcomeUnknown && (
          <SecondaryButton title={t('paymentConfirmForm.change')} handleClick={onChange} disabled={isBusy} />
        )}
        {shows.cancel && (
          <PaymentCancelButton
            // Cancels this order alone: the e-invoice or the failed payment that it was to pay stays.
            payment={{ ...order, clazz: undefined, failureMessage: undefined }}
            secondaryButton={shows.cancelAsPill}
            shouldNavigateBack={params.fromMainView}
            navigateHome={Boolean(params.requestedPayment)}
            disabled={isBusy}
            onCancel={() => onCancelling(true)}
            onCancelFinished={() => onCancelling(false)}
          />
        )}
      </ButtonRow>
    </>
  );
};
