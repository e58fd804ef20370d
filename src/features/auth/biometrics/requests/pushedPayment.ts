// Requests for a payment started on another device: its details, confirmation and cancellation.
import { systemCurrency } from '@/core/money/basics';
import { parseAmount } from '@/core/money/decimal';
import { withoutCurrency } from '@/core/money/typedAmount';
import { BIO_CONFIRM, BIO_DISPLAY_DATA, BIO_PAYMENT_DATA } from '@/core/network/endpoints';
import { answerOf, get, httpDelete, post } from '@/core/network/restClient';
import { reportUnknownOutcome } from '@/core/network/unknownOutcome';
import { textOf } from '@/features/auth/identification/responseFields';
import { createCompactJws } from '@/features/signing/jws';
import { randomUUID } from '@/platform/cryptography';

export type PushedPayment = {
  beneficiary: string;
  /** In the bank's format. */
  amount: string;
  /** The text that the phone's key signs. */
  signedText: string;
};

const NOT_FOUND = 404;

const withRequestId = () => ({ XRequestID: randomUUID() });

const load = async (address: string, sessionId: string, headers?: Record<string, string>) => {
  const response = await get(address + encodeURIComponent(sessionId), headers);
  if (response?.status === NOT_FOUND) return 'ended';
  // An error body must never be taken for a payment, let alone signed.
  return response?.ok ? answerOf(response) : undefined;
};

/**
 * `ended`: it has been decided on before, for instance on another phone. Undefined unless the response has everything
 * that the user must see before signing.
 */
export const getPaymentData = async (sessionId: string): Promise<PushedPayment | 'ended' | undefined> => {
  const [displayData, paymentData] = await Promise.all([
    load(BIO_DISPLAY_DATA, sessionId),
    load(BIO_PAYMENT_DATA, sessionId, withRequestId()),
  ]);
  if (displayData === 'ended' || paymentData === 'ended') return 'ended';
  const beneficiary = textOf(displayData, 'Saaja');
  const amount = parseAmount(
    withoutCurrency(String(Reflect.get(Object(displayData), 'Summa')), systemCurrency),
  );
  if (!beneficiary || amount === undefined || !paymentData) return undefined;
  return { beneficiary, amount, signedText: JSON.stringify(paymentData) };
};

export type Decision = 'done' | 'refused' | 'ended';

/** `ended`: it had been decided on before, for instance on another phone. Undefined when the bank returned nothing. */
const decisionOf = async (response: Response | undefined, success: string): Promise<Decision | undefined> => {
  if (response?.status === NOT_FOUND) return 'ended';
  const answer = await answerOf(response);
  if (answer === undefined) return undefined;
  return textOf(answer, 'status') === success ? 'done' : 'refused';
};

/** Undefined without a response: the payment may have been made. */
export const confirmPayment = async (sessionId: string, signedText: string, signature: string) => {
  const url = BIO_CONFIRM + encodeURIComponent(sessionId);
  const headers = withRequestId();
  const answer = await decisionOf(
    await post(url, createCompactJws(signedText, signature), headers),
    'COMPLETED',
  );
  if (!answer)
    reportUnknownOutcome({ operation: 'confirmation of a pushed payment', requestId: headers.XRequestID });
  return answer;
};

export const cancelPayment = async (sessionId: string) => {
  const url = BIO_CONFIRM + encodeURIComponent(sessionId);
  return decisionOf(await httpDelete(url, withRequestId()), 'CANCELLED');
};
