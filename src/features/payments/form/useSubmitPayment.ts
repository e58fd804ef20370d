import { StackActions, useNavigation } from '@react-navigation/native';
import { useLeaveFinished } from '@/banking/navigation/useLeaveFinished';
import { checkStillFailed, checkUnchanged } from '@/banking/payments/checkUnchanged';
import { noteRequest } from '@/banking/payments/enteredRequests';
import { getDocumentNumber, PaymentInstrument } from '@/banking/payments/paymentApi';
import { nameOfPayment } from '@/banking/payments/paymentRecords';
import { movesSameMoney } from '@/banking/payments/paymentTerms';
import { rememberUrgency } from '@/banking/payments/urgentPayments';
import { useCheckForMatchingCurrency } from '@/banking/payments/useCheckForMatchingCurrency';
import type { EnteredOrder } from '@/banking/payments/useEnteredOrder';
import { useAction } from '@/banking/requests/useAction';
import { Events, emit } from '@/core/events';
import type { Bank } from '@/core/graphql/bank';
import { failure } from '@/core/graphql/request';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { type InitiatedOrder, type PaymentOrder, setPaymentOrder } from '@/core/store/paymentOrder';
import { dispatch, getState } from '@/core/store/store';
import { deepEqual } from '@/core/values';
import { requestKeyOf } from '@/features/payments/requests/useLinkedRequest';
import type { ConfirmationParams, PaymentFormParams } from '@/features/payments/routes';
import { useTranslation } from '@/i18n/useTranslation';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { withPayer } from './formRules';
import type { PaymentEntries } from './usePaymentEntries';
import { useUrgency } from './useUrgency';

interface Form {
  entries: PaymentEntries;
  hasChanges: boolean;
  entered: EnteredOrder;
}

/** Checks the order, creates it at the bank, and opens its confirmation. */
export const useSubmitPayment = (
  { entries, hasChanges, entered }: Form,
  params: PaymentFormParams,
  offerForeignPayment: () => void,
) => {
  const { enteredId, unanswered } = entered;
  const navigation = useNavigation();
  const leaveFinished = useLeaveFinished();
  const { offerMatchingCurrencyAccount } = useCheckForMatchingCurrency();
  const { showToast } = useModalProvider();
  const settleUrgency = useUrgency(entries);
  const { t } = useTranslation();
  const requestKey = requestKeyOf(params);
  const { mode, requestedPayment = '', toppedUpCard, isSavedPayment } = params;
  const failedPayment = mode === 'payAgain';

  /** Changes a waiting payment, unless another phone has changed, confirmed or cancelled it since. */
  const changeWaiting = <Result>(bank: Bank, waiting: InitiatedOrder, change: () => Promise<Result>) =>
    bank.inTurn(`payment ${waiting.id}`, async () => {
      const current = await checkUnchanged(bank, [waiting]);
      if (current.ok && current.data.gone.length > 0)
        return failure('refused', t('paymentConfirmForm.noLongerWaits'));
      const latest = getState().paymentOrder[waiting.id];
      // The changed terms may be the user's own, from a try without an answer. Only the bank knows its charges.
      const isOwnChange = (order: PaymentOrder) =>
        latest && movesSameMoney({ ...order, charges: undefined, total: undefined }, latest);
      return current.ok || unanswered.some(isOwnChange) ? change() : current;
    });

  const recordPress = () => {
    if (requestedPayment) return registerMatomoEvent('Request to pay', 'Pay button click');
    const category = entries.getOrder().failureMessage ? 'Failed payment' : 'New payment';
    registerMatomoEvent(category, 'Pay button click', t('paymentForm.submit'));
  };

  const finishChange = (wasSigned: boolean) => {
    emit(Events.RELOAD_PAYMENTS);
    // Closes the confirmation below the form, too: it shows the payment as it was.
    leaveFinished(() => navigation.dispatch(StackActions.pop(2)));
    void showToast(
      t(wasSigned ? 'paymentForm.changedAndUnsigned' : 'paymentForm.changeSuccess'),
      ToastStyle.SUCCESS,
    );
  };

  const openConfirmation = (created: InitiatedOrder, sent: PaymentOrder) => {
    const hasTypedOn = !deepEqual(entries.getOrder(), sent);
    // If the user typed on while the bank was silent, the confirmation would show the old amount.
    if (hasTypedOn || !navigation.isFocused()) return;
    dispatch(setPaymentOrder(created));
    const confirmation: ConfirmationParams = {
      id: created.id,
      fromMainView: failedPayment,
      failedPayment,
      requestedPayment,
      toppedUpCard,
      isSavedPayment,
    };
    // If another payment's confirmation is open below the form, `navigate` would go back to that.
    navigation.dispatch(StackActions.push('PaymentConfirmation', confirmation));
  };

  return useAction(
    async (bank) => {
      recordPress();
      // Sent unchanged, the payment would lose its signatures.
      if (mode === 'change' && !hasChanges) return leaveFinished(navigation.goBack);
      const verdict = await entries.verify(bank);
      if (verdict?.isForeign) return offerForeignPayment();
      if (!verdict?.isValid) return;

      // On a slow connection, the number may still be on its way.
      if (!entries.getOrder().documentNumber) {
        const number = await getDocumentNumber(bank);
        if (!number.ok) return number;
        entries.update({ documentNumber: number.data });
      }
      if (verdict.mayBeUrgent && !(await settleUrgency())) return;
      const order = entries.getOrder();
      const payer = await offerMatchingCurrencyAccount(order);
      if (payer) return entries.replace(withPayer(entries.getOrder(), payer));

      if (failedPayment && !enteredId) {
        const current = await checkStillFailed(bank, order, unanswered);
        if (!current.ok) return current;
      }
      const waiting = mode === 'change' ? getState().paymentOrder[order.id ?? ''] : undefined;
      const enter = () =>
        entered.enter(bank, order, {
          waitingId: waiting?.id,
          keepsId: failedPayment,
          instrument: requestedPayment ? PaymentInstrument.R2PMOBILE : undefined,
          onMade: ({ id }) => rememberUrgency(id, order.isRTGS ?? false),
        });
      const takeNoteBack = requestKey ? await noteRequest(requestKey, order.dueDate) : undefined;
      const created = await (waiting ? changeWaiting(bank, waiting, enter) : enter());
      if (!created.ok) {
        // After the user has left, the error is always "dropped": only the aftermath says if the bank refused.
        const isRefused = [created.error.kind, bank.wait?.aftermath?.kind].includes('refused');
        if (isRefused || bank.wait?.touched.size === 0) await takeNoteBack?.();
        return created;
      }
      if (mode === 'change') finishChange(Boolean(waiting?.state?.signedByName));
      else openConfirmation(created.data, order);
    },
    { name: () => nameOfPayment(entries.getOrder()) },
  );
};
