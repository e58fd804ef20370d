// What is due on a credit card is taken from its linked account on the repayment day.
import { balanceOf } from '../../people/bookings.ts';
import { addMonths } from '../../server/days.ts';
import { isoDate } from '../../server/values.ts';
import type { World } from '../../server/world.ts';
import { allCards } from '../cards/cards.ts';
import { creditTermsOf, repaymentOn } from '../cards/creditLine.ts';
import { takeDebt } from './credit.ts';

export const repayCredits = (world: World) => {
  const today = isoDate(world.now());
  for (const { kind, isAdditional, credit, account } of allCards(world)) {
    if (kind !== 'CREDIT' || isAdditional || !credit || !account) continue;
    const terms = creditTermsOf(credit);
    if (addMonths(today, 0, terms.repaymentDay) !== today) continue;
    terms.debt += repaymentOn(terms, Math.max(-balanceOf(credit).balance, 0));
    takeDebt(world, credit, account, 'Krediidi tagasimakse');
  }
};
