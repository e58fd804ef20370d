// What the payment form decides from an order and the bank's check of its account.
import { allowsPayments, getAccount } from '@/banking/accounts/accountSelection';
import { isDefinitelyNotIBAN, isValidAmount } from '@/banking/payments/orderValidation';
import { systemCurrency } from '@/core/money/basics';
import { compareAmounts } from '@/core/money/decimal';
import { toSentAmount } from '@/core/money/typedAmount';
import type { PaymentOrder } from '@/core/store/paymentOrder';
import type { AccountReference, BankAccount } from '@/core/store/profileRecords';
import { deepEqual } from '@/core/values';

export const fieldLengths = { name: 70, account: 32, documentNumber: 35 } as const;

export const LATEST_PAYMENT_DAY = 180;

const LARGEST_INSTANT_AMOUNT = 100_000;

/** The recipient's bank. Every flag is false for an account that the bank doesn't know. */
export type BeneficiaryBank = {
  isInHouse?: boolean;
  isLocal?: boolean;
  isSepaParticipant?: boolean;
  isInstantPaymentParticipant?: boolean;
};

/** An Estonian reference: its last digit checks the others by the weights 7, 3, 1. Or an ISO 11649 one. */
export const isDomesticReference = (reference: string) => {
  if (reference === '' || /^RF\d{2}[A-Z\d]{1,21}$/.test(reference)) return true;
  if (!/^\d{2,20}$/.test(reference)) return false;
  const weights = [1, 7, 3];
  const sum = [...reference]
    .reverse()
    .reduce((total, digit, place) => total + Number(digit) * (weights[place % weights.length] ?? 0), 0);
  return sum % 10 === 0;
};

export const hasNonIbanAccount = ({ beneficiaryAccount: { accountNumber } }: PaymentOrder) =>
  accountNumber !== '' && isDefinitelyNotIBAN(accountNumber);

/** Without this right one can only enter a payment for others to confirm, and none abroad. */
export const mayPayFrom = (accounts: readonly BankAccount[], { remitterAccount }: PaymentOrder) => {
  const payer = getAccount(accounts, remitterAccount, undefined);
  return !payer || allowsPayments(payer.rights);
};

export const isPaidInEstonia = ({ beneficiaryAccount }: PaymentOrder) =>
  /^EE/i.test(beneficiaryAccount.accountNumber);

/** Whether the payment has to be made in the internet bank. `bank` is undefined until the account is checked. */
export const needsInternetBank = (order: PaymentOrder, bank: BeneficiaryBank | undefined) => {
  if (hasNonIbanAccount(order)) return true;
  if (!bank || bank.isInHouse || isPaidInEstonia(order)) return false;
  return !bank.isSepaParticipant || order.amount.currency.toUpperCase() !== systemCurrency;
};

/** The urgent payment is for what can't go to a local bank as an instant payment. */
export const fastPaymentOptionIsAvailable = ({ amount }: PaymentOrder, bank: BeneficiaryBank | undefined) => {
  if (!bank?.isLocal) return false;
  if (!bank.isInstantPaymentParticipant) return true;
  return (
    !bank.isInHouse &&
    amount.currency === systemCurrency &&
    isValidAmount(amount.value) &&
    compareAmounts(amount.value, LARGEST_INSTANT_AMOUNT) > 0
  );
};

/** An amount that hasn't been typed yet is in the payer's currency. */
export const withPayer = (order: PaymentOrder, payer: AccountReference): PaymentOrder => {
  const { amount, remitterAccount } = order;
  const follows = amount.value === '' && amount.currency === remitterAccount.currency;
  return {
    ...order,
    remitterAccount: payer,
    amount: follows ? { ...amount, currency: payer.currency } : amount,
  };
};

const editedValues = (order: PaymentOrder) => [
  order.remitterAccount.accountNumber,
  order.remitterAccount.currency,
  order.beneficiaryName,
  order.beneficiaryAccount.accountNumber,
  toSentAmount(order.amount.value),
  order.amount.currency,
  order.description,
  order.beneficiaryReference,
  order.dueDate,
  order.name ?? '',
  order.isRTGS,
];

export const hasUnsavedChanges = (order: PaymentOrder, initial: PaymentOrder) =>
  !deepEqual(editedValues(order), editedValues(initial));
