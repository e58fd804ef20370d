/*
 * Gathers what still keeps the entered payment from being submitted. The order is validated
 * against the user's accounts, then the outcome is merged with the bank's field errors and the
 * check of the recipient's name. `useMissing` turns the merged record into the result that the
 * form gets.
 */
import { checkForSpecialChars, validateOrder } from '@/banking/payments/orderValidation';
import type { PaymentOrder } from '@/core/store/paymentOrder';
import { useAccountsSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { type Missing, useMissing } from '@/ui/form/useMissing';
import type { PaymentEntries } from './usePaymentEntries';

export type PaymentField = keyof ReturnType<typeof validateOrder> | 'beneficiaryReference';
export type MissingInPayment = Missing<PaymentField>;

export const useNameError = ({ beneficiaryName }: PaymentOrder) => {
  const { t } = useTranslation();
  return checkForSpecialChars(beneficiaryName)
    ? t('recurringPaymentAgreementDetails.specialCharacterError')
    : undefined;
};

interface Options {
  /** The recipient's fields are shown. */
  isTyped: boolean;
  /** The payment's number is on its way. */
  isNumberLoading: boolean;
}

export const useMissingInPayment = (
  { order, errors }: PaymentEntries,
  { isTyped, isNumberLoading }: Options,
): MissingInPayment => {
  const nameError = useNameError(order);
  const unpayable = validateOrder(order, useAccountsSelector());
  // The keys after the spread override those of `validateOrder`, so their order matters. A missing
  // number doesn't count while it loads: true && !true gives false. The name's characters count
  // only when `isTyped`.
  return useMissing({
    ...unpayable,
    documentNumber: unpayable.documentNumber && !isNumberLoading,
    beneficiaryName: unpayable.beneficiaryName || (isTyped && nameError),
    beneficiaryAccount: unpayable.beneficiaryAccount || errors.beneficiaryAccount,
    beneficiaryReference: errors.beneficiaryReference,
  });
};
