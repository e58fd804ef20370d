// Classifies a statement row. Its label, icon and details depend on the kind.

import { CardPaymentSubType, ContextCode, OperationClass } from '@/banking/statements/transactionVocabulary';
import { CardClass } from '@/core/enumerations';
import type { Amount } from '@/core/money/amount';
import type { Card } from '@/core/store/cardRecords';
import type { Translate } from '@/i18n/keys';
import type { GetStatementQuery, GetStatementTransactionQuery } from './statement.generated';

/**
 * The element type of the list in the response, without the null that the list itself may be.
 */
type Booking = NonNullable<GetStatementQuery['getStatement']>[number];

/** One booking or reservation. The bank's shorter lists leave fields out. */
export type StatementRecord = Omit<Partial<Booking>, 'id' | 'amount'> & { id: string; amount: Amount };

/** One booking in full detail. */
export type StatementTransaction = Omit<
  NonNullable<GetStatementTransactionQuery['getStatementTransaction']>,
  'id' | 'amount'
> & { id: string; amount: Amount };

export const StatementRowType = {
  CashWithdrawalFromRuvoStore: 0,
  CashDepositInStore: 1,
  CashWithdrawalFromAtm: 2,
  CashWthdrawalAtBrach: 3,
  CashDepositAtBranch: 4,
  TransactionWithRuvo: 5,
  CardPayment: 6,
  Payment: 7,
  SavingsDeposit: 8,
} as const;
/**
 * Has the same name as the object above: as a value it gives the numbers by name, and as a type it
 * is the union of those numbers, 0 to 8.
 */
export type StatementRowType = (typeof StatementRowType)[keyof typeof StatementRowType];

/** The phone's wallet with which a card was used. */
export const APPLE_PAY_WALLET_INDICATOR = '103';
export const GOOGLE_PAY_WALLET_INDICATOR = '216';
export const GARMIN_PAY_WALLET_INDICATOR = '337';
/** Any other wallet. */
export const UNIVERSAL_PAY_WALLET_INDICATOR_ARRAY: readonly string[] = [
  '397',
  '429',
  '595',
  '598',
  '633',
  '826',
];

/** The kind of the bank's reference that marks a transfer of the donation programme. */
export const ZORMELIN_TRANSACTION_TYPE = 112003;

/**
 * The three fields that decide the kind. Anything that has them can be classified, not just a full
 * record.
 */
type Kind = Pick<StatementRecord, 'operationClass' | 'contextCode' | 'cardPaymentSubType'>;

/**
 * The element type is wider than the entries, so that `includes` accepts a context that is null or
 * undefined. Neither is in the list.
 */
const bankContexts: readonly (string | null | undefined)[] = [
  ContextCode.CHARGES,
  ContextCode.DEPOSIT,
  ContextCode.EXCHANGE_FEE,
  ContextCode.INCOME_TAX,
  ContextCode.LOAN,
  ContextCode.BANK_FIX,
  ContextCode.BLOCK,
];

/**
 * False for an undefined row, whose context is undefined as well.
 */
export const isRuvoRelatedTransaction = (row: Kind | undefined) => bankContexts.includes(row?.contextCode);

/**
 * DEPOSIT is also one of the bank contexts above. Together with this operation class it means a
 * savings deposit, so `statementType` has to exempt it.
 */
export const isSavingsDeposit = ({ operationClass, contextCode }: Kind) =>
  operationClass === OperationClass.SimpleOperationClassID && contextCode === ContextCode.DEPOSIT;

/**
 * Subtypes that are null, undefined or not listed here become a plain payment, so a new code from
 * the bank still gets a valid kind.
 */
const typeOfCardBooking = (subType: string | null | undefined): StatementRowType => {
  switch (subType) {
    case CardPaymentSubType.CARDPAYMENT_SUBTYPE_CASHIN:
      return StatementRowType.CashDepositInStore;
    case CardPaymentSubType.CARDPAYMENT_SUBTYPE_CASHOUT:
      return StatementRowType.CashWithdrawalFromRuvoStore;
    case CardPaymentSubType.CARDPAYMENT_SUBTYPE_PMNT:
      return StatementRowType.CardPayment;
    case CardPaymentSubType.CARDPAYMENT_SUBTYPE_PMNTCASH:
    case CardPaymentSubType.CARDPAYMENT_SUBTYPE_CASH:
      return StatementRowType.CashWithdrawalFromAtm;
    default:
      return StatementRowType.Payment;
  }
};

export const statementType = (row: Kind): StatementRowType => {
  // The context must be looked at before the class. A card booking with CHARGES would otherwise
  // end up as a payment, and a cash withdrawal with CHARGES as a withdrawal at a branch. DEPOSIT
  // passes on to the switch for a simple operation, but not for an interest payment, which stays a
  // transaction with the bank.
  if (isRuvoRelatedTransaction(row) && !isSavingsDeposit(row)) return StatementRowType.TransactionWithRuvo;
  switch (row.operationClass) {
    case OperationClass.CardPaymentClassID:
      return typeOfCardBooking(row.cardPaymentSubType);
    case OperationClass.CashDepositingClassID:
      return StatementRowType.CashDepositAtBranch;
    case OperationClass.CashWithdrawalClassID:
      return StatementRowType.CashWthdrawalAtBrach;
    case OperationClass.SimpleOperationClassID:
      // Wider than `isSavingsDeposit`: a simple operation with the context PAYMENT also arrives
      // here.
      return StatementRowType.SavingsDeposit;
    default:
      return StatementRowType.Payment;
  }
};

/**
 * A number of fewer than four characters comes back whole.
 */
const lastDigits = (cardNumber: string) => cardNumber.slice(-4);

/** The number of a card in a statement shows no more than its last digits. */
export const isCreditCard = (cardNumber: string, cards: readonly Card[]) =>
  cards.find((card) => lastDigits(card.cardNumber) === lastDigits(cardNumber))?.cardClass ===
  CardClass.CREDIT;

/**
 * The first card with the same last four digits decides. For '************8801' and a credit card
 * that ends in 8801, the text is the one for credit, with 8801 as the number. Without a matching
 * card it is the one for debit.
 */
export const transactionDetailsSubTitle = (t: Translate, cardNumber: string, cards: readonly Card[]) =>
  t(`cardTransactionDetails.details.${isCreditCard(cardNumber, cards) ? 'credit' : 'debit'}`, {
    cardNumber: lastDigits(cardNumber),
  });
