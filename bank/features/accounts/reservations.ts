import { DAY } from '../../server/values.ts';
import type { World } from '../../server/world.ts';

const BOOKED_AFTER = 2 * DAY;

/** Books what has been reserved. The reservation itself becomes the booking: what follows from it is done. */
export const bookReservations = ({ ledger, now }: World) => {
  const latest = now() - BOOKED_AFTER;
  for (const { bookings } of ledger.accounts())
    for (const booking of bookings)
      if (booking.isReservation && booking.time <= latest)
        Object.assign(booking, { cents: -booking.cents, isReservation: false });
};
