import { checkForSpecialChars, validateOrder } from '@/banking/payments/orderValidation';
import { useAccountsSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { type Missing, useMissing } from '@/ui/form/useMissing';
import type { PaymentDraft } from './usePaymentDraft';

export type MissingInPayment = Missing<keyof ReturnType<typeof validateOrder> | 'beneficiaryReference'>;

interface Options {
  /** The recipient's fields are shown. */
  isEditable: boolean;
  /** A saved payment needs an amount alone. */
  isTemplate: boolean;
  /** The payment's number is on its way. */
  isNumberLoading: boolean;
}

export const useMissingInPayment = (
  { order, errors }: PaymentDraft,
  { isEditable, isTemplate, isNumberLoading }: Options,
) => {
  const { t } = useTranslation();
  const accounts = useAccountsSelector();
  const nameError =
    isEditable && checkForSpecialChars(order.beneficiaryName)
      ? t('recurringPaymentAgreementDetails.specialCharacterError')
      : undefined;
  const unpayable = validateOrder(order, accounts);
  const missing: MissingInPayment = useMissing(
    isTemplate
      ? { amount: !order.amount.value && t('formFieldValidation.required') }
      : {
          ...unpayable,
          documentNumber: unpayable.documentNumber && !isNumberLoading,
          beneficiaryName: unpayable.beneficiaryName || nameError,
          beneficiaryAccount: unpayable.beneficiaryAccount || errors.beneficiaryAccount,
          beneficiaryReference: errors.beneficiaryReference,
        },
  );
  return { missing, nameError };
};
