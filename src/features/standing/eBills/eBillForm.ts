// The form of an e-bill agreement. It is the agreement itself, with the limit as typed and, between choosing
// automatic payment and choosing its day, an empty day type.
import { addDays, addMonths, type CalendarDay, endOfMonth, startOfMonth } from '@/core/dates';
import { isPositive, isPositiveAmount } from '@/core/money/amount';
import { toSentAmount } from '@/core/money/typedAmount';
import { stringContainsSpecialCharacters } from '@/core/validation/validation';
import { changedFields, deepEqual } from '@/core/values';
import { type EBillAgreement, EbillPaymentDayType, hasSelectedDay, isManual } from './eBillAgreements';

export type EBillEdit = {
  /** The form as it was opened. */
  original: EBillAgreement;
  form: EBillAgreement;
  /** The agreement exists at the bank. */
  isAgreement: boolean;
};

export const LONGEST_NAME = 25;
const LONGEST_SERVICE_ID = 20;

const withLimit = (agreement: EBillAgreement, value: string): EBillAgreement => ({
  ...agreement,
  agreementLimit: { ...agreement.agreementLimit, value },
});

/** The bank writes "no limit" as 0.00. */
export const toForm = (agreement: EBillAgreement) =>
  withLimit(agreement, isPositive(agreement.agreementLimit) ? agreement.agreementLimit.value : '');

/** The agreement that the form describes. */
export const toAgreement = (form: EBillAgreement): EBillAgreement => ({
  ...withLimit(form, toSentAmount(form.agreementLimit.value)),
  agreementName: form.agreementName.trim(),
  serviceId: form.serviceId.trim(),
});

export const longestServiceId = ({ sellerContract }: EBillAgreement) =>
  sellerContract.maxLength || LONGEST_SERVICE_ID;

/** What the user has changed, without what was entered for a choice that they have taken back. */
export const changesIn = ({ original, form }: EBillEdit) => {
  const { paymentDay, agreementLimit } = original;
  return changedFields(
    toAgreement(original),
    toAgreement({
      ...form,
      ...(!hasSelectedDay(form) && { paymentDay }),
      ...(isManual(form) && { agreementLimit }),
    }),
  );
};

export const needsSigning = (edit: EBillEdit) => {
  const { agreementName: _, ...terms } = changesIn(edit);
  return !isManual(edit.form) && Object.keys(terms).length > 0;
};

export const isEdited = (edit: EBillEdit) => Object.keys(changesIn(edit)).length > 0;

export type Intent = 'order' | 'conclude' | 'toAutomatic' | 'toManual' | 'change';

/** What the primary button would do. */
export const getIntent = ({ original, form, isAgreement }: EBillEdit): Intent => {
  if (!isAgreement) return isManual(form) ? 'order' : 'conclude';
  if (isManual(original) === isManual(form)) return 'change';
  return isManual(form) ? 'toManual' : 'toAutomatic';
};

/** By field, in the form's order, whether something is missing there. */
export const missingIn = ({ form, isAgreement }: EBillEdit) => {
  const { length } = toAgreement(form).serviceId;
  const limit = form.agreementLimit.value;
  return {
    remitterAccount: form.remitterAccount.accountNumber === '',
    agreementName: stringContainsSpecialCharacters(form.agreementName),
    // It can only be entered in a new agreement. An older one may not follow the seller's rules of today.
    serviceId: !isAgreement && (length < form.sellerContract.minLength || length > longestServiceId(form)),
    paymentDayType: form.paymentDayType === '',
    paymentDay: hasSelectedDay(form) && form.paymentDay === 0,
    // The bank would read 0 as "no limit", which is what an empty field says.
    agreementLimit: !isManual(form) && limit.trim() !== '' && !isPositiveAmount(toSentAmount(limit)),
  };
};

/** Whether there is anything to send. */
export const hasChanges = (edit: EBillEdit) => !edit.isAgreement || isEdited(edit);

const termsOf = (agreement: EBillAgreement) => [
  agreement.remitterAccount.accountNumber,
  agreement.paymentDayType,
  !isManual(agreement) && [
    hasSelectedDay(agreement) && agreement.paymentDay,
    toAgreement(toForm(agreement)).agreementLimit.value,
  ],
];

/** Whether the bank's agreement on the same e-bill is what was shown. The name is no term. */
export const hasSameTerms = (shown: EBillAgreement, current: EBillAgreement) =>
  deepEqual(termsOf(shown), termsOf(current));

export const getSuccessKey = (edit: EBillEdit) => {
  const keys = {
    order: 'manualOrderSuccess',
    conclude: 'signSuccess',
    toAutomatic: 'signSuccess',
    toManual: 'ebillDeleted',
    change: needsSigning(edit) ? 'contractChanged' : 'billChanged',
  } as const;
  return `ebillContract.${keys[getIntent(edit)]}` as const;
};

export const getAvailablePaymentDayTypes = ({ firstDay, lastDay }: EBillAgreement) => [
  EbillPaymentDayType.EBA_PAYMENTDAY_RECEIPT,
  ...(firstDay || lastDay ? [EbillPaymentDayType.EBA_PAYMENTDAY_SELECTED] : []),
  EbillPaymentDayType.EBA_PAYMENTDAY_DUEDATE,
];

export const dayOfMonth = (day: CalendarDay) => Number(day.slice(-2));

type Days = Pick<EBillAgreement, 'firstDay' | 'lastDay' | 'paymentDay'>;

const LONGEST_MONTH = 31;

/** The calendar for the payment day. If this month lacks one, it shows the next: no two short months follow each other. */
export const getDayChoice = ({ firstDay, lastDay, paymentDay }: Days, today: CalendarDay) => {
  const marked = paymentDay || firstDay || dayOfMonth(today);
  const last = lastDay || LONGEST_MONTH;
  const isLongEnough = dayOfMonth(endOfMonth(today)) >= Math.max(marked, last);
  const month = startOfMonth(isLongEnough ? today : addMonths(today, 1));
  const dayAt = (place: number) => addDays(month, place - 1);
  return { firstDay: dayAt(firstDay || 1), lastDay: dayAt(last), selected: dayAt(marked) };
};
