/*
 * Gives one customer two example orders: one that still waits for confirmation and one that has
 * failed, with its reason in three languages. Both go through order() into the customer's list and
 * draw on the same account.
 */
import { makeIban } from '../../people/iban.ts';
import { DAY } from '../../server/values.ts';
import type { World } from '../../server/world.ts';
import { order, ordersOf } from './orders.ts';

export const seedPayments = (world: World) => {
  // Read once, so that both orders are built for the same moment and the failed one was due
  // exactly two days before it.
  const now = world.now();
  const { tiit } = world.cast;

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
        initiatedBy: tiit.person,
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
        failure: {
          et: 'Kontol ei olnud piisavalt raha.',
          en: 'There was not enough money in the account.',
          ru: 'На счете было недостаточно средств.',
        },
      },
      now,
    ),
  );
};
