/*
 * Tells the user the outcome of a payment order in a result dialog, which can also offer to save
 * the payment. The hook returns two functions: one titles the dialog by the order's kind and due
 * date and gives receiver and amount, the other uses fixed texts. Both emit RELOAD_PROFILE before
 * they open the dialog, and don't wait for it to close. Nothing is saved here: the action passes
 * the order on with a SAVE_PAYMENT event.
 */
import BookmarkIcon from 'lucide/dist/esm/icons/bookmark.mjs';
import { getAccountIndex } from '@/banking/accounts/accountSelection';
import { PaymentClass, PaymentType } from '@/banking/statements/transactionVocabulary';
import { formatDay } from '@/core/dates';
import { Events, emit } from '@/core/events';
import { formatDecimal } from '@/core/money/amount';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { PaymentOrder } from '@/core/store/paymentOrder';
import { useAccountsSelector } from '@/core/store/selectors';
import type { Translate } from '@/i18n/keys';
import { useTranslation } from '@/i18n/useTranslation';
import { ModalActionRow } from '@/ui/modal/ModalActionRow';
import { useDialogs } from '@/ui/modal/useDialogs';
import { isForLater } from './paymentRecords';

/**
 * Without an amount, the result is the falsy `amount.value` itself, not a text, so callers must
 * accept it as "no details".
 */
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

/** Reports a confirmed payment, and reloads the balances. */
export const useShowPaymentResult = () => {
  const { t } = useTranslation();
  const { showResult } = useDialogs();
  const accounts = useAccountsSelector();

  /** The bank saves no payment from a deposit or a credit card, and an e-invoice isn't paid again. */
  const canBeSaved = ({ clazz, type, remitterAccount }: PaymentOrder) =>
    clazz !== PaymentClass.EBILL &&
    type !== PaymentType.OUTGOINGFOREIGN &&
    getAccountIndex(accounts, remitterAccount) >= 0;

  // The first call binds the order, and the dialog makes the second with its own closing function.
  // Check `canBeSaved` before: nothing here does.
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

  // `offersSaving` only permits the action, and `canBeSaved` must agree: an e-invoice gets none
  // even with the default `true`.
  const showPaymentDone = (payment: PaymentOrder, { offersSaving = true } = {}) => {
    const isBill = payment.clazz === PaymentClass.EBILL;
    emit(Events.RELOAD_PROFILE);
    registerMatomoEvent('Payments', 'Payment successful');
    void showResult({
      status: 'success',
      title:
        isBill && !isForLater(payment) ? t('automatedPayments.paymentDone') : paymentDoneTitle(payment, t),
      details: paymentDoneText(payment, t),
      renderActions: offersSaving && canBeSaved(payment) ? offerSaving(payment) : undefined,
    });
  };

  // Registers no Matomo event, unlike `showPaymentDone`. The order only decides on the save action
  // and fills it.
  const showAwaitingSignatory = (payment: PaymentOrder, { offersSaving = true } = {}) => {
    emit(Events.RELOAD_PROFILE);
    void showResult({
      status: 'success',
      title: t('paymentConfirmForm.paymentConfirmed.title'),
      details: t('paymentConfirmForm.paymentConfirmed.description'),
      renderActions: offersSaving && canBeSaved(payment) ? offerSaving(payment) : undefined,
    });
  };

  return { showPaymentDone, showAwaitingSignatory };
};
