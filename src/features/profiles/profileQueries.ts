// Queries for the signed-in person, their profiles and one profile's details.

import { isUnreadable } from '@/banking/unreadable';
import { Events, emit } from '@/core/events';
import { type Bank, backgroundBank, directBank } from '@/core/graphql/bank';
import { failure } from '@/core/graphql/request';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import { getState } from '@/core/store/store';
import {
  ClearUserProfileDataCacheDocument,
  GetAdditionalProfileDataDocument,
  GetAppProfileDocument,
  GetProfileDataDocument,
} from './profile.generated';
import { isUnread, preferredOf, toAppProfile, toProfile } from './profileRecords';

/** A loyalty-only profile has a longer id, which the bank's operations don't accept. */
export const isCustomerNumber = (number: string) => number.length > 0 && number.length <= 6;

/**
 * The person's agreements and pending requests. Partial responses count, and their errors come along. Unless it `isWhole`,
 * who isn't listed may be all the same.
 */
export const getAgreements = (signal: AbortSignal) =>
  backgroundBank.query(GetAppProfileDocument, {
    select: ({ getAppProfile }, errors) => {
      const profiles = getAppProfile?.agreements?.[0]?.profiles;
      const preferred = preferredOf(profiles);
      if (preferred ? isUnread(preferred, errors) : profiles === null) return undefined;
      return { ...toAppProfile(getAppProfile), errors, isWhole: !isUnreadable(errors, 'agreements') };
    },
    allowPartial: true,
    keepOnProfileSwitch: true,
    signal,
  });

/** One customer's full profile, except `isFakeVarnelProfile`. */
export const getProfile = async (
  bank: Bank,
  customerNumber: string,
  options: { allowPartial?: boolean; signal: AbortSignal },
) =>
  isCustomerNumber(customerNumber)
    ? bank.query(GetProfileDataDocument, {
        ...options,
        customerNumber,
        // Only a reload takes a partial response.
        select: ({ getProfileData: read }, errors) => {
          const { currentProfile: known } = getState().profile;
          const accounts = isUnreadable(errors, 'accounts') ? known.accounts : [];
          return read && toProfile(read, errors && { ...known, accounts });
        },
      })
    : failure('refused');

/** Clears the bank's cache of the current customer's data. */
export const clearProfileCache = () =>
  directBank.query(ClearUserProfileDataCacheDocument, {
    select: (data) => data.clearUserProfileDataCache || undefined,
  });

export const requestProfileRefresh = () => emit(Events.RELOAD_PROFILE);

/** The customer's contact details. */
export const useProfileAdditionalData = () =>
  useBankQuery(GetAdditionalProfileDataDocument, {
    select: (data) => data.getAdditionalProfileData,
  });
