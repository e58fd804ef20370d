// Queries for reservations, loyalty bonus points and the customer's offers.

import { CharityType } from '@/banking/cards/cardVocabulary';
import { isUnreadable } from '@/banking/unreadable';
import { nowInModelFormat } from '@/core/bankCalendar';
import type { CustomerType } from '@/core/enumerations';
import { backgroundBank } from '@/core/graphql/bank';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import { emptyAmount } from '@/core/money/basics';
import type { Reservation } from '@/core/store/reservations';
import { useCustomerNumberSelector, useUsernameSelector } from '@/core/store/selectors';
import { filterNullValues } from '@/core/values';
import { isCustomerNumber } from './profileQueries';
import {
  GetAdditionalProfileDataDocument,
  type GetAdditionalProfileDataQuery,
  GetBonusPointsDocument,
  GetBonusPointsForSelectedProfileDocument,
  GetReservationsDocument,
} from './reservations.generated';

/** What an amount is held for. */
export const ReservationType = { ACCOUNT: 'ACCOUNT', LOAN: 'LOAN', OTHER: 'OTHER' } as const;
export type ReservationType = (typeof ReservationType)[keyof typeof ReservationType];

/** Offers to companies that are made only once. */
export const AdvertisementType = {
  COMPANY_BALANCE: 'COMPANY_BALANCE',
  COMPANY_MAKSELO: 'COMPANY_MAKSELO',
} as const;
export type AdvertisementType = (typeof AdvertisementType)[keyof typeof AdvertisementType];

const blank: Reservation = {
  reservationType: 'OTHER',
  reservedAmount: emptyAmount,
  chargeAmount: emptyAmount,
  reservationTime: '',
  subject: '',
  description: '',
  operationClass: null,
  cardPaymentSubType: null,
  isThirdParty: false,
  showAsDebt: false,
};

export const getReservations = (signal: AbortSignal) =>
  backgroundBank.query(GetReservationsDocument, {
    select: (data) =>
      data.getReservations?.map((fields): Reservation => ({ ...blank, ...filterNullValues(fields) })),
    signal,
  });

/** The bonus of a customer of the bank. */
export const useBonusPoints = (customerType: CustomerType, personalCode: string) =>
  useBankQuery(GetBonusPointsForSelectedProfileDocument, {
    variables: { customerType, personalCode },
    select: (data) => data.getBonusPointsForSelectedProfile,
    allowPartial: false,
  });

/** The bonus of a person who holds only the loyalty card. */
export const useBonusPointsForNonUser = () =>
  useBankQuery(GetBonusPointsDocument, { select: (data) => data.getBonusPoints, allowPartial: false });

const NOTHING = { customerDepositCampaigns: [], currentMonthTransactionsCount: 0, charityAgreements: [] };

type Agreements = NonNullable<
  NonNullable<GetAdditionalProfileDataQuery['getAdditionalProfileData']>['charityAgreements']
>;

/** Whoever has withdrawn and joined again may have several: the one that goes on, or else the one that ends last. */
const findRunning = (agreements: Agreements) => {
  const today = nowInModelFormat();
  const endOf = ({ endDate }: Agreements[number]) => endDate ?? 'never';
  return agreements
    .filter((agreement) => agreement.partnerCode === CharityType.ZORMELIN && endOf(agreement) >= today)
    .sort((one, other) => (endOf(one) < endOf(other) ? 1 : -1))
    .slice(0, 1);
};

/** Offers, card payments and donations of a customer of the bank; a loyalty-only profile has none. */
export const useGetAdditionalProfileData = ({ cache = false } = {}) => {
  const username = useUsernameSelector();
  const customerNumber = useCustomerNumberSelector();
  return useBankQuery(GetAdditionalProfileDataDocument, {
    select: ({ getAdditionalProfileData: known }, errors) => {
      if (!known) return errors ? undefined : NOTHING;
      const running = findRunning(known.charityAgreements ?? []);
      // The one that goes on may be the one that couldn't be read.
      const isUnknown = running.length === 0 && isUnreadable(errors, 'charityAgreements');
      const noCount = isUnreadable(errors, 'currentMonthTransactionsCount') ? null : 0;
      return {
        ...known,
        currentMonthTransactionsCount: known.currentMonthTransactionsCount ?? noCount,
        charityAgreements: isUnknown ? null : running,
      };
    },
    cache,
    skip: !isCustomerNumber(customerNumber) || customerNumber === username,
  });
};
