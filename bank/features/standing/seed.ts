/*
 * Fills a new world with standing orders, e-bill agreements and bills for three customers. Dates
 * are counted from the world's clock, so the samples look equally fresh whenever the world is
 * made. The payer helper binds a world, customer and account, and the agreements it returns are
 * handed back to it to put bills under them. Together the samples cover the agreement states, the
 * payment day types, limits, a forwarded bill and both fixed and balance-based standing orders.
 */
import { makeIban, withReferenceDigit } from '../../people/iban.ts';
import { friends } from '../../people/town.ts';
import type { Account, Customer } from '../../people/types.ts';
import { addDays, addMonths } from '../../server/days.ts';
import { DAY, isoDate } from '../../server/values.ts';
import type { World } from '../../server/world.ts';
import { nextOrderId, order, ordersOf } from '../payments/orders.ts';
import { newIdentity } from './agreements.ts';
import {
  DUE_DATE,
  type EBillAgreement,
  type EBillTerms,
  eBillAgreementsOf,
  MANUAL,
  RECEIPT,
  receiveBill,
  SELECTED,
} from './eBills.ts';
import { type Seller, sellers } from './sellers.ts';
import { addStandingOrder } from './standingOrders.ts';

/**
 * Terms left out get the defaults in payer: paid by hand, no payment day, no limit.
 */
type AgreementSeed = Partial<EBillTerms> &
  Partial<Pick<EBillAgreement, 'name' | 'state' | 'endDate'>> & { serviceId: string; monthsAgo: number };

/** Adds agreements and bills that the given account pays. */
const payer = (world: World, customer: Customer, account: Account) => {
  const today = isoDate(world.now());
  return {
    agreement: (seller: Seller, seed: AgreementSeed) => {
      // Whatever remains in terms is spread over the defaults below, so a seed can replace any of
      // them.
      const { name = '', state = 'EBILLAGREEMENT_ACTIVE', endDate, monthsAgo, ...terms } = seed;
      const agreement: EBillAgreement = {
        ...newIdentity(world, 'EA'),
        terms: { seller, account, dayType: MANUAL, paymentDay: 0, limit: 0, ...terms },
        name,
        state,
        startDate: addMonths(today, -monthsAgo),
        endDate,
      };
      // Order matters: the feature's e-bill event takes the last agreement in force as the latest.
      eBillAgreementsOf(customer).push(agreement);
      return agreement;
    },
    // A bill arrives 14 days before it is due, so dueIn 6 means received 8 days ago. Above 14 it
    // would arrive in the future.
    bill: (agreement: EBillAgreement, bill: { cents: number; dueIn: number; isForwarded?: boolean }) =>
      receiveBill(world, customer, {
        agreement,
        cents: bill.cents,
        isForwarded: bill.isForwarded,
        receivedOn: addDays(today, bill.dueIn - 14),
        dueOn: addDays(today, bill.dueIn),
      }),
  };
};

/** The first day of a monthly agreement that began in an earlier year and pays next in so many days. */
const paysIn = (world: World, days: number) => addMonths(addDays(isoDate(world.now()), days), -12);

