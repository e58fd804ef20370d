// A company whose payments take two signatures, with a pile of them waiting for the second.
import { addPerson } from '../../people/addPerson.ts';
import { appendBooking } from '../../people/bookings.ts';
import { account, company, MONTH } from '../../people/customers.ts';
import { makeIban, withReferenceDigit } from '../../people/iban.ts';
import { boardMember } from '../../people/roles.ts';
import { DAY } from '../../server/values.ts';
import type { World } from '../../server/world.ts';
import { type Order, order, ordersOf, paymentTermsOf } from './orders.ts';

export const ANU = '48103120276';
export const PEETER = '37906050283';

/**
 * Builds the two people first, then the company and its accounts, then the roles that join them,
 * and last the waiting orders. The later steps use objects from the earlier ones, so the order
 * matters.
 */
export const seedSignatories = (world: World) => {
  const now = world.now();
  const anu = addPerson(world, {
    firstName: 'Anu',
    lastName: 'Kask',
    personalCode: ANU,
    number: '412001',
    about:
      'is the second signatory of a company; a bulk of payments waits for her, and one of them will fail',
  });
  const peeter = addPerson(world, {
    firstName: 'Peeter',
    lastName: 'Kask',
    personalCode: PEETER,
    number: '412002',
    about: "is that company's first signatory; the bank confirms his own payments as soon as he has signed",
  });
  // This concerns the first signatory's own payments as a private customer. The company's terms
  // are set separately below.
  paymentTermsOf(peeter.customer).confirmsAtBank = true;

  const openedAt = now - 30 * MONTH;
  const main = account('10412003', { name: 'Põhikonto', openedAt, isDefault: true });
  const spare = account('10412004', { openedAt });
  // The balances matter to the orders below: 48,200.00 comes in on the main account, but only
  // 640.00 on the spare one.
  for (const [target, cents] of [
    [main, 4_820_000],
    [spare, 64_000],
  ] as const) {
    appendBooking(target, {
      time: now - 9 * DAY,
      cents,
      operationClass: 'INCOMINGSEPAPAYMENTCLASSID',
      counterparty: { name: 'Meretuul Majutus OÜ', iban: makeIban('91', 44200318) },
      description: 'Mööbli eest',
    });
  }
  const furniture = company({ number: '412003', name: 'Kase Mööbel OÜ', accounts: [main, spare] });
  // Each order below carries one signer, so with two signatures needed it is still one short.
  paymentTermsOf(furniture).signaturesNeeded = 2;
  // boardMember is called once per person, so the two don't share a role object.
  for (const { person } of [anu, peeter]) person.roles.push(boardMember(furniture));
  // The second signatory starts out as the company, where the payments wait for her.
  anu.person.defaultCustomer = furniture.number;

  // An order that the first signatory has entered and signed. The number makes both the id and the
  // beneficiary's account distinct: 11 gives the id 8820011. The details are spread last, so they
  // can replace any default, such as the account or the beneficiary's IBAN.
  const signedByPeeter = (
    number: number,
    details: Pick<Order, 'cents' | 'beneficiaryName' | 'description'> & Partial<Order>,
  ) =>
    order(
      {
        id: String(8_820_000 + number),
        stage: 'unconfirmed',
        account: main,
        beneficiaryIban: makeIban('91', 47_000_000 + number),
        initiatedBy: peeter.person,
        signers: [peeter.person],
        ...details,
      },
      now,
    );
  // These three aren't put in the company's list themselves. They are reached through the items of
  // the joint order.
  const wages = [
    signedByPeeter(11, { cents: 164_000, beneficiaryName: 'Mart Ilves', description: 'Töötasu' }),
    signedByPeeter(12, { cents: 151_250, beneficiaryName: 'Piret Oja', description: 'Töötasu' }),
    signedByPeeter(13, { cents: 98_700, beneficiaryName: 'Joonas Pärn', description: 'Töötasu' }),
  ];
  // The order numbers must differ, as ids are made from them. Number 4 asks for 2,400.00 from the
  // spare account, which has received just 640.00, so it is the one that will fail. Number 3 takes
  // 89.00 from the same account and fits. Number 10 is the joint order: its sum is computed from
  // the wages, 1,640.00 + 1,512.50 + 987.00 = 4,139.50, so it stays right when they change. It has
  // no beneficiary of its own, hence the empty name and IBAN.
  ordersOf(furniture).push(
    signedByPeeter(1, {
      cents: 128_040,
      beneficiaryName: 'Saeveski Laud AS',
      description: 'Tammelauad, arve 2291',
      dueAt: now - DAY,
    }),
    signedByPeeter(2, {
      cents: 21_490,
      beneficiaryName: 'Lakk ja Liim OÜ',
      description: '',
      reference: withReferenceDigit(55018),
    }),
    signedByPeeter(3, {
      cents: 8900,
      beneficiaryName: 'Pilveruum OÜ',
      description: 'Veebipoe majutus',
      account: spare,
    }),
    signedByPeeter(4, {
      cents: 240_000,
      beneficiaryName: 'Tööpingid OÜ',
      description: 'Höövelpingi ettemaks',
      account: spare,
    }),
    signedByPeeter(10, {
      kind: 'JOINT',
      cents: wages.reduce((sum, { cents }) => sum + cents, 0),
      beneficiaryName: '',
      beneficiaryIban: '',
      description: 'Töötasud',
      channelName: 'Internetipank',
      items: wages,
    }),
  );
};
