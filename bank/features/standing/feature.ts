/*
 * Plugs standing orders and e-bills into the server as one feature. Seeding registers the hook
 * that plans payments and then fills the world with sample agreements. Each catch-up goes through
 * the customers one by one, running their standing orders and then their waiting bills. The event
 * puts a new bill under an agreement in force, and a later catch-up pays it if its terms allow.
 */
import type { Person } from '../../people/types.ts';
import { addDays } from '../../server/days.ts';
import type { Feature } from '../../server/feature.ts';
import { formatMoney } from '../../server/money.ts';
import { notFound, requireValid } from '../../server/refusals.ts';
import { isoDate } from '../../server/values.ts';
import { customersOf } from '../../server/world.ts';
import { paymentHooksOf } from '../payments/orders.ts';
import { billDocumentResolvers, billDocumentRoutes } from './billDocuments.ts';
import { eBillResolvers } from './eBillResolvers.ts';
import { eBillAgreementsOf, isInForce, receiveBill, runBills } from './eBills.ts';
import { seedStanding } from './seed.ts';
import { sellerResolvers } from './sellers.ts';
import { standingOrderResolvers } from './standingOrderResolvers.ts';
import { plannedOn, runStandingOrder, standingOrdersOf } from './standingOrders.ts';

/**
 * Latest means last in list order, not by start date: roles are read in order, and each customer's
 * agreements in the order they were added. Undefined when none is in force.
 */
const latestAgreementOf = ({ roles }: Person) =>
  roles
    .flatMap(({ customer }) =>
      eBillAgreementsOf(customer)
        .filter(isInForce)
        .map((agreement) => ({ customer, agreement })),
    )
    .at(-1);

export const standing: Feature = {
  seed: (world) => {
    paymentHooksOf(world).plannedOn = plannedOn;
    seedStanding(world);
  },
  catchUp: (world) => {
    for (const customer of customersOf(world)) {
      for (const order of standingOrdersOf(customer)) runStandingOrder(world, customer, order);
      runBills(world, customer);
    }
  },
  routes: billDocumentRoutes,
  notes: [
    'A seller of e-invoices knows any customer or contract number of six to eight digits, and any valid reference number, such as 1234561.',
  ],

  resolvers: [standingOrderResolvers, eBillResolvers, sellerResolvers, billDocumentResolvers],

  events: {
    'e-bill': {
      label: 'gets an e-invoice under the latest agreement',
      isFor: (person) => latestAgreementOf(person) !== undefined,
      run: ({ world, person, cents }) => {
        const latest = latestAgreementOf(person);
        // The agreement is looked up again because run is given the person, not what isFor found.
        requireValid(latest, notFound);
        const { customer, agreement } = latest;
        // With no receivedOn given, the bill counts as received today: on 20 January it falls due
        // on 3 February.
        receiveBill(world, customer, { agreement, cents, dueOn: addDays(isoDate(world.now()), 14) });
        const place =
          customer.number === person.customerNumber
            ? ''
            : ` ${person.firstName} sees it after switching to the profile of ${customer.name}.`;
        return `${agreement.terms.seller.name} sent ${customer.name} an e-invoice of ${formatMoney(cents)}.${place}`;
      },
    },
  },
};
