import type { Amount } from '@/core/money/amount';
import { emptyAmount } from '@/core/money/basics';

type Listed = { id: string | null; amount: Amount | null };

/**
 * The bank may leave out any field: the row that lacks one of these says so. Null is a booking that it couldn't read, which
 * mustn't hide the others.
 */
export const toBookings = <Booking extends Listed>(bookings: readonly (Booking | null)[]) =>
  bookings
    .filter((booking) => booking !== null)
    .map((booking) => ({ ...booking, id: booking.id ?? '', amount: booking.amount ?? emptyAmount }));
