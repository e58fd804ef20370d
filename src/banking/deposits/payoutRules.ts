// Which ways of paying a deposit out are on offer.

import { getDifferenceInDays, nowInModelFormat, toCalendarDay } from '@/core/dates';
import type { CustomerType } from '@/core/enumerations';
import type { Amount } from '@/core/money/amount';
import { decimalOf } from '@/core/money/amount';
import { addAmounts, compareAmounts, isDecimal, roundAmount, subtractAmounts } from '@/core/money/decimal';
import { isCompany } from '@/core/store/profileRecords';
import { type DepositAgreement, DepositTypeCode, isDepositType } from './depositRecords';

export interface Payout {
  agreement: Pick<DepositAgreement, 'depositType' | 'depositBalanceAmount' | 'endDate' | 'depositCurrency'>;
  /** In the bank's format. */
  amount: Amount;
  /** The fee of an immediate payout. */
  fee?: Amount | null;
}

export const getPayoutOptions = (
  { agreement, amount, fee }: Payout,
  customerType: CustomerType,
  today = nowInModelFormat(),
) => {
  const balance = decimalOf(agreement.depositBalanceAmount);
  const hasFee = isDecimal(fee?.value);
  const endDate = toCalendarDay(agreement.endDate);
  const noticeDays = isCompany({ customerType }) ? 30 : 14;
  return {
    offersFast: isDepositType(agreement, DepositTypeCode.DIGITAL_SAVER)
      ? hasFee && compareAmounts(balance, decimalOf(fee)) >= 0
      : isDepositType(agreement, DepositTypeCode.TERM) || isDepositType(agreement, DepositTypeCode.CHILD),
    // Today has begun, so it is not one of the whole days that remain.
    offersSlow: !endDate || getDifferenceInDays(today, endDate) > noticeDays,
    noticeDays,
    exceedsBalance: hasFee && compareAmounts(addAmounts(decimalOf(fee), decimalOf(amount)), balance) > 0,
    maxAmount: roundAmount(subtractAmounts(balance, decimalOf(fee))),
  };
};
