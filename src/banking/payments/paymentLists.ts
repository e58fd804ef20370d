// Pending payments, split into the groups that the lists show. docs/payments.md has the states of a payment.
import { Status as OperationStatus, PaymentClass } from '@/banking/statements/transactionVocabulary';
import { type Errors, errorsIn, isUnreadable } from '@/banking/unreadable';
import { compareDays } from '@/core/dates';
import type { BankReader } from '@/core/graphql/bank';
import { UNREADABLE } from '@/core/graphql/normalize';
import { toOneLine } from '@/core/oneLine';
import type { InitiatedOrder, PaymentOrder, PaymentState } from '@/core/store/paymentOrder';
import { filterNullValues } from '@/core/values';
import { t } from '@/i18n/i18n';
import { GetUnconfirmedPaymentsDocument, type GetUnconfirmedPaymentsQuery } from './paymentLists.generated';
import { PaymentActions } from './paymentRecords';

/** The groups of the lists, as rows and routes name them. The bank's own states are in `OperationStatus`. */
export const Status = {
  /** Waits for another person's confirmation. */
  AUTHORED: 0,
  CONFIRMED: 1,
  WAITING_FOR_CONFIRMATION: 2,
  AUTOMATED: 3,
  OPERATION_REVOKED: 4,
  EBILL: 5,
} as const;
export type Status = (typeof Status)[keyof typeof Status];

type ListFields = {
  isAutomatic?: boolean;
  createdDate?: string;
  /** Of an e-invoice's provider. */
  tppId?: string;
  sellerContract?: { serviceIdTranslation: string | null };
};

/** A listed order. It can be passed to `setPaymentOrder` or `setPaymentTemplate` unchanged. */
export type ListedPayment = PaymentOrder & ListFields & { id: string };

type Nullable<Source> = { [Name in keyof Source]?: Source[Name] | null };

export const toPaymentState = (state?: Nullable<PaymentState> | null): PaymentState => ({
  initiatedBy: '',
  initiatedByName: '',
  signedBy: '',
  signedByName: '',
  PIN2Required: true,
  bioSignatureAllowed: false,
  ...filterNullValues(state ?? {}),
});

const noAccount = { accountNumber: '', currency: '' };

/** Each list has other fields of its payments, so any may be missing. */
type SentPayment = Nullable<Omit<ListedPayment, 'id' | 'state'>> & {
  id: string;
  state?: Nullable<PaymentState> | null;
};

/** Only a failed payment, and a confirmed one that waits for its day, has a `status`. */
export const toListedPayment = (payment: SentPayment): ListedPayment => ({
  beneficiaryName: '',
  beneficiaryReference: '',
  description: '',
  dueDate: '',
  remitterAccount: noAccount,
  beneficiaryAccount: noAccount,
  ...filterNullValues(payment),
  id: payment.id,
  amount: payment.amount ?? { value: '', currency: '' },
  state: toPaymentState(payment.state),
});

export const offers = (
  { availableActions }: Pick<PaymentOrder, 'availableActions'>,
  action: PaymentActions,
) => availableActions?.includes(action) ?? false;

export const mayCancel = (payment: Pick<PaymentOrder, 'availableActions' | 'status'>) =>
  offers(payment, PaymentActions.CANCEL) && payment.status !== OperationStatus.OPERATION_BLOCKED;

/** All coming payments of a standing order have its id: only the day tells them apart. */
export const listKeyOf = ({ id, clazz, valueDate }: InitiatedOrder) =>
  clazz === PaymentClass.STANDING_ORDER && valueDate ? `${id} ${valueDate}` : id;

const splitByApproval = (payments: ListedPayment[], userName: string) => {
  const mayApprove = (payment: ListedPayment) => offers(payment, PaymentActions.APPROVE);
  const others = payments.filter((payment) => !mayApprove(payment));
  return {
    waiting: payments.filter(mayApprove),
    /** A part of the others. */
    approved: others.filter(({ state }) => state?.signedByName && state.signedByName === userName),
    others,
  };
};

/** By the day on which they are made or, if that isn't known, due. */
const byDay = (a: PaymentOrder, b: PaymentOrder) =>
  compareDays(a.valueDate ?? a.dueDate, b.valueDate ?? b.dueDate);

/** Confirming a payment, or paying it again, sends these back: one that the bank couldn't read would be emptied. */
const sentFields: readonly (keyof SentPayment)[] = [
  ...(['type', 'clazz', 'dueDate', 'valueDate', 'remitterAccount', 'amount', 'description'] as const),
  ...(['beneficiaryName', 'beneficiaryAccount', 'beneficiaryReference', 'status'] as const),
];

export const LIST_NAMES = ['singles', 'joints', 'awaiting', 'failed'] as const;
export type ListName = (typeof LIST_NAMES)[number];

/** Where each list stands in the bank's answer. */
const places: Record<ListName, string[]> = {
  singles: ['getUnconfirmedPayments', 'unconfirmedPayments'],
  joints: ['getUnconfirmedPayments', 'jointPayments'],
  awaiting: ['getAwaitingOperationsV2', 'payments'],
  failed: ['getFailedOperations'],
};

/**
 * The lists as the bank holds them. One that it couldn't read is undefined. A payment that it couldn't read
 * whole is marked `lacksTerms`: it is shown, but neither signed nor sent again.
 *
 * A payment that isn't listed is gone only if its list is complete: `hasAllUnconfirmed` and `hasAllAwaiting`
 * say so of theirs, and `isWhole` of all.
 */
