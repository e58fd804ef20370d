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
    // The bank knows who has signed. Two signatories may bear the same name.
    confirm: mayApprove,
    save: !mayApprove && !fromMainView,
    putOnHold: mayApprove && !fromMainView && clazz !== PaymentClass.EBILL,
    newPayment: Boolean(status) && !lacksTerms && fromMainView && !isStandingOrder && isFromAccounts,
    change,
    // What a standing order will pay by itself; a payment that has been entered for it can be cancelled.
    cancel: mayCancel(order) && !(isStandingOrder && status),
    cancelAsPill: (isSignedByMe || fromMainView) && !change,
  };
};
