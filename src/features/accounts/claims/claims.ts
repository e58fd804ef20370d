// Claims against the customer, and their totals.

import { compareDays } from '@/core/dates';
import type { Amount } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import { addAmounts, isDecimal, roundAmount } from '@/core/money/decimal';
import type { Reservation } from '@/core/store/reservations';

/** Whose claims: the bank's own or third parties'. A number maps back to its name. */
export const ClaimsType = { RUVO: 0, THIRD_PARTY: 1, 0: 'RUVO', 1: 'THIRD_PARTY' } as const;
export type ClaimsType = Extract<(typeof ClaimsType)[keyof typeof ClaimsType], number>;

/** One total per currency; an empty list totals zero. */
export const getTotals = (amounts: readonly Amount[]): Amount[] => {
  const totals = new Map<string, string>();
  for (const amount of amounts.filter(({ value }) => isDecimal(value)))
    totals.set(amount.currency, addAmounts(totals.get(amount.currency) ?? 0, amount.value));
  if (totals.size === 0) totals.set(systemCurrency, '0');
  return Array.from(totals, ([currency, total]) => ({ value: roundAmount(total), currency }));
};

const ownReservationTypes: readonly string[] = ['ACCOUNT', 'LOAN'];

/** The amounts seized on the customer's accounts for third parties, also those of a kind that the bank has added. */
export const getSeizedAmounts = (reservations: readonly Reservation[]) =>
  getTotals(
    reservations
      .filter(
        ({ reservationType, isThirdParty }) => isThirdParty && !ownReservationTypes.includes(reservationType),
      )
      .map(({ reservedAmount }) => reservedAmount),
  );

/** The reservations that are claims, oldest first. */
export const getDebts = (reservations: readonly Reservation[], ofThirdParties: boolean) =>
  reservations
    .filter(({ showAsDebt, isThirdParty }) => showAsDebt && isThirdParty === ofThirdParties)
    .sort((a, b) => compareDays(a.reservationTime, b.reservationTime));
