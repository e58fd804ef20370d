// What is due on a credit card is taken from its linked account.
import { balanceOf } from '../../people/bookings.ts';
import { addMonths } from '../../server/days.ts';
import type { Movement } from '../../server/ledger.ts';
import { isoDate } from '../../server/values.ts';
import type { World } from '../../server/world.ts';
import { allCards } from '../cards/cards.ts';
import { creditTermsOf, repaymentOn } from '../cards/creditLine.ts';

/** On the repayment day and, as far as the account lacked it then, once money arrives. */
export const takeRepayments = (world: World, arrivals: Movement[], isNewDay: boolean) => {
  const today = isoDate(world.now());
  for (const { kind, isAdditional, credit, account: from } of allCards(world)) {
    if (kind !== 'CREDIT' || isAdditional || !credit || !from) continue;
    const terms = creditTermsOf(credit);
    const isRepaymentDay = isNewDay && addMonths(today, 0, terms.repaymentDay) === today;
    // Not what has just been borrowed from it.
    const hasArrived = arrivals.some(
      ({ account, booking }) => account === from && booking.counterparty.iban !== credit.iban,
    );
    if (isRepaymentDay) terms.debt += repaymentOn(today, credit);
    const cents = Math.min(terms.debt, balanceOf(from).usable);
    if (!(isRepaymentDay || hasArrived) || cents <= 0) continue;
    const description = isRepaymentDay ? 'Krediidi tagasimakse' : 'Krediitkaardi võla tasumine';
    world.ledger.transfer({ from, to: credit, cents, description });
  }
};
