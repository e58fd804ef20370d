/*
 * Gets a standing order signed and reduces the outcome to two cases: a copy of the order with its
 * signature container, or undefined. The hook fixes the failure text for one screen; signOrder
 * then runs the signing for a given bank and order. Messages about a missing signature are dealt
 * with on the way, so a caller has nothing left to show and only needs to stop when it gets
 * undefined.
 */
import { useNavigation } from '@react-navigation/native';
import { withReason } from '@/banking/requests/unlessUnknown';
import type { RegularPaymentAgreement } from '@/banking/standing/regularPayments';
import type { Bank } from '@/core/graphql/bank';
import { reasonOf, useSigning } from '@/features/signing/useSigning';
import { failureMessage, usesDefaultMessage } from '@/features/standing/signingFailure';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { startSigningOrder } from './standingOrderApi';

/**
 * failureText opens the toast for any order that this hook fails to get signed, whatever the
 * cause. The cause itself is added by withReason when there is one.
 */
export const useOrderSigning = (failureText: string) => {
  const navigation = useNavigation();
  const { showToast } = useModalProvider();
  const { sign } = useSigning();

  /** Resolves with the order and its new container, or with undefined if it wasn't signed. */
  const signOrder = async (bank: Bank, order: RegularPaymentAgreement) => {
    // sign runs the whole exchange with the customer and calls start with the signRequest to send
    // along. failureMessage answers undefined for an unknown customer and null for other failures,
    // which divides the messages between sign and the code below.
    const outcome = await sign({
      start: (signRequest) => startSigningOrder(bank, order, signRequest),
      failureMessage,
    });
    // The order is copied, not changed, so the object the caller holds keeps its old container.
    // The next request must be sent with this copy, since it is the one that refers to the new
    // signature.
    if (outcome.status === 'signed') return { ...order, signatureContainerId: outcome.containerId };
    // An unknown customer is the one failure that leaves the message to the signing itself. A
    // toast from here would be a second message for the same failure.
    if (outcome.status === 'failed' && usesDefaultMessage(outcome)) return undefined;
    // Only a failed outcome has a reason to read. Any other outcome that reaches this line, such
    // as a cancelled signing, is reported with failureText alone.
    const reason = outcome.status === 'failed' ? reasonOf(outcome) : undefined;
    // Signing can outlast the screen. If the user has moved on, a toast that stays until it is
    // closed would appear over something unrelated, so the result is then just undefined.
    if (navigation.isFocused())
      void showToast(withReason(failureText, reason), ToastStyle.ERROR, { autoClose: false });
    return undefined;
  };

  return { signOrder };
};