export const toLists = (data: GetUnconfirmedPaymentsQuery, errors?: Errors) => {
  const { getUnconfirmedPayments: unconfirmed, getAwaitingOperationsV2: awaiting } = data;
  const read = (name: ListName, payments: SentPayment[] | null | undefined) => {
    const own = errorsIn(errors, ...places[name]);
    // Where there is nothing to list, the bank may also leave out the record that would hold the list.
    if (!payments) return payments === null || own?.length ? undefined : [];
    return payments.map((payment, index) => ({
      ...toListedPayment(payment),
      lacksTerms: sentFields.some(
        (field) => payment[field] === null && isUnreadable(errorsIn(own, index), field),
      ),
    }));
  };
  return {
    singles: read('singles', unconfirmed?.unconfirmedPayments),
    joints: read('joints', unconfirmed?.jointPayments),
    awaiting: read('awaiting', awaiting?.payments)?.map((payment) => ({
      ...payment,
      sellerContract:
        data.getAwaitingOperations?.find(({ id }) => id === payment.id)?.sellerContract ?? undefined,
    })),
    failed: read('failed', data.getFailedOperations)?.map((order) => ({
      ...order,
      availableActions: order.availableActions?.filter(
        (action) => !order.lacksTerms || action !== PaymentActions.APPROVE,
      ),
      // Everywhere else, a payment counts as failed if it has this text, which the bank may leave out.
      failureMessage: order.failureMessage || t('paymentConfirmForm.failure.details'),
    })),
    isWhole: !errors,
    hasAllUnconfirmed: !isUnreadable(errors, 'getUnconfirmedPayments'),
    hasAllAwaiting: !isUnreadable(errors, 'getAwaitingOperationsV2'),
  };
};

export const readLists = (bank: BankReader) =>
  bank.query(GetUnconfirmedPaymentsDocument, { select: toLists, allowPartial: true });

/** The notices on home. A list that the bank couldn't read leaves its notice as it was. */
export const toPaymentNotices = (...answer: Parameters<typeof toLists>) => {
  const { singles, joints, awaiting, failed } = toLists(...answer);
  return filterNullValues({
    hasUnconfirmedPayments: singles && joints && singles.length + joints.length > 0,
    hasFailedOperations: failed && failed.length > 0,
    hasAwaitingOperations: awaiting && awaiting.length > 0,
  });
};

/** False if the bank couldn't read what the user may do with the payment: that doesn't mean "nothing". */
const namesActions = ({ availableActions }: ListedPayment) => availableActions !== undefined;

/** Whether an awaiting payment's group is known and, for a standing order's payment, the day that identifies it. */
const isRecognised = ({ lacksTerms, clazz, status, valueDate }: ListedPayment) =>
  !lacksTerms ||
  clazz === PaymentClass.EBILL ||
  Boolean(clazz === PaymentClass.STANDING_ORDER ? valueDate : clazz && status);

export const toPaymentLists = (data: GetUnconfirmedPaymentsQuery, userName: string, errors?: Errors) => {
  const lists = toLists(data, errors);
  if (LIST_NAMES.every((name) => !lists[name])) return undefined;
  const { singles = [], joints = [], awaiting = [], failed = [] } = lists;
  const recognised = awaiting.filter(isRecognised);
  const missing = LIST_NAMES.filter(
    (name) =>
      !lists[name]?.every(namesActions) ||
      (name === 'awaiting' && recognised.length < awaiting.length) ||
      errorsIn(errors, ...places[name])?.some(({ path }) => path?.[0] === UNREADABLE),
  );
  const single = splitByApproval(singles.filter(namesActions), userName);
  const joint = splitByApproval(joints.filter(namesActions), userName);
  return {
    failedPayments: failed.sort((a, b) => compareDays(b.valueDate ?? '', a.valueDate ?? '')),
    recurringPayments: recognised.filter(({ clazz }) => clazz === PaymentClass.STANDING_ORDER),
    eBills: recognised
      .filter(({ clazz }) => clazz === PaymentClass.EBILL)
      .sort((a, b) => Number(a.isAutomatic ?? false) - Number(b.isAutomatic ?? false) || byDay(a, b)),
    confirmedFuturePayments: recognised.filter(
      ({ clazz, status }) => (clazz === PaymentClass.RLP || clazz === PaymentClass.JOINT) && status,
    ),
    paymentsWaitingForUserApproval: single.waiting,
    jointPaymentsWaitingForUserApproval: joint.waiting,
    paymentsUserHaveApproved: single.approved,
    jointPaymentsUserHaveApproved: joint.approved,
    /** The group AUTHORED: whatever the user can't confirm, whoever has entered or signed it. */
    paymentsWaitingForOthers: single.others,
    jointPaymentsWaitingForOthers: joint.others,
    awaitingOperationsTotal: data.getAwaitingOperationsV2?.paymentsTotalAmount,
    /** Lists that the bank couldn't read completely: a payment that isn't there may exist all the same. */
    missing,
    isWhole: lists.isWhole,
  };
};

export type PaymentLists = NonNullable<ReturnType<typeof toPaymentLists>>;

/** What the bank will pay by itself, except e-invoices. */
export const listAutomated = (lists: PaymentLists) =>
  [...lists.confirmedFuturePayments, ...lists.recurringPayments].sort(byDay);

const LONGEST_DESCRIPTION = 48;

export const shortenedDescription = (text: string | null | undefined) => {
  const line = toOneLine(text ?? '');
  return line.length > LONGEST_DESCRIPTION + 1 ? `${line.slice(0, LONGEST_DESCRIPTION)}...` : line;
};
