// The payer's side of a request to pay. Anybody can write one, so only well-formed fields are taken.

import type { PaymentRequest } from '@/banking/payments/orderModel';
import {
  MAX_DESCRIPTION_LENGTH_FOR_RUVO,
  normalizeAccountNumber,
  normalizeReference,
} from '@/banking/payments/orderValidation';
import { isDecimal, roundAmount } from '@/core/money/decimal';
import { REQUESTED_PAYMENT_DATA } from '@/core/network/endpoints';
import { answerOf, get } from '@/core/network/restClient';
import { toOneLine } from '@/core/oneLine';
import { fieldLengths } from '@/features/payments/form/formRules';

const memberOf = (record: unknown, name: string): unknown =>
  typeof record === 'object' && record !== null ? Reflect.get(record, name) : undefined;

const textOf = (record: unknown, name: string) => {
  const value = memberOf(record, name);
  return typeof value === 'string' || typeof value === 'number' ? toOneLine(String(value)) : '';
};

const currencyOf = (record: unknown) => /^[A-Z]{3}$/.exec(textOf(record, 'currency'))?.[0];

export const toPaymentRequest = (data: unknown): PaymentRequest | undefined => {
  const account = memberOf(data, 'beneficiaryAccount');
  const amount = memberOf(data, 'amount');
  const accountNumber = normalizeAccountNumber(textOf(account, 'accountNumber'));
  if (!accountNumber || accountNumber.length > fieldLengths.account) return undefined;
  const value = textOf(amount, 'value');
  // The field would show a longer amount cut short.
  const fits =
    isDecimal(value) && !value.startsWith('-') && roundAmount(value).length <= '12345678.90'.length;
  return {
    beneficiaryName: textOf(data, 'beneficiaryName').slice(0, fieldLengths.name),
    beneficiaryAccount: { accountNumber, currency: currencyOf(account) },
    amount: { value: fits ? roundAmount(value) : '', currency: currencyOf(amount) },
    description: textOf(data, 'description').slice(0, MAX_DESCRIPTION_LENGTH_FOR_RUVO),
    beneficiaryReference: normalizeReference(textOf(data, 'beneficiaryReference')),
  };
};

/** The link parser has decoded the text once; some links encode it twice. */
export const parseRequestedPayment = (text: string) => {
  try {
    return toPaymentRequest(JSON.parse(/^%7B/i.test(text) ? decodeURIComponent(text) : text));
  } catch {
    return undefined;
  }
};

/** "Not found" and "gone", which may come without JSON. */
const absent = [404, 410];

/** Null if the bank has answered that it has no such request (any more), undefined if it hasn't answered. */
export const fetchPaymentRequest = async (id: string) => {
  // Dots aren't encoded: as an id, ".." would lead to another address of the bank.
  if (/^\.+$/.test(id)) return null;
  const response = await get(REQUESTED_PAYMENT_DATA + encodeURIComponent(id));
  if (response && absent.includes(response.status)) return null;
  const answer = await answerOf(response);
  return answer === undefined ? undefined : (toPaymentRequest(answer) ?? null);
};
