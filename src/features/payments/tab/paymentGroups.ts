/*
 * Turns the loaded payment lists into the groups that the payments tab shows. Each group carries
 * `isIncomplete`, which tells a group that is really empty from one whose source couldn't be read.
 * Groups with the same source share that answer, so one missing list can mark two groups.
 */
import { listAutomated, type PaymentLists, Status } from '@/banking/payments/paymentLists';
import { sortPayments } from '@/features/payments/sorting';

/**
 * A `SortId`: the comparator for due dates.
 */
const BY_DUE_DATE = '0';

/** The groups of the payments tab, most urgent first. */
export const toPaymentGroups = (lists: PaymentLists) => {
  // Both confirmation groups join single and joint payments, so one missing list marks both. With
  // only 'joints' missing, the singles are still listed.
  const lacksUnconfirmed = lists.missing.includes('singles') || lists.missing.includes('joints');
  const lacksAwaiting = lists.missing.includes('awaiting');
  // Failed payments count as incomplete also when the list was read but one of them `lacksTerms`.
  return [
    {
      title: 'paymentsView.needsAttention',
      status: Status.OPERATION_REVOKED,
      automationId: 'operation-revoked',
      payments: lists.failedPayments,
      isIncomplete: lists.missing.includes('failed') || lists.failedPayments.some((one) => one.lacksTerms),
    },
    {
      title: 'paymentsView.ePaymentsTitle',
      status: Status.EBILL,
      automationId: 'einvoice-payment',
      payments: lists.eBills,
      isIncomplete: lacksAwaiting,
    },
    {
      title: 'paymentsView.userHasToApproveListTitle',
      status: Status.WAITING_FOR_CONFIRMATION,
      automationId: 'awaits-your-confirmation',
      payments: sortPayments(
        [...lists.paymentsWaitingForUserApproval, ...lists.jointPaymentsWaitingForUserApproval],
        BY_DUE_DATE,
      ),
      isIncomplete: lacksUnconfirmed,
    },
    {
      title: 'paymentsView.userHasApprovedListTitle',
      status: Status.AUTHORED,
      automationId: 'awaits-another-confirmation',
      payments: sortPayments(
        [...lists.paymentsWaitingForOthers, ...lists.jointPaymentsWaitingForOthers],
        BY_DUE_DATE,
      ),
      isIncomplete: lacksUnconfirmed,
    },
    {
      title: 'paymentsView.recurringTitle',
      status: Status.AUTOMATED,
      payments: listAutomated(lists),
      isIncomplete: lacksAwaiting,
    },
  ] as const;
};
