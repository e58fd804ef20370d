// The requester's side of a request to pay.
import { mapPaymentToInputPayment } from '@/banking/payments/paymentRecords';
import type { Bank } from '@/core/graphql/bank';
import { formatMoney } from '@/core/money/amount';
import { REQUEST_PAYMENT_PAGE } from '@/core/network/endpoints';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { PaymentOrder } from '@/core/store/paymentOrder';
import type { Translate } from '@/i18n/keys';
import { createRequest } from './requests.changes';

/**
 * The asker becomes the beneficiary. The account takes the amount's currency, not its own: 7 EUR
 * asked for to a dollar account is sent with EUR in both places. Other fields of the account are
 * left out.
 */
export const mapToRequestPaymentInput = (payment: PaymentOrder, customerName: string): PaymentOrder => ({
  ...payment,
  beneficiaryName: customerName,
  beneficiaryAccount: {
    accountNumber: payment.beneficiaryAccount.accountNumber,
    currency: payment.amount.currency,
  },
  description: payment.description.trim(),
});

/** The result is the request's hash. */
export const createRequestToPay = async (bank: Bank, request: PaymentOrder) => {
  const outcome = await bank.change(createRequest, {
    variables: { payment: mapPaymentToInputPayment(request) },
    // An empty hash becomes null and so counts as a failure: no link could be built from it.
    select: (data) => data.createRequestToPay || null,
    effectOf: () => 'made',
  });
  // A dropped request is no failure worth counting. The outcome is returned to the caller either
  // way.
  if (!outcome.ok && outcome.error.kind !== 'dropped')
    registerMatomoEvent('Request to pay', 'Generating payment hash failed', outcome.error.message);
  return outcome;
};

/** What the request is called once its user has gone on to something else. */
export const nameOfRequest = ({ amount }: PaymentOrder, t: Translate) =>
  `${t('askForPaymentButton.title')} ${formatMoney(amount)}`;

/**
 * Encoding keeps the hash a single value in the address: a `/` in it becomes `%2F`.
 */
export const toRequestLink = (hash: string) => REQUEST_PAYMENT_PAGE + encodeURIComponent(hash);

/**
 * Expects a request that has been through `mapToRequestPaymentInput`, which fills in the
 * beneficiary's name.
 */
export const toShareText = (request: PaymentOrder, hash: string, t: Translate) =>
  [
    t('askForPaymentLinkText.title'),
    `${t('askForPaymentLinkText.link')} ${toRequestLink(hash)}`,
    `${t('askForPaymentLinkText.beneficiary')} ${request.beneficiaryName}`,
    `${t('askForPaymentLinkText.amount')} ${formatMoney(request.amount)}`,
    `${t('askForPaymentLinkText.account')} ${request.beneficiaryAccount.accountNumber}`,
    `${t('askForPaymentLinkText.description')} ${request.description}`,
  ].join('\n');
