/*
 * Turns an order into labelled rows, with their texts translated and formatted. The rows are
 * listed in a fixed order, and those with nothing to tell get an empty or undefined value. A last
 * step drops these, so the conditions stay beside the rows that they concern.
 */
import { formatDate } from '@/core/dates';
import { formatMoney } from '@/core/money/amount';
import type { PaymentOrder } from '@/core/store/paymentOrder';
import type { Translate } from '@/i18n/keys';
import { shortenedDescription } from './paymentLists';
import { moneyOf } from './paymentRecords';

type Row = { label: string; value?: string; valueAutomationId?: string };

/** The details of an order that have a value. */
export const confirmationRows = (payment: PaymentOrder, payerName: string, t: Translate) => {
  const { amount, charges, total, state } = payment;
  // True for 10 USD paid from a EUR account, if the total is known. Without a total, neither the
  // rate nor the total is shown.
  const isConverted = total !== undefined && amount.currency !== payment.remitterAccount.currency;
  // A total equal to the amount would only repeat it, unless the currency is converted.
  const showsTotal = total !== undefined && (isConverted || moneyOf(amount) !== moneyOf(total));
  const rows: Row[] = [
    // What it costs, with the fee. A small phone leaves the last rows out of sight.
    {
      label: t('paymentConfirmForm.totalFee'),
      value: showsTotal ? formatMoney(total) : '',
      valueAutomationId: 'total-sum',
    },
    { label: t('paymentConfirmForm.dueDate'), value: formatDate(payment.dueDate || payment.valueDate) },
    { label: t('paymentConfirmForm.debtorName'), value: payerName },
    { label: t('paymentConfirmForm.description'), value: shortenedDescription(payment.description) },
    { label: t('paymentConfirmForm.beneficiaryReference'), value: payment.beneficiaryReference },
    {
      label: t('paymentConfirmForm.fee'),
      value: charges && formatMoney({ ...charges, value: charges.value || '0' }),
      valueAutomationId: 'charges',
    },
    {
      label: t('paymentConfirmForm.rate.title'),
      value: isConverted ? t('paymentConfirmForm.rate.label') : '',
    },
    { label: t('paymentConfirmForm.orderCreatedBy'), value: state?.initiatedByName },
    { label: `${t('paymentConfirmForm.orderApprovedBy')} 1`, value: state?.signedByName },
    { label: t('paymentConfirmForm.PaymentInitiated'), value: payment.channelName },
  ];
  // Charges without a value are formatted as zero above, so their row stays.
  return rows.filter(({ value }) => value);
};
