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
 * The monthly limit follows a daily limit that is raised above it. While the user types, the daily field may
 * hold too much for a moment ("6500", then "650"): so each key works the monthly limit out from the old one,
 * and the new one shows only once the field is left with a valid limit.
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
