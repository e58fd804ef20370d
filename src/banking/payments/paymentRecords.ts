// What payment orders and bookings have in common, and their mapping to the bank's inputs.
import type {
  InputAccount,
  InputAmount,
  InputPayment,
} from '@/banking/statements/paymentDocuments.generated';
import { OperationClass, PaymentClass, PaymentType } from '@/banking/statements/transactionVocabulary';
import type { PaymentName } from '@/core/changes/doubts';
import { nowInModelFormat } from '@/core/dates';
import { type Amount, formatMoney } from '@/core/money/amount';
import { isDecimal, roundAmount } from '@/core/money/decimal';
import type { PaymentOrder } from '@/core/store/paymentOrder';
import type { EveryField } from '@/core/values';
import { normalizeAccountNumber } from './orderValidation';

/** What the bank lets the user do with a payment. */
export const PaymentActions = {
  APPROVE: 'APPROVE',
  CANCEL: 'CANCEL',
  /** Have it confirmed by a document. */
  STAMPED_PAYMENT: 'STAMPED_PAYMENT',
} as const;
export type PaymentActions = (typeof PaymentActions)[keyof typeof PaymentActions];

/** What has become of one payment of a batch. */
export type BatchResult = { id: string; status: string | null; errorText: string | null };

/** The bank may mark a refusal by the status, by a text, or by both. */
export const isRefused = ({ status, errorText }: BatchResult) => status === 'ERROR' || Boolean(errorText);

/** A payment and the fee for it can carry the same id. */
export const paymentRowId = ({ id, contextCode }: { id: string; contextCode?: string | null }) =>
  `${id}-${contextCode}`;

export const isAutomated = ({ clazz }: { clazz?: string | null }) =>
  clazz === PaymentClass.STANDING_ORDER || clazz === PaymentClass.EBILL;

/** Whether the payment, once confirmed, is made on a later day. */
export const isForLater = ({ dueDate }: Pick<PaymentOrder, 'dueDate'>) => dueDate > nowInModelFormat();

/** For a user who has left: whether the payment is made, or waits for its day or for another signatory. */
export const effectOfConfirming = (payment: Pick<PaymentOrder, 'dueDate'>, isCompleted: boolean) =>
  isCompleted && !isForLater(payment) ? 'made' : 'accepted';

/** Equal amounts give equal texts, however the bank writes them. */
export const moneyOf = (amount: Amount | undefined) =>
  amount && isDecimal(amount.value) ? `${roundAmount(amount.value)} ${amount.currency}` : undefined;

type Transfer = Pick<PaymentOrder, 'amount' | 'beneficiaryName' | 'remitterAccount' | 'beneficiaryAccount'>;

/** What messages call a payment whose user has left it, and, in `transfer`, between which accounts it moves how much. */
export const nameOfPayment = (payment: Transfer): Required<PaymentName> => {
  const { amount, beneficiaryName, remitterAccount, beneficiaryAccount } = payment;
  const accounts = [remitterAccount, beneficiaryAccount].map(({ accountNumber }) =>
    normalizeAccountNumber(accountNumber),
  );
  return {
    amount: formatMoney(amount),
    to: beneficiaryName,
    transfer: [...accounts, moneyOf(amount)].join(' '),
  };
};

/** The `RecordId` of each payment. */
export const recordsOf = (ids: string | (string | null | undefined)[] | null | undefined) =>
  [ids ?? []].flat().map((id) => `payment ${id}` as const);

export const isForeignPayment = ({ operationClass }: { operationClass?: string | null }) =>
  operationClass === OperationClass.IncomingForeignPaymentClassId ||
  operationClass === OperationClass.OutgoingForeignPaymentClassId;

export const toInputAccount = (account: InputAccount | null | undefined): InputAccount => ({
  accountNumber: account?.accountNumber,
  currency: account?.currency,
});

export const toInputAmount = (amount: InputAmount | null | undefined): InputAmount => ({
  value: amount?.value,
  currency: amount?.currency,
});

/** These hold for one payment only: whoever pays by a saved one decides anew whether it is urgent, which costs a fee. */
type OfOnePayment =
  | 'isRTGS'
  | 'charges'
  | 'valueDate'
  | 'status'
  | 'signType'
  | 'paymentInstrument'
  | 'depositPayoutImmediate'
  | 'isReservation'
  | 'cardNumber';

export const mapPaymentToInputPayment = (
  payment: InputPayment,
  name = '',
): EveryField<Omit<InputPayment, OfOnePayment>> => ({
  id: payment.id,
  type: payment.type || PaymentType.IB_BENEFLOCAL,
  clazz: PaymentClass.PREDEFINED,
  name,
  remitterName: '',
  remitterAccount: toInputAccount(payment.remitterAccount),
  beneficiaryName: payment.beneficiaryName,
  beneficiaryReference: payment.beneficiaryReference,
  beneficiaryAccount: toInputAccount(payment.beneficiaryAccount),
  amount: toInputAmount(payment.amount),
  description: payment.description,
  documentNumber: payment.documentNumber,
  containerId: payment.containerId || '',
  dueDate: payment.dueDate,
  immutableHash: payment.immutableHash,
});
