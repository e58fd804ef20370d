import { listAutomated, type PaymentLists, Status, sortPayments } from '@/banking/payments/paymentLists';

const BY_DUE_DATE = '0';

/** The groups of the payments tab, most urgent first. */
export const toPaymentGroups = (lists: PaymentLists) =>
  [
    {
      title: 'paymentsView.needsAttention',
      status: Status.OPERATION_REVOKED,
      automationId: 'operation-revoked',
      payments: lists.failedPayments,
    },
    {
      title: 'paymentsView.ePaymentsTitle',
      status: Status.EBILL,
      automationId: 'einvoice-payment',
      payments: lists.eBills,
    },
    {
      title: 'paymentsView.userHasToApproveListTitle',
      status: Status.WAITING_FOR_CONFIRMATION,
      automationId: 'awaits-your-confirmation',
      payments: sortPayments(
        [...lists.paymentsWaitingForUserApproval, ...lists.jointPaymentsWaitingForUserApproval],
        BY_DUE_DATE,
      ),
    },
    {
      title: 'paymentsView.userHasApprovedListTitle',
      status: Status.AUTHORED,
      automationId: 'awaits-another-confirmation',
      payments: sortPayments(
        [...lists.paymentsWaitingForOthers, ...lists.jointPaymentsWaitingForOthers],
        BY_DUE_DATE,
      ),
    },
    {
      title: 'paymentsView.recurringTitle',
      status: Status.AUTOMATED,
      payments: listAutomated(lists),
    },
  ] as const;
