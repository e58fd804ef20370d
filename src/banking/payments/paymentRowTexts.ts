// The lines under the recipient's name in a pending payment's row.
import { PaymentClass } from '@/banking/statements/transactionVocabulary';
import { addDays, type CalendarDay, formatDate } from '@/core/dates';
import type { Translate } from '@/i18n/keys';
import { type ListedPayment, Status, shortenedDescription } from './paymentLists';

export type RowLine = { text: string; isOverdue?: boolean };

const relativeDayKey = (day: CalendarDay | undefined, today: CalendarDay) => {
  if (day === today) return 'date.today';
  if (day === addDays(today, 1)) return 'date.tomorrow';
  return day === addDays(today, -1) ? 'date.yesterday' : undefined;
};

const deadlineLabelKey = ({ clazz, isAutomatic }: ListedPayment, isNear: boolean) => {
  if (clazz === PaymentClass.STANDING_ORDER)
    return isNear ? 'paymentsView.automated.shortDescription' : 'paymentsView.automated.description';
  if (clazz !== PaymentClass.EBILL) return 'paymentsView.waitingForPaymentDay';
  return isAutomatic
    ? 'paymentsView.eBillsAndRecurring.paidAutomaticallyPrefix'
    : 'paymentsView.eBillsAndRecurring.notPaidPrefix';
};

export const isAwaitingConfirmation = (group: Status | undefined) =>
  group === Status.WAITING_FOR_CONFIRMATION || group === Status.AUTHORED;

/** Names another person who has entered a payment, or the user might confirm it as their own. */
export const authorLine = ({ state }: ListedPayment, userName: string, t: Translate) => {
  const author = state?.initiatedByName;
  return author && author !== userName ? `${t('paymentConfirmForm.orderCreatedBy')}: ${author}` : '';
};

interface RowContext {
  group: Status;
  today: CalendarDay;
  userName: string;
  t: Translate;
}

export const getRowLines = (payment: ListedPayment, { group, today, userName, t }: RowContext): RowLine[] => {
  const { clazz, status, name = '', description, beneficiaryReference, state } = payment;
  const relativeDay = relativeDayKey(payment.valueDate, today);
  const day = relativeDay ? payment.valueDate : payment.dueDate || payment.valueDate;
  const deadline = relativeDay ? t(relativeDay) : day && formatDate(day);
  const isPast = day ? day < today : false;
  const awaitsConfirmation = isAwaitingConfirmation(group);
  const hasDeadline =
    !awaitsConfirmation &&
    (clazz === PaymentClass.EBILL ||
      clazz === PaymentClass.STANDING_ORDER ||
      (group === Status.AUTOMATED && Boolean(status)));

  const texts = hasDeadline
    ? [name]
    : [
        shortenedDescription(description) || beneficiaryReference,
        awaitsConfirmation && state?.signedByName
          ? t('paymentsView.list.statusLabel.waitsForSecondApproval')
          : '',
        awaitsConfirmation ? authorLine(payment, userName, t) : '',
      ];
  const lines: RowLine[] = texts.filter(Boolean).map((text) => ({ text }));
  if (deadline && hasDeadline)
    lines.push({
      text: `${t(deadlineLabelKey(payment, relativeDay !== undefined))} ${deadline}`,
      isOverdue: isPast && clazz === PaymentClass.EBILL && !payment.isAutomatic,
    });
  if (deadline && awaitsConfirmation)
    lines.push({ text: `${t('paymentsView.dueDate')} ${deadline}`, isOverdue: isPast });
  return lines;
};
