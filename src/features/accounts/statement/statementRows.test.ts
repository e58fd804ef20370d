/*
 * Pins down how a statement row is classified and how the card in a booking's details is
 * described. The first table pairs the bank's codes with the expected kind, including codes that
 * are unknown or absent. The second looks up masked card numbers among the customer's cards and
 * checks the finished subtitle, real translation included.
 */
import { expect, test } from 'vitest';
import type { Card } from '@/core/store/cardRecords';
import { t } from '@/i18n/i18n';
import {
  type StatementRecord,
  StatementRowType,
  statementType,
  transactionDetailsSubTitle,
} from './statementRows';

/**
 * The kind is given by name, not by number, so that a misspelt one fails the type check and the
 * test titles can be read.
 */
type Case = [
  kind: keyof typeof StatementRowType,
  row: Pick<StatementRecord, 'operationClass' | 'contextCode' | 'cardPaymentSubType'>,
];

// The cases with a bank context such as CHARGES show that it outweighs the operation class.
// SIMPLEOPERATIONCLASSID with DEPOSIT is the exception and stays a savings deposit. An unknown or
// absent card subtype must end as a plain payment.
test.each<Case>([
  ['CardPayment', { operationClass: 'CARDPAYMENTCLASSID', cardPaymentSubType: 'CARDPAYMENT_SUBTYPE_PMNT' }],
  [
    'CashWithdrawalFromAtm',
    { operationClass: 'CARDPAYMENTCLASSID', cardPaymentSubType: 'CARDPAYMENT_SUBTYPE_CASH' },
  ],
  [
    'CashWithdrawalFromAtm',
    { operationClass: 'CARDPAYMENTCLASSID', cardPaymentSubType: 'CARDPAYMENT_SUBTYPE_PMNTCASH' },
  ],
  [
    'CashDepositInStore',
    { operationClass: 'CARDPAYMENTCLASSID', cardPaymentSubType: 'CARDPAYMENT_SUBTYPE_CASHIN' },
  ],
  [
    'CashWithdrawalFromRuvoStore',
    { operationClass: 'CARDPAYMENTCLASSID', cardPaymentSubType: 'CARDPAYMENT_SUBTYPE_CASHOUT' },
  ],
  ['Payment', { operationClass: 'CARDPAYMENTCLASSID', cardPaymentSubType: 'CARDPAYMENT_SUBTYPE_NEW' }],
  ['Payment', { operationClass: 'CARDPAYMENTCLASSID' }],
  ['TransactionWithRuvo', { operationClass: 'CARDPAYMENTCLASSID', contextCode: 'CHARGES' }],
  ['CashDepositAtBranch', { operationClass: 'CASHDEPOSITINGCLASSID', contextCode: 'CASH' }],
  ['CashWthdrawalAtBrach', { operationClass: 'CASHWITHDRAWALCLASSID', contextCode: 'CASH' }],
  ['TransactionWithRuvo', { operationClass: 'CASHWITHDRAWALCLASSID', contextCode: 'CHARGES' }],
  ['SavingsDeposit', { operationClass: 'SIMPLEOPERATIONCLASSID', contextCode: 'DEPOSIT' }],
  ['SavingsDeposit', { operationClass: 'SIMPLEOPERATIONCLASSID', contextCode: 'PAYMENT' }],
  ['TransactionWithRuvo', { operationClass: 'SIMPLEOPERATIONCLASSID', contextCode: 'LOAN' }],
  ['TransactionWithRuvo', { operationClass: 'SIMPLEOPERATIONCLASSID', contextCode: 'EXCHANGE_FEE' }],
  ['TransactionWithRuvo', { operationClass: 'SIMPLEOPERATIONCLASSID', contextCode: 'INCOME_TAX' }],
  ['TransactionWithRuvo', { operationClass: 'SIMPLEOPERATIONCLASSID', contextCode: 'BANK_FIX' }],
  ['TransactionWithRuvo', { operationClass: 'SIMPLEOPERATIONCLASSID', contextCode: 'BLOCK' }],
  ['TransactionWithRuvo', { operationClass: 'INTERESTPAYMENTCLASSID', contextCode: 'DEPOSIT' }],
  ['Payment', { operationClass: 'CURRENCYEXCHANGECLASSID', contextCode: 'FOREIGN_EXCHANGE' }],
  ['Payment', { operationClass: null, contextCode: null }],
])('%s: %o', (kind, row) => {
  expect(statementType(row)).toBe(StatementRowType[kind]);
});

// 8801 matches the credit card and 1234 the debit card. 9999 matches neither, and then the text
// for a debit card is used.
test.each([
  ['************8801', 'Ruvo credit card (*8801)'],
  ['************1234', 'Ruvo debit card (*1234)'],
  ['************9999', 'Ruvo debit card (*9999)'],
])('%s belongs to a %s', (cardNumber, title) => {
  // Just the two fields that the lookup reads, hence the cast.
  const cards = [
    { cardNumber: '5100110022001234', cardClass: 'DEBIT' },
    { cardNumber: '5100110022008801', cardClass: 'CREDIT' },
  ] as Card[];
  expect(transactionDetailsSubTitle(t, cardNumber, cards)).toBe(title);
});
