// Card payments on the web that wait for their cardholder's approval.
import { queryBank } from '@/core/graphql/request';
import { setPendingMastercardPayments } from '@/core/store/profile';
import type { PendingMastercardPayment } from '@/core/store/profileRecords';
import { dispatch, getState } from '@/core/store/store';
import { GetPendingMastercardPaymentsDocument } from './pendingCardPayments.generated';

const storedPayments = () => getState().profile.pendingMastercardPayments;

/** From now on, approving a card payment requires re-authentication. */
export const endSignInIdentification = () => {
  if (getState().authentication.masterCardAuth)
    dispatch({ type: 'AUTH_MASTERCARD_FLOW', payload: { masterCardAuth: false } });
};

/** The sign-in identifies the cardholder only for the payments that were pending at that moment. */
export const storePendingCardPayments = (payments: PendingMastercardPayment[]) => {
  const known = storedPayments().map(({ sessionId }) => sessionId);
  if (payments.length === 0 || payments.some(({ sessionId }) => !known.includes(sessionId)))
    endSignInIdentification();
  dispatch(setPendingMastercardPayments(payments));
};

export const forgetCardPayment = ({ sessionId }: PendingMastercardPayment) =>
  storePendingCardPayments(storedPayments().filter((other) => other.sessionId !== sessionId));

export const loadPendingCardPayments = async ({ inBackground = false } = {}) => {
  const outcome = await queryBank(GetPendingMastercardPaymentsDocument, {
    select: (data) => data.getPendingMastercardPayments,
    keepOnProfileSwitch: true,
    inBackground,
  });
  if (outcome.ok) storePendingCardPayments(outcome.data);
  return outcome;
};
