// Which of the card payments that wait for their cardholder is on the screen, and what has become of the last one.
import type { PendingMastercardPayment } from '@/core/store/profileRecords';

export interface ShownCardPayment {
  /** Stays on the screen until the bank no longer lists it, whatever else arrives. Undefined once none is left. */
  payment?: PendingMastercardPayment;
  isDecided?: boolean;
  /**
   * Only a payment that still waited just before its end has expired. Others may have been decided elsewhere.
   */
  lastMoments?: 'asked' | 'waits';
  ending?: 'expired' | 'decidedElsewhere';
}

export type CardPaymentEvent =
  | { type: 'listed'; waiting: readonly PendingMastercardPayment[]; now: number }
  | { type: 'decided' }
  /** In its last moments, the bank is asked whether it still waits. */
  | { type: 'asked' }
  | { type: 'answered'; waiting: readonly PendingMastercardPayment[] };

const isSame = (one: PendingMastercardPayment) => (other: PendingMastercardPayment) =>
  one.sessionId === other.sessionId;

const endingOf = ({ payment, isDecided, lastMoments }: ShownCardPayment, now: number) => {
  if (payment && lastMoments === 'waits' && now >= Date.parse(payment.validTo)) return 'expired';
  return isDecided ? undefined : 'decidedElsewhere';
};

export const followCardPayment = (state: ShownCardPayment, event: CardPaymentEvent): ShownCardPayment => {
  const { payment, lastMoments } = state;
  switch (event.type) {
    case 'listed': {
      const same = payment && event.waiting.find(isSame(payment));
      if (same) return { ...state, payment: same };
      const [next] = event.waiting;
      if (next) return { payment: next };
      return payment ? { ending: endingOf(state, event.now) } : state;
    }
    case 'decided':
      return { payment, isDecided: true };
    case 'asked':
      return { ...state, lastMoments: lastMoments ?? 'asked' };
    case 'answered':
      return payment && lastMoments && event.waiting.some(isSame(payment))
        ? { ...state, lastMoments: 'waits' }
        : state;
  }
};
