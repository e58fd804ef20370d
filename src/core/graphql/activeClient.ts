// The provider's current client, for requests made outside React.
import type { ApolloClient } from '@apollo/client';

let activeClient: ApolloClient | undefined;

export const setActiveClient = (client: ApolloClient) => {
  activeClient = client;
};

export const getActiveClient = () => {
  if (!activeClient) throw new Error('AuthenticatedApolloProvider is not mounted');
  return activeClient;
};
