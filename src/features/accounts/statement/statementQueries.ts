// Asks the bank for bookings: those of a period, those that match a word, and one with all its details.
import { useQuery } from '@apollo/client/react';
import { GetStatementDocument, GetStatementTransactionDocument, SearchDocument } from './statement.generated';
import type { StatementRecord } from './statementRows';

// The same list each time, so that nobody takes it for news.
const noBookings: StatementRecord[] = [];

/** What the phone has kept shows at once. A failure leaves it there and comes beside it. */
export const useStatement = (
  username: string,
  profileCustomerNumber: string,
  accountNumber: string,
  currency: string,
  startDate: string,
  endDate: string,
  cardNumber = '',
) => {
  const { data, loading, error, refetch } = useQuery(GetStatementDocument, {
    variables: { username, profileCustomerNumber, cardNumber, accountNumber, currency, startDate, endDate },
    fetchPolicy: 'cache-and-network',
    errorPolicy: 'none',
  });
  return { data: data?.getStatement ?? noBookings, loading, error, refetch };
};

/** Asks nothing for an empty keyword. A new keyword takes back the question for the last one. */
export const useStatementSearch = (
  username: string,
  profileCustomerNumber: string,
  accountNumber: string,
  currency: string,
  keyword: string,
  cardNumber = '',
) => {
  const { data, loading, error, refetch } = useQuery(SearchDocument, {
    variables: { username, profileCustomerNumber, cardNumber, accountNumber, currency, keyword },
    fetchPolicy: 'no-cache',
    errorPolicy: 'none',
    skip: !keyword,
  });
  return { data: data?.search ?? noBookings, loading, error, refetch };
};

export const useStatementTransaction = (
  username: string,
  profileCustomerNumber: string,
  accountNumber: string,
  currency: string,
  id: string,
  isReservation: boolean,
  cardNumber = '',
) => {
  const payment = { id, isReservation, cardNumber };
  const { data, loading, error, refetch } = useQuery(GetStatementTransactionDocument, {
    variables: { username, profileCustomerNumber, accountNumber, currency, payment },
    fetchPolicy: 'cache-first',
    errorPolicy: 'none',
  });
  return { transaction: data?.getStatementTransaction ?? undefined, loading, error, refetch };
};
