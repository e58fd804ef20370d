import { useEffect, useState } from 'react';
import { finishFlow } from '@/banking/navigation/rootNavigation';
import type { ScreenProps } from '@/banking/navigation/routes';
import { FailureButton } from '@/banking/payments/FailureButton';
import { PaymentConfirmationPane } from '@/banking/payments/PaymentConfirmationPane';
import type { InitiatedOrder } from '@/banking/payments/paymentApi';
import { isAutomated, nameOfPayment } from '@/banking/payments/paymentRecords';
import { useBankAction } from '@/banking/requests/useBankAction';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { setPaymentOrder } from '@/core/store/paymentOrder';
import { dispatch, useSelector } from '@/core/store/store';
import { useTranslation } from '@/i18n/useTranslation';
import { Screen } from '@/ui/layout/Screen';
import { ConfirmationButtons } from './ConfirmationButtons';
import { checkUnchanged } from './checkUnchanged';
import { reloadPaymentsAndProfile } from './confirmationOutcome';
import { useConfirmationResult } from './useConfirmationResult';
import { useConfirmOrder } from './useConfirmOrder';

type Props = ScreenProps<'PaymentConfirmation'>;

const OrderConfirmation = ({ order, route: { params = {} } }: Props & { order: InitiatedOrder }) => {
  const { t } = useTranslation();
  const confirmOrder = useConfirmOrder();
  const showResult = useConfirmationResult(params);
  const [isCancelling, setCancelling] = useState(false);
  const [isOutcomeUnknown, setOutcomeUnknown] = useState(false);

  const confirm = useBankAction(
    async () => {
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
      if (confirmation === 'repeatable') setOutcomeUnknown(true);
      else if (confirmation !== 'stopped' && confirmation !== 'unanswered') showResult(order, confirmation);
    },
    { name: nameOfPayment(order), reload: reloadPaymentsAndProfile },
  );

  return (
    <Screen
      title={isAutomated(order) ? order.name : undefined}
      right={order.failureMessage ? <FailureButton message={order.failureMessage} /> : undefined}
      backDisabled={confirm.isRunning || isCancelling}
      onBack={isOutcomeUnknown ? () => finishFlow({ name: 'overviewTab' }) : undefined}
      footer={
        <ConfirmationButtons
          order={order}
          params={params}
          confirm={confirm}
          isOutcomeUnknown={isOutcomeUnknown}
          isCancelling={isCancelling}
          onCancelling={setCancelling}
        />
      }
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
