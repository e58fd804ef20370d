import { Events, emitAndWait } from '@/core/events';
import type { BankQuery } from '@/core/graphql/useBankQuery';
import type { Reservation } from '@/core/store/reservations';
import { useSelector } from '@/core/store/store';

/** The current customer's reservations from the store, in the shape that `QueryView` takes. */
export const useReservations = (): BankQuery<Reservation[]> => {
  const { all, error } = useSelector(({ reservations }) => reservations);
  return {
    data: all,
    error,
    loading: !all && !error,
    refetch: () => emitAndWait(Events.RELOAD_RESERVATIONS),
  };
};
