// Where a payment's success leads, and how it is told there.
import { useNavigation } from '@react-navigation/native';
import { finishFlow } from '@/banking/navigation/rootNavigation';
import { useLeaveFinished } from '@/banking/navigation/useLeaveFinished';
import { paymentDoneText, paymentDoneTitle, usePaymentEnding } from '@/banking/payments/usePaymentEnding';
import type { Bank } from '@/core/graphql/bank';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { PaymentOrder } from '@/core/store/paymentOrder';
import type { ConfirmationParams } from '@/features/payments/routes';
import { useTranslation } from '@/i18n/useTranslation';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';

/**
 * The returned function runs after the bank has confirmed. It passes usePaymentEnding's function a
 * successful outcome and the ways to go on: leave for the origin, and for a saved payment a toast
 * in place of the usual ending.
 */
export const useConfirmationResult = (params: ConfirmationParams) => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const leaveFinished = useLeaveFinished();
  const { showToast } = useModalProvider();
  const endPayment = usePaymentEnding();
  const { failedPayment, fromMainView, requestedPayment, toppedUpCard, isSavedPayment } = params;

  const returnToOrigin = () => {
    // The order decides where several parameters are set. A failed payment that was opened from
    // the main view goes to the payments tab, not back, and a request to pay wins over a topped-up
    // card.
    if (failedPayment) finishFlow({ name: 'paymentsTab' });
    else if (fromMainView) navigation.goBack();
    else if (requestedPayment) finishFlow({ name: 'overviewTab' });
    else if (toppedUpCard) finishFlow({ name: 'OVCardCreditSettings', params: { cardNumber: toppedUpCard } });
    else finishFlow({ name: 'paymentsTab', params: { showOverView: true } });
  };

  return (bank: Bank, payment: PaymentOrder, confirmed: { isCompleted: boolean }) => {
    if (requestedPayment) registerMatomoEvent('Request to pay', 'Payment confirmed');
    const outcome = { ok: true, data: confirmed } as const;
    return endPayment(bank, payment, outcome, {
      // Truthy just when returnToOrigin takes its goBack branch. The two conditions have to change
      // together: with fromMainView and failedPayment both set, this is false and finishFlow leads
      // away.
      leave: () => leaveFinished(returnToOrigin, { keepsOrigin: fromMainView && !failedPayment }),
      offersSaving: !isSavedPayment,
      showDone: isSavedPayment
        ? () =>
            void showToast(
              `${paymentDoneTitle(payment, t)}\n${paymentDoneText(payment, t)}`,
              ToastStyle.SUCCESS,
            )
        : undefined,
    });
  };
};