const seedKadri = (world: World) => {
  const { customer, accounts } = world.cast.kadri;
  const account = accounts.everyday;
  const { agreement, bill } = payer(world, customer, account);

  // Run on 20 January 2026, this starts on 24 January 2025, so the next monthly payment comes 4
  // days later, on 24 January 2026.
  addStandingOrder(world, customer, {
    account,
    cents: 3500,
    startDate: paysIn(world, 4),
    beneficiaryName: 'Muusikakool Noot',
    beneficiaryIban: makeIban('91', 60110245),
    description: 'Õppemaks',
  });
  addStandingOrder(world, customer, {
    account,
    name: 'Annetus',
    cents: 1000,
    startDate: paysIn(world, 9),
    endDate: addMonths(isoDate(world.now()), 10),
    beneficiaryName: 'Loomade Varjupaik MTÜ',
    beneficiaryIban: makeIban('92', 60330118),
    reference: withReferenceDigit(20417),
    description: 'Püsiannetus',
  });
  // With paysBalance, cents is what stays in the account: anything above 5000 euros moves to the
  // customer's own savings.
  addStandingOrder(world, customer, {
    account,
    name: 'Ülejääk tagavaraks',
    paysBalance: true,
    cents: 500_000,
    startDate: paysIn(world, 20),
    beneficiaryName: customer.name,
    beneficiaryIban: accounts.rainyDay.iban,
    description: 'Kogumine',
  });

  // A plain payment waiting for its day. It has no entry in billsOf, so runBills passes over it.
  ordersOf(customer).push(
    order(
      {
        id: nextOrderId(world),
        stage: 'awaiting',
        account,
        cents: 4500,
        beneficiaryName: friends[1].name,
        beneficiaryIban: friends[1].iban,
        description: 'Kontserdipiletid',
        dueAt: world.now() + 7 * DAY,
        initiatedBy: world.cast.kadri.person,
      },
      world.now(),
    ),
  );

  // The bill of 72.18 euros below is under the limit of 150, so it pays itself on its due date, in
  // 6 days.
  const energy = agreement(sellers.energy, {
    serviceId: withReferenceDigit(77120),
    monthsAgo: 26,
    dayType: DUE_DATE,
    limit: 15_000,
  });
  // The day type stays manual, so the bill below waits for the customer even though it is due
  // today.
  const water = agreement(sellers.water, {
    serviceId: withReferenceDigit(408816),
    monthsAgo: 14,
    name: 'Suvila vesi',
  });
  const waste = agreement(sellers.waste, { serviceId: withReferenceDigit(551902), monthsAgo: 5 });
  // The check digit lets receiveBill use this contract number as the payment's reference. Without
  // a valid one the reference would stay empty.
  const gym = agreement(sellers.gym, { serviceId: withReferenceDigit(20931), monthsAgo: 3 });
  // Added last and in force, so this is the customer's latest agreement, the one a new e-bill
  // would arrive under. Day 14 lies within the seller's range of 10 to 28.
  agreement(sellers.telecom, { serviceId: '3066120', monthsAgo: 9, dayType: SELECTED, paymentDay: 14 });
  bill(energy, { cents: 7218, dueIn: 6 });
  bill(water, { cents: 2140, dueIn: 0 });
  bill(waste, { cents: 864, dueIn: 11 });
  // Being forwarded, this bill is listed with a tppId, unlike the three above.
  bill(gym, { cents: 3900, dueIn: 13, isForwarded: true });
};

/**
 * Shows the four states other than active. None of these agreements is in force, so none can get a
 * bill through the e-bill event.
 */
const seedTiit = (world: World) => {
  const { customer, accounts } = world.cast.tiit;
  const { agreement } = payer(world, customer, accounts.own);
  const endDate = addMonths(isoDate(world.now()), -1);
  agreement(sellers.gym, { serviceId: '18804', monthsAgo: 4, state: 'EBILLAGREEMENT_CANCELED', endDate });
  agreement(sellers.newspaper, {
    serviceId: '220417',
    monthsAgo: 5,
    state: 'EBILLAGREEMENT_EXPIRED',
    endDate,
  });
  agreement(sellers.security, { serviceId: '90112', monthsAgo: 3, state: 'EBILLAGREEMENT_REVOKED', endDate });
  agreement(sellers.insurer, {
    serviceId: '77310',
    monthsAgo: 0,
    state: 'EBILLAGREEMENT_ENTERED',
    dayType: RECEIPT,
  });
};

/** Rein may only view this company. */
const seedHarbour = (world: World) => {
  const { harbour } = world.cast.rein.companies;
  const [account] = harbour.accounts;
  // Without an account there is nothing to pay from, so the company gets no samples at all.
  if (!account) return;
  const { agreement } = payer(world, harbour, account);
  // Pays itself on day 15, the last day this seller allows, for bills up to 1200 euros.
  agreement(sellers.security, {
    serviceId: '44071',
    monthsAgo: 20,
    name: 'Sadama valve',
    dayType: SELECTED,
    paymentDay: 15,
    limit: 120_000,
  });
  agreement(sellers.waste, { serviceId: '118230', monthsAgo: 7 });
  // Keeping 0 cents back empties the account once a year. A start 12 months before the next
  // payment works for a yearly order too.
  addStandingOrder(world, harbour, {
    account,
    paysBalance: true,
    cents: 0,
    frequency: 'YEARFREQUENCY',
    startDate: paysIn(world, 200),
    beneficiaryName: 'Emajõe Valdus OÜ',
    beneficiaryIban: makeIban('91', 70550031),
    description: 'Kontserni koondkontole',
    tppName: 'Arvepidaja OÜ',
  });
};

export const seedStanding = (world: World) => {
  seedKadri(world);
  seedTiit(world);
  seedHarbour(world);
};
