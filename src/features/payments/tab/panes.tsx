/*
 * Sets which panes the payments tab has and in what order. Other code chooses a pane by its index,
 * so the numbers in `PaymentsTabPane` have to follow the order of `panes`. No type checks this: an
 * entry moved without its number opens the wrong pane.
 */
import { SavedPaymentsPane } from '@/features/payments/saved/SavedPaymentsPane';
import { EBillsAndRecurringPaymentsPane } from '@/features/standing/eBills/EBillsAndRecurringPaymentsPane';
import { RecurringPaymentsPane } from '@/features/standing/orders/RecurringPaymentsPane';
import { PaymentsOverviewPane } from './PaymentsOverviewPane';

/** Indexes into `panes`. */
export const PaymentsTabPane = {
  PAYMENTS_OVERVIEW: 0,
  SAVED_PAYMENTS: 1,
  E_BILLS: 2,
  RECURRING_PAYMENTS: 3,
} as const;

/**
 * `title` is also the key of the chip and the carousel item, so it must be unique.
 */
export const panes = [
  {
    title: 'paymentsView.title',
    automationId: 'payments-tab',
    eventName: 'Payments',
    Pane: PaymentsOverviewPane,
  },
  {
    title: 'paymentsView.saved',
    automationId: 'saved-payments-tab',
    eventName: 'Saved payments',
    Pane: SavedPaymentsPane,
  },
  {
    title: 'paymentsView.epayments',
    automationId: 'einvoices-tab',
    eventName: 'E-bills',
    Pane: EBillsAndRecurringPaymentsPane,
  },
  {
    title: 'paymentsView.recurringPayments',
    automationId: 'standing-orders-tab',
    eventName: 'Recurring payments',
    Pane: RecurringPaymentsPane,
  },
] as const;
