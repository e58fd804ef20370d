// The application that asks an employer to pay a customer's income to the bank.
import type { CalendarDay } from '@/core/dates';
import { systemCurrency } from '@/core/money/basics';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { BankAccount } from '@/core/store/profileRecords';

export type Contacts = { email: string; phone: string };

export type Application = Contacts & {
  name: string;
  iban: string;
  date: CalendarDay;
  /** The employer's e-mail address. */
  receiver: string;
};

export const track = (action: string) => registerMatomoEvent('Redirection of income', action);

export const getInitialIban = (accounts: readonly BankAccount[]) => {
  const account =
    accounts.find(({ isDefault }) => isDefault) ??
    accounts.find(({ currency }) => currency === systemCurrency);
  return account?.accountNumber ?? '';
};

/** The container is empty until the application has been signed. */
export const toWageReferralStatement = (application: Application, containerId = '') => ({
  customerName: application.name,
  customerAccountNumber: application.iban,
  containerId,
  toEmail: application.receiver,
  customerEmail: application.email,
  customerMobile: application.phone,
  startDate: application.date,
});
