import { useState } from 'react';
import { Redirect } from '@/banking/navigation/Redirect';
import { finishFlow } from '@/banking/navigation/rootNavigation';
import type { ScreenProps } from '@/banking/navigation/routes';
import { checkUnchanged } from '@/banking/payments/checkUnchanged';
import { FailureButton } from '@/banking/payments/FailureButton';
import { PaymentConfirmationPane } from '@/banking/payments/PaymentConfirmationPane';
import { isAutomated, nameOfPayment } from '@/banking/payments/paymentRecords';
import { useAction } from '@/banking/requests/useAction';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { InitiatedOrder } from '@/core/store/paymentOrder';
import { useSelector } from '@/core/store/store';
import type { ConfirmationParams } from '@/features/payments/routes';
import { useTranslation } from '@/i18n/useTranslation';
import { Screen } from '@/ui/layout/Screen';
import { ConfirmationButtons } from './ConfirmationButtons';
import { useConfirmationResult } from './useConfirmationResult';
import { useConfirmOrder } from './useConfirmOrder';
import { useWaitingOrder } from './useWaitingOrder';

/**
 * Whether the request itself carries all that was shown, for the bank to compare. A signature names only the
 * payment's id, and no request has the exchange rate, or a field that couldn't be read.
 */
const carriesTerms = ({ state, amount, remitterAccount, lacksTerms }: InitiatedOrder) =>
  state?.PIN2Required === false && amount.currency === remitterAccount.currency && !lacksTerms;

const OrderConfirmation = ({ order, params }: { order: InitiatedOrder; params: ConfirmationParams }) => {
  const { t } = useTranslation();
  const confirmOrder = useConfirmOrder();
  const showResult = useConfirmationResult(params);
  const [isCancelling, setCancelling] = useState(false);
  const [isOutcomeUnknown, setOutcomeUnknown] = useState(false);

  const confirm = useAction(
    async (bank) => {
      registerMatomoEvent(
        'Payment confirmation',
        'Payment confirm button click',
        t('paymentConfirmForm.confirm'),
      );
      if (!carriesTerms(order)) {
        const current = await checkUnchanged(bank, [order]);
        if (!current.ok) return current;
      }
      const confirmed = await confirmOrder(bank, order);
      if (!confirmed) return;
      if (confirmed.ok) return showResult(bank, order, confirmed.data);
      if (confirmed.error.kind !== 'unknown') return confirmed;
      // The user may press "Confirm" again: the bank pays the same order only once.
      setOutcomeUnknown(true);
    },
    { name: nameOfPayment(order) },
  );

  const { isOver } = useWaitingOrder(order, confirm.isRunning || isCancelling || isOutcomeUnknown);

  return (
    <Screen
      title={isAutomated(order) ? order.name : undefined}
      right={order.failureMessage ? <FailureButton message={order.failureMessage} /> : undefined}
      backDisabled={confirm.isRunning || isCancelling}
      onLeave={isOutcomeUnknown ? () => finishFlow({ name: 'overviewTab' }) : undefined}
      footer={
        <ConfirmationButtons
          order={order}
          params={params}
          confirm={confirm}
          isOutcomeUnknown={isOutcomeUnknown}
          isOver={isOver}
          isCancelling={isCancelling}
          onCancelling={setCancelling}
        />
      }
    >
      <PaymentConfirmationPane payment={order} shouldShowConfirmationNotAllowedPanel={!params.fromMainView} />
    </Screen>
  );
};

export const PaymentConfirmationView = ({ route: { params } }: ScreenProps<'PaymentConfirmation'>) => {
  const order = useSelector(({ paymentOrder }) => paymentOrder[params?.id ?? '']);
  if (!params || !order) return <Redirect to="paymentsTab" />;
  // A changed order keeps its id: without a new key, the limit check of its old amount would stay.
  return <OrderConfirmation key={JSON.stringify(order)} order={order} params={params} />;
};
