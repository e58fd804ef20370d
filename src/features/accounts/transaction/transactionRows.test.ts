/*
 * Feeds sample transactions to getPaymentRows, getCardRows and getCashRows and compares the
 * resulting rows, in order, with the texts a user reads. Each case lists just the fields that
 * matter to it and lays them over one shared transaction in which nearly everything is null. The
 * real translations are used, so a changed wording fails here as well as a missing, extra or
 * misplaced row.
 */
import { expect, test } from 'vitest';
import type { StatementTransaction } from '@/features/accounts/statement/statementRows';
import { t } from '@/i18n/i18n';
import { getCardRows, getCashRows, getPaymentRows } from './transactionRows';

/**
 * Amounts are decimal strings, and a leading minus marks money going out.
 */
const euros = (value: string) => ({ value, currency: 'EUR' });

/** A domestic transfer with only an amount. */
const nothingKnown: StatementTransaction = {
  id: '1',
  name: null,
  type: null,
  clazz: null,
  operationClass: 'OUTGOINGSEPAPAYMENTCLASSID',
  contextCode: 'PAYMENT',
  cardPaymentSubType: null,
  valueDate: null,
  cardNumber: null,
  originalTime: null,
  beneficiaryName: null,
  beneficiaryReference: null,
  beneficiaryAgent: null,
  beneficiaryAgentName: null,
  beneficiaryAgentCountryCode: null,
  beneficiaryAddress: null,
  beneficiaryBankAddress: null,
  beneficiaryCountryCode: null,
  documentNumber: null,
  description: null,
  isReservation: false,
  terminalLocation: null,
  returnReasonCode: null,
  revocationCode: null,
  returnTransaction: false,
  tppName: null,
  tppId: null,
  channel: null,
  channelName: null,
  walletIndicator: null,
  intRefKind: null,
  total: null,
  amount: euros('-10.00'),
  charges: null,
  beneficiaryAccount: null,
  remitterAccount: { accountNumber: 'EE12', currency: 'EUR' },
  referenceNr: null,
  availableActions: null,
  transactionRate: null,
  withheldTaxPercentage: null,
  outlayPaidBy: 'UNDEFINED',
  instantPayment: false,
  failureMessage: null,
  withheldTax: null,
  originalAmount: null,
  conversionCharge: null,
};

/**
 * The text in "what" completes the test title. The payment holds the overrides for nothingKnown,
 * and the rows are the complete expected list.
 */
type Case = { what: string; payment: Partial<StatementTransaction>; rows: string[] };

/**
 * Flattens each row to "label: value". The automation ids and isInstant are dropped on the way, so
 * these tests don't cover them.
 */
const linesOf = (rows: { label: string; value: string }[]) =>
  rows.map(({ label, value }) => `${label}: ${value}`);

// The first case shows the two rows that every payment has: the date, empty when unknown, and the
// customer. In the dollar case the amount is in USD and the account in EUR, so the total of
// -1158.76 EUR appears; the original amount is in USD too, so no separate row repeats it. The
// payment from abroad is in EUR like the account and gets no total. The last two cases differ in
// the context code, which hides the tax row on the tax booking itself.
test.each<Case>([
  { what: 'with few details', payment: {}, rows: ['Payment date: ', 'Payer: Kadri'] },
  {
    what: 'that was received',
    payment: { amount: euros('10.00'), originalTime: '2026-03-05T10:30:00', instantPayment: true },
    rows: ['Payment date: 05.03.2026', 'Beneficiary: Kadri', 'Payment type: Instant payment'],
  },
  {
    what: 'sent abroad in dollars, with charges',
    payment: {
      operationClass: 'OUTGOINGFOREIGNPAYMENTCLASSID',
      valueDate: '2026-03-05',
      outlayPaidBy: 'SHARED',
      amount: { value: '-1250.00', currency: 'USD' },
      originalAmount: { value: '-1250.00', currency: 'USD' },
      transactionRate: '1.0905',
      charges: euros('12.50'),
      total: euros('-1158.76'),
      referenceNr: 'RP1',
    },
    rows: [
      'Payment date: 05.03.2026',
      'Payer: Kadri',
      'Charges will be payed by: Shared',
      'Exchange rate: 1.0905',
      'Charges: 12,50\u00a0EUR',
      'Estimated total cost of transaction: -1\u00a0158,76\u00a0EUR',
      'Bank reference: RP1',
    ],
  },
  {
    what: 'received from abroad',
    payment: {
      ...{ operationClass: 'INCOMINGFOREIGNPAYMENTCLASSID', outlayPaidBy: 'OUR' },
      ...{ amount: euros('10.00'), valueDate: '2026-03-05' },
    },
    rows: ['Payment date: 05.03.2026', 'Beneficiary: Kadri', 'Charges will be payed by: Payer'],
  },
  {
    what: 'that the payer has cancelled',
    payment: { valueDate: '2026-03-05', revocationCode: 'CUST', failureMessage: 'Too late' },
    rows: ['The reason for cancellation: Too late', 'Payment date: 05.03.2026', 'Payer: Kadri'],
  },
  {
    what: 'that the other bank has returned',
    payment: { valueDate: '2026-03-05', returnReasonCode: 'AC04', failureMessage: 'Closed' },
    rows: ['Reason for the return: Closed', 'Payment date: 05.03.2026', 'Payer: Kadri'],
  },
  {
    what: 'of interest, less the income tax',
    payment: { amount: euros('8.00'), valueDate: '2026-03-05', withheldTax: euros('2.00') },
    rows: ['Payment date: 05.03.2026', 'Beneficiary: Kadri', 'Income tax: 2,00\u00a0EUR'],
  },
  {
    what: 'that is the income tax itself',
    payment: { contextCode: 'INCOME_TAX', valueDate: '2026-03-05', withheldTax: euros('2.00') },
    rows: ['Payment date: 05.03.2026', 'Payer: Kadri'],
  },
])('a payment $what', ({ payment, rows }) => {
  // The spread replaces whole fields, so an override for amount has to bring its own currency. The
  // name passed in must turn up as payer for a negative amount and as beneficiary for a positive
  // one.
  expect(linesOf(getPaymentRows({ ...nothingKnown, ...payment }, 'Kadri', t))).toEqual(rows);
});

