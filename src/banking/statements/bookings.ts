import type { Amount } from '@/core/money/amount';
import { emptyAmount } from '@/core/money/basics';

type Listed = { id: string | null; amount: Amount | null };

/** The bank may leave out any field. The row that lacks one of these says so. */
export const toBookings = <Booking extends Listed>(bookings: readonly Booking[]) =>
  bookings.map((booking) => ({ ...booking, id: booking.id ?? '', amount: booking.amount ?? emptyAmount }));
