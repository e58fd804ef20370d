// One of everything: the customer to look at first.
import { amount, DAY, isoDate } from '../values.ts';
import { book } from './bookings.ts';
import { creditLine } from './credit.ts';
import { account, addresses, card, customer, MONTH, order, person } from './customers.ts';
import { liveOn } from './household.ts';
import { makeIban } from './iban.ts';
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
  const holder = { holderName: 'Kadri Lepik', holderCode: personalCode };
  const everyday = account('10024417', { name: 'Igapäevane', openedAt: now - 61 * MONTH, isDefault: true });
  const dollars = account('10024418', { name: 'Reisiraha', currency: 'USD', openedAt: now - 30 * MONTH });
  const rainyDay = account('10024419', { openedAt: now - 18 * MONTH, overdraft: 50000 });

  liveOn(everyday, '9042001000004417', now, createRandom(4417));

  const exchange = { operationClass: 'CURRENCYEXCHANGECLASSID', contextCode: 'FOREIGN_EXCHANGE' };
  const exchanged = { cents: 45900, currency: 'EUR', rate: '1.0894' };
  book(dollars, {
    ...exchange,
    time: now - 70 * DAY,
    cents: 50000,
    description: 'Valuutavahetus',
    original: exchanged,
  });
  book(dollars, {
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
  book(rainyDay, {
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
    hasMessages: true,
    accounts: [everyday, dollars, rainyDay],
    cards: [
      card({ ...holder, kind: 'DEBIT', number: '9042001000004417', account: everyday }, now),
      card({ ...holder, kind: 'DEBIT', number: '9042001000008126', account: rainyDay, isVirtual: true }, now),
      card(
        {
          ...holder,
          kind: 'CREDIT',
          number: '9043002000001954',
          account: everyday,
          credit: creditLine('50024417', '9043002000001954', 150_000, now),
        },
        now,
      ),
      card(
        {
          ...holder,
          kind: 'OV',
          number: '9080003000007703',
          credit: creditLine('80024417', '9080003000007703', 60_000, now),
        },
        now,
      ),
    ],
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
    orders: [
      order(
        {
          id: '8810001',
          stage: 'unconfirmed',
          account: everyday,
          cents: 6450,
          beneficiaryName: 'Korteriühistu Telliskivi 57',
          beneficiaryIban: makeIban('91', 55120990),
          description: 'Remondifond',
          initiatedBy: 'Kadri Lepik',
        },
        now,
      ),
      order(
        {
          id: '8810002',
          stage: 'failed',
          account: rainyDay,
          cents: 310_000,
          beneficiaryName: 'Autosalong Lootsi OÜ',
          beneficiaryIban: makeIban('92', 70220184),
          description: 'Broneeringutasu',
          dueAt: now - 2 * DAY,
          failure: 'Kontol ei olnud piisavalt raha.',
        },
        now,
      ),
      order(
        {
          id: '8810003',
          stage: 'awaiting',
          kind: 'STANDING_ORDER',
          account: everyday,
          cents: 3500,
          beneficiaryName: 'Muusikakool Noot',
          beneficiaryIban: makeIban('91', 60110245),
          description: 'Õppemaks',
          dueAt: now + 4 * DAY,
        },
        now,
      ),
      order(
        {
          id: '8810004',
          stage: 'awaiting',
          kind: 'EBILL',
          account: everyday,
          cents: 7218,
          beneficiaryName: 'Valgusvood Energia AS',
          beneficiaryIban: makeIban('91', 30011450),
          reference: '771203',
          description: 'Elektriarve',
          dueAt: now + 6 * DAY,
        },
        now,
      ),
    ],
    options: stockOptions(now),
    aliases: [{ phoneNumber: '+37255501001', iban: everyday.iban }],
    hasDonationAgreement: true,
    clientData: { reviewedAt: now - 8 * MONTH, askFrom: now + 15 * MONTH, dueAt: now + 16 * MONTH },
  });

  return person(kadri, {
    username: '70241170',
    loyaltyId: '7703118',
    roles: [owner(kadri)],
    about: 'has one of everything: three accounts, cards, savings, claims, a failed payment, stock options',
  });
};
