// Card payments on the web that wait for their cardholder's approval.
import type { BankReader } from '@/core/graphql/bank';
import { onSignOut } from '@/core/store/onSignOut';
import { setPendingMastercardPayments } from '@/core/store/profile';
import type { PendingMastercardPayment } from '@/core/store/profileRecords';
import { dispatch, getState } from '@/core/store/store';
import { GetPendingMastercardPaymentsDocument } from './pendingCardPayments.generated';

/** An answer that has been on its way since before a decision still lists its payment. */
const decided = new Set<string>();
onSignOut(() => decided.clear());

const isUndecided = ({ sessionId }: PendingMastercardPayment) => !decided.has(sessionId);

const storedPayments = () => getState().profile.pendingMastercardPayments;

/** From now on, approving a card payment requires re-authentication. */
export const endSignInIdentification = () => {
  if (getState().authentication.masterCardAuth)
    dispatch({ type: 'AUTH_MASTERCARD_FLOW', payload: { masterCardAuth: false } });
};

/** The sign-in identifies the cardholder only for the payments that were pending at that moment. */
export const storePendingCardPayments = (listed: PendingMastercardPayment[]) => {
  const payments = listed.filter(isUndecided);
  const known = storedPayments().map(({ sessionId }) => sessionId);
  if (payments.length === 0 || payments.some(({ sessionId }) => !known.includes(sessionId)))
    endSignInIdentification();
  dispatch(setPendingMastercardPayments(payments));
};

export const forgetCardPayment = ({ sessionId }: PendingMastercardPayment) => {
  decided.add(sessionId);
  storePendingCardPayments(storedPayments());
};

export const loadPendingCardPayments = async (bank: BankReader) => {
  const outcome = await bank.query(GetPendingMastercardPaymentsDocument, {
    select: (data) => data.getPendingMastercardPayments?.filter(isUndecided),
    keepOnProfileSwitch: true,
  });
  if (outcome.ok) storePendingCardPayments(outcome.data);
  return outcome;
};
