// What the bank holds back on the customer's accounts, what the loyalty card has earned, and what else is on offer.
import type { ApolloClient } from '@apollo/client';
import { useQuery } from '@apollo/client/react';
import type { CustomerType } from '@/core/enumerations';
import { answerOf, connectionFailure } from '@/core/graphql/answers';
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

/** Deposit campaigns. The bank sends the names, which end in the term in months. A number maps back to its name. */
export const CustomerCampaignType = {
  TH_EUR_01: 0,
  TH_EUR_03: 1,
  TH_EUR_06: 2,
  TH_EUR_09: 3,
  TH_EUR_12: 4,
  TH_EUR_18: 5,
  TH_EUR_24: 6,
  TH_EUR_36: 7,
  TH_EUR_48: 8,
  TH_EUR_60: 9,
  0: 'TH_EUR_01',
  1: 'TH_EUR_03',
  2: 'TH_EUR_06',
  3: 'TH_EUR_09',
  4: 'TH_EUR_12',
  5: 'TH_EUR_18',
  6: 'TH_EUR_24',
  7: 'TH_EUR_36',
  8: 'TH_EUR_48',
  9: 'TH_EUR_60',
} as const;
export type CustomerCampaignType = Extract<
  (typeof CustomerCampaignType)[keyof typeof CustomerCampaignType],
  number
>;

export const getReservations = (client: ApolloClient, username: string, profileCustomerNumber: string) =>
  answerOf(client.query({ query: GetReservationsDocument, variables: { username, profileCustomerNumber } }));

type AdditionalData = NonNullable<GetAdditionalProfileDataQuery['getAdditionalProfileData']>;

// The same lists each time, so that nobody takes them for news.
const noCampaigns: NonNullable<AdditionalData['customerDepositCampaigns']> = [];
const noAgreements: NonNullable<AdditionalData['charityAgreements']> = [];

/** The bonus of a customer of the bank. */
export const useBonusPoints = (
  username: string,
  profileCustomerNumber: string,
  customerType: CustomerType,
  personalCode: string,
) => {
  const { data, error, loading } = useQuery(GetBonusPointsForSelectedProfileDocument, {
    variables: { username, profileCustomerNumber, customerType, personalCode },
    errorPolicy: 'all',
  });
  return {
    bonusPoints: data?.getBonusPointsForSelectedProfile,
    error: connectionFailure(error),
    loading,
  };
};

/** The bonus of a person who holds only the loyalty card. */
export const useBonusPointsForNonUser = () => {
  const { data, error, loading } = useQuery(GetBonusPointsDocument, { errorPolicy: 'all' });
  return { bonusPoints: data?.getBonusPoints, error: connectionFailure(error), loading };
};

/** Offers, card payments and donations of a customer of the bank; a loyalty-only profile has none. */
export const useGetAdditionalProfileData = (username: string, profileCustomerNumber: string) => {
  const isCustomer = isCustomerNumber(profileCustomerNumber) && profileCustomerNumber !== username;
  const { data, loading, error, refetch } = useQuery(GetAdditionalProfileDataDocument, {
    variables: { username, profileCustomerNumber },
    errorPolicy: 'all',
    skip: !username || !isCustomer,
  });
  const { customerDepositCampaigns, currentMonthTransactionsCount, charityAgreements } =
    data?.getAdditionalProfileData ?? {};
  return {
    customerDepositCampaigns: customerDepositCampaigns ?? noCampaigns,
    currentMonthTransactionsCount: currentMonthTransactionsCount ?? 0,
    charityAgreements: charityAgreements ?? noAgreements,
    getAdditionalProfileDataLoading: loading,
    error,
    getAdditionalProfileDataRefetch: refetch,
  };
};
