// The documents that the bank issues for a booking: a plain PDF, and a container with the bank's signature.
import { useQuery } from '@apollo/client/react';
import { mapPaymentToInputPayment } from '../payments/paymentRecords';
import {
  DownloadPaymentPdfDocument,
  type DownloadPaymentPdfQuery,
  DownloadStampedPaymentDocument,
} from './paymentDocuments.generated';
import type { StatementTransaction } from './statement/statementRows';

/**
 * The field as the query types it, less null: the hook below turns null into undefined.
 */
export type PaymentDocument = NonNullable<DownloadPaymentPdfQuery['downloadPaymentPDF']>;

/** Nothing of a document stays on the phone. */
const policies = { fetchPolicy: 'no-cache', errorPolicy: 'none' } as const;

/**
 * Asks the bank as soon as the calling component mounts, and again at each new mount, since
 * nothing is cached. An answer without a document gives neither `data` nor `error`, so callers
 * have to expect that case too.
 */
export const usePaymentPDF = (
  username: string,
  profileCustomerNumber: string,
  transaction: StatementTransaction,
) => {
  const payment = mapPaymentToInputPayment(transaction);
  // A new object at each render, but Apollo compares variables by content, so only a changed value
  // sends another request.
  const variables = { username, profileCustomerNumber, payment };
  const { data, loading, error } = useQuery(DownloadPaymentPdfDocument, { variables, ...policies });
  return { data: data?.downloadPaymentPDF ?? undefined, loading, error };
};

/**
 * Works as usePaymentPDF does, with the same variables, but asks for the signed container.
 */
export const useStampedPayment = (
  username: string,
  profileCustomerNumber: string,
  transaction: StatementTransaction,
) => {
  const payment = mapPaymentToInputPayment(transaction);
  const variables = { username, profileCustomerNumber, payment };
  const { data, loading, error } = useQuery(DownloadStampedPaymentDocument, { variables, ...policies });
  return { data: data?.downloadStampedPayment ?? undefined, loading, error };
};
