import { ApolloProvider } from '@apollo/client/react';
import { type PropsWithChildren, useEffect, useMemo } from 'react';
import { useConfiguration } from '@/core/configuration/ConfigurationProvider';
import { onAction } from '@/core/store/onAction';
import { useLanguageSelector } from '@/core/store/selectors';
import { store } from '@/core/store/store';
import { noop } from '@/core/values';
import { createClient } from './client';

type Props = PropsWithChildren<{ id: string }>;

/** Gives the screens the GraphQL client. Another language or another selected profile brings a new one. */
export const AuthenticatedApolloProvider = ({ id, children }: Props) => {
  const language = useLanguageSelector();
  const { currentProfileCustomerNumber } = useConfiguration().state;
  const client = useMemo(
    () =>
      createClient({
        deviceId: id,
        language,
        profileCustomerNumber: currentProfileCustomerNumber,
        debugId: store.getState().misc.debugId,
      }),
    [id, language, currentProfileCustomerNumber],
  );

  useEffect(
    () =>
      onAction(({ type }) => {
        if (type === 'LOGOUT') client.clearStore().catch(noop);
      }),
    [client],
  );

  return <ApolloProvider client={client}>{children}</ApolloProvider>;
};
