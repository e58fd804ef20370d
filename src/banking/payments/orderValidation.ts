// Validates the fields of a payment order.
import { fundsOf, getAccount, getAccountIndex } from '@/banking/accounts/accountSelection';
import { notEnoughFunds } from '@/banking/accounts/notEnoughFunds';
import { nowInModelFormat } from '@/core/dates';
import { compareAmounts, isDecimal, parseAmount } from '@/core/money/decimal';
import { withoutBlanks } from '@/core/oneLine';
import type { PaymentOrder } from '@/core/store/paymentOrder';
import { updateBalance } from '@/core/store/profile';
import type { AccountReference, BankAccount } from '@/core/store/profileRecords';
import { isIban } from '@/core/validation/iban';
import { t } from '@/i18n/i18n';
import type { Translate } from '@/i18n/keys';

export const MAX_DESCRIPTION_LENGTH_FOR_EXTERNAL_BANK = 140;
export const MAX_DESCRIPTION_LENGTH_FOR_RUVO = 210;

type Funds = AccountReference & Pick<BankAccount, 'usable' | 'balance'>;

/** The picked id is the order's `isRTGS`. */
export const instantPaymentOptions = (translate: Translate) =>
  (['INSTANT', 'REGULAR'] as const).map((speed) => ({
    id: speed === 'INSTANT',
    title: translate(`paymentForm.instantPayment.${speed}.optionTitle`),
    details: translate(`paymentForm.instantPayment.${speed}.optionDetails`),
  }));

/** Removes what a copied number brings along: spaces, full stops, invisible marks, and "IBAN" before it. */
export const normalizeAccountNumber = (text: string) =>
  text
    .toUpperCase()
    .replace(/[\s.,\p{Cf}]/gu, '')
    .replace(/^IBAN:?(?=[A-Z])/, '');

/** Room for a copied number with its spaces and invisible marks, which go once it is read. */
export const COPIED_NUMBER_LENGTH = 64;

const LONGEST_REFERENCE = { domestic: 20, international: 25 } as const;

/** Removes the spaces between its groups, and the invisible marks that a copied number brings along. */
export const normalizeReference = (text: string) => {
  const number = withoutBlanks(text);
  return /^rf\d/i.test(number)
    ? number.toUpperCase().slice(0, LONGEST_REFERENCE.international)
    : number.slice(0, LONGEST_REFERENCE.domestic);
};

/** Whether a text is an account number and not a name. An Estonian number counts even with a typing error. */
export const isAccountNumberLike = (text: string) => isIban(normalizeAccountNumber(text));

export const isDefinitelyNotIBAN = (text: string) => text === '' || /^\d/.test(text);

export const checkForSpecialChars = (text: string) => /[^\s!-~üÜöÖäÄõÕŽžšŠÉéÈè’´]/.test(text);

export const descriptionFieldLength = (isInHouse: boolean) =>
  isInHouse ? MAX_DESCRIPTION_LENGTH_FOR_RUVO : MAX_DESCRIPTION_LENGTH_FOR_EXTERNAL_BANK;

export const cutDescriptionForExternalBankIfNeeded = (isInHouse: boolean, order: PaymentOrder) =>
  isInHouse
    ? order
    : { ...order, description: order.description.slice(0, MAX_DESCRIPTION_LENGTH_FOR_EXTERNAL_BANK) };

/** Takes an amount as it is sent, with a decimal point ("1234.5"), and not as it is typed. */
export const isValidAmount = (value: string) =>
  isDecimal(value) && parseAmount(value) !== undefined && compareAmounts(value, 0) > 0;

const covers = (funds: string, amount: string) =>
  isDecimal(funds) && isDecimal(amount) && compareAmounts(funds, amount) >= 0;

/** False only if the payer certainly lacks the money. For a later day or another currency, the bank decides. */
export const isAmountCorrectForSameDayPayment = (
  { dueDate, amount, remitterAccount }: PaymentOrder,
  accounts: readonly Funds[],
) => {
  const payer = getAccount(accounts, remitterAccount, undefined);
  const funds = payer && fundsOf(payer).value;
  return (
    dueDate !== nowInModelFormat() ||
    amount.currency !== remitterAccount.currency ||
    !funds ||
    covers(funds, amount.value)
  );
};

/** Why an order can't be paid yet, by field. */
export const validateOrder = (order: PaymentOrder, accounts: readonly Funds[]) => {
  const hasAmount = isValidAmount(order.amount.value);
  const lacksFunds = !isAmountCorrectForSameDayPayment(order, accounts);
  return {
    remitterAccount: getAccountIndex(accounts, order.remitterAccount) < 0 && t('paymentForm.payerMissing'),
    beneficiaryName: !order.beneficiaryName,
    beneficiaryAccount: !order.beneficiaryAccount.accountNumber,
    amount: hasAmount
      ? lacksFunds && notEnoughFunds(() => updateBalance(order.remitterAccount))
      : t('formFieldValidation.required'),
    description:
      !(order.beneficiaryReference || order.description) && t('formFieldValidation.descriptionOrReference'),
    documentNumber: !order.documentNumber,
  };
};

/** If the payer's account isn't in the amount's currency: the first other that is, and has the money. */
export const findMatchingCurrencyAccount = <Account extends Funds>(
  { amount, remitterAccount, beneficiaryAccount }: PaymentOrder,
  accounts: readonly Account[],
) =>
  amount.currency === remitterAccount.currency
    ? undefined
    : accounts.find(
        (account) =>
          account.currency === amount.currency &&
          account.accountNumber !== beneficiaryAccount.accountNumber &&
          covers(fundsOf(account).value, amount.value),
      );
