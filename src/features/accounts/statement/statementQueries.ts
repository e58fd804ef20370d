// Queries for bookings: those of a period, those that match a keyword, and one in full.
import { toBookings } from '@/banking/statements/bookings';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import { GetStatementDocument, GetStatementTransactionDocument, SearchDocument } from './statement.generated';
import type { StatementSource } from './statementSource';

export const useStatement = (
  { accountNumber, currency, cardNumber = '' }: StatementSource,
  { startDate, endDate }: { startDate: string; endDate: string },
  { skip = false } = {},
) =>
  useBankQuery(GetStatementDocument, {
    variables: { cardNumber, accountNumber, currency, startDate, endDate },
    // Null data is passed on as null and so stays distinct from a month without bookings. An empty
    // array is truthy and goes through `toBookings`, which also gets the errors, because a
    // response can hold bookings and errors at once.
    select: (data, errors) => data.getStatement && toBookings(data.getStatement, errors),
    cache: true,
    skip,
  });

/**
 * Sends nothing for an empty keyword. Unlike the other two queries, it doesn't ask for caching.
 */
export const useStatementSearch = (
  { accountNumber, currency, cardNumber = '' }: StatementSource,
  keyword: string,
) =>
  useBankQuery(SearchDocument, {
    variables: { cardNumber, accountNumber, currency, keyword },
    select: (data, errors) => data.search && toBookings(data.search, errors),
    skip: !keyword,
  });

/**
 * Puts the one booking into a list so that it goes through the same conversion as the others. When
 * the bank finds none, the list is empty and `transaction` is undefined, inside an object that
 * still counts as data.
 */
export const useStatementTransaction = (
  { accountNumber, currency, cardNumber = '' }: StatementSource,
  { id, isReservation }: { id: string; isReservation: boolean },
) =>
  useBankQuery(GetStatementTransactionDocument, {
    variables: { accountNumber, currency, payment: { id, isReservation, cardNumber } },
    // Wrapped, because null means "not found" here.
    select: ({ getStatementTransaction: found }, errors) => ({
      transaction: toBookings(found ? [found] : [], errors)[0],
    }),
    cache: true,
  });
