// Accounts, statements and payment documents.

import { friends } from '../../people/town.ts';
import { firstAccountOf, hasAccount } from '../../server/access.ts';
import type { Feature } from '../../server/feature.ts';
import { formatMoney } from '../../server/money.ts';
import { accountResolvers } from './accounts.ts';
import { documentResolvers } from './paymentDocuments.ts';
import { bookReservations } from './reservations.ts';
import { statementResolvers } from './statements.ts';

/**
 * The ledger entry and the sentence that reports it both use this one person, so the names match.
 */
const friend = friends[1];

/**
 * For the features in its list, the bank runs `catchUp` as it processes days, after that of
 * deposits and before it settles.
 */
export const accounts: Feature = {
  catchUp: bookReservations,
  resolvers: [accountResolvers, statementResolvers, documentResolvers],

  events: {
    'incoming-payment': {
      label: 'gets money from a friend',
      isFor: hasAccount,
      // `isFor` limits the event to people with an account, which `firstAccountOf` relies on. The
      // returned sentence describes what happened.
      run: ({ world, person, cents }) => {
        const { account } = firstAccountOf(person);
        const money = formatMoney(cents, account.currency);
        world.ledger.receive({ to: account, from: friend, cents, description: 'Aitäh!', isInstant: true });
        return `${friend.name} paid ${money} to ${person.firstName}'s account.`;
      },
    },
  },
};
