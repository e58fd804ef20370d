// The payment order that the confirmation screen confirms.

import { nowInModelFormat } from '@/core/dates';
import type { Amount } from '@/core/money/amount';
import { emptyAmount } from '@/core/money/basics';
import { createSlice, type SetAction } from './slice';

export type AccountReference = { accountNumber: string; currency: string };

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

/** The form's working copy, the template that prefills the form and the order that is being confirmed. */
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
};

type PaymentOrderState = { order: PaymentOrder };

const initialState: PaymentOrderState = {
  order: {
    remitterAccount: { accountNumber: '', currency: '' },
    beneficiaryName: '',
    beneficiaryAccount: { accountNumber: '', currency: '' },
    amount: emptyAmount,
    description: '',
    beneficiaryReference: '',
    dueDate: nowInModelFormat(),
  },
};
const setters = { CREATE_ORDER: 'order' } as const;
const { reducer, setter } = createSlice(initialState, setters, { resetOnProfileSwitch: true });

export type PaymentOrderAction = SetAction<PaymentOrderState, typeof setters>;

export const setPaymentOrder = setter('CREATE_ORDER');

export { reducer as paymentOrderReducer };
