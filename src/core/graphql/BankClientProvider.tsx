import { createContext, type PropsWithChildren, useContext, useLayoutEffect, useMemo } from 'react';
import { useConfiguration } from '@/core/configuration/useConfiguration';
import { useLanguageSelector } from '@/core/store/selectors';
import { type Client, createClient, setActiveClient } from './client';

const ClientContext = createContext<Client | undefined>(undefined);

/** The current client, which changes with the language and the profile. */
export const useBankClient = () => useContext(ClientContext);

type Props = PropsWithChildren<{ id: string }>;

/** Provides the client for requests to the bank. A change of language or profile creates a new one. */
export const BankClientProvider = ({ id, children }: Props) => {
  const language = useLanguageSelector();
  const { currentProfileCustomerNumber } = useConfiguration();
  const client = useMemo(
    () => createClient(id, language, currentProfileCustomerNumber),
    [id, language, currentProfileCustomerNumber],
  );

  // A layout effect, so that it runs before the children's effects send their requests.
  useLayoutEffect(() => setActiveClient(client), [client]);

  return <ClientContext value={client}>{children}</ClientContext>;
};