// An original amount of -295.15 SEK differs in currency from the booked EUR amount and so gets a
// row. The description row is present even when empty, unlike in a payment. In the second case the
// date has no time part, so none is printed.
test.each<Case>([
  {
    what: 'in another currency',
    payment: {
      originalTime: '2026-03-05T10:30:00',
      originalAmount: { value: '-295.15', currency: 'SEK' },
      conversionCharge: euros('0.53'),
    },
    rows: [
      'Amount in original currency: -295,15\u00a0SEK',
      'Paid by card: 05.03.2026 10:30',
      'Description: ',
      'Fee for transaction performed in foreign currency: 0,53\u00a0EUR',
    ],
  },
  {
    what: 'whose time of day is not known',
    payment: { valueDate: '2026-03-05', description: 'Lunch' },
    rows: ['Paid by card: 05.03.2026', 'Description: Lunch'],
  },
])('a card payment $what', ({ payment, rows }) => {
  expect(linesOf(getCardRows({ ...nothingKnown, ...payment }, t))).toEqual(rows);
});

/**
 * The card operation class alone doesn't make cash of a transaction; the cases below add the
 * subtype that tells a machine from a shop.
 */
const withCard = { operationClass: 'CARDPAYMENTCLASSID', originalTime: '2026-03-05T10:30:00' };

// The ATM case keeps the outgoing -10.00 of nothingKnown, hence "withdrawn", and its withheld tax
// must yield no row. At the shop the description is left out and "Ruvo Konsum, Tallinn" is cut at
// the comma. The branch case has no card, so the beneficiary name appears as the payer of the
// deposit.
test.each<Case>([
  {
    what: 'from an ATM abroad',
    payment: {
      ...withCard,
      cardPaymentSubType: 'CARDPAYMENT_SUBTYPE_CASH',
      conversionCharge: euros('0.40'),
      withheldTax: euros('9.00'),
    },
    rows: [
      'Funds withdrawn: 05.03.2026 10:30',
      'Fee for transaction performed in foreign currency: 0,40\u00a0EUR',
    ],
  },
  {
    what: 'paid in at a shop',
    payment: {
      ...withCard,
      cardPaymentSubType: 'CARDPAYMENT_SUBTYPE_CASHIN',
      amount: euros('50.00'),
      description: 'Cash',
      terminalLocation: 'Ruvo Konsum, Tallinn',
    },
    rows: ['Funds deposited: 05.03.2026 10:30', 'Ruvo store: Ruvo Konsum'],
  },
  {
    what: 'paid in at a branch',
    payment: {
      operationClass: 'CASHDEPOSITINGCLASSID',
      contextCode: 'CASH',
      valueDate: '2026-03-05',
      amount: euros('50.00'),
      beneficiaryName: 'Ruvo Pank',
    },
    rows: ['Funds deposited: 05.03.2026', 'Payer: Ruvo Pank'],
  },
])('cash $what', ({ payment, rows }) => {
  expect(linesOf(getCashRows({ ...nothingKnown, ...payment }, t))).toEqual(rows);
});
