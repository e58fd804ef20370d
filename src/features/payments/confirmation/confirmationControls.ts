import { getAccountIndex } from '@/banking/accounts/accountSelection';
import { mayCancel, offers } from '@/banking/payments/paymentLists';
import { PaymentActions } from '@/banking/payments/paymentRecords';
import { PaymentClass } from '@/banking/statements/transactionVocabulary';
import type { PaymentOrder } from '@/core/store/paymentOrder';
import type { Profile } from '@/core/store/profileRecords';
import type { ConfirmationParams } from '@/features/payments/routes';

/** Which buttons the confirmation screen shows. */
export const confirmationControls = (
  order: PaymentOrder,
  { fromMainView = false, canBeChanged = false }: ConfirmationParams,
  { accounts }: Pick<Profile, 'accounts'>,
  userName: string,
) => {
  const { clazz, status, state, lacksTerms } = order;
  const mayApprove = offers(order, PaymentActions.APPROVE);
  const isSignedByMe = state?.signedByName === userName;
  const isStandingOrder = clazz === PaymentClass.STANDING_ORDER;
  // The form pays from the profile's accounts alone: not from a credit card, nor from the saver.
  const isFromAccounts = getAccountIndex(accounts, order.remitterAccount) >= 0;
  const change = canBeChanged && offers(order, PaymentActions.CANCEL) && isFromAccounts;
  return {
    // Left to the bank, which knows who has signed: two signatories may have the same name.
    confirm: mayApprove,
    save: !mayApprove && !fromMainView,
    putOnHold: mayApprove && !fromMainView && clazz !== PaymentClass.EBILL,
    newPayment: Boolean(status) && !lacksTerms && fromMainView && !isStandingOrder && isFromAccounts,
    change,
    // Not a standing order's coming payment, which has a status, but the order entered to pay it by hand.
    cancel: mayCancel(order) && !(isStandingOrder && status),
    cancelAsPill: (isSignedByMe || fromMainView) && !change,
  };
};
