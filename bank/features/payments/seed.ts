import { makeIban } from '../../people/iban.ts';
import { DAY } from '../../server/values.ts';
import type { World } from '../../server/world.ts';
import { order, ordersOf } from './orders.ts';
import { aliasesOf } from './recipients.ts';

export const seedPayments = (world: World) => {
  const now = world.now();
  const { customer, accounts } = world.cast.kadri;
  const { everyday } = accounts;
  const { tiit } = world.cast;

  aliasesOf(customer).push({ phoneNumber: customer.phoneNumber, iban: everyday.iban });
  ordersOf(tiit.customer).push(
    order(
      {
        id: '8810001',
        stage: 'unconfirmed',
        account: tiit.accounts.own,
        cents: 6450,
        beneficiaryName: 'Korteriühistu Posti 11',
        beneficiaryIban: makeIban('91', 55120990),
        description: 'Remondifond',
        initiatedBy: tiit.customer.name,
      },
      now,
    ),
    order(
      {
        id: '8810002',
        stage: 'failed',
        account: tiit.accounts.own,
        cents: 910_000,
        beneficiaryName: 'Autosalong Lootsi OÜ',
        beneficiaryIban: makeIban('92', 70220184),
        description: 'Broneeringutasu',
        dueAt: now - 2 * DAY,
        failure: 'Kontol ei olnud piisavalt raha.',
      },
      now,
    ),
  );
  ordersOf(customer).push(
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
  );
};
