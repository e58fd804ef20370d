// The provider's current client, for requests made outside React.
import type { Send } from './stages';

let activeClient: Send | undefined;

export const setActiveClient = (client: Send) => {
  activeClient = client;
};

export const getActiveClient = () => {
  if (!activeClient) throw new Error('BankClientProvider is not mounted');
  return activeClient;
};
