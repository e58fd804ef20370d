import { useState } from 'react';
import {
  type CardWithLimits,
  isWithinRange,
  type Limits,
  updateCardLimits,
  withLimits,
} from '@/banking/cards/limits/limitRules';
import type { Amount } from '@/core/money/amount';

/**
 * The monthly limit follows a daily one that is raised above it, but not what stands there for a moment on the way to
 * 650. It shows that once the daily field is left with a limit that the card may have.
 */
export const useFollowingMonthlyLimit = <Edited extends CardWithLimits>(
  card: Edited,
  setCard: (card: Edited) => void,
) => {
  const [shownMonthlyLimit, setShownMonthlyLimit] = useState<Amount>();

  const updateLimit = (change: Limits) => {
    if (change.monthlyLimit) {
      setShownMonthlyLimit(undefined);
      return setCard(withLimits(card, change));
    }
    const monthlyLimit = shownMonthlyLimit ?? card.contractLimits.monthlyLimit;
    setShownMonthlyLimit(monthlyLimit);
    setCard(updateCardLimits(withLimits(card, { monthlyLimit }), change));
  };

  const onLeave = () => {
    const isFollowed = isWithinRange(card, 'dailyPaymentLimit') && isWithinRange(card, 'dailyCashLimit');
    if (isFollowed) setShownMonthlyLimit(undefined);
  };

  return { shownMonthlyLimit, updateLimit, onLeave };
};
