import { useEffect, useState } from 'react';
import { finishFlow } from '@/banking/navigation/rootNavigation';
import type { ScreenProps } from '@/banking/navigation/routes';
import { FailureButton } from '@/banking/payments/FailureButton';
import { useOpenForeignPayment, useOpenNonForeignPayment } from '@/banking/payments/newPayment';
import { PaymentCancelButton } from '@/banking/payments/PaymentCancelButton';
import { PaymentConfirmationPane } from '@/banking/payments/PaymentConfirmationPane';
import type { InitiatedOrder } from '@/banking/payments/paymentApi';
import { GetPaymentStatusDocument } from '@/banking/payments/paymentLists.generated';
import { isAutomated, isForeignPayment } from '@/banking/payments/paymentRecords';
import { useBankAction } from '@/banking/requests/useBankAction';
import { Events, emit } from '@/core/events';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { setPaymentOrder } from '@/core/store/paymentOrder';
import { selectPaymentTemplate } from '@/core/store/selectedPayment';
import { useProfileSelector } from '@/core/store/selectors';
import { dispatch, useSelector } from '@/core/store/store';
import { rememberPaidRequest } from '@/features/payments/requests/paidRequests';
import { useTranslation } from '@/i18n/useTranslation';
import { ButtonRow } from '@/ui/buttons/ButtonRow';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { Screen } from '@/ui/layout/Screen';
import { Text } from '@/ui/text/Text';
import { checkUnchanged } from './checkUnchanged';
import { confirmationControls } from './confirmationControls';
import { OUTCOME_UNKNOWN } from './confirmationOutcome';
import { useConfirmationResult } from './useConfirmationResult';
import { useConfirmOrder } from './useConfirmOrder';

type Props = ScreenProps<'PaymentConfirmation'>;

/** A failed check is ignored: the bank enforces the limits when the payment is confirmed. */
const useLimitCheck = (id: string) => {
  const { data, loading } = useBankQuery(GetPaymentStatusDocument, {
    variables: { id },
    select: (response) => response.getPaymentStatus,
  });
  const period = data?.monthlyLimitExceeded ? 'monthly' : 'daily';
  return { isChecking: loading, exceeded: data?.limitExceeded ? period : undefined } as const;
};

const OrderConfirmation = ({
  order,
  route: { params = {} },
  navigation,
}: Props & { order: InitiatedOrder }) => {
  const { t } = useTranslation();
  const profile = useProfileSelector();
  const limit = useLimitCheck(order.id);
  const confirmOrder = useConfirmOrder();
  const showResult = useConfirmationResult(params);
  const { openForeignPayment } = useOpenForeignPayment(order);
  const { openNoneForeignPayment } = useOpenNonForeignPayment(order);
  const [isCancelling, setCancelling] = useState(false);
  const { showErrorMessage } = useErrorMessages();
  // Nothing here may then lead to a second order.
  const [isOutcomeUnknown, setOutcomeUnknown] = useState(false);

  const confirm = useBankAction(async () => {
    registerMatomoEvent(
      'Payment confirmation',
      'Payment confirm button click',
      t('paymentConfirmForm.confirm'),
    );
    if (params.canBeChanged) {
      const current = await checkUnchanged([order]);
      if (current.changed?.[0]) dispatch(setPaymentOrder(current.changed[0]));
      if (!current.ok) return current;
    }
    const confirmation = await confirmOrder(order);
    if (params.requestKey && confirmation !== 'stopped') void rememberPaidRequest(params.requestKey);
    if (confirmation === 'repeatable') {
      setOutcomeUnknown(true);
      if (!navigation.isFocused()) showErrorMessage(OUTCOME_UNKNOWN);
    } else if (confirmation !== 'stopped') await showResult(order, confirmation);
  });

  const shows = confirmationControls(order, params, profile);
  const isBusy = confirm.isRunning || isCancelling;
  const limitWarning = limit.exceeded && (`paymentConfirmForm.${limit.exceeded}LimitExceeded` as const);
  const warning = isOutcomeUnknown ? OUTCOME_UNKNOWN : limitWarning;

  const onPutOnHold = () => {
    registerMatomoEvent(
      'Payment confirmation',
      'Put payment on hold button click',
      t('paymentConfirmForm.putOnHold'),
    );
    emit(Events.RELOAD_PAYMENTS);
    finishFlow({ name: 'paymentsTab' });
  };

  const onChange = () => {
    dispatch(selectPaymentTemplate({ ...order }));
    navigation.navigate('NewPaymentForm', { mode: 'change' });
  };

  const footer = (
    <>
      {warning && (
        <Text role="alert" variant="P14Bold" tone="error" align="center">
          {t(warning)}
        </Text>
      )}
      {shows.confirm && (
        <PrimaryButton
          title={t(isAutomated(order) ? 'automatedPayments.payRightNow' : 'paymentConfirmForm.confirm')}
          handleClick={confirm.run}
          loading={confirm.isRunning || limit.isChecking}
          disabled={isCancelling || limit.exceeded !== undefined}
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
            // A failure message here is that of the payment which this one repeats.
            payment={{ ...order, failureMessage: undefined }}
            secondaryButton={shows.cancelAsPill}
            shouldNavigateBack={params.fromMainView}
            navigateHome={Boolean(params.requestedPayment)}
            disabled={isBusy}
            onCancel={() => setCancelling(true)}
            onCancelFinished={() => setCancelling(false)}
          />
        )}
      </ButtonRow>
    </>
  );

  return (
    <Screen
      title={isAutomated(order) ? order.name : undefined}
      right={order.failureMessage ? <FailureButton message={order.failureMessage} /> : undefined}
      backDisabled={isBusy}
      onBack={isOutcomeUnknown ? () => finishFlow({ name: 'overviewTab' }) : undefined}
      footer={footer}
    >
      <PaymentConfirmationPane payment={order} shouldShowConfirmationNotAllowedPanel={!params.fromMainView} />
    </Screen>
  );
};

export const PaymentConfirmationView = (props: Props) => {
  const order = useSelector(({ paymentOrder }) => paymentOrder.order);
  const { id } = order;

  useEffect(() => {
    if (!id) finishFlow({ name: 'paymentsTab' });
  }, [id]);

  // A changed order keeps its id, and needs a new limit check.
  return id ? <OrderConfirmation key={JSON.stringify(order)} {...props} order={{ ...order, id }} /> : null;
};
