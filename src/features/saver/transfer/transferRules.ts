// What a transfer into or out of a deposit sends. A children's deposit uses the saver's screens.

import { getAccount } from '@/banking/accounts/accountSelection';
import {
  type DepositAgreement,
  type DepositProfile,
  DepositTypeCode,
  Direction,
  isDepositType,
  PAYMENT_TYPE,
} from '@/banking/deposits/depositRecords';
import { createEmptyOrder } from '@/banking/payments/orderModel';
import type { ChangeName } from '@/core/changes/waits';
import { addDays, nowInModelFormat } from '@/core/dates';
import { type Amount, decimalOf, formatMoney } from '@/core/money/amount';
import { addAmounts, compareAmounts, isDecimal, roundAmount, subtractAmounts } from '@/core/money/decimal';
import type { PaymentOrder } from '@/core/store/paymentOrder';
import type { AccountReference } from '@/core/store/profileRecords';
import type { PlainTextKey, Translate } from '@/i18n/keys';

export type Transfer = { type: Direction; deposit: DepositProfile };

export const isChildDeposit = (agreement: DepositAgreement) =>
  isDepositType(agreement, DepositTypeCode.CHILD);

export const getDescription = (type: Direction, agreement: DepositAgreement): PlainTextKey => {
  if (type === Direction.IN) return 'digitalSaver.payment.moneyInDescription';
  return isChildDeposit(agreement)
    ? 'childDepositDetails.moneyOutDescription'
    : 'digitalSaver.payment.moneyOutDescription';
};

/** What the transfer is called, once its user has gone on to something else. */
export const getTransferName = (
  { type, deposit: { depositAgreement: agreement } }: Transfer,
  amount: Amount,
  t: Translate,
): ChangeName => {
  const kind = isChildDeposit(agreement) ? 'childDeposit' : 'digitalSaver';
  const ownName = agreement.depositName || t(`deposits.${kind}.title`);
  return {
    amount: formatMoney(amount),
    to: type === Direction.IN ? ownName : agreement.principalAccountNumber,
  };
};

/** The current account pays money in. One in another currency gives way to the deposit's own linked account. */
export const getSource = <Account extends AccountReference>(
  euroAccounts: readonly Account[],
  current: AccountReference | null,
  { principalAccountNumber }: Pick<DepositAgreement, 'principalAccountNumber'>,
): Account | undefined =>
  getAccount(euroAccounts, current, undefined) ??
  euroAccounts.find(({ accountNumber }) => accountNumber === principalAccountNumber) ??
  euroAccounts[0];

/** An amount that the balance can't cover together with the fee becomes what is left after the fee. */
export const capPayout = (amount: string, balance: Amount, fee: Amount | null) => {
  if (!fee || compareAmounts(addAmounts(amount, decimalOf(fee)), decimalOf(balance)) <= 0) return amount;
  const rest = subtractAmounts(decimalOf(balance), decimalOf(fee));
  return roundAmount(compareAmounts(rest, 0) > 0 ? rest : 0);
};

export interface TransferRequest {
  type: Direction;
  agreement: DepositAgreement;
  /** Parsed, in the deposit's currency. */
  amount: string;
  /** The account that pays money in. */
  source: AccountReference | null;
  customerName: string;
  description: string;
  documentNumber: string;
}

export type PayoutCalculation = { payoutAmount: Amount | null; serviceFee: Amount | null };

const getOrderAmount = ({ type, agreement, amount }: TransferRequest, payout: PayoutCalculation) => {
  if (type === Direction.IN) return amount;
  if (!isChildDeposit(agreement)) return capPayout(amount, agreement.depositBalanceAmount, payout.serviceFee);
  return isDecimal(payout.payoutAmount?.value) ? payout.payoutAmount.value : undefined;
};

/** Undefined when the bank hasn't said how much a children's deposit pays out. */
export const toTransferOrder = (
  request: TransferRequest,
  payout: PayoutCalculation,
  method: PAYMENT_TYPE,
): PaymentOrder | undefined => {
  const { type, agreement, source, customerName, description, documentNumber } = request;
  const value = getOrderAmount(request, payout);
  if (value === undefined) return undefined;

  const currency = agreement.depositCurrency;
  const own = { accountNumber: agreement.depositAccountNumber, currency };
  const principal = { accountNumber: agreement.principalAccountNumber, currency };
  const isOut = type === Direction.OUT;
  const isImmediate = method === PAYMENT_TYPE.FAST;
  return {
    ...createEmptyOrder(isOut ? own : source, customerName, isOut ? principal : own),
    amount: { value, currency },
    charges: (isOut && payout.serviceFee) || undefined,
    description,
    documentNumber,
    dueDate: addDays(nowInModelFormat(), isImmediate ? 0 : 1),
    depositPayoutImmediate: isImmediate,
  };
};
