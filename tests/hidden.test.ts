// What somebody may not see is in no answer that their application gets, whichever screen they open.
import { type Card, cardsOf, issueCard } from '@bank/features/cards/cards';
import { depositsOf } from '@bank/features/deposits/deposits';
import { leasesOf, loansOf } from '@bank/features/lending/loans';
import { ordersOf } from '@bank/features/payments/orders';
import { savedPaymentsOf } from '@bank/features/payments/savedPayments';
import { standingOrdersOf } from '@bank/features/standing/standingOrders';
import { purchase } from '@bank/people/household';
import { boardMember, outsider } from '@bank/people/roles';
import type { Person } from '@bank/people/types';
import type { World } from '@bank/server/world';
import { CommonActions } from '@react-navigation/native';
import { act } from '@testing-library/react';
import { expect, test } from 'vitest';
import { features } from '@/app/features';
import { rootNavigation } from '@/banking/navigation/rootNavigation';
import { openApp, wait } from './app';
import { loadPdfLibrary } from './pdf';
import { routeParams } from './routeParams';

// Plants a marker word in bank data that a person has no right to, walks through the screens as
// that person and collects the requests whose answers contain the word. A case's hide function
// changes the world during prepare, before the application asks for anything through the intercept
// set there. The intercept and the test body share the set of leaks, which has to be empty after
// the last screen.
loadPdfLibrary();

/**
 * Plain ASCII letters come through JSON unescaped, so a substring search of the raw answer finds
 * the word.
 */
const SECRET = 'Saladus';

type Case = {
  what: string;
  profile?: string;
  /** Gives the person their rights, and marks what lies outside them. */
  hide: (world: World, person: Person) => void;
};

const cases: Case[] = [
  {
    what: 'an account, from whoever has every other right',
    profile: 'Kadri Lepik',
    hide: (world, person) => {
      const { customer, accounts } = world.cast.kadri;
      const { everyday } = accounts;
      const role = boardMember(customer);
      // The spread comes first so that the two account fields override the board member's own: one
      // IBAN is closed, while the default leaves the other accounts at WRITE.
      person.roles.push({
        ...role,
        accountRights: { [everyday.iban]: 'NO_PERMISSION' },
        defaultAccountRight: 'WRITE',
      });
      // Purchases with this account's card feed the saver, which everybody with a right to the deposits sees.
      const card = cardsOf(customer).find(({ account, kind }) => account === everyday && kind === 'DEBIT');
      world.ledger.reserve({ from: everyday, cents: 3_40, ...purchase(card?.number ?? '', SECRET) });
      // The counterparty is replaced by a copy, so an object shared with another booking would not
      // carry the marker there.
      for (const booking of everyday.bookings)
        Object.assign(booking, {
          description: SECRET,
          counterparty: { ...booking.counterparty, name: SECRET },
        });
      // Only this account's orders are marked; the person may see those of other accounts, and a
      // marker there would count as a leak.
      for (const order of ordersOf(customer)) if (order.account === everyday) order.beneficiaryName = SECRET;
      // No account filter here: the case expects none of the saved payments' names to reach this
      // person.
      for (const payment of savedPaymentsOf(customer)) payment.name = SECRET;
      for (const standing of standingOrdersOf(customer))
        if (standing.terms.account === everyday) standing.name = SECRET;
    },
  },
  {
    what: 'home, cards, loans and deposits, from whoever may only pay',
    profile: 'Kadri Lepik',
    hide: (world, person) => {
      const { customer } = world.cast.kadri;
      person.roles.push(outsider(customer, { directOrder: 'WRITE', canViewAccounts: true }));
      Object.assign(customer, { email: SECRET, phoneNumber: SECRET });
      customer.address = { ...customer.address, place: SECRET };
      customer.registeredAddress = customer.address;
      for (const deposit of depositsOf(customer)) deposit.name = SECRET;
      // Marked in all three languages, so a leak shows whichever one is sent.
      for (const loan of loansOf(customer)) loan.name = { et: SECRET, en: SECRET, ru: SECRET };
      for (const lease of leasesOf(customer)) lease.asset = SECRET;
      for (const card of cardsOf(customer)) {
        card.holderName = SECRET;
        for (const booking of card.credit?.bookings ?? []) booking.description = SECRET;
      }
    },
  },
  {
    what: 'where its owner lives, and how they stand, from the holder of an extra card',
    hide: (world, { personalCode }) => {
      const { customer } = world.cast.kadri;
      customer.address = { ...customer.address, place: SECRET };
      customer.registeredAddress = customer.address;
      const main = (kind: Card['kind']) => cardsOf(customer).find((card) => card.kind === kind);
      // The lookup runs before the new card of that kind is issued, so it finds the customer's
      // existing one. The extra card then shares its account and credit, including the bookings
      // just marked.
      for (const kind of ['DEBIT', 'CREDIT', 'OV'] as const) {
        const { account, credit } = main(kind) ?? {};
        for (const booking of credit?.bookings ?? []) booking.description = SECRET;
        const holder = { holderCode: personalCode, holderName: 'Eliise Rand', isSigned: true };
        issueCard(world, customer, { kind, account, credit, ...holder, state: 'CARD_ACTIVE' });
      }
    },
  },
];

test.each(cases)(
  '$what',
  async ({ profile, hide }) => {
    let params = new Map<string, object | undefined>();
    const leaks = new Set<string>();
    await openApp({
      as: 'Eliise',
      profile,
      prepare: ({ bank, person }) => {
        // Taken before hide changes the world; a screen without an entry is opened with undefined.
        params = new Map(Object.entries(routeParams(bank.world)));
        hide(bank.world, person);
        bank.intercept(async (request, ask) => {
          // A body can be read only once, so clones are searched and the originals stay readable
          // for the bank and the application.
          const asked = await request.clone().text();
          const response = await ask(request);
          // A request containing "operationName":"Cards" is recorded as Cards, one without such a
          // name by its URL. The set keeps repeats from several screens as one entry.
          if ((await response.clone().text()).includes(SECRET))
            leaks.add(/(?<="operationName":")\w+/.exec(asked)?.[0] ?? request.url);
          return response;
        });
      },
    });
    for (const name of features.flatMap((feature) => Object.keys(feature.screens))) {
      act(() => rootNavigation.dispatch(CommonActions.navigate(name, params.get(name))));
      // Gives the screen's requests time to be answered before the next navigation; these pauses
      // add up against the test's limit of 120 seconds.
      await wait(1500);
    }
    // Comparing the list, not its size, makes a failure print which operations leaked.
    expect([...leaks]).toEqual([]);
  },
  120_000,
);
