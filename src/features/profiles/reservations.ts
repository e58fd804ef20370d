// Queries for reservations, loyalty bonus points and the customer's offers.

import type { CustomerType } from '@/core/enumerations';
import { queryBank } from '@/core/graphql/request';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import { useCustomerNumberSelector, useUsernameSelector } from '@/core/store/selectors';
import { isCustomerNumber } from './profileQueries';
import {
  GetAdditionalProfileDataDocument,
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

export const getReservations = () =>
  queryBank(GetReservationsDocument, { select: (data) => data.getReservations });

/** The bonus of a customer of the bank. */
export const useBonusPoints = (customerType: CustomerType, personalCode: string) =>
  useBankQuery(GetBonusPointsForSelectedProfileDocument, {
    variables: { customerType, personalCode },
    select: (data) => data.getBonusPointsForSelectedProfile,
  });

/** The bonus of a person who holds only the loyalty card. */
export const useBonusPointsForNonUser = () =>
  useBankQuery(GetBonusPointsDocument, { select: (data) => data.getBonusPoints });

/** Offers, card payments and donations of a customer of the bank; a loyalty-only profile has none. */
export const useGetAdditionalProfileData = () => {
  const username = useUsernameSelector();
  const customerNumber = useCustomerNumberSelector();
  return useBankQuery(GetAdditionalProfileDataDocument, {
    select: (data) => data.getAdditionalProfileData,
    allowPartial: true,
    skip: !isCustomerNumber(customerNumber) || customerNumber === username,
  });
};
