import BookmarkIcon from 'lucide/dist/esm/icons/bookmark.mjs';
import { getAccountIndex } from '@/banking/accounts/accountSelection';
import { PaymentClass, PaymentType } from '@/banking/statements/transactionVocabulary';
import { formatDay } from '@/core/dates';
import { Events, emit } from '@/core/events';
import type { Bank } from '@/core/graphql/bank';
import { failure, type Outcome } from '@/core/graphql/request';
import { formatDecimal } from '@/core/money/amount';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { PaymentOrder } from '@/core/store/paymentOrder';
import { useAccountsSelector } from '@/core/store/selectors';
import type { Translate } from '@/i18n/keys';
import { useTranslation } from '@/i18n/useTranslation';
import { ModalActionRow } from '@/ui/modal/ModalActionRow';
import { useDialogs } from '@/ui/modal/useDialogs';
import { effectOfConfirming, isForLater } from './paymentRecords';

export const paymentDoneText = ({ beneficiaryName, amount }: PaymentOrder, t: Translate) =>
  amount.value &&
  t('paymentConfirmForm.details', {
    receiver: beneficiaryName,
    amount: { value: formatDecimal(amount.value), currency: amount.currency },
  });

export const paymentDoneTitle = (payment: PaymentOrder, t: Translate) =>
  isForLater(payment)
    ? t('paymentConfirmForm.paymentWillBeMade', { date: formatDay(payment.dueDate) })
    : t('paymentConfirmForm.paymentDone');

interface Ending {
  /** Closes the flow. False if something else is open over it: the result would seem to be about that. */
  leave: () => boolean;
  /** Says that the payment is made, in place of the usual dialog. */
  showDone?: () => void;
  offersSaving?: boolean;
}

/** Ends a payment's flow once the bank has answered its confirmation, and says what has become of it. */
export const usePaymentEnding = () => {
  const { t } = useTranslation();
  const { showResult } = useDialogs();
  const accounts = useAccountsSelector();

  /** The bank saves no payment from a deposit or a credit card, and an e-invoice isn't paid again. */
  const canBeSaved = ({ clazz, type, remitterAccount }: PaymentOrder) =>
    clazz !== PaymentClass.EBILL &&
    type !== PaymentType.OUTGOINGFOREIGN &&
    getAccountIndex(accounts, remitterAccount) >= 0;

  const offerSaving = (payment: PaymentOrder) => (onClose: () => void) => (
    <ModalActionRow
      title={t('paymentConfirmForm.savePayment')}
      icon={BookmarkIcon}
      onPress={() => {
        onClose();
        emit(Events.SAVE_PAYMENT, payment);
      }}
      automationId="save-payment-btn"
    />
  );

  const textsOf = (payment: PaymentOrder, isCompleted: boolean) => {
    if (!isCompleted)
      return {
        title: t('paymentConfirmForm.paymentConfirmed.title'),
        details: t('paymentConfirmForm.paymentConfirmed.description'),
      };
    const isBillPaid = payment.clazz === PaymentClass.EBILL && !isForLater(payment);
    return {
      title: isBillPaid ? t('automatedPayments.paymentDone') : paymentDoneTitle(payment, t),
      details: paymentDoneText(payment, t),
    };
  };

  return (
    { wait }: Bank,
    payment: PaymentOrder,
    outcome: Outcome<{ isCompleted: boolean }>,
    { leave, showDone, offersSaving }: Ending,
  ) => {
    if (!outcome.ok && outcome.error.kind !== 'unknown') return outcome;
    const isInFront = leave();
    // The money may have moved all the same: the flow is closed, so that it isn't sent a second time.
    if (!outcome.ok) return failure('unknown', 'paymentConfirmForm.outcomeUnknown');
    const { isCompleted } = outcome.data;
    if (wait && !isInFront) {
      wait.aftermath = { kind: effectOfConfirming(payment, isCompleted) };
      return;
    }
    emit(Events.RELOAD_PROFILE);
    if (isCompleted && showDone) return showDone();
    if (isCompleted) registerMatomoEvent('Payments', 'Payment successful');
    void showResult({
      status: 'success',
      ...textsOf(payment, isCompleted),
      renderActions: offersSaving && canBeSaved(payment) ? offerSaving(payment) : undefined,
    });
  };
};
