import { offers } from '@/banking/payments/paymentLists';
import { PaymentActions } from '@/banking/payments/paymentRecords';
import { PaymentClass, Status } from '@/banking/statements/transactionVocabulary';
import type { PaymentOrder } from '@/core/store/paymentOrder';
import type { ConfirmationParams } from '@/features/payments/routes';

export const isAutomated = ({ clazz }: PaymentOrder) =>
  clazz === PaymentClass.STANDING_ORDER || clazz === PaymentClass.EBILL;

/** Which buttons the confirmation screen shows. */
export const confirmationControls = (
  order: PaymentOrder,
  { fromMainView = false, canBeChanged = false }: ConfirmationParams,
  customerName: string,
) => {
  const { clazz, status, state } = order;
  const mayApprove = offers(order, PaymentActions.APPROVE);
  const isSignedByMe = state?.signedByName === customerName;
  const isStandingOrder = clazz === PaymentClass.STANDING_ORDER;
  return {
    confirm: mayApprove && !isSignedByMe,
    save: !mayApprove && !fromMainView,
    putOnHold: mayApprove && !fromMainView && clazz !== PaymentClass.EBILL,
    newPayment: status === Status.OPERATION_WAITING && fromMainView && !isStandingOrder,
    change: canBeChanged,
    cancel: offers(order, PaymentActions.CANCEL) && !isStandingOrder && status !== Status.OPERATION_BLOCKED,
    cancelAsPill: (isSignedByMe || fromMainView) && !canBeChanged,
  };
};
