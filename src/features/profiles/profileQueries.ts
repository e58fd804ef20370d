// Who is signed in, which customers they may act for, and all about one of those.
import type { ApolloClient } from '@apollo/client';
import { useQuery } from '@apollo/client/react';
import { Events, emit } from '@/core/events';
import { answerOf, connectionFailure } from '@/core/graphql/answers';
import {
  GetAppProfileDocument as agreementsQuery,
  ClearUserProfileDataCacheDocument,
  GetPaymentBlockFlagsDocument,
  GetAdditionalProfileDataDocument as getAdditionalProfileDataQuery,
  GetProfileDataDocument as profileQuery,
} from './profile.generated';
import { toAppProfile, toProfile } from './profileRecords';

/** A loyalty-only profile has a longer number, of which the bank knows nothing. */
export const isCustomerNumber = (number: string) => number.length > 0 && number.length <= 6;

/** The person's agreements and what waits for them, complete whatever the bank has left out. */
export const getAgreements = async (client: ApolloClient) => {
  const { data, errors } = await answerOf(client.query({ query: agreementsQuery }));
  return { ...toAppProfile(data?.getAppProfile), errors };
};

/** All about one customer, `isFakeVarnelProfile` aside. */
export const getProfile = async (client: ApolloClient, profileCustomerNumber: string, username: string) => {
  if (!isCustomerNumber(profileCustomerNumber)) throw new Error('');
  const variables = { username, profileCustomerNumber };
  const { data, errors } = await answerOf(client.query({ query: profileQuery, variables }));
  return { data: { getProfileData: data?.getProfileData && toProfile(data.getProfileData) }, errors };
};

/** Has the bank read the customer's data anew for the next answer. */
export const clearProfileCache = (client: ApolloClient, profileCustomerNumber: string, username: string) =>
  answerOf(
    client.query({
      query: ClearUserProfileDataCacheDocument,
      variables: { username, profileCustomerNumber },
    }),
  );

export const getPaymentBlockFlags = (client: ApolloClient, profileCustomerNumber: string, username: string) =>
  answerOf(
    client.query({ query: GetPaymentBlockFlagsDocument, variables: { username, profileCustomerNumber } }),
  );

/** Has the current profile loaded again. */
export const requestProfileRefresh = () => emit(Events.RELOAD_PROFILE);

/** How the bank reaches the customer. */
export const useProfileAdditionalData = (username: string, profileCustomerNumber: string) => {
  const { data, loading, error, refetch } = useQuery(getAdditionalProfileDataQuery, {
    variables: { username, profileCustomerNumber },
    fetchPolicy: 'no-cache',
    errorPolicy: 'all',
  });
  return {
    additionalProfileData: data?.getAdditionalProfileData,
    additionalProfileDataLoading: loading,
    error: connectionFailure(error),
    additionalProfileDataRefetch: refetch,
  };
};
