// Who the payment form pays: what is typed there, or picked from the known recipients.
import { normalizeAccountNumber } from '@/banking/payments/orderValidation';
import { type Recipient, type TypedRecipient, withTyped } from '@/banking/payments/typedRecipient';
import type { PaymentOrder } from '@/core/store/paymentOrder';
import { changedFields } from '@/core/values';

const accountOf = ({ beneficiaryAccount }: PaymentOrder) =>
  normalizeAccountNumber(beneficiaryAccount.accountNumber);

/** Copies all recipient fields from `source`. */
const withRecipient = (order: PaymentOrder, source: Partial<PaymentOrder>): PaymentOrder => ({
  ...order,
  alias: source.alias,
  beneficiaryName: source.beneficiaryName ?? '',
  beneficiaryAccount: source.beneficiaryAccount ?? order.beneficiaryAccount,
  beneficiaryAddress: source.beneficiaryAddress,
  beneficiaryCountryCode: source.beneficiaryCountryCode,
  beneficiaryAgent: source.beneficiaryAgent,
  beneficiaryAgentName: source.beneficiaryAgentName,
  beneficiaryAgentCountryCode: source.beneficiaryAgentCountryCode,
  beneficiaryBankAddress: source.beneficiaryBankAddress,
  // The reference field is hidden for a phone number.
  beneficiaryReference: source.alias ? '' : (source.beneficiaryReference ?? ''),
});

export const recipientOf = (order: PaymentOrder): Recipient => ({
  name: order.beneficiaryName,
  accountNumber: order.beneficiaryAccount.accountNumber,
  reference: order.beneficiaryReference,
});

/** The recipient's bank and phone number go, and come back, with the account. */
export const withTypedRecipient = (
  order: PaymentOrder,
  typed: TypedRecipient,
  filled: PaymentOrder,
): PaymentOrder => {
  const { name, accountNumber, reference } = withTyped(recipientOf(order), typed, recipientOf(filled));
  const texts = { beneficiaryName: name, beneficiaryReference: reference };
  if (accountNumber === order.beneficiaryAccount.accountNumber) return { ...order, ...texts };
  const isTheirs = normalizeAccountNumber(accountNumber) === accountOf(filled);
  const beneficiaryAccount = { accountNumber, currency: order.amount.currency };
  return withRecipient(order, { ...(isTheirs && filled), ...texts, beneficiaryAccount });
};

interface PickedRecipient {
  /** What the form was filled with before: whatever differs from it was typed. */
  filled: PaymentOrder;
  picked: PaymentOrder;
  /** Only the recipient is picked, as for a request to pay. */
  keepsTerms?: boolean;
}

/** Two children in one kindergarten share its account, as do the rent and the pocket money of one person. */
const isSameRecipient = (filled: PaymentOrder, picked: PaymentOrder) =>
  accountOf(filled) === accountOf(picked) &&
  (!picked.beneficiaryReference || picked.beneficiaryReference === filled.beneficiaryReference) &&
  (!picked.name || picked.name === filled.name);

/**
 * Fills the form from the picked recipient's last payment, but keeps what the user has typed, the payer and
 * the order's id. A reference number that was typed for another account is dropped.
 */
export const withPicked = (order: PaymentOrder, { filled, picked, keepsTerms }: PickedRecipient) => {
  const { id, remitterAccount } = order;
  const terms =
    keepsTerms || isSameRecipient(filled, picked)
      ? order
      : { ...picked, ...changedFields(filled, order), id, remitterAccount };
  const before = accountOf(order) || accountOf(filled);
  const keepsReference = before === '' || before === accountOf(picked);
  const beneficiaryReference = (keepsReference && terms.beneficiaryReference) || picked.beneficiaryReference;
  return withRecipient(terms, { ...picked, beneficiaryReference });
};
