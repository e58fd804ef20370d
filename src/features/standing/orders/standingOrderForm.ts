// The form of a standing order: its first values, its checks, and what it sends.
import type { AccountReference } from '@/banking/accounts/accountSelection';
import {
  emptyRegularPaymentAgreement,
  type RegularPaymentAgreement,
  RLPPaymentFrequency,
  RlpPaymentType,
} from '@/banking/standing/regularPayments';
import { addDays, nowInModelFormat, toCalendarDay } from '@/core/dates';
import { isPositive, isPositiveAmount } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import { isDecimal } from '@/core/money/decimal';
import { toSentAmount } from '@/core/money/typedAmount';
import { changedFields } from '@/core/values';
import type { NewStandingOrderParams } from '@/features/standing/routes';
import type { InitiateRegularPaymentAgreement } from './standingOrders.generated';

/** The bank knows two types, and tells the last two apart by the amount. Each is also the key of its text. */
export type AmountType = 'fixedAmount' | 'allBalance' | 'sumOverBalance';

/** `amount.value` is the text of its field. */
export type StandingOrderForm = RegularPaymentAgreement & { amountType: AmountType };

export const getAmountType = ({ paymentType, amount }: RegularPaymentAgreement): AmountType => {
  if (paymentType !== RlpPaymentType.RLP_TYPE_ABOVE_AMOUNT) return 'fixedAmount';
  // An amount that the bank leaves out isn't 0: a change would then send the whole balance.
  return isDecimal(amount.value) && !isPositive(amount) ? 'allBalance' : 'sumOverBalance';
};

export const tomorrow = () => addDays(nowInModelFormat(), 1);

export const newAgreement = (
  prefill: NewStandingOrderParams,
  remitter: { name: string; account: AccountReference | undefined },
): RegularPaymentAgreement => ({
  ...emptyRegularPaymentAgreement,
  remitterName: remitter.name,
  remitterAccount: remitter.account ?? emptyRegularPaymentAgreement.remitterAccount,
  paymentFrequency: RLPPaymentFrequency.MonthFrequency,
  paymentType: RlpPaymentType.RLP_TYPE_FIXED_AMOUNT,
  startDate: toCalendarDay(prefill.startDate) ?? tomorrow(),
  amount: { value: prefill.amount ?? '', currency: systemCurrency },
  beneficiaryName: prefill.beneficiaryName ?? '',
  beneficiaryAccount: {
    accountNumber: prefill.beneficiaryAccount?.accountNumber ?? '',
    currency: systemCurrency,
  },
  externalReference: prefill.externalReference ?? '',
  description: prefill.description ?? '',
});

export const toForm = (agreement: RegularPaymentAgreement): StandingOrderForm => ({
  ...agreement,
  amountType: getAmountType(agreement),
});

/** The agreement that the form describes. */
export const toAgreement = ({ amountType, ...form }: StandingOrderForm): RegularPaymentAgreement => ({
  ...form,
  paymentType:
    amountType === 'fixedAmount'
      ? RlpPaymentType.RLP_TYPE_FIXED_AMOUNT
      : RlpPaymentType.RLP_TYPE_ABOVE_AMOUNT,
  amount: { ...form.amount, value: amountType === 'allBalance' ? '0' : toSentAmount(form.amount.value) },
  beneficiaryName: form.beneficiaryName.trim(),
  description: form.description.trim(),
  externalReference: form.externalReference.trim(),
  regularPaymentName: form.regularPaymentName.trim(),
});

export const createInitiateRegularPaymentAgreement = (
  agreement: RegularPaymentAgreement,
): Required<InitiateRegularPaymentAgreement> => ({
  immutableHash: agreement.immutableHash,
  agreementId: agreement.agreementId,
  agreementNumber: agreement.agreementNumber,
  remitterName: agreement.remitterName,
  remitterAccount: agreement.remitterAccount.accountNumber,
  paymentFrequency: agreement.paymentFrequency,
  paymentType: agreement.paymentType,
  minimumAmount: agreement.minimumAmount,
  startDate: agreement.startDate,
  endDate: agreement.endDate,
  amount: agreement.amount,
  beneficiaryName: agreement.beneficiaryName,
  beneficiaryAccount: agreement.beneficiaryAccount.accountNumber.toUpperCase(),
  externalReference: agreement.externalReference,
  description: agreement.description,
  signatureContainerId: agreement.signatureContainerId,
  regularPaymentName: agreement.regularPaymentName,
});

/** By field, in the form's order, whether something is missing there. */
export const missingIn = (form: StandingOrderForm) => {
  const { amount, ...agreement } = toAgreement(form);
  return {
    beneficiaryName: agreement.beneficiaryName === '',
    beneficiaryAccount: agreement.beneficiaryAccount.accountNumber === '',
    remitterAccount: agreement.remitterAccount.accountNumber === '',
    // An empty sum must not pass as 0, which would pay out the whole balance.
    amount: form.amountType === 'fixedAmount' ? !isPositiveAmount(amount.value) : amount.value === '',
    /** A reference number is enough, too. */
    description: agreement.description === '' && agreement.externalReference === '',
  };
};

/** What the user has changed. */
export const changesIn = (form: StandingOrderForm, agreement: RegularPaymentAgreement) =>
  changedFields(toAgreement(toForm(agreement)), toAgreement(form));

/** Anything but the short name must be signed. */
export const changesTerms = ({ regularPaymentName: _, ...terms }: Partial<RegularPaymentAgreement>) =>
  Object.keys(terms).length > 0;
