// Reads deposits.

import { type Errors, isUnreadable } from '@/banking/unreadable';
import { Events, emitAndWait } from '@/core/events';
import type { Bank, BankReader } from '@/core/graphql/bank';
import { type BankQuery, useBankQuery } from '@/core/graphql/useBankQuery';
import type { Amount } from '@/core/money/amount';
import {
  CancellationType,
  type DepositList,
  DepositTypeCode,
  getFormattedDepositProfile,
  isDepositType,
  PAYMENT_TYPE,
} from './depositRecords';
import {
  CalculateDepositPayoutAmountDocument,
  CheckCustomerComplianceToOpenDepositDocument,
  type CheckCustomerComplianceToOpenDepositQuery,
  GetDepositListV3Document,
  type GetDepositListV3Query,
  GetDepositProfileDocument,
} from './deposits.generated';

const reloadOn = [Events.RETECH_DEPOSITS];

/** A customer without deposits may have neither a list nor a total. */
export const selectList = (
  { getDepositListV3: list }: GetDepositListV3Query,
  errors?: unknown,
): DepositList => ({
  deposits: list?.deposits ?? [],
  total: list?.depositsBalancesTotal?.value ?? (errors ? '' : '0'),
});

/** When the bank couldn't read all of it, the rest is shown under a notice. */
export const useGetDepositList = (): BankQuery<DepositList> =>
  useBankQuery(GetDepositListV3Document, {
    select: (answer, errors) =>
      errors && !answer.getDepositListV3?.deposits ? undefined : selectList(answer, errors),
    reloadOn,
  });

/** What can be opened now, as far as the bank can read it. */
export const useCheckCustomerComplianceToOpenDeposit = () =>
  useBankQuery(CheckCustomerComplianceToOpenDepositDocument, {
    select: (data) => data.checkCustomerComplianceToOpenDeposit,
    reloadOn,
    cache: true,
  });

/** The bank's offer of this kind, if it makes one. One that is missing beside an error may only be unreadable. */
const offerOf = (kind: DepositTypeCode) => ({
  select: (data: CheckCustomerComplianceToOpenDepositQuery, errors?: Errors) => {
    const offer = data.checkCustomerComplianceToOpenDeposit?.find((other) => isDepositType(other, kind));
    // A children's deposit is agreed to with the interest and the starting capital that it names.
    const isRead =
      kind === DepositTypeCode.CHILD
        ? offer?.depositParameters?.interestRates &&
          (offer.childDepositBonus || !isUnreadable(errors, 'childDepositBonus'))
        : offer;
    return isRead || !errors ? { offer } : undefined;
  },
  allowPartial: true,
});

export const useDepositOffer = (kind: DepositTypeCode, skip: boolean) =>
  useBankQuery(CheckCustomerComplianceToOpenDepositDocument, {
    ...offerOf(kind),
    reloadOn,
    cache: true,
    skip,
  });

/** The offer as it is now, outside React. */
export const readDepositOffer = (bank: Bank, kind: DepositTypeCode) =>
  bank.query(CheckCustomerComplianceToOpenDepositDocument, offerOf(kind));

export const useGetDepositProfile = (id: string | undefined) =>
  useBankQuery(GetDepositProfileDocument, {
    variables: { id },
    select: (data, errors) => getFormattedDepositProfile(data.getDepositProfile, errors),
    reloadOn,
    cache: true,
    skip: !id,
  });

/** The record as it is now, outside React. */
export const readDepositProfile = (bank: BankReader, id: string) =>
  bank.query(GetDepositProfileDocument, {
    variables: { id },
    select: (data, errors) => getFormattedDepositProfile(data.getDepositProfile, errors),
    allowPartial: true,
  });

export const calculateDepositPayoutAmount = (
  bank: Bank,
  id: string,
  payoutAmount: Amount,
  paymentType: PAYMENT_TYPE,
) => {
  const cancellationType = paymentType === PAYMENT_TYPE.FAST ? CancellationType.FAST : CancellationType.SLOW;
  return bank.query(CalculateDepositPayoutAmountDocument, {
    variables: { id, payoutAmount, cancellationType },
    select: (data) => data.calculateDepositPayoutAmount,
  });
};

export const reloadDeposits = () => emitAndWait(Events.RETECH_DEPOSITS);
