// The payment orders that wait for their confirmation on a screen, by id.
import type { Amount } from '@/core/money/amount';
import type { AccountReference } from './profileRecords';
import type { Action } from './store';

/** How far the signing of a payment has come, as the bank reports it. */
export type PaymentState = {
  initiatedBy: string;
  initiatedByName: string;
  signedBy: string;
  signedByName: string;
  canConfirm?: boolean;
  /** A signature is needed. */
  PIN2Required: boolean;
  /** A biometric signature is accepted. */
  bioSignatureAllowed: boolean;
};

/**
 * What the form edits, what it is filled from, and the order that is being confirmed. Of these places, where a new field
 * may count, the compiler asks only for the two that build a request, once the bank's schema has it. Decide for each:
 *
 *   UpperForm.tsx, BottomForm.tsx              where the customer enters it
 *   orderValidation.ts    validateOrder        whether "Pay" demands it
 *   orderModel.ts         initPayment          what the form starts with,
 *   recipients.graphql                         ... with a recipient's last payment,
 *   newPayment.tsx        toTemplate           ... with an old payment
 *   orderRecipient.ts     withRecipient        whether it changes with the recipient
 *   formRules.ts          editedValues         whether changing it is an edit; without this, the edit isn't sent
 *   paymentApi.ts         toInitiatePayment    whether the bank gets it with "Pay" and "Confirm"
 *   orders.changes.ts     chosenIn             whether "Pay" sends another value after a lost answer
 *   paymentTerms.ts       movesSameMoney       whether another phone's change of it stops "Confirm"
 *   paymentTerms.ts       hasSameTerms         whether two orders that differ in it are two payments
 *   paymentLists.graphql                       whether each list returns it
 *   paymentLists.ts       sentFields           whether it has to be readable there
 *   confirmationRows.ts                        whether the customer reads it before "Confirm"
 *   bulkRules.ts          detailLines          whether they read it before they confirm several payments
 *   statement.graphql, transactionRows.ts      whether they read it in the statement
 *   biometricPayment.ts   toBiometricPayload   whether the key signs it: the bank expects these members in this order
 *   foreignPayment.tsx    toQuery              whether the page for payments abroad starts with it
 *   paymentRecords.ts     mapPaymentToInputPayment    whether a saved payment keeps it,
 *   savedPayments.graphql, savedPaymentsApi.ts terms  ... also when something else is edited
 *
 * The demonstration bank reads it in `initiation.ts` and `savedPayments.ts`, and lists it in `orderLists.ts`. In its
 * `confirmation.ts`, `subjectOf` says whether a signature covers it, and `describes` whether "Confirm" is refused for
 * another value.
 */
export type PaymentOrder = {
  id?: string;
  type?: string;
  clazz?: string;
  /** The name of a saved payment. */
  name?: string;
  state?: PaymentState;
  remitterAccount: AccountReference;
  amount: Amount;
  total?: Amount;
  charges?: Amount;
  beneficiaryName: string;
  beneficiaryAccount: AccountReference;
  beneficiaryReference: string;
  description: string;
  dueDate: string;
  valueDate?: string;
  documentNumber?: string;
  instantPayment?: boolean;
  /** The user chose the urgent payment. */
  isRTGS?: boolean;
  /** The bank's version stamp, sent back with changes. */
  immutableHash?: string;
  availableActions?: string[];
  status?: string;
  failureMessage?: string;
  /** The phone number by which the recipient is paid. */
  alias?: string;
  beneficiaryAgentName?: string;
  beneficiaryAgent?: string;
  beneficiaryAgentCountryCode?: string;
  beneficiaryBankAddress?: string;
  beneficiaryCountryCode?: string;
  beneficiaryAddress?: string;
  /** The signature container of a signed payment. */
  containerId?: string;
  signType?: string | null;
  depositPayoutImmediate?: boolean;
  /** The channel through which the payment was entered, as the bank names it. */
  channelName?: string;
  operationClass?: string;
  /** The bank couldn't read some fields that are signed or sent back. */
  lacksTerms?: boolean;
};

/** An order that the bank has. */
export type InitiatedOrder = PaymentOrder & { id: string };

type PaymentOrderState = Readonly<Record<string, InitiatedOrder | undefined>>;

const noOrders: PaymentOrderState = {};

export type PaymentOrderAction = { type: 'CREATE_ORDER'; payload: InitiatedOrder };

/** A confirmation opens with the order's id, and shows what was last set for it. */
export const setPaymentOrder = (payload: InitiatedOrder): PaymentOrderAction => ({
  type: 'CREATE_ORDER',
  payload,
});

export const paymentOrderReducer = (state = noOrders, action: Action): PaymentOrderState => {
  if (action.type === 'LOGOUT' || action.type === 'PROFILE_SWITCHED') return noOrders;
  return action.type === 'CREATE_ORDER' ? { ...state, [action.payload.id]: action.payload } : state;
};
