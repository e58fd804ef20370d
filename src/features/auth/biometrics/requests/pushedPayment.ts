// Requests for a payment started on another device: its details, confirmation and cancellation.

import { aftermathOf } from '@/core/changes/aftermath';
import { concludes } from '@/core/changes/change';
import { sendChange } from '@/core/changes/sentChanges';
import { reportUnknownOutcome } from '@/core/changes/unknownOutcome';
import { sendAwaited, type Wait } from '@/core/changes/waits';
import { Events } from '@/core/events';
import { failure } from '@/core/graphql/request';
import { formatMoney } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import { isDecimal, roundAmount } from '@/core/money/decimal';
import { BIO_CONFIRM, BIO_DISPLAY_DATA, BIO_PAYMENT_DATA } from '@/core/network/endpoints';
import { answerOf, get, httpDelete, post } from '@/core/network/restClient';
import { currentLanguage } from '@/core/translator';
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

const ownHeaders = () => ({ XRequestID: randomUUID(), language: currentLanguage() });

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
    load(BIO_PAYMENT_DATA, sessionId, ownHeaders()),
  ]);
  if (displayData === 'ended' || paymentData === 'ended') return 'ended';
  const beneficiary = textOf(displayData, 'Saaja');
  const amount: unknown = Reflect.get(Object(displayData), 'Summa');
  const isAmount = (typeof amount === 'string' || typeof amount === 'number') && isDecimal(amount);
  if (!beneficiary || !isAmount || !paymentData) return undefined;
  return { beneficiary, amount: roundAmount(amount), signedText: JSON.stringify(paymentData) };
};

interface Decision {
  /** `ended`: it had been decided on before, for instance on another phone. */
  result: 'done' | 'refused' | 'ended';
  /** Why the bank has refused, if it says so. */
  reason?: string;
}

/** Undefined when the bank returned nothing. */
const decisionOf = async (response: Response | undefined, success: string): Promise<Decision | undefined> => {
  if (response?.status === NOT_FOUND) return { result: 'ended' };
  const answer = await answerOf(response);
  if (answer === undefined) return undefined;
  if (textOf(answer, 'status') === success) return { result: 'done' };
  return { result: 'refused', reason: textOf(answer, 'error') || undefined };
};

/** What a customer calls it. */
export const nameOf = ({ amount, beneficiary }: PushedPayment) => ({
  amount: formatMoney({ value: amount, currency: systemCurrency }),
  to: beneficiary,
});

const sendSigned = async (sessionId: string, { signedText }: PushedPayment, signature: string) => {
  const url = BIO_CONFIRM + encodeURIComponent(sessionId);
  const headers = ownHeaders();
  const response = await post(url, createCompactJws(signedText, signature), headers);
  const decision = await decisionOf(response, 'COMPLETED');
  if (!decision)
    reportUnknownOutcome({ operation: 'confirmation of a pushed payment', requestId: headers.XRequestID });
  return decision;
};

/**
 * Undefined without a response: the payment may have been made. Whoever enters the same one then is asked about it, and
 * whoever has left hears what has become of it.
 */
export const confirmPayment = (
  action: Wait | undefined,
  sessionId: string,
  payment: PushedPayment,
  signature: string,
) =>
  sendAwaited(async (wait) => {
    const request = {
      ...concludes(`pushed payment ${sessionId}`),
      key: sessionId,
      form: [],
      pays: [nameOf(payment)],
    };
    let decision: Decision | undefined;
    const confirmed = await sendChange(request, wait, async () => {
      decision = await sendSigned(sessionId, payment, signature);
      if (decision?.result === 'done') return { ok: true, data: decision };
      // What has ended may have been confirmed on another phone.
      return decision?.result === 'refused' ? failure('refused', decision.reason) : failure('unknown');
    });
    if (wait.hasBeenLeft()) wait.aftermath = aftermathOf(confirmed);
    // What lies under the request may show the account.
    wait.touched.add(Events.RETURNED);
    return decision;
  }, action);

export const cancelPayment = async (sessionId: string) => {
  const url = BIO_CONFIRM + encodeURIComponent(sessionId);
  return decisionOf(await httpDelete(url, ownHeaders()), 'CANCELLED');
};
