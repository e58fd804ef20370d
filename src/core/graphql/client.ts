// The one GraphQL client of the application.
import { ApolloClient, ApolloLink, InMemoryCache } from '@apollo/client';
import { authorizationLink } from './authorization';
import { createErrorReportLink } from './errorReport';
import { type ClientIdentity, createHeaderLink } from './headers';
import { httpLink } from './http';
import { createRetryLink } from './retry';

declare module '@apollo/client' {
  namespace ApolloClient {
    namespace DeclareDefaultOptions {
      interface WatchQuery {
        errorPolicy: 'ignore';
      }
      interface Query {
        errorPolicy: 'all';
      }
    }
  }
}

export const createClient = (identity: ClientIdentity) =>
  new ApolloClient({
    // A payment and the fee for it can carry the same id.
    cache: new InMemoryCache({ typePolicies: { StatementRecord: { keyFields: false } } }),
    link: ApolloLink.from([
      createHeaderLink(identity),
      authorizationLink,
      createErrorReportLink(identity.deviceId),
      createRetryLink(identity.deviceId),
      httpLink,
    ]),
    defaultOptions: {
      watchQuery: { fetchPolicy: 'network-only', errorPolicy: 'ignore' },
      query: { fetchPolicy: 'no-cache', errorPolicy: 'all' },
    },
  });
