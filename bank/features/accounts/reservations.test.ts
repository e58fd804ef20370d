// @vitest-environment node

import { expect, test } from 'vitest';
import { createBank } from '../../bank.ts';
import { balanceOf } from '../../people/bookings.ts';
import { purchase } from '../../people/household.ts';
import { DAY } from '../../server/values.ts';
import { toUsageLimits } from '../cards/cardLimits.ts';
import { cardsOf } from '../cards/cards.ts';

test('a purchase is booked days after it was reserved, and nothing is taken twice', async () => {
  // The bank reads this variable through the closure each time it asks for the time, so adding to
  // it moves the bank's clock.
  let time = Date.parse('2026-03-20T10:00:00Z');
  const { world, fetch } = createBank({ now: () => time });
  const [card] = world.people.flatMap(({ firstName, roles: [role] }) =>
    firstName === 'Helen' && role
      ? cardsOf(role.customer).filter(({ credit, state }) => credit && state === 'CARD_ACTIVE')
      : [],
  );
  if (!card?.credit) throw new Error('Helen has no credit card');
  world.ledger.reserve({ from: card.credit, cents: 100_00, ...purchase(card.number, 'Kohvik') });
  // Both figures are taken after the reservation, so the 100 euros are already missing from what
  // is usable and from the monthly limit.
  const { balance, usable } = balanceOf(card.credit);
  const left = toUsageLimits(card, time).availableMonthlyLimit;

  // Three days is past the two days after which bookReservations books a reservation.
  time += 3 * DAY;
  // The test doesn't book anything itself: the booking has to come about while the bank serves
  // this request.
  await fetch(new Request('http://bank/demo'));

  // The balance drops by 10000 cents and the reserved sum goes to zero, so what is usable stays
  // the same.
  expect(balanceOf(card.credit)).toMatchObject({ balance: balance - 100_00, reserved: 0, usable });
  expect(toUsageLimits(card, time).availableMonthlyLimit).toEqual(left);
});
