// Where a confirmation leads, and how its result is reported there.
import { useNavigation } from '@react-navigation/native';
import { requestCardsRefresh } from '@/banking/cards/cardEvents';
import { finishFlow } from '@/banking/navigation/rootNavigation';
import { useLeaveFinished } from '@/banking/navigation/useLeaveFinished';
import { effectOfConfirming } from '@/banking/payments/paymentRecords';
import {
  paymentDoneText,
  paymentDoneTitle,
  useShowPaymentResult,
} from '@/banking/payments/useShowPaymentResult';
import { useAftermath } from '@/banking/requests/useAftermath';
import { Events, emit } from '@/core/events';
import type { Bank } from '@/core/graphql/bank';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { PaymentOrder } from '@/core/store/paymentOrder';
import type { ConfirmationParams } from '@/features/payments/routes';
import { useTranslation } from '@/i18n/useTranslation';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { OUTCOME_UNKNOWN } from './confirmationOutcome';
import type { Confirmation } from './useConfirmOrder';

export const useConfirmationResult = (params: ConfirmationParams) => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const leaveFinished = useLeaveFinished();
  const { showToast } = useModalProvider();
  const { showPaymentDone, showAwaitingSignatory } = useShowPaymentResult();
  const { showFailure } = useAftermath();
  const { failedPayment, fromMainView, requestedPayment, toppedUpCard, isSavedPayment } = params;

  const returnToOrigin = () => {
    if (failedPayment) finishFlow({ name: 'paymentsTab' });
    else if (fromMainView) navigation.goBack();
    else if (requestedPayment) finishFlow({ name: 'overviewTab' });
    else if (toppedUpCard) finishFlow({ name: 'OVCardCreditSettings', params: { cardNumber: toppedUpCard } });
    else finishFlow({ name: 'paymentsTab', params: { showOverView: true } });
  };

  const reportCompleted = (payment: PaymentOrder) => {
    if (!isSavedPayment) return showPaymentDone(payment);
    emit(Events.RELOAD_PROFILE);
    void showToast(`${paymentDoneTitle(payment, t)}\n${paymentDoneText(payment, t)}`, ToastStyle.SUCCESS);
  };

  return (
    { wait }: Bank,
    payment: PaymentOrder,
    confirmation: Exclude<Confirmation, 'repeatable' | 'stopped' | 'unanswered'>,
  ) => {
    if (toppedUpCard) requestCardsRefresh();
    if (confirmation === 'unknown') {
      finishFlow({ name: 'overviewTab' });
      showFailure(wait, { kind: 'unknown', message: OUTCOME_UNKNOWN });
      return;
    }
    if (requestedPayment) registerMatomoEvent('Request to pay', 'Payment confirmed');
    const isInFront = leaveFinished(returnToOrigin, { keepsOrigin: fromMainView && !failedPayment });
    if (wait && !isInFront)
      wait.aftermath = { kind: effectOfConfirming(payment, confirmation === 'completed') };
    else if (confirmation === 'completed') reportCompleted(payment);
    else showAwaitingSignatory(payment, { offersSaving: !isSavedPayment });
  };
};
