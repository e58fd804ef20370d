// Card payments on the web that wait for their owner's word.
import type { ApolloClient } from '@apollo/client';
import { GetPendingMastercardPaymentsDocument } from './pendingCardPayments.generated';

export const getMastercardPayment = (client: ApolloClient) =>
  client.query({ query: GetPendingMastercardPaymentsDocument });
