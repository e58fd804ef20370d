// One of everything: the customer to look at first.

import { amount } from '../server/money.ts';
import { DAY, isoDate } from '../server/values.ts';
import { appendBooking } from './bookings.ts';
import { account, addresses, customer, MONTH, person } from './customers.ts';
import { liveOn } from './household.ts';
import { createRandom } from './random.ts';
import { owner } from './roles.ts';

const stockOptions = (now: number) =>
  [
    { count: 1200, unit: 185, strike: 100, deadline: 14 },
    { count: 400, unit: 185, strike: 135, deadline: 26 },
  ].map(({ count, unit, strike, deadline }) => ({
    publishDate: isoDate(now - 20 * DAY),
    issuanceDate: isoDate(now - 22 * MONTH),
    deadlineDate: isoDate(now + deadline * MONTH),
    unitValue: amount(unit),
    unitCurrentValue: amount(strike),
    unitValueTotal: amount(unit * count),
    optionCount: count,
  }));

export const createKadri = (now: number) => {
  const personalCode = '48704152716';
  const everyday = account('10024417', { name: 'Igapäevane', openedAt: now - 61 * MONTH, isDefault: true });
  const dollars = account('10024418', { name: 'Reisiraha', currency: 'USD', openedAt: now - 30 * MONTH });
  const rainyDay = account('10024419', { openedAt: now - 18 * MONTH, overdraft: 50000 });

  liveOn(everyday, '9042001000004417', now, createRandom(4417));

  const exchange = { operationClass: 'CURRENCYEXCHANGECLASSID', contextCode: 'FOREIGN_EXCHANGE' };
  const exchanged = { cents: 45900, currency: 'EUR', rate: '1.0894' };
  appendBooking(dollars, {
    ...exchange,
    time: now - 70 * DAY,
    cents: 50000,
    description: 'Valuutavahetus',
    original: exchanged,
  });
  appendBooking(dollars, {
    time: now - 41 * DAY,
    cents: -7320,
    operationClass: 'CARDPAYMENTCLASSID',
    description: 'Harbor Books, Boston',
    card: {
      number: '9042001000004417',
      subType: 'CARDPAYMENT_SUBTYPE_PMNT',
      terminal: 'Harbor Books, Boston',
    },
  });
  appendBooking(rainyDay, {
    time: now - 200 * DAY,
    cents: 120_000,
    operationClass: 'INHOUSEPAYMENTCLASSID',
    counterparty: { name: 'Kadri Lepik', iban: everyday.iban },
    description: 'Tagavara',
  });

  const kadri = customer('PRIVATE_PERSON', {
    number: '241170',
    name: 'Kadri Lepik',
    firstName: 'Kadri',
    lastName: 'Lepik',
    personalCode,
    email: 'kadri.lepik@post.example',
    phoneNumber: '+37255501001',
    address: addresses.tallinn,
    accounts: [everyday, dollars, rainyDay],
    claims: [
      {
        cents: 1490,
        heldAt: now - 6 * DAY,
        claimant: 'Ruvo Pank',
        description: 'Krediitkaardi hilinenud osamakse',
        isThirdParty: false,
      },
      {
        cents: 4800,
        heldAt: now - 11 * DAY,
        claimant: 'Kohtutäitur Aivar Kuusik',
        description: 'Tasumata parkimistrahv, toimik 112/2026',
        isThirdParty: true,
      },
    ],
    options: stockOptions(now),
    clientData: { reviewedAt: now - 8 * MONTH, askFrom: now + 15 * MONTH, dueAt: now + 16 * MONTH },
  });

  return {
    person: person(kadri, {
      username: '70241170',
      loyaltyId: '7703118',
      roles: [owner(kadri)],
      about: 'has one of everything: three accounts, cards, savings, claims, a failed payment, stock options',
    }),
    customer: kadri,
    accounts: { everyday, dollars, rainyDay },
  };
};
