// A small company's account: invoices paid by its customers, and what it pays for itself.
import { DAY, HOUR } from '../server/values.ts';
import { appendBooking, type BookingDetails } from './bookings.ts';
import { makeIban } from './iban.ts';
import type { Random } from './random.ts';
import type { Account } from './types.ts';

/**
 * Invents a company's past: every five days a client pays an invoice, and four hours later the
 * company pays an expense. `seedBusiness` draws both from the two lists here, collects them as
 * events and books those that lie before `now`.
 */
const clients = [
  { name: 'Meretuul Majutus OÜ', iban: makeIban('91', 44200318) },
  { name: 'Kodukant MTÜ', iban: makeIban('92', 44817720) },
  { name: 'Saarte Käsitöö AS', iban: makeIban('91', 44901186) },
] as const;

/**
 * `low` and `high` are positive cents; the sign is added when the expense is drawn.
 */
const expenses = [
  {
    name: 'Büroomaja Tehnika 9 OÜ',
    iban: makeIban('92', 45100027),
    text: 'Ruumide üür',
    low: 68000,
    high: 68000,
  },
  {
    name: 'Trükikoda Sõna ja Pilt',
    iban: makeIban('91', 45338801),
    text: 'Trükised',
    low: 12400,
    high: 61000,
  },
  { name: 'Pilveruum OÜ', iban: makeIban('92', 45672209), text: 'Serverid', low: 4900, high: 9800 },
  { name: 'Maksu- ja Tolliamet', iban: makeIban('91', 1001), text: 'Maksud', low: 88000, high: 145000 },
] as const;

export const seedBusiness = (account: Account, now: number, random: Random) => {
  const events: BookingDetails[] = [];
  for (let day = account.openedAt + DAY; day < now - HOUR; day += 5 * DAY) {
    const invoice = String(random.between(1000, 9999));
    events.push({
      time: day + 10 * HOUR,
      cents: random.between(38000, 240000),
      operationClass: 'INCOMINGSEPAPAYMENTCLASSID',
      counterparty: random.oneOf(clients),
      reference: invoice,
      description: `Arve nr ${invoice}`,
    });
    // Taking out the text and the limits leaves just the name and account number for the
    // counterparty.
    const { text, low, high, ...counterparty } = random.oneOf(expenses);
    events.push({
      time: day + 14 * HOUR,
      cents: -random.between(low, high),
      operationClass: 'OUTGOINGSEPAPAYMENTCLASSID',
      type: 'OUTGOINGSEPAPAYMENT',
      counterparty,
      description: text,
    });
  }
  // The last round may start little more than an hour before `now`, so its payments can still lie
  // ahead. Events are already in time order, which matters because `appendBooking` numbers them as
  // they come.
  for (const event of events.filter(({ time }) => time < now)) appendBooking(account, event);
};
