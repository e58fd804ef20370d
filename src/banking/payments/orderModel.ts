// The order with which the payment form starts.
import { isSameAccount } from '@/banking/accounts/accountSelection';
import { PaymentClass, PaymentType } from '@/banking/statements/transactionVocabulary';
import { nowInModelFormat } from '@/core/dates';
import type { Amount } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import type { PaymentSuggestion } from '@/core/store/lastPayments';
import type { PaymentOrder } from '@/core/store/paymentOrder';
import type { AccountReference } from '@/core/store/profileRecords';
import { filterNullValues } from '@/core/values';
import { t } from '@/i18n/i18n';
import { isAccountNumberLike, normalizeAccountNumber } from './orderValidation';
import { toPaymentState } from './paymentLists';
import { isAutomated } from './paymentRecords';

/**
 * Takes the number and currency alone, so nothing else that an account record holds gets into the
 * order. A missing account gives empty strings, not undefined.
 */
const referenceOf = (account?: AccountReference | null): AccountReference => ({
  accountNumber: account?.accountNumber ?? '',
  currency: account?.currency ?? '',
});

/**
 * `nameOrAccount` is one searched text that may be either: it fills the name or the account
 * number, never both. A receiving account takes precedence over a number found in the text.
 */
export const createEmptyOrder = (
  currentAccount: AccountReference | null,
  nameOrAccount = '',
  receivingAccount?: AccountReference,
): PaymentOrder => {
  const isAccount = isAccountNumberLike(nameOrAccount);
  // With no current account, the payer and the amount's currency stay empty here. `initPayment`
  // then fills in the currency, but not the payer.
  return {
    id: '',
    type: PaymentType.INHOUSEPAYMENT,
    clazz: PaymentClass.RLP,
    state: toPaymentState({ PIN2Required: false }),
    remitterAccount: { ...currentAccount, ...referenceOf(currentAccount) },
    amount: { value: '', currency: currentAccount?.currency ?? '' },
    total: { value: '', currency: systemCurrency },
    beneficiaryName: isAccount ? '' : nameOrAccount,
    beneficiaryAccount: receivingAccount
      ? referenceOf(receivingAccount)
      : { accountNumber: isAccount ? normalizeAccountNumber(nameOrAccount) : '', currency: systemCurrency },
    beneficiaryReference: '',
    description: '',
    dueDate: nowInModelFormat(),
    documentNumber: '',
    instantPayment: false,
    isRTGS: false,
    immutableHash: '',
  };
};

/** All that a request to pay may set. Somebody else has written it: it can't choose the paying account. */
export type PaymentRequest = {
  beneficiaryName?: string;
  beneficiaryAccount?: Partial<AccountReference>;
  amount?: Partial<Amount>;
  description?: string;
  beneficiaryReference?: string;
};

/**
 * Replaces these fields even where the request leaves them out: a template's description doesn't
 * survive a request without one. Payer, id and class stay those of the order below. An empty
 * currency counts as missing, hence `||`.
 */
const withPaymentRequest = (order: PaymentOrder, request: PaymentRequest): PaymentOrder => ({
  ...order,
  beneficiaryName: request.beneficiaryName ?? '',
  beneficiaryAccount: {
    accountNumber: request.beneficiaryAccount?.accountNumber ?? '',
    currency: request.beneficiaryAccount?.currency || systemCurrency,
  },
  amount: { value: request.amount?.value ?? '', currency: request.amount?.currency || systemCurrency },
  description: request.description ?? '',
  beneficiaryReference: request.beneficiaryReference ?? '',
  dueDate: nowInModelFormat(),
});

interface Start {
  /** Without a template the order starts empty. */
  template?: PaymentOrder | PaymentSuggestion | null;
  /**
   * A template's payer is looked up among these, unless `keepsPayer` is set.
   */
  accounts: readonly AccountReference[];
  /**
   * Pays when the order is empty or the template's payer isn't kept.
   */
  currentAccount: AccountReference | null;
  /**
   * Replaces the template's number, even when absent: the order then gets an empty one.
   */
  documentNumber?: string;
  /** The template is an order that the bank holds: its payer stays, even if it is none of these accounts. */
  keepsPayer?: boolean;
  /** What this phone remembers of such an order. */
  isUrgent?: boolean;
  /** What the user has searched for. */
  nameOrAccount?: string;
  /**
   * Used without a template, as is `nameOrAccount`.
   */
  receivingAccount?: AccountReference;
  /**
   * Laid over the template or the empty order.
   */
  request?: PaymentRequest;
}

const fromTemplate = (
  template: PaymentOrder | PaymentSuggestion,
  { accounts, currentAccount, keepsPayer, isUrgent }: Start,
): PaymentOrder => {
  const { remitterAccount: payer, alias } = template;
  // A suggestion may lack the class, state and day that an order has, hence the `in` checks.
  const clazz = 'clazz' in template ? template.clazz : undefined;
  // A template without a payer falls back to the current account, even with `keepsPayer`.
  const isKept = payer && (keepsPayer || accounts.some((account) => isSameAccount(account, payer)));
  // The order of the fields matters: defaults come first, the template's values replace them, and
  // the fields below the spread win over both. So `isRTGS` holds just where the template has no
  // value of its own, and it stays undefined when urgency isn't known. A class that isn't
  // automated becomes RLP.
  return {
    beneficiaryName: '',
    beneficiaryReference: '',
    instantPayment: false,
    // The bank's lists don't tell it. Payments of e-invoices and standing orders are entered as regular ones.
    isRTGS: isUrgent ?? (keepsPayer && !isAutomated({ clazz }) ? undefined : false),
    ...filterNullValues(template),
    state: toPaymentState('state' in template ? template.state : undefined),
    beneficiaryAccount: referenceOf(template.beneficiaryAccount),
    remitterAccount: isKept ? payer : referenceOf(currentAccount),
    clazz: isAutomated({ clazz }) ? clazz : PaymentClass.RLP,
    description: alias ? t('paymentForm.namePaymentPrefillDescription') : (template.description ?? ''),
    amount: { value: template.amount?.value ?? '', currency: template.amount?.currency ?? '' },
    dueDate: ('dueDate' in template && template.dueDate) || nowInModelFormat(),
  };
};

/**
 * Builds the order in layers: the template or an empty order, then the request, then the document
 * number and currency.
 */
export const initPayment = (start: Start): PaymentOrder => {
  const { template, currentAccount, nameOrAccount, receivingAccount, request, documentNumber = '' } = start;
  const base = template
    ? fromTemplate(template, start)
    : createEmptyOrder(currentAccount, nameOrAccount, receivingAccount);
  const order = request ? withPaymentRequest(base, request) : base;
  // The currency is settled last, because a template without an amount, or a missing current
  // account, leaves it empty until here.
  return {
    ...order,
    documentNumber,
    amount: { ...order.amount, currency: order.amount.currency || systemCurrency },
  };
};
