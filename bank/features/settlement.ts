// What follows from money that has moved. Nothing books because of a booking but here, once that is complete.
import type { World } from '../server/world.ts';
import { coverDebt, returnSurplus } from './credit_cards/credit.ts';
import { takeRepayments } from './credit_cards/repayments.ts';
import { takeInstalments } from './lending/instalments.ts';
import { countDonation, transferDonations } from './marketing/donations.ts';
import { feedSaver } from './saver/feeding.ts';
import { notifyOfBooking } from './settings/pushSettings.ts';

/** Runs after each request and each day's events. What is due comes first, and then what savers' rules put aside. */
export const settle = (world: World, isNewDay = false) => {
  const movements = world.ledger.movements.splice(0);
  const arrivals = movements.filter(({ booking }) => booking.cents > 0 && !booking.isReservation);
  for (const arrival of arrivals) coverDebt(arrival);

  takeInstalments(world, arrivals, isNewDay);
  takeRepayments(world, arrivals, isNewDay);
  returnSurplus(world);
  transferDonations(world);
  for (const movement of movements) {
    feedSaver(world, movement);
    countDonation(world, movement);
    notifyOfBooking(world, movement);
  }
  if (world.ledger.movements.length > 0) settle(world);
};
