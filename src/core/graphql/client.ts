// The one GraphQL client of the application.
import { ApolloClient, ApolloLink, InMemoryCache } from '@apollo/client';
import { abortLink } from './abort';
import { authorizationLink } from './authorization';
import { createErrorReportLink } from './errorReport';
import { type ClientIdentity, createHeaderLink } from './headers';
import { httpLink } from './http';
import { createRetryLink } from './retry';

declare module '@apollo/client' {
  namespace ApolloClient {
    namespace DeclareDefaultOptions {
      interface Query {
        errorPolicy: 'all';
      }
    }
  }
}

export const createClient = (identity: ClientIdentity) =>
  new ApolloClient({
    // Not normalized: the bank's ids can be empty or shared, as by a payment and its fee.
    cache: new InMemoryCache({ dataIdFromObject: () => false }),
    link: ApolloLink.from([
      abortLink,
      createHeaderLink(identity),
      authorizationLink,
      createErrorReportLink(identity.deviceId),
      createRetryLink(identity.deviceId),
      httpLink,
    ]),
    defaultOptions: {
      watchQuery: { fetchPolicy: 'no-cache' },
      query: { fetchPolicy: 'no-cache', errorPolicy: 'all' },
    },
  });
