// A signature names a payment by its id alone, and a list on the screen may be older than the payment at the bank.
import { type ListedPayment, toListedPayment } from '@/banking/payments/paymentLists';
import { GetUnconfirmedPaymentsDocument } from '@/banking/payments/paymentLists.generated';
import { reloadPayments } from '@/banking/payments/useUnconfirmedPayments';
import { failure, type Outcome, queryBank } from '@/core/graphql/request';
import type { PaymentOrder } from '@/core/store/paymentOrder';
import { giveTimeToLook } from '@/ui/navigation/unasked';

const termsOf = (payment: PaymentOrder) =>
  JSON.stringify([
    payment.remitterAccount.accountNumber,
    payment.beneficiaryName,
    payment.beneficiaryAccount.accountNumber,
    payment.amount.value,
    payment.amount.currency,
    payment.charges?.value,
    // With another exchange rate, only this changes.
    payment.total?.value,
    payment.beneficiaryReference,
    payment.description,
    payment.dueDate,
  ]);

/**
 * Fails, and reloads the lists, when the bank holds one of these listed payments with other terms. A payment that
 * is no longer listed passes: the bank gives its own reason for refusing it.
 */
export const checkUnchanged = async (
  shown: PaymentOrder[],
): Promise<Outcome<unknown> & { changed?: ListedPayment[] }> => {
  const outcome = await queryBank(GetUnconfirmedPaymentsDocument, {
    select: (data) => data.getUnconfirmedPayments,
    allowPartial: true,
  });
  if (!outcome.ok) return outcome;
  const { unconfirmedPayments, jointPayments } = outcome.data;
  const changed = [...(unconfirmedPayments ?? []), ...(jointPayments ?? [])]
    .map(toListedPayment)
    .filter((current) => shown.some((old) => old.id === current.id && termsOf(old) !== termsOf(current)));
  if (changed.length === 0) return outcome;
  await reloadPayments();
  giveTimeToLook();
  return { ...failure('refused', 'paymentConfirmForm.hasChanged'), changed };
};
