// The lines under the recipient's name in a pending payment's row.
import { PaymentClass } from '@/banking/statements/transactionVocabulary';
import { addDays, type CalendarDay, formatDate } from '@/core/dates';
import type { Translate } from '@/i18n/keys';
import { type ListedPayment, Status, shortenedDescription } from './paymentLists';

export type RowLine = { text: string; isOverdue?: boolean };

/**
 * Both days are compared as strings, so they must be written alike. With today 2026-03-20,
 * 2026-03-21 gives tomorrow and 2026-03-22 gives undefined, as does a missing day.
 */
const relativeDayKey = (day: CalendarDay | undefined, today: CalendarDay) => {
  if (day === today) return 'date.today';
  if (day === addDays(today, 1)) return 'date.tomorrow';
  return day === addDays(today, -1) ? 'date.yesterday' : undefined;
};

/**
 * The order of the checks decides: a bill the user has to pay keeps its "unpaid" label even with a
 * failure message, while a failed standing order reads as failed and not as automatic.
 */
const deadlineLabelKey = ({ clazz, isAutomatic, failureMessage }: ListedPayment, isNear: boolean) => {
  if (clazz === PaymentClass.EBILL && !isAutomatic) return 'paymentsView.eBillsAndRecurring.notPaidPrefix';
  if (failureMessage) return 'paymentsView.failedPrefix';
  if (clazz === PaymentClass.STANDING_ORDER)
    return isNear ? 'paymentsView.automated.shortDescription' : 'paymentsView.automated.description';
  return clazz === PaymentClass.EBILL
    ? 'paymentsView.eBillsAndRecurring.paidAutomaticallyPrefix'
    : 'paymentsView.waitingForPaymentDay';
};

/**
 * Opening a payment relies on this too: a group added here also makes its payments open as
 * changeable.
 */
export const isAwaitingConfirmation = (group: Status | undefined) =>
  group === Status.WAITING_FOR_CONFIRMATION || group === Status.AUTHORED;

/** Names another person who has entered a payment, or the user might confirm it as their own. */
export const authorLine = ({ state }: ListedPayment, userName: string, t: Translate) => {
  // Without a known author, or if it is the user, the text is empty and getRowLines drops the
  // line.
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
  // The day must be the one that the word came from, or the overdue flag could contradict the
  // text. With today 2026-03-20 and a due date of 2026-03-25, a value date of 2026-03-21 reads
  // "tomorrow", but one of 2026-03-23 gives 25.03.2026.
  const day = relativeDay ? payment.valueDate : payment.dueDate || payment.valueDate;
  const deadline = relativeDay ? t(relativeDay) : day && formatDate(day);
  // Days written year first sort as strings in date order. Today itself isn't past.
  const isPast = day ? day < today : false;
  // Without a day the label goes too, rather than standing there with nothing after it.
  const withDeadline = (label: string) => (deadline ? `${label} ${deadline}` : '');
  const toLines = (lines: RowLine[]) => lines.filter(({ text }) => text);

  const subject = { text: shortenedDescription(description) || beneficiaryReference };
  if (isAwaitingConfirmation(group))
    return toLines([
      subject,
      { text: state?.signedByName ? t('paymentsView.list.statusLabel.waitsForSecondApproval') : '' },
      { text: authorLine(payment, userName, t) },
      { text: withDeadline(t('paymentsView.dueDate')), isOverdue: isPast },
    ]);

  const isBill = clazz === PaymentClass.EBILL;
  // Other payments get a deadline only in the automated group and with a status. A revoked one
  // shows just its description or, without one, its reference number.
  if (!isBill && clazz !== PaymentClass.STANDING_ORDER && !(group === Status.AUTOMATED && status))
    return toLines([subject]);
  return toLines([
    { text: name },
    {
      text: withDeadline(t(deadlineLabelKey(payment, relativeDay !== undefined))),
      isOverdue: isPast && isBill && !payment.isAutomatic,
    },
  ]);
};
