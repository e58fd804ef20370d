// Transfers between a credit card's credit line and a current account.
import { type AccountReference, fundsOf } from '@/banking/accounts/accountSelection';
import { creditUsageOf } from '@/banking/cards/tiles/creditUsage';
import { createEmptyOrder } from '@/banking/payments/orderModel';
import { systemCurrency } from '@/core/money/basics';
import { compareAmounts, isDecimal, parseAmount, roundAmount } from '@/core/money/decimal';
import type { CreditCard } from '@/core/store/cardRecords';
import type { PaymentOrder } from '@/core/store/paymentOrder';
import type { BankAccount, Profile } from '@/core/store/profileRecords';

export const inSystemCurrency = (accountNumber: string) => ({ accountNumber, currency: systemCurrency });

interface Transfer {
  from: AccountReference;
  /** An account number. */
  to: string;
  beneficiaryName: string;
  amount: string;
  description: string;
}

export const createTransferOrder = ({
  from,
  to,
  beneficiaryName,
  amount,
  description,
}: Transfer): PaymentOrder => ({
  ...createEmptyOrder(from, '', inSystemCurrency(to)),
  beneficiaryName,
  description,
  amount: { value: amount, currency: from.currency },
});

/**
 * `amount` is what may be sent; it is missing unless the text is a positive amount that the funds cover. Where the bank
 * doesn't tell them, it decides.
 */
export const checkAmount = (typed: string, funds: string | undefined) => {
  const amount = parseAmount(typed);
  if (amount === undefined || compareAmounts(amount, 0) <= 0 || funds === undefined)
    return { lacksFunds: false };
  return isDecimal(funds) && compareAmounts(amount, funds) > 0
    ? { lacksFunds: true }
    : { lacksFunds: false, amount: roundAmount(amount) };
};

/** The used credit, if there is any and the account covers it. */
export const assignInitialPaymentValue = (
  card: CreditCard,
  account: Pick<BankAccount, 'usable' | 'balance'> | undefined,
) => {
  const { amount } = checkAmount(creditUsageOf(card).used, (account && fundsOf(account).value) || undefined);
  return amount ?? '';
};

/** An additional card's money goes to the account of the credit's owner. */
export const beneficiaryNameOf = (
  { isAdditionalCard, loanOwnerName }: Pick<CreditCard, 'isAdditionalCard' | 'loanOwnerName'>,
  { customerName, customerNameOnCard }: Pick<Profile, 'customerName' | 'customerNameOnCard'>,
) => (isAdditionalCard && loanOwnerName !== customerNameOnCard ? loanOwnerName : customerName);
