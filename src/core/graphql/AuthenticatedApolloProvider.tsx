import { ApolloProvider } from '@apollo/client/react';
import { type PropsWithChildren, useEffect, useLayoutEffect, useMemo } from 'react';
import { useConfiguration } from '@/core/configuration/ConfigurationProvider';
import { onAction } from '@/core/store/onAction';
import { useLanguageSelector } from '@/core/store/selectors';
import { store } from '@/core/store/store';
import { noop } from '@/core/values';
import { setActiveClient } from './activeClient';
import { createClient } from './client';

type Props = PropsWithChildren<{ id: string }>;

/** Provides the GraphQL client. A change of language or profile creates a new one, with an empty cache. */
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

  // A layout effect, so that it runs before the children's effects send their requests.
  useLayoutEffect(() => setActiveClient(client), [client]);

  useEffect(
    () =>
      onAction(({ type }) => {
        if (type === 'LOGOUT') client.clearStore().catch(noop);
      }),
    [client],
  );

  return <ApolloProvider client={client}>{children}</ApolloProvider>;
};
