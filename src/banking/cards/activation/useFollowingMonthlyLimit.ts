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
 * The monthly limit follows a daily limit that is raised above it, and goes back with it. While the user types, the
 * daily field may hold too much for a moment ("6500", then "650"): so what has followed shows only once the field is
 * left with a valid limit.
 */
export const useFollowingMonthlyLimit = <Edited extends CardWithLimits>(
  card: Edited,
  setCard: (card: Edited) => void,
) => {
  /** What it was before it followed. */
  const [ownLimit, setOwnLimit] = useState<Amount>();
  const [shownMonthlyLimit, setShownMonthlyLimit] = useState<Amount>();

  const updateLimit = (change: Limits) => {
    if (change.monthlyLimit) {
      setOwnLimit(undefined);
      setShownMonthlyLimit(undefined);
      return setCard(withLimits(card, change));
    }
    const { monthlyLimit } = card.contractLimits;
    const own = ownLimit ?? monthlyLimit;
    setOwnLimit(own);
    setShownMonthlyLimit(shownMonthlyLimit ?? monthlyLimit);
    setCard(updateCardLimits(withLimits(card, { monthlyLimit: own }), change));
  };

  const onLeave = () => {
    const isFollowed = isWithinRange(card, 'dailyPaymentLimit') && isWithinRange(card, 'dailyCashLimit');
    if (isFollowed) setShownMonthlyLimit(undefined);
  };

  return { shownMonthlyLimit, updateLimit, onLeave };
};
