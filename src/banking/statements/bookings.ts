import type { Amount } from '@/core/money/amount';
import { emptyAmount } from '@/core/money/basics';

type Listed = { id: string | null; amount: Amount | null; isReservation?: boolean | null };

/** A reserved amount may come without its minus. If it isn't known to be reserved, it would pass for income. */
const mayBeReserved = ({ amount, isReservation }: Listed) =>
  isReservation === null && !amount?.value.startsWith('-');

/** The bank may leave out any field. The row that lacks one of these says so. */
export const toBookings = <Booking extends Listed>(bookings: readonly Booking[], errors?: unknown) =>
  bookings.map((booking) => ({
    ...booking,
    id: booking.id ?? '',
    amount: (errors && mayBeReserved(booking) ? null : booking.amount) ?? emptyAmount,
  }));
